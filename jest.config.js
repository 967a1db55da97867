const { transform } = require('jest-expo/jest-preset')

const sources = '\\.[jt]sx?$'
const [compiler, options] = transform[sources]

module.exports = {
  preset: 'jest-expo',
  // It ends what hangs: however busy the machine is, no test takes that long.
  testTimeout: 600_000,
  transform: { ...transform, [sources]: [compiler, { ...options, plugins: ['./test/lazyImports.js'] }] },
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  testEnvironment: './test/environment.js',
  setupFiles: ['<rootDir>/test/setup.js'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // The drawings of the icons are modules that this runner can't load, and no test looks at them.
    '^lucide/dist/esm/icons/': '<rootDir>/test/icon.js',
  },
  transformIgnorePatterns: [
    'node_modules/(?!(.*(react-native|expo|react-redux|@reduxjs|immer|flash-list|standard-navigation).*))',
  ],
}
