const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// The reader of door codes is fetched as a file, like a picture.
config.resolver.assetExts.push('wasm')

module.exports = config
