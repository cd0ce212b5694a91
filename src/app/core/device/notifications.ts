import { Injectable } from '@angular/core';

const DAY = 86_400_000;

@Injectable({ providedIn: 'root' })
export class Notifications {
  /** The phone's question, while it is open. */
  private question?: Promise<{ display: string }>;

  /**
   * Whether the app may notify the user, who is asked once. Whoever has refused can allow it in the
   * phone's settings.
   */
  async mayNotify(): Promise<boolean> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    const { display } = await LocalNotifications.checkPermissions();
    if (display !== 'prompt') return display === 'granted';
    this.question ??= LocalNotifications.requestPermissions().finally(
      () => (this.question = undefined),
    );
    return (await this.question).display === 'granted';
  }

  /**
   * Reminds the user every day, for the first time a day from now. A reminder takes the place of an
   * earlier one with the same id.
   */
  async remind(id: number, title: string, badge: number): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    const schedule = { at: new Date(Date.now() + DAY), repeats: true };
    try {
      if (!(await this.mayNotify())) return;
      await LocalNotifications.cancel({ notifications: [{ id }] });
      // For an exact time, Android would open its settings and ask for a further permission.
      const isExactNotification = false;
      await LocalNotifications.schedule({
        notifications: [{ id, title, body: '', badge, schedule, isExactNotification }],
      });
    } catch (error) {
      // Not every browser has notifications.
      console.warn(error);
    }
  }

  async cancel(id: number): Promise<void> {
    const { LocalNotifications } = await import('@capacitor/local-notifications');
    await LocalNotifications.cancel({ notifications: [{ id }] }).catch(console.warn);
  }
}
