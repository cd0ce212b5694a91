import { refusal, replaceRefusal, Result, success } from '../entity/result';
import { RecordClass } from '../entity/schema';
import { SystemParam } from '../entity/system-param';
import { Envelope, parseObject } from './envelope';
import { readNumber, readRecord, readRows, replaceKeyData } from './read-record';

/** What an operation answers. Each operation names one of the readers below. */
export type Reader<T> = (envelope: Envelope) => Result<T>;

/** Only the code matters. */
export const asOutcome = reader(() => success(true as const));

/** A sentence for the user, which may be empty. */
export const asMessage = reader((data) => success(true as const, replaceKeyData(data)));

/** A count, an amount or an id; 0 where the server sent none. */
export const asNumber = reader((data) => success(readNumber(data) ?? 0));

/** A plain value, such as the next free reference or a day. */
export const asText = reader((data) => success(replaceKeyData(data)));

/** Markup or the address of a file, which keep their escapes. */
export const asRawText = reader((data) => success(data));

/** One record. A reply without it counts as a refusal. */
export function asRecord<R extends object>(type: RecordClass<R>): Reader<R> {
  return reader((data) => {
    const sent = readMembers(data);
    return Object.keys(sent).length
      ? success(readRecord(type, sent))
      : refusal('This was not found');
  });
}

/** One record, or null where the server sends no data. A refusal stays a refusal. */
export function asRecordOrNull<R extends object>(type: RecordClass<R>): Reader<R | null> {
  return reader((data) => {
    const sent = readMembers(data);
    return success(Object.keys(sent).length ? readRecord(type, sent) : null);
  });
}

/** One record, or null where there is none: the server says so with a refusal, or with no data. */
export function asOptional<R extends object>(type: RecordClass<R>): Reader<R | null> {
  return (envelope) => replaceRefusal(asRecordOrNull(type)(envelope), null);
}

/** The rows under the record's name, or under another. The server may leave out an empty list. */
export function asList<R extends object>(
  type: RecordClass<R>,
  name = type.schema.name,
): Reader<R[]> {
  return reader((data) => success(readRows(type, readMembers(data)[name])));
}

/** A list of an action that answers with a refusal when there are no rows. */
export function asOptionalList<R extends object>(type: RecordClass<R>): Reader<R[]> {
  return (envelope) => replaceRefusal(asList(type)(envelope), []);
}

function reader<T>(read: (data: string) => Result<T>): Reader<T> {
  return ({ code, data }) =>
    code === SystemParam.RESULT_OK ? read(data) : refusal(replaceKeyData(data));
}

function readMembers(data: string): Record<string, unknown> {
  return data.trim() ? parseObject(data) : {};
}
