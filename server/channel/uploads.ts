import { Call } from './call';
import { refuse } from './refusal';
import { files } from './tables';

/** How a file of each kind begins, whatever its name says. */
const KINDS: [type: string, start: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG\r\n\x1a\n/],
  ['image/gif', /^GIF8[79]a/],
  ['image/webp', /^RIFF[^]{4}WEBP/],
  ['application/pdf', /^%PDF-/],
];

/** Keeps the uploaded picture, and answers where it is seen: at full size and as thumbnails. */
export function storePicture(call: Call) {
  const fileId = storeFile(call, 'image/');
  const url = fileAddress(fileId);
  return { fileId, imgUrl: url, thurUrl: url, thurUrl2: url };
}

/** Keeps the uploaded file if it is of one of the kinds that begin so. */
export function storeFile(call: Call, ...allowed: string[]): number {
  const bytes = call.upload?.bytes ?? refuse('Please select a file');
  const start = bytes.toString('latin1', 0, 12);
  const type = KINDS.find(([, pattern]) => pattern.test(start))?.[0] ?? '';
  if (!allowed.some((kind) => type.startsWith(kind))) refuse('This kind of file is not supported');
  return call.store.insert(files, { type, bytes }).fileId!;
}

/** Relative, and with a "?", since clients add "&accessToken=…". */
export function fileAddress(fileId: number): string {
  return `file/image.action?id=${fileId}`;
}

/** Forgets the bytes behind rows that are about to go. */
export function deleteFiles(call: Call, rows: { fileId?: number }[]): void {
  call.store.delete(files, { fileId: rows.map((row) => row.fileId ?? 0) });
}
