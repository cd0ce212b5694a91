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

it('returns to sign-in when the present session has ended, but not for a former one', async () => {
  const { screen, navigation } = await open(Screen, { as: 'mei' });
  const present = SystemParam.APP_TOKEN;
  const late = screen.askWith('former');
  SystemParam.APP_TOKEN = present;
  await late;
  expect(SystemParam.APP_TOKEN).toBe(present);
  expect(navigation.restart).not.toHaveBeenCalled();

  await screen.askWith('ended');
  expect(navigation.restart).toHaveBeenCalledOnce();
});
