import { Injectable } from '@angular/core';

/** The device's position; undefined when it is unavailable. */
@Injectable({ providedIn: 'root' })
export class Position {
  /** Asks the user for their permission the first time. */
  async current(): Promise<{ latitude: number; longitude: number } | undefined> {
    const { Geolocation } = await import('@capacitor/geolocation');
    const found = Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: 15_000 });
    return found.then(
      ({ coords }) => coords,
      () => undefined,
    );
  }
}
