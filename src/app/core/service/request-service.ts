import { DestroyRef, Injectable } from '@angular/core';
import {
  FIRST_TRY_STORED,
  isSessionEnd,
  refusal,
  Reply,
  RequestError,
  Result,
} from '../entity/result';
import { contentOf } from '../entity/request-content';
import { SystemParam } from '../entity/system-param';
import { Envelope, readEnvelope } from '../util/envelope';
import { fetchInTime } from '../util/fetch-in-time';
import { Params } from '../util/fields';
import { Reader } from '../util/readers';

type Form = Record<string, string>;

const FORM = 'application/x-www-form-urlencoded';

/** In ms. For so long a list's request counts as another try; a form's does until that closes. */
const REPEAT_TIME = 2 * 60_000;

/** The actions that change nothing. */
const READING = /\/(get|check)/;

/** A request that may have been stored, although no reply has come. */
interface Attempt {
  address: string;
  time: number;
  /** The form from which it was sent. */
  form?: DestroyRef;
  /** It keeps its number whatever is stored meanwhile. */
  isOnce: boolean;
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
  /** By action and content, or by action and the number of the form that is about to close. */
  private readonly unanswered = new Map<string, Attempt>();
  /** Each with its number. The one in front is the last. */
  private readonly openForms = new Map<DestroyRef, number>();
  private latestForm = 0;
  private readonly beforeChange = new Set<() => unknown>();
  /** The form whose requests count as one each, whatever they say. */
  private closingForm?: DestroyRef;

  /** While the form is open, whatever it sends again without a change counts as another try. */
  trackForm(form: DestroyRef): void {
    this.startAnew(form);
    form.onDestroy(() => this.openForms.delete(form));
  }

  /** While the form is open, `work` begins before any change is sent, from whichever screen. */
  beforeEachChange(form: DestroyRef, work: () => unknown): void {
    this.beforeChange.add(work);
    form.onDestroy(() => this.beforeChange.delete(work));
  }

  /** The form's next `sendOnce` counts as a new request, whatever has become of the last one. */
  startAnew(form: DestroyRef): void {
    this.openForms.set(form, ++this.latestForm);
  }

  /**
   * Sends what makes, pays or submits something and then closes its form. Until the server has answered,
   * the next try counts as the same request, also if the user has changed something since.
   */
  async sendOnce<T>(form: DestroyRef, send: () => Promise<T>): Promise<T> {
    this.closingForm = form;
    try {
      return await send();
    } finally {
      this.closingForm = undefined;
    }
  }

  requestByPost<T>(request: Request<T>): Reply<T> {
    return this.post(request, stringifyValues({ ...request.params, ...this.standardParams() }));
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

  private async post<T>({ url, read }: Request<T>, body: Form | FormData): Reply<T> {
    if (!READING.test(url)) for (const work of this.beforeChange) work();
    const token = SystemParam.APP_TOKEN;
    const key = body instanceof FormData ? undefined : this.keyOf(url, body);
    const address = this.takeFormerAddress(key) ?? this.addressOf(url);
    const form = [...this.openForms.keys()].at(-1);
    const isOnce = !!this.closingForm;
    const expectRepeat = () => {
      this.forgetOlderTries(url, form);
      if (key) this.unanswered.set(key, { address, time: Date.now(), form, isOnce });
    };
    let envelope: Envelope;
    let result: Result<T>;
    try {
      envelope = readEnvelope(await this.send(address, body));
      result = read(envelope);
    } catch (cause) {
      expectRepeat();
      throw new RequestError(`No readable reply to ${url}`, { cause });
    }
    if (result.ok) this.forgetOlderTries(url, form);
    if (result.ok && envelope.isFirstTry) return { ...result, message: FIRST_TRY_STORED };
    if (!isSessionEnd(result.message)) return result;
    expectRepeat();
    // The end of a former session must not sign out whoever has signed in since.
    const isLate = SystemParam.APP_TOKEN && SystemParam.APP_TOKEN !== token;
    if (isLate) return refusal('The session has ended');
    SystemParam.APP_TOKEN = '';
    return result;
  }

  private keyOf(url: string, body: Form): string {
    const form = this.closingForm && this.openForms.get(this.closingForm);
    return `${url} ${form ?? contentOf(body)}`;
  }

  /**
   * The server may have stored a request even if no reply arrived. So the next try goes to the same
   * address, by whose random number the server knows it.
   */
  private takeFormerAddress(key = ''): string | undefined {
    const former = this.unanswered.get(key);
    if (!former) return undefined;
    this.unanswered.delete(key);
    const { form, time, address } = former;
    const isCurrent = form ? this.openForms.has(form) : Date.now() - time < REPEAT_TIME;
    return isCurrent ? address : undefined;
  }

  /**
   * Once something else is stored, or may be, what was asked before is asked anew: a price that was 91,
   * then 92, is 91 again, and after "Disable" and "Enable", "Disable" means what it says.
   */
  private forgetOlderTries(url: string, form?: DestroyRef): void {
    if (READING.test(url)) return;
    for (const [key, attempt] of this.unanswered) {
      if (attempt.form === form && !attempt.isOnce) this.unanswered.delete(key);
    }
  }

  private async send(address: string, body: Form | FormData): Promise<string> {
    const response = await fetchInTime(address, {
      method: 'POST',
      // The browser sets the content type of a form with a file.
      headers: body instanceof FormData ? {} : { 'Content-Type': FORM },
      body: body instanceof FormData ? body : encodeForm(body),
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
function encodeForm(form: Form): string {
  return Object.entries(form)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');
}

function stringifyValues(params: Params): Form {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, String(value ?? '')]),
  );
}
