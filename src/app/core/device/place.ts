import { inject } from '@angular/core';
import { Position } from '@app/core/device/position';

/** Where the device is while a screen is open. Create it in a field initialiser, since it injects. */
export class Place {
  private readonly position = inject(Position);
  /** "latitude|longitude"; empty until the device has answered. */
  text = '';

  async locate(): Promise<void> {
    const found = await this.position.current();
    if (found) this.text = `${found.latitude}|${found.longitude}`;
  }
}
