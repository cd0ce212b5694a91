import { DestroyRef, Injectable } from '@angular/core';
import { isSessionEnd, refusal, Reply, RequestError } from '../entity/result';
import { SystemParam } from '../entity/system-param';
import { readEnvelope } from '../util/envelope';
import { fetchInTime } from '../util/fetch-in-time';
import { Params } from '../util/fields';
import { Reader } from '../util/readers';

const FORM = 'application/x-www-form-urlencoded';

/** For how long the same request counts as another try, if the form that sent it has closed. */
const REPEAT_TIME = 2 * 60_000;

/** What can differ when a form is sent again: the token after a new sign-in, and the phone's place. */
const CHANGING_FIELDS = /\b(accessToken|startLoc|endLoc|startAddr|endAddr)=[^&]*/g;

/** A request that may have been stored, although no reply has come. */
interface Attempt {
  address: string;
  time: number;
  /** The form that sent it. */
  form?: DestroyRef;
}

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
  /** By action and content. */
  private readonly unanswered = new Map<string, Attempt>();
  /** The one in front is the last. */
  private readonly openForms = new Set<DestroyRef>();

  /** While the form is open, whatever it sends again without a change counts as another try. */
  trackForm(form: DestroyRef): void {
    this.openForms.add(form);
    form.onDestroy(() => this.openForms.delete(form));
  }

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
    const key = typeof body === 'string' ? keyOf(url, body) : undefined;
    const address = this.takeFormerAddress(key) ?? this.addressOf(url);
    const form = [...this.openForms].at(-1);
    const expectRepeat = () => {
      if (key) this.unanswered.set(key, { address, time: Date.now(), form });
    };
    const text = await this.send(address, body).catch((cause: unknown) => {
      expectRepeat();
      throw new RequestError(`No reply to ${url}`, { cause });
    });
    const result = read(readEnvelope(text));
    if (result.ok && (result.data as unknown) === true) this.expectNewTaps();
    if (!isSessionEnd(result.message)) return result;
    expectRepeat();
    // The end of a former session must not sign out whoever has signed in since.
    const isLate = SystemParam.APP_TOKEN && SystemParam.APP_TOKEN !== token;
    if (isLate) return refusal('The session has ended');
    SystemParam.APP_TOKEN = '';
    return result;
  }

  /**
   * The server may have stored a request even if no reply arrived. So the next try goes to the same
   * address, by whose random number the server knows it.
   */
  private takeFormerAddress(key = ''): string | undefined {
    const former = this.unanswered.get(key);
    if (!former) return undefined;
    this.unanswered.delete(key);
    const isOpen = former.form && this.openForms.has(former.form);
    return isOpen || Date.now() - former.time < REPEAT_TIME ? former.address : undefined;
  }

  /**
   * A change has been made, so the same tap in a list is no other try any more: after "Disable" and
   * "Enable", "Disable" means what it says.
   */
  private expectNewTaps(): void {
    for (const [key, { form }] of this.unanswered) if (!form) this.unanswered.delete(key);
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

/** Tells requests apart by what they ask. */
function keyOf(url: string, body: string): string {
  return `${url} ${body.replace(CHANGING_FIELDS, '')}`;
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
