import { __decorate } from 'tslib';
import { Injectable } from '@angular/core';
import { SystemParam } from '../entity/system-param';
import { processActionResult, processContentResult } from '../util/result-reader';
const FORM = 'application/x-www-form-urlencoded';
/** The only road to the business server. */
let RequestService = class RequestService {
  requestByPost(request) {
    const params = { ...request.params, ...this.standardParams() };
    return this.post(request, encode(params));
  }
  requestByPostWithToken({ params, ...request }) {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const given = Object.entries(params ?? {}).filter(([, value]) => value !== undefined);
    return this.requestByPost({
      ...request,
      params: { accessToken: SystemParam.APP_TOKEN, ...Object.fromEntries(given) },
    });
  }
  /** Sends one file under the key "upload"; the answer is bar-separated. */
  uploadFileWithToken({ url, file, params }) {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const form = new FormData();
    const all = { accessToken: SystemParam.APP_TOKEN, ...params, ...this.standardParams() };
    for (const [name, value] of Object.entries(texts(all))) form.append(name, value);
    form.append('upload', file, file.name);
    return this.post({ url, read: processContentResult }, form);
  }
  standardParams() {
    return {
      appId: SystemParam.APP_ID,
      appSecret: SystemParam.APP_SECRET,
      lang: SystemParam.APP_DEF_LANG,
      resultType: SystemParam.APP_DEF_RESULT_TYPE,
    };
  }
  async post({ url, read = processActionResult }, body) {
    const response = await fetch(this.urlWithRandom(SystemParam.APP_ACTION + url), {
      method: 'POST',
      // A form with a file brings its own type along.
      headers: typeof body === 'string' ? { 'Content-Type': FORM } : {},
      body,
      signal: AbortSignal.timeout(SystemParam.REQUEST_TIMEOUT),
    });
    if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
    return read(await response.text());
  }
  urlWithRandom(url) {
    return `${url}${url.includes('?') ? '&' : '?'}r=${Math.floor(Math.random() * Date.now())}`;
  }
};
RequestService = __decorate([Injectable({ providedIn: 'root' })], RequestService);
export { RequestService };
/** Unlike URLSearchParams, which the server doesn't expect, this writes a blank as %20. */
function encode(params) {
  return Object.entries(texts(params))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');
}
function texts(params) {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, String(value ?? '')]),
  );
}
