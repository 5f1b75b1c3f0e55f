const { getDefaultConfig } = require('expo/metro-config');
const { watchMessages, writeMessages } = require('./scripts/messages');

writeMessages();
if (process.env.NODE_ENV !== 'production' && !process.env.CI) watchMessages();

module.exports = getDefaultConfig(__dirname);
