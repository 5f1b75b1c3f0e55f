const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Whoever may use the camera needs one, says Google Play, and hides the app from the warehouse's terminals that read
 * codes by laser alone.
 */
module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { manifest } = file.modResults;
    const cameras = ['android.hardware.camera', 'android.hardware.camera.autofocus'].map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), ...cameras];
    return file;
  });
