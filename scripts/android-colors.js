const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Android draws the buttons of its alerts and the text cursor in a colour of its own; here it gets the app's. */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: '@color/colorPrimary',
    });
    return styles;
  });
