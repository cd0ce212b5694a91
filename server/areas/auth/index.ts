/*
 * Gathers the actions around accounts, from signing in and lost passwords to the registration of
 * companies, into one domain.
 */
import { Starter } from '@server/areas/company/create-company';
import { Domain } from '@server/areas/domain';
import { passwordMailActions } from './password-mail';
import { distributorRegistrationActions, registrationActions } from './registration';
import { shopActions } from './shop';
import { signInActions } from './sign-in';

/** Takes the starters of the other domains, since registration creates a company. */
export function authDomain(starters: Starter[]): Domain {
  // Only the two registration areas are built on the spot, since they need the starters. The
  // others are ready-made.
  return {
    actions: {
      email: [passwordMailActions],
      ent: [distributorRegistrationActions(starters)],
      shop: [shopActions],
      user: [signInActions],
      website: [registrationActions(starters)],
    },
  };
}
