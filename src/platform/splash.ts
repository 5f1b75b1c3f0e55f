import * as SplashScreen from 'expo-splash-screen';

/** Keeps the system's start picture in sight until `hideSplash`. */
export function holdSplash(): void {
  void SplashScreen.preventAutoHideAsync();
}

export function hideSplash(): void {
  SplashScreen.hide();
}
