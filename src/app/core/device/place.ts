import { inject } from '@angular/core';
import { Position } from '@app/core/device/position';

/** In ms: how long a form that is sent waits for its place. GPS often needs some seconds. */
const LONGEST_WAIT = 5000;

/** Where the device is while a screen is open. Create it in a field initialiser, since it injects. */
export class Place {
  private readonly position = inject(Position);
  private search?: Promise<void>;
  /** "latitude|longitude"; empty until the device has answered. */
  text = '';

  locate(): Promise<void> {
    this.search = this.position.current().then((found) => {
      if (found) this.text = `${found.latitude}|${found.longitude}`;
    });
    return this.search;
  }

  /** The text once the device has answered. It stays empty if that takes too long. */
  async find(): Promise<string> {
    const limit = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT));
    await Promise.race([this.search, limit]);
    return this.text;
  }
}
