import { Injectable } from '@angular/core';

const DAY = 86_400_000;

@Injectable({ providedIn: 'root' })
export class Notifications {
  /**
   * Reminds the user every day, for the first time a day from now. A reminder takes the place of an
   * earlier one with the same id.
   */
  async remind(id: number, title: string, badge: number): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    const schedule = { at: new Date(Date.now() + DAY), repeats: true };
    try {
      await LocalNotifications.requestPermissions();
      await LocalNotifications.cancel({ notifications: [{ id }] });
      await LocalNotifications.schedule({
        notifications: [{ id, title, body: '', badge, schedule }],
      });
    } catch (error) {
      // The user doesn't want any, or the browser has none.
      console.warn(error);
    }
  }

  async cancel(id: number): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    await LocalNotifications.cancel({ notifications: [{ id }] }).catch(console.warn);
  }
}
