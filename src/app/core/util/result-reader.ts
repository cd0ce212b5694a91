import { Result } from '../entity/result';

/** Records travel as a JSON text inside the envelope; counts and messages as they are. */
function readData<T>(data: unknown): T {
  return (typeof data === 'string' && /^[{[]/.test(data) ? JSON.parse(data) : data) as T;
}

/** Reads the JSON envelope: `{"code":"0","data":"…"}`. */
export function processActionResult<T>(text: string): Result<T> {
  const { code, data } = JSON.parse(text.trim()) as { code: string | number; data: unknown };
  const result = parseInt(String(code), 10);
  return { code: result, data: result === 0 ? readData<T>(data) : (data as T) };
}

/** Reads the bar-separated form, "0|data", of uploads and of rich texts. */
export function processContentResult<T>(text: string): Result<T> {
  const [code, data = ''] = text.trim().split('|');
  return { code: parseInt(code, 10), data: data.replaceAll('&#124;', '|') as T };
}
