import * as SplashScreen from 'expo-splash-screen';

/** Keeps what the device shows of an app that starts until `hideSplash`. */
export function holdSplash(): void {
  void SplashScreen.preventAutoHideAsync();
}

export function hideSplash(): void {
  SplashScreen.hide();
}
