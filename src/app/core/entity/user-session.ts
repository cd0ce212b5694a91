import { schema } from './schema';

/** The reply to a sign-in: the user, the company and the session's token. */
export class UserSession {
  accessToken = '';
  lang = '';
  /** The company's id. */
  owner = 0;
  user = 0;
  userName = '';
  webSite = 0;
  webSiteKind = 0;
  role = 0;

  static readonly schema = schema<UserSession>('UserSession', {
    accessToken: 'raw',
    owner: 'int',
    user: 'int',
    webSite: 'int',
    webSiteKind: 'int',
    role: 'int',
  });
}
