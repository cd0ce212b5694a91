/** What can differ when a form is sent again unchanged: the token after a new sign-in, the phone's place. */
const CHANGING = ['accessToken', 'startLoc', 'endLoc', 'startAddr', 'endAddr'];

/** By this text client and server tell whether the user has changed a form between two tries. */
export function contentOf(form: Record<string, string | undefined>): string {
  return Object.entries(form)
    .filter(([name]) => !CHANGING.includes(name.slice(name.lastIndexOf('.') + 1)))
    .map(([name, value]) => `${name}=${value}`)
    .join('\n');
}
