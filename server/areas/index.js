import { system } from './system';
import { user } from './user';
/** Every action that clients can ask for: "user/userLogout" is `areas.user.userLogout`. */
export const areas = { system, user };
