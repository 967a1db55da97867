// Plays the app from the files that phones get, with React Native’s own components, in a school of its own.
const unit = require('../../jest.config')

function phone(platform) {
  // Two of these are for one platform by itself, and nobody takes snapshots.
  const { passWithNoTests: _, watchPlugins: __, snapshotResolver: ___, ...preset } = require(
    `jest-expo/${platform}/jest-preset`,
  )
  const sources = '\\.[jt]sx?$'
  const [compiler, options] = preset.transform[sources]
  const compile = (...plugins) => [compiler, { ...options, plugins }]
  return {
    ...preset,
    rootDir: `${__dirname}/../..`,
    testMatch: ['<rootDir>/test/phone/*.test.tsx'],
    testEnvironment: unit.testEnvironment,
    setupFiles: [...preset.setupFiles, '<rootDir>/test/phone/setup.js'],
    moduleFileExtensions: [...preset.moduleFileExtensions, 'mjs'],
    transform: {
      ...preset.transform,
      [sources]: compile('./test/lazyImports.js'),
      '\\.mjs$': compile(),
      // The sandbox and what starts it.
      '\\.mts$': compile('@babel/plugin-transform-typescript'),
    },
    moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
    transformIgnorePatterns: [
      'node_modules/(?!(.*(react-native|expo|react-redux|@reduxjs|immer|flash-list|standard-navigation|lucide).*))',
    ],
  }
}

module.exports = { testTimeout: unit.testTimeout, projects: [phone('ios'), phone('android')] }
