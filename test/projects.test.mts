// Generates what Xcode and Gradle build, in a copy, and reads there what the stores would refuse or families notice.
import assert from 'node:assert/strict'
import { execFileSync } from 'node:child_process'
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { after, before, test } from 'node:test'

const copy = mkdtempSync(join(tmpdir(), 'projects-'))
after(() => rmSync(copy, { recursive: true }))
for (const file of ['app.json', 'app.config.js', 'package.json', 'src/assets'])
  cpSync(file, join(copy, file), { recursive: true })
symlinkSync(join(process.cwd(), 'node_modules'), join(copy, 'node_modules'), 'junction')

const generate = (environment: string) =>
  execFileSync('expo', ['prebuild', '--no-install'], {
    cwd: copy,
    shell: process.platform === 'win32',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_ENVIRONMENT: environment },
  })

before(() => generate('production'))

const read = (file: string) => readFileSync(join(copy, file), 'utf8')
const ios = (file: string) => read(`ios/OakvaneAlderwyn/${file}`)
const android = (file: string) => read(`android/app/src/main/${file}`)
/** What stands behind a key of one of Apple's lists; nothing where it lacks the key. */
const entry = (list: string, key: string) => new RegExp(`<key>${key}</key>\\s*(<[^>]+>[^<\\n]*)`).exec(list)?.[1]

const { version } = JSON.parse(read('app.json')).expo

test('the iPhone’s project has the school’s pictures, asks for what the app uses, and hears of notices', () => {
  const facts = ios('Info.plist')
  assert.equal(entry(facts, 'CFBundleShortVersionString'), `<string>${version}`)
  assert.equal(entry(facts, 'ITSAppUsesNonExemptEncryption'), '<false/>')
  assert.deepEqual(facts.match(/NS\w+UsageDescription/g), [
    'NSCameraUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ])
  const { images } = JSON.parse(ios('Images.xcassets/AppIcon.appiconset/Contents.json'))
  assert.equal(images.length, 3, 'an icon for light, dark and tinted home screens')
  assert.match(ios('SplashScreen.storyboard'), /image="SplashScreenLogo"/)

  // The extension for notices runs wherever the app does.
  const oldest = new Set(
    read('ios/OakvaneAlderwyn.xcodeproj/project.pbxproj').match(/IPHONEOS_DEPLOYMENT_TARGET = .*/g),
  )
  assert.deepEqual([...oldest], ['IPHONEOS_DEPLOYMENT_TARGET = 16.4;'])
  // Both parts leave out the same, or Xcode doesn’t build them.
  assert.match(read('ios/Podfile'), /^ENV\['ONESIGNAL_DISABLE_LOCATION'\] = 'true'/)
  assert.deepEqual(read('ios/Podfile').match(/(?<=pod 'OneSignalXCFramework).*?(?=')/g), [
    '/OneSignal',
    '/OneSignalInAppMessages',
  ])
  const mode = () => entry(ios('OakvaneAlderwyn.entitlements'), 'aps-environment')
  assert.equal(mode(), '<string>production')
  generate('staging')
  assert.equal(mode(), '<string>development')
})

test('Android’s project has the school’s pictures, and asks for what the app uses', () => {
  assert.match(read('android/app/build.gradle'), new RegExp(`versionName "${version}"`))
  assert.deepEqual(
    android('AndroidManifest.xml').match(/(?<=permission\.)\w+"( \w+:maxSdkVersion="32")?(?!.*"remove")/g),
    [
      'CAMERA"',
      'INTERNET"',
      'READ_EXTERNAL_STORAGE" android:maxSdkVersion="32"',
      'VIBRATE"',
      'WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="32"',
    ],
  )
  assert.match(android('res/mipmap-anydpi-v26/ic_launcher.xml'), /background.*foreground.*monochrome/s)
  assert.match(android('res/values/styles.xml'), /windowSplashScreenAnimatedIcon">@drawable\/splashscreen_logo/)
})

test('packages with a native part have the version that Expo was built with', () => {
  const { dependencies } = JSON.parse(read('package.json'))
  const named = Object.entries<string>(JSON.parse(read('node_modules/expo/bundledNativeModules.json')))
  for (const [name, version] of named)
    if (/^\d/.test(version) && dependencies[name]) assert.equal(dependencies[name], version, name)
})
