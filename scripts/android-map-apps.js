const { withAndroidManifest } = require('expo/config-plugins');

const schemes = ['androidamap', 'baidumap'];

/** Android tells an app of the others on the phone only where it has named their links beforehand. */
module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { manifest } = file.modResults;
    manifest.queries = [
      ...(manifest.queries ?? []),
      ...schemes.map((scheme) => ({
        intent: [
          {
            action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
            data: [{ $: { 'android:scheme': scheme } }],
          },
        ],
      })),
    ];
    return file;
  });
