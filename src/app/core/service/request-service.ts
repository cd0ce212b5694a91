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
import { readEnvelope } from '../util/envelope';
import { fetchInTime } from '../util/fetch-in-time';
import { Params } from '../util/fields';
import { Reader } from '../util/readers';
import { Haste } from './haste';
import { newNumber, Try, UnansweredTries } from './unanswered-tries';

type Form = Record<string, string>;

const FORM = 'application/x-www-form-urlencoded';

/** The actions that are no changes: they only read something, or sign the user in. */
const READING = /^report\/|\/(get|check|download|userLog)/;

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
  /** How many changes were stored. Those without an answer count, since they may have been. */
  changes = 0;
  private readonly tries = new UnansweredTries();
  private readonly haste = new Haste();

  /**
   * Sends what makes, pays or submits something and then closes its form. Until the server has answered,
   * the next try counts as the same request, also if the user has changed something since.
   */
  sendOnce<T>(form: DestroyRef, send: () => Promise<T>): Promise<T> {
    return this.tries.sendOnce(form, send);
  }

  /** Does work in which each request waits a few seconds only. It fails with the first without an answer. */
  async hurry<T>(work: () => Promise<T>): Promise<T> {
    return this.haste.hurry(work);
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
    const token = SystemParam.APP_TOKEN;
    const change = READING.test(url) ? undefined : this.tries.begin(url, describe(body));
    try {
      const envelope = readEnvelope(await this.send(addressOf(url, change?.number), body));
      const result = read(envelope);
      if (change && result.ok) this.noteChange(change, true);
      if (isSessionEnd(result.message)) return this.endSession(result, token);
      return result.ok && envelope.isFirstTry ? { ...result, message: FIRST_TRY_STORED } : result;
    } catch (cause) {
      if (change) this.noteChange(change, false);
      throw new RequestError(`No readable reply to ${url}`, { cause });
    }
  }

  private noteChange(change: Try, isAnswered: boolean): void {
    this.changes++;
    this.tries.end(change, isAnswered);
  }

  /** The end of a former session must not sign out whoever has signed in since. */
  private endSession<T>(result: Result<T>, token: string): Result<T> {
    const isLate = SystemParam.APP_TOKEN && SystemParam.APP_TOKEN !== token;
    if (isLate) return refusal('The session has ended');
    SystemParam.APP_TOKEN = '';
    return result;
  }

  private async send(address: string, body: Form | FormData): Promise<string> {
    const request: RequestInit = {
      method: 'POST',
      // The browser sets the content type of a form with a file.
      headers: body instanceof FormData ? {} : { 'Content-Type': FORM },
      body: body instanceof FormData ? body : encodeForm(body),
    };
    return this.haste.send(async (controller) => {
      const response = await fetchInTime(address, request, controller);
      if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
      return response.text();
    });
  }
}

function addressOf(url: string, number = newNumber()): string {
  return `${SystemParam.APP_ACTION}${url}${url.includes('?') ? '&' : '?'}r=${number}`;
}

/** By this a change is known again on its next try. With a file it never is. */
function describe(body: Form | FormData): string {
  return body instanceof FormData ? String(newNumber()) : contentOf(body);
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
