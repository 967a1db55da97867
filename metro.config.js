const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// The reader of door codes is fetched as a file, like a picture.
config.resolver.assetExts.push('wasm')

// From outside the package its parts are found in another build than from within, and the app would carry both.
const toolkit = require.resolve('@reduxjs/toolkit/package.json')
// The router takes the whole of React Native at once. It needs none of these, which the first visit would pay for; what
// the app itself imports comes directly.
const unneeded =
  /^\.\/(components\/Animated(Flat|Section)List|exports\/(\w+List|Touchable\w*|Button|CheckBox|ImageBackground|LayoutAnimation|Modal|PanResponder|Picker|ProgressBar|Switch))$/

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && unneeded.test(name) && context.originModulePath.includes('react-native-web'))
    return { type: 'empty' }
  const isToolkit = name.startsWith('@reduxjs/toolkit/')
  return context.resolveRequest(isToolkit ? { ...context, originModulePath: toolkit } : context, name, platform)
}

module.exports = config
