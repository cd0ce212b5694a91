import { schema } from './schema';

/** Who is signed in, and where: the answer to a sign-in. */
export class UserSession {
  accessToken = '';
  lang = '';
  /** The company. */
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
