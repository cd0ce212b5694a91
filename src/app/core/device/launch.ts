import { Capacitor } from '@capacitor/core';

/** Ends the launch on a phone: dark signs on the light status bar, and the splash screen goes. */
export async function endLaunch(): Promise<void> {
  if (!Capacitor.isNativePlatform()) return;
  const [{ StatusBar, Style }, { SplashScreen }] = await Promise.all([
    import('@capacitor/status-bar'),
    import('@capacitor/splash-screen'),
  ]);
  await StatusBar.setStyle({ style: Style.Light });
  await SplashScreen.hide();
}
