import { Injectable } from '@angular/core';

/**
 * The usual longest side of an uploaded picture in pixels: enough for a phone's screen, and quick
 * to send.
 */
const LONGEST_SIDE = 1600;

/** The pictures on the device; in a browser, those among its files. */
@Injectable({ providedIn: 'root' })
export class PhotoLibrary {
  /** A picture of the user's choice, as a JPEG file. Nothing when they choose none. */
  async pick(longestSide = LONGEST_SIDE): Promise<File | undefined> {
    const { Camera } = await import('@capacitor/camera');
    const chosen = await Camera.chooseFromGallery({}).catch(() => undefined);
    const path = chosen?.results[0]?.webPath;
    if (!path) return undefined;
    const picture = await (await fetch(path)).blob();
    // A file that isn't a readable picture is sent as it is, and the server refuses it.
    return new File([await toJpeg(picture, longestSide).catch(() => picture)], 'photo.jpg');
  }
}

async function toJpeg(picture: Blob, longestSide: number): Promise<Blob> {
  const bitmap = await createImageBitmap(picture);
  const scale = Math.min(1, longestSide / Math.max(bitmap.width, bitmap.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(bitmap.width * scale);
  canvas.height = Math.round(bitmap.height * scale);
  const context = canvas.getContext('2d')!;
  // A JPEG file shows black where a picture is transparent.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) =>
    canvas.toBlob((jpeg) => (jpeg ? resolve(jpeg) : reject(new Error())), 'image/jpeg', 0.85),
  );
}
