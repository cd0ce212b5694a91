import { Injectable } from '@angular/core';
import { isSessionEnd, refusal, Reply, RequestError } from '../entity/result';
import { SystemParam } from '../entity/system-param';
import { readEnvelope } from '../util/envelope';
import { fetchInTime } from '../util/fetch-in-time';
import { Params } from '../util/fields';
import { Reader } from '../util/readers';

const FORM = 'application/x-www-form-urlencoded';

/** For how long the same form counts as another try, after one that got no reply. */
const REPEAT_TIME = 2 * 60_000;

export interface Request<T> {
  /** The action: "prod/getProdList.action". */
  url: string;
  params?: Params;
  /** What the action answers: `asMessage`, `asList(Prod)`, … */
  read: Reader<T>;
}

/** Posts every request to the business server, and reads its reply. */
@Injectable({ providedIn: 'root' })
export class RequestService {
  /** The addresses of the forms that got no reply, by action and form. */
  private readonly unanswered = new Map<string, { address: string; time: number }>();

  requestByPost<T>(request: Request<T>): Reply<T> {
    const params = { ...request.params, ...this.standardParams() };
    return this.post(request, encodeForm(params));
  }

  requestByPostWithToken<T>({ params, ...request }: Request<T>): Reply<T> {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const given = Object.entries(params ?? {}).filter(([, value]) => value !== undefined);
    return this.requestByPost({
      ...request,
      params: { accessToken: SystemParam.APP_TOKEN, ...Object.fromEntries(given) },
    });
  }

  /** Sends one file under the key "upload". */
  uploadFileWithToken<T>({ file, params, ...request }: Request<T> & { file: File }): Reply<T> {
    SystemParam.LASE_REQUEST_TIME = Date.now();
    const form = new FormData();
    const all = { accessToken: SystemParam.APP_TOKEN, ...params, ...this.standardParams() };
    for (const [name, value] of Object.entries(stringifyValues(all))) form.append(name, value);
    form.append('upload', file, file.name);
    return this.post(request, form);
  }

  private standardParams(): Params {
    return {
      appId: SystemParam.APP_ID,
      appSecret: SystemParam.APP_SECRET,
      lang: SystemParam.APP_DEF_LANG,
      resultType: SystemParam.APP_DEF_RESULT_TYPE,
    };
  }

  private async post<T>({ url, read }: Request<T>, body: string | FormData): Reply<T> {
    const token = SystemParam.APP_TOKEN;
    const sent =
      typeof body === 'string' ? this.sendForm(url, body) : this.send(this.addressOf(url), body);
    const text = await sent.catch((cause: unknown) => {
      throw new RequestError(`No reply to ${url}`, { cause });
    });
    const result = read(readEnvelope(text));
    if (!isSessionEnd(result.message)) return result;
    // The end of a former session must not sign out whoever has signed in since.
    const isLate = SystemParam.APP_TOKEN && SystemParam.APP_TOKEN !== token;
    if (isLate) return refusal('The session has ended');
    SystemParam.APP_TOKEN = '';
    return result;
  }

  /**
   * Sends a form. The server may have stored it even if no reply arrives. So the next try goes to the
   * same address, by whose random number the server knows it.
   */
  private async sendForm(url: string, body: string): Promise<string> {
    const { unanswered } = this;
    const key = `${url} ${body}`;
    const former = unanswered.get(key);
    unanswered.delete(key);
    const isRepeat = former && Date.now() - former.time < REPEAT_TIME;
    const address = isRepeat ? former.address : this.addressOf(url);
    try {
      return await this.send(address, body);
    } catch (error) {
      unanswered.set(key, { address, time: Date.now() });
      throw error;
    }
  }

  private async send(address: string, body: string | FormData): Promise<string> {
    const response = await fetchInTime(address, {
      method: 'POST',
      // The browser sets the content type of a form with a file.
      headers: typeof body === 'string' ? { 'Content-Type': FORM } : {},
      body,
    });
    if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
    return response.text();
  }

  private addressOf(url: string): string {
    return this.urlWithRandom(SystemParam.APP_ACTION + url);
  }

  private urlWithRandom(url: string): string {
    return `${url}${url.includes('?') ? '&' : '?'}r=${Math.floor(Math.random() * Date.now())}`;
  }
}

/** Unlike URLSearchParams, which the server doesn't expect, this writes a blank as %20. */
function encodeForm(params: Params): string {
  return Object.entries(stringifyValues(params))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');
}

function stringifyValues(params: Params): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, String(value ?? '')]),
  );
}
