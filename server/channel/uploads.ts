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

/** Stores the uploaded picture, and returns its id and its full-size and thumbnail addresses. */
export function storePicture(call: Call) {
  const fileId = storeFile(call, 'image/');
  const url = fileAddress(fileId);
  return { fileId, imgUrl: url, thurUrl: url, thurUrl2: url };
}

/** Stores the uploaded file if its media type starts with one of `allowed`; returns its id. */
export function storeFile(call: Call, ...allowed: string[]): number {
  const bytes = call.upload?.bytes ?? refuse('Please select a file');
  const start = bytes.toString('latin1', 0, 12);
  const type = KINDS.find(([, pattern]) => pattern.test(start))?.[0] ?? '';
  if (!allowed.some((kind) => type.startsWith(kind))) refuse('This kind of file is not supported');
  return call.store.insert(files, { type, bytes }).fileId;
}

/** Relative, and with a "?", since clients add "&accessToken=…". */
export function fileAddress(fileId: number): string {
  return `file/image.action?id=${fileId}`;
}

/** Deletes the stored files that the rows refer to. */
export function deleteFiles(call: Call, rows: { fileId: number }[]): void {
  call.store.delete(files, { fileId: rows.map((row) => row.fileId) });
}
