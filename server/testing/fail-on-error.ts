import { format } from 'node:util';
import { afterAll, afterEach } from 'vitest';

/*
 * Angular, zone.js and the server catch what nobody else handles and only log it, so a logged error
 * has to fail the test. A test that expects one says so:
 * `vi.spyOn(console, 'error').mockReturnValueOnce()`.
 */
const logged: string[] = [];
console.error = (...parts) => logged.push(format(...parts));

function failOnLoggedErrors(): void {
  if (logged.length) throw new Error(`An error was logged:\n${logged.splice(0).join('\n')}`);
}

afterEach(failOnLoggedErrors);
afterAll(failOnLoggedErrors);
