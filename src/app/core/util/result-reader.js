/** Records travel as a JSON text inside the envelope; counts and messages as they are. */
function readData(data) {
  return typeof data === 'string' && /^[{[]/.test(data) ? JSON.parse(data) : data;
}
/** Reads the JSON envelope: `{"code":"0","data":"…"}`. */
export function processActionResult(text) {
  const { code, data } = JSON.parse(text.trim());
  const result = parseInt(String(code), 10);
  return { code: result, data: result === 0 ? readData(data) : data };
}
/** Reads the bar-separated form, "0|data", of uploads and of rich texts. */
export function processContentResult(text) {
  const [code, data = ''] = text.trim().split('|');
  return { code: parseInt(code, 10), data: data.replaceAll('&#124;', '|') };
}
