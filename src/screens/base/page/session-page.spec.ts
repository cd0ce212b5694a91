/*
 * Checks that a refused session opens the sign-in screen once, and only if the refused token is
 * the present one.
 */
import { Component, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { UserService } from '@app/crm/service/user-service';
import { open } from '@testing/open';
import { SessionPage } from './session-page';

@Component({ template: '' })
class Screen extends SessionPage {
  private readonly userService = inject(UserService);

  askWith(token: string) {
    SystemParam.APP_TOKEN = token;
    return this.ask(this.userService.getUserSessionData());
  }
}

it('asks once to sign in when the present session has ended, but not for a former one', async () => {
  const { screen, navigation } = await open(Screen, { as: 'mei' });
  const present = SystemParam.APP_TOKEN;
  const late = screen.askWith('former');
  // Put back before the reply is awaited, so the refusal concerns a token that is no longer in
  // use.
  SystemParam.APP_TOKEN = present;
  await late;
  expect(SystemParam.APP_TOKEN).toBe(present);
  expect(navigation.modal).not.toHaveBeenCalled();

  // The sign-in stays open for good, so the second refusal comes while it is shown.
  navigation.modal.mockReturnValue(new Promise(() => undefined));
  await Promise.all([screen.askWith('ended'), screen.askWith('ended')]);
  expect(navigation.modal).toHaveBeenCalledOnce();
});
