import { inject } from '@angular/core';
import { isSessionEnd, RefusalError, RequestError } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { afterTap } from '../dialogs/after-tap';
import { Dialogs } from '../dialogs/dialogs';
import { gotoLoginPage } from '../navigation/login-screen';
import { Navigation } from '../navigation/navigation';

/** How a form is left without saving: after a question, and within seconds though the server is silent. */
export class Leaving {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly requests = inject(RequestService);
  /** Whether the user is sure: their answer to the question. It stays here until all is undone. */
  private answer?: Promise<boolean>;

  /**
   * Gives whether the form is to close.
   *
   * @param question Asked if the user would lose something.
   * @param undo Takes back what the form has stored. What it throws as refused keeps the form open.
   */
  async leave(question: string | undefined, undo: () => Promise<unknown>): Promise<boolean> {
    if (this.answer) return false;
    this.answer = question ? this.dialogs.confirm(question) : Promise.resolve(true);
    const isLeft = (await this.answer) && (await this.finish(undo));
    this.answer = undefined;
    return isLeft;
  }

  private async finish(undo: () => Promise<unknown>): Promise<boolean> {
    try {
      await this.dialogs.wait(this.requests.hurry(undo));
      return true;
    } catch (error) {
      if (!(error instanceof RefusalError)) {
        if (!(error instanceof RequestError)) console.error(error);
        void this.dialogs.alert('The server has not answered. Please look at the document again');
        return true;
      }
      if (isSessionEnd(error.message)) void gotoLoginPage(this.navigation);
      else void this.dialogs.alertError(error.message);
      return false;
    }
  }

  /**
   * For a field that stores itself once the user taps elsewhere. If that tap was on Back, this waits for the
   * answer to the question. False if the user leaves the form.
   */
  async isStaying(): Promise<boolean> {
    await afterTap();
    return !(await this.answer);
  }
}
