import { inject, Injectable } from '@angular/core';
import { UNEXPECTED_FAILURE } from '@app/core/entity/result';
import { blockInput } from '@screens/base/dialogs/busy';
import { ignoreSecondTap } from '@screens/base/dialogs/second-tap';
import { Dialogs } from '@screens/base/dialogs/dialogs';

/** The plugin's codes. A browser has none, and can only cancel. */
const CANCELLED = 'OS-PLUG-CAMR-0020';
const NO_ACCESS = 'OS-PLUG-CAMR-0005';

/** How many pixels an uploaded picture may have: its text stays legible, and it is quick to send. */
const SHORTER_SIDE = 1200;
const WHOLE = 12_000_000;

/** The pictures on the device; in a browser, those among its files. */
@Injectable({ providedIn: 'root' })
export class PhotoLibrary {
  private readonly dialogs = inject(Dialogs);

  /** A picture of the user's choice, as a JPEG file. Nothing when they choose none. */
  async pick(longestSide = Infinity): Promise<File | undefined> {
    // The phone takes a moment to show them, and would show them twice.
    ignoreSecondTap();
    const path = await this.choose();
    // A form that is sent meanwhile would go without the photo.
    return path ? blockInput(toFile(path, longestSide)) : undefined;
  }

  private async choose(): Promise<string | undefined> {
    const { Camera } = await import('@capacitor/camera');
    try {
      return (await Camera.chooseFromGallery({})).results[0]?.webPath;
    } catch (error) {
      const { code = CANCELLED } = error as { code?: string };
      if (code === NO_ACCESS)
        void this.dialogs.alertError('Please allow photos for this app in your phone settings');
      else if (code !== CANCELLED) void this.dialogs.alertError(UNEXPECTED_FAILURE);
      return undefined;
    }
  }
}

async function toFile(path: string, longestSide: number): Promise<File> {
  const picture = await (await fetch(path)).blob();
  // A file that isn't a readable picture is sent as it is, and the server refuses it.
  const photo = await toJpeg(picture, longestSide).catch(() => picture);
  return new File([photo], 'photo.jpg', { type: photo.type });
}

async function toJpeg(picture: Blob, longestSide: number): Promise<Blob> {
  const bitmap = await createImageBitmap(picture);
  const { width, height } = bitmap;
  const scale = Math.min(
    1,
    longestSide / Math.max(width, height),
    SHORTER_SIDE / Math.min(width, height),
    Math.sqrt(WHOLE / (width * height)),
  );
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d')!;
  // A JPEG file shows black where a picture is transparent.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) =>
    canvas.toBlob((jpeg) => (jpeg ? resolve(jpeg) : reject(new Error())), 'image/jpeg', 0.85),
  );
}
