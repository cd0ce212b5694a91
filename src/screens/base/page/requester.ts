import { Directive, inject } from '@angular/core';
import {
  failureText,
  FIRST_TRY_STORED,
  isSessionEnd,
  RefusalError,
  Reply,
} from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Dialogs } from '../dialogs/dialogs';
import { gotoLoginPage } from '../navigation/login-screen';
import { Navigation } from '../navigation/navigation';

/** The base of every screen and piece that sends requests. */
@Directive()
export abstract class Requester {
  protected readonly navigation = inject(Navigation);
  protected readonly dialogs = inject(Dialogs);
  protected readonly requests = inject(RequestService);

  /**
   * Sends a request without a loading box. Gives the data, or undefined after a refusal or failure.
   * What a screen shows is read by a `Loader` instead.
   */
  protected async ask<T>(
    reply: Reply<T>,
    refused = (text: string): unknown => this.handlerResultError(text),
  ): Promise<T | undefined> {
    try {
      const { ok, data, message } = await reply;
      if (ok) return data;
      refused(message);
    } catch (error) {
      if (error instanceof RefusalError) refused(error.message);
      else this.handlerRequestError(error);
    }
    return undefined;
  }

  /**
   * Sends a request that the user started, with a loading box. A refusal shows an alert, and the
   * message of a success a toast. Gives the data, or undefined after a refusal or failure.
   */
  protected run<T>(
    reply: Reply<T>,
    showMessage: (message: string) => unknown = (message) => this.dialogs.showSuccess(message),
    waitText?: string,
  ): Promise<T | undefined> {
    const shown = this.dialogs.wait(reply, waitText).then((result) => {
      if (!result.ok || !result.message) return result;
      // The form is about to close with other entries than the user sees there.
      if (result.message === FIRST_TRY_STORED) void this.dialogs.alert(result.message);
      else void showMessage(result.message);
      return result;
    });
    return this.sendChange(shown);
  }

  /** Sends a change without a loading box. A refusal shows an alert. */
  protected sendChange<T>(reply: Reply<T>): Promise<T | undefined> {
    return this.ask(reply, (text) => this.alertError(text));
  }

  protected gotoLoginPage(): Promise<void> {
    return gotoLoginPage(this.navigation);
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

  protected handlerRequestError(error: unknown): void {
    console.error(error);
    void this.dialogs.alertError(failureText(error));
  }
}
