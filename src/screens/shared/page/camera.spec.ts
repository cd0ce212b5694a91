/*
 * Runs BarcodeScanner and PhotoLibrary against a played phone to check their alerts, their
 * handling of double taps, the size of a picked photo and the busy state meanwhile. Both plugins
 * share the mock `answer`, so one table can drive either of them, and tests that need a fresh call
 * count or reply reset it first.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { Dialogs } from '@screens/base/dialogs/dialogs';
import { playPhone, pluginError } from '@testing/phone';
import { PhotoLibrary } from '../photo/photo-library';
import { BarcodeScanner } from './barcode-scanner';

const answer = vi.fn();
playPhone({
  Camera: { chooseFromGallery: answer },
  CapacitorBarcodeScanner: { scanBarcode: answer },
});

const scan = () => TestBed.inject(BarcodeScanner).scan();
const pick = () => TestBed.inject(PhotoLibrary).pick();

// The last column is the alert expected, where undefined means that the user is told nothing, as
// after cancelling.
it.each([
  ['a cancelled scan', scan, 'OS-PLUG-BARC-0006', undefined],
  ['a refused camera', scan, 'OS-PLUG-BARC-0007', /allow the camera .* settings/],
  ['a broken camera', scan, 'OS-PLUG-BARC-0004', 'Something went wrong'],
  ['a cancelled choice', pick, 'OS-PLUG-CAMR-0020', undefined],
  ['refused photos', pick, 'OS-PLUG-CAMR-0005', /allow photos .* settings/],
  ['a lost photo', pick, 'OS-PLUG-CAMR-0018', 'Something went wrong'],
])('tells %s as a user understands it', async (_, use, code, text) => {
  const alertError = vi.fn();
  const dialogs = { provide: Dialogs, useValue: { alertError } };
  TestBed.configureTestingModule({ providers: [provideTranslateService(), dialogs] });
  answer.mockRejectedValueOnce(pluginError(code));
  expect(await use()).toBeUndefined();
  // Compares the whole list of calls, so a second alert would fail too.
  expect(alertError.mock.calls).toEqual(text ? [[expect.stringMatching(text)]] : []);
});

it.each([
  ['scanner', scan, 0],
  ['pictures', pick, 100],
])('opens the %s once for a double tap', async (_, use, clientX) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  answer.mockReset().mockResolvedValue({ ScanResult: '', results: [] });
  const opened: Promise<unknown>[] = [];
  const button = document.body.appendChild(document.createElement('button'));
  button.onclick = () => opened.push(use());
  // `detail` is the browser's count of clicks in a row. Both clicks are sent without an await
  // between them, so the second comes while the first use is still pending.
  for (const detail of [1, 2])
    button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail, clientX }));
  await Promise.all(opened);
  expect(answer).toHaveBeenCalledOnce();
});

// The first is scaled by 0.4 and the second is kept. The third goes from 36 to about 12 million
// pixels, a factor of √(12/36) ≈ 0.577 for each side: 1200 gives 692.8 and 30,000 gives 17,320.5,
// rounded to 693 and 17,321. The last is scaled by 0.25, so that its longer side is the 1000
// passed to `pick`.
it.each([
  ['a photo', 4000, 3000, undefined, [1600, 1200]],
  ['a long screenshot', 1080, 9000, undefined, [1080, 9000]],
  ['a longer one', 1200, 30_000, undefined, [693, 17_321]],
  ['an attendance', 3000, 4000, 1000, [750, 1000]],
])('keeps the text of %s legible', async (_, width, height, longestSide, size) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  answer.mockReset().mockResolvedValue({ results: [{ webPath: 'photo' }] });
  vi.spyOn(globalThis, 'fetch').mockResolvedValue({ blob: async () => new Blob() } as Response);
  vi.stubGlobal('createImageBitmap', async () => ({ width, height }));
  const context = { fillRect: vi.fn(), drawImage: vi.fn() } as unknown as CanvasRenderingContext2D;
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  // Writes the canvas size into the blob as text, such as "1600,1200", to be read back from the
  // photo. It is a `function` because an arrow function couldn't receive the canvas as `this`.
  vi.spyOn(HTMLCanvasElement.prototype, 'toBlob').mockImplementation(function (
    this: HTMLCanvasElement,
    done,
  ) {
    done(new Blob([`${this.width},${this.height}`]));
  });
  const photo = await TestBed.inject(PhotoLibrary).pick(longestSide);
  expect((await photo!.text()).split(',').map(Number)).toEqual(size);
  vi.unstubAllGlobals();
});

it('lets nobody send a form while its photo is made smaller', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  answer.mockReset().mockResolvedValue({ results: [{ webPath: 'photo' }] });
  const isBusy = () => document.body.classList.contains('busy');
  // Records whether the page was busy at the moment the picture was read. The text is checked
  // after `pick()` has ended, when the class must be gone again.
  const blob = async () => new Blob([String(isBusy())]);
  vi.spyOn(globalThis, 'fetch').mockResolvedValue({ blob } as Response);
  expect(await (await pick())!.text()).toBe('true');
  expect(isBusy()).toBe(false);
});
