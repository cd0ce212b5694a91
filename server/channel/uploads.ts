import { now } from '@server/store/days';
import { Call } from './call';
import { refuse } from './refusal';
import { files } from './tables';

/** The first bytes of each accepted media type. A file's name is not trusted. */
const KINDS: [type: string, start: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG\r\n\x1a\n/],
  ['image/gif', /^GIF8[79]a/],
  ['image/webp', /^RIFF[^]{4}WEBP/],
  ['application/pdf', /^%PDF-/],
];

/** The columns of a row that shows a stored file: its address, and those of two thumbnails. */
export const PICTURE_COLUMNS = {
  fileId: 'int',
  imgUrl: 'text',
  thurUrl: 'text',
  thurUrl2: 'text',
} as const;

/** Stores the uploaded picture, which all of the company's users may see. */
export function storePicture(call: Call) {
  const fileId = storeFile(call, 'image/');
  return pictureAt(fileId, fileAddress(fileId));
}

/** The `PICTURE_COLUMNS` of a stored file. It serves as its own thumbnails. */
export function pictureAt(fileId: number, url: string) {
  return { fileId, imgUrl: url, thurUrl: url, thurUrl2: url };
}

/** Stores the uploaded file if its media type starts with one of `allowed`; returns its id. */
export function storeFile(call: Call, ...allowed: string[]): number {
  const bytes = call.upload?.bytes ?? refuse('Please select a file');
  const start = bytes.toString('latin1', 0, 12);
  const type = KINDS.find(([, pattern]) => pattern.test(start))?.[0] ?? '';
  if (!allowed.some((kind) => type.startsWith(kind))) refuse('This kind of file is not supported');
  return call.store.insert(files, { type, bytes, createdOn: now() }).fileId;
}

/** Relative, and with a "?", since clients add "&accessToken=…". */
export function fileAddress(fileId: number): string {
  return `file/image.action?id=${fileId}`;
}

/** The id in such an address; 0 in any other text. */
export function fileIdOf(address: string): number {
  return Number(/^file\/image\.action\?id=(\d{1,12})\b/.exec(address)?.[1] ?? 0);
}

/** Deletes the stored files that the rows refer to. */
export function deleteFiles(call: Call, rows: { fileId: number }[]): void {
  call.store.delete(files, { fileId: rows.map((row) => row.fileId) });
}
