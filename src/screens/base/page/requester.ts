import { Directive, inject } from '@angular/core';
import { isSessionEnd, Reply, RequestError } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Dialogs } from '../dialogs/dialogs';
import { loginScreen } from '../navigation/login-screen';
import { Navigation } from '../navigation/navigation';
import { ChangeCounter } from './change-counter';

/** The base of every screen and piece that sends requests. */
@Directive()
export abstract class Requester {
  protected readonly navigation = inject(Navigation);
  protected readonly dialogs = inject(Dialogs);
  protected readonly changeCounter = inject(ChangeCounter);

  /** Asks quietly. Gives the data, or undefined after a refusal or a failure. */
  protected async ask<T>(
    reply: Reply<T>,
    refused = (text: string): unknown => this.handlerResultError(text),
  ): Promise<T | undefined> {
    try {
      const { ok, data, message } = await reply;
      if (ok) return data;
      refused(message);
    } catch (error) {
      this.handlerRequestError(error);
    }
    return undefined;
  }

  /** Asks quietly for a list: its rows, or none after a refusal. */
  protected async askList<T>(reply: Reply<T[]>): Promise<T[]> {
    return (await this.ask(reply)) ?? [];
  }

  /** Does what the user set off, and tells how it went: a message shows for a moment. */
  protected run<T>(
    reply: Reply<T>,
    showMessage: (message: string) => unknown = (message) => this.dialogs.showSuccess(message),
  ): Promise<T | undefined> {
    const shown = this.dialogs.wait(reply).then((result) => {
      if (result.ok) this.changeCounter.count++;
      if (result.ok && result.message) void showMessage(result.message);
      return result;
    });
    return this.ask(shown, (text) => this.alertError(text));
  }

  protected gotoLoginPage(): Promise<void> {
    SystemParam.APP_TOKEN = '';
    return this.navigation.restart(loginScreen(), { autologin: false });
  }

  protected async alertError(text: string): Promise<void> {
    if (!this.handlerResultError(text)) await this.dialogs.alertError(text);
  }

  /** Returns to the sign-in screen if the refusal means that the session has ended. */
  private handlerResultError(text: string): boolean {
    const ended = isSessionEnd(text);
    if (ended) void this.gotoLoginPage();
    return ended;
  }

  /** Any error but a `RequestError` is a fault of the app, and is not told as a time-out. */
  protected handlerRequestError(error: unknown): void {
    console.error(error);
    const isUnanswered = error instanceof RequestError;
    void this.dialogs.alertError(isUnanswered ? 'Request timeout' : 'Something went wrong');
  }
}
