import { existsSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';

/** The names that a file of `src/screens/` registers. No screen's code is loaded for that. */
async function namesIn(file: string): Promise<string[]> {
  const { screens } = (await import(resolve('src/screens', file))) as { screens: object };
  return Object.keys(screens);
}

it('joins the screens of every domain, and no name twice', async () => {
  const files = readdirSync('src/screens')
    .map((domain) => `${domain}/screens.ts`)
    .filter((file) => existsSync(`src/screens/${file}`));
  const names = (await Promise.all(files.map(namesIn))).flat();
  expect((await namesIn('registry.ts')).sort()).toEqual(names.sort());
});
