const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * A barcode scanner with Bluetooth is a keyboard with arrow keys. When one wakes up, Android starts an app anew that
 * hasn't said that it takes such a change by itself, and what was typed is gone.
 */
module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults);
    activity['android:configChanges'] += '|navigation';
    return file;
  });
