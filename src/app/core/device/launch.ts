import { Capacitor } from '@capacitor/core';

/** On a phone, sets the status bar to dark text and hides the splash screen. */
export async function endLaunch(): Promise<void> {
  if (!Capacitor.isNativePlatform()) return;
  const [{ StatusBar, Style }, { SplashScreen }] = await Promise.all([
    import('@capacitor/status-bar'),
    import('@capacitor/splash-screen'),
  ]);
  await StatusBar.setStyle({ style: Style.Light });
  await SplashScreen.hide();
}
