import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Dialogs } from '../dialogs/dialogs';
import { loginScreen } from '../navigation/login-screen';
import { Navigation } from '../navigation/navigation';

/** The base of every screen and piece that sends requests. */
@Directive()
export abstract class Requester {
  protected readonly navigation = inject(Navigation);
  protected readonly dialogs = inject(Dialogs);

  /** Asks quietly: the data, or nothing after a refusal. */
  protected async ask<T>(
    reply: Reply<T>,
    refused = (text: string): unknown => this.handlerResultError(text),
  ): Promise<T | undefined> {
    try {
      const { code, data } = await reply;
      if (code === SystemParam.RESULT_OK) return data;
      refused(String(data));
    } catch (error) {
      this.handlerRequestError(error);
    }
    return undefined;
  }

  /** Asks quietly for a list: its rows, or none after a refusal. */
  protected async askList<T>(reply: Reply<Record<string, T[]>>): Promise<T[]> {
    // A list travels under its record's name, alone.
    const [rows = []] = Object.values((await this.ask(reply)) ?? {});
    return rows;
  }

  /** Does what the user set off, and tells how it went: a message shows for a moment. */
  protected async run<T>(
    reply: Reply<T>,
    showMessage: (message: string) => unknown = (message) => this.dialogs.showSuccess(message),
  ): Promise<T | undefined> {
    const data = await this.ask(this.dialogs.wait(reply), (text) => this.alertError(text));
    if (typeof data === 'string' && data) void showMessage(data);
    return data;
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
    const ended = text === 'no.token' || text === 'no.session';
    if (ended) void this.gotoLoginPage();
    return ended;
  }

  protected handlerRequestError(error: unknown): void {
    console.error(error);
    void this.dialogs.alertError('Request timeout');
  }
}
