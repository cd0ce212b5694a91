import { FieldType, fieldType, RecordClass } from '../entity/schema';

/**
 * Makes a record of what the server sent, so that every field holds what its type says. A field
 * that is missing, null or unreadable has the record's default, or is absent.
 */
export function readRecord<R extends object>(type: RecordClass<R>, sent: object): R {
  const record = new type();
  // Quicker than a list of entries, where thousands of rows arrive.
  for (const name in sent) {
    const value = (sent as Record<string, unknown>)[name];
    const field = value === null ? undefined : readField(fieldType(type, name), value);
    if (field !== undefined) (record as Record<string, unknown>)[name] = field;
  }
  return record;
}

export function readRows<R extends object>(type: RecordClass<R>, sent: unknown): R[] {
  return Array.isArray(sent) ? sent.filter(isObject).map((row) => readRecord(type, row)) : [];
}

/** Amounts may come with thousands commas. */
export function readNumber(sent: unknown): number | undefined {
  const number = typeof sent === 'string' && sent.trim() ? Number(sent.replaceAll(',', '')) : sent;
  return Number.isFinite(number) ? (number as number) : undefined;
}

/** Restores the "&" and "'" that the server sends escaped, with or without the semicolon. */
export function replaceKeyData(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&amp;|&#38;?(#38;?)?|&#39;?/g, (escaped) =>
    escaped.startsWith('&#39') ? "'" : '&',
  );
}

function readField(type: FieldType | undefined, sent: unknown): unknown {
  if (type === 'int' || type === 'real') return readNumber(sent);
  if (type === 'raw') return String(sent);
  if (Array.isArray(type)) return readRows(type[0], sent);
  if (type) return isObject(sent) ? readRecord(type, sent) : undefined;
  // A text of digits, such as a barcode, may come as a number.
  return typeof sent === 'string' || typeof sent === 'number' ? replaceKeyData(String(sent)) : sent;
}

function isObject(sent: unknown): sent is object {
  return typeof sent === 'object' && sent !== null;
}
