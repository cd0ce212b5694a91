import { RequestError } from '../entity/result';

/** A reply or a socket message before its data is read. */
export interface Envelope {
  /** NaN where the server sent none, which counts as a refusal. */
  code: number;
  data: string;
  /** This answers an earlier try of the request, whose content was another. */
  isFirstTry?: boolean;
}

/** Reads a reply's body in either of the two forms that the server writes. */
export function readEnvelope(body: string): Envelope {
  return /^\s*\d+\s*(\||$)/.test(body) ? processContentResult(body) : processActionResult(body);
}

/** The JSON form, `{"code":"0","data":"…"}`. */
export function processActionResult(body: string): Envelope {
  const { code, data, firstTry } = parseObject(body);
  const text = typeof data === 'string' ? data : data == null ? '' : JSON.stringify(data);
  return { code: parseInt(String(code), 10), data: text, isFirstTry: !!firstTry };
}

/** The bar-separated form, "0|data", of uploads and of rich texts. */
function processContentResult(body: string): Envelope {
  const [code, data = ''] = body.trim().split('|');
  return { code: parseInt(code, 10), data: data.replaceAll('&#124;', '|') };
}

/** Parses JSON from the server; "null" has no members. */
export function parseObject(json: string): Record<string, unknown> {
  try {
    return JSON.parse(json) ?? {};
  } catch (cause) {
    throw new RequestError('The reply is not JSON', { cause });
  }
}
