import { Injectable } from '@angular/core';
import { Reply, Result } from '../entity/result';
import { SystemParam } from '../entity/system-param';
import { fetchInTime } from '../util/fetch-in-time';
import { Params } from '../util/fields';
import { processActionResult, processContentResult } from '../util/result-reader';

const FORM = 'application/x-www-form-urlencoded';

export interface Request<T = string> {
  /** The action: "prod/getProdList.action". */
  url: string;
  params?: Params;
  /** How the answer is written; the JSON envelope unless an action answers otherwise. */
  read?: (text: string) => Result<T>;
}

/** The only road to the business server. */
@Injectable({ providedIn: 'root' })
export class RequestService {
  requestByPost<T = string>(request: Request<T>): Reply<T> {
    const params = { ...request.params, ...this.standardParams() };
    return this.post(request, encode(params));
  }

  requestByPostWithToken<T = string>({ params, ...request }: Request<T>): Reply<T> {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const given = Object.entries(params ?? {}).filter(([, value]) => value !== undefined);
    return this.requestByPost({
      ...request,
      params: { accessToken: SystemParam.APP_TOKEN, ...Object.fromEntries(given) },
    });
  }

  /** Sends one file under the key "upload"; the answer is bar-separated. */
  uploadFileWithToken({ url, file, params }: { url: string; file: File; params?: Params }): Reply {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const form = new FormData();
    const all = { accessToken: SystemParam.APP_TOKEN, ...params, ...this.standardParams() };
    for (const [name, value] of Object.entries(texts(all))) form.append(name, value);
    form.append('upload', file, file.name);
    return this.post<string>({ url, read: processContentResult }, form);
  }

  private standardParams(): Params {
    return {
      appId: SystemParam.APP_ID,
      appSecret: SystemParam.APP_SECRET,
      lang: SystemParam.APP_DEF_LANG,
      resultType: SystemParam.APP_DEF_RESULT_TYPE,
    };
  }

  private async post<T>(
    { url, read = processActionResult }: Request<T>,
    body: string | FormData,
  ): Reply<T> {
    const response = await fetchInTime(this.urlWithRandom(SystemParam.APP_ACTION + url), {
      method: 'POST',
      // A form with a file brings its own type along.
      headers: typeof body === 'string' ? { 'Content-Type': FORM } : {},
      body,
    });
    if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
    return read(await response.text());
  }

  private urlWithRandom(url: string): string {
    return `${url}${url.includes('?') ? '&' : '?'}r=${Math.floor(Math.random() * Date.now())}`;
  }
}

/** Unlike URLSearchParams, which the server doesn't expect, this writes a blank as %20. */
function encode(params: Params): string {
  return Object.entries(texts(params))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');
}

function texts(params: Params): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, String(value ?? '')]),
  );
}
