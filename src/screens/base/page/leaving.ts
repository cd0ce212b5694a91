import { inject } from '@angular/core';
import { isSessionEnd, RefusalError } from '@app/core/entity/result';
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
  /** The user's answer, from the question until all is undone. */
  private isSure?: Promise<boolean>;

  /**
   * Gives whether the form is to close.
   *
   * @param question Asked if the user would lose something.
   * @param undo Takes back what the form has stored. What it throws as refused keeps the form open.
   */
  async leave(question: string | undefined, undo: () => Promise<unknown>): Promise<boolean> {
    if (this.isSure) return false;
    this.isSure = question ? this.dialogs.confirm(question) : Promise.resolve(true);
    const isLeft = (await this.isSure) && (await this.finish(undo));
    this.isSure = undefined;
    return isLeft;
  }

  private async finish(undo: () => Promise<unknown>): Promise<boolean> {
    try {
      await this.dialogs.wait(this.requests.hurry(undo));
      return true;
    } catch (error) {
      if (!(error instanceof RefusalError)) {
        void this.dialogs.alert('The server has not answered. Please look at the document again');
        return true;
      }
      if (isSessionEnd(error.message)) void gotoLoginPage(this.navigation);
      else void this.dialogs.alertError(error.message);
      return false;
    }
  }

  /**
   * For a field that stores itself once it is left. The tap that has left it may be the one on Back, and
   * then what was typed waits for the user's answer. False if they leave.
   */
  async isStaying(): Promise<boolean> {
    await afterTap();
    return !(await this.isSure);
  }
}
