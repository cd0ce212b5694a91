/** Fetches the code of all screens but those of the sign-in and the menu. */
export const code = () => import('@screens/code');
