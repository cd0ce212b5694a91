import { readdirSync, readFileSync } from 'node:fs';
import { areas } from '.';

/** The client's files whose path matches, without its tests. */
function sources(path: RegExp): string[] {
  return readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => path.test(file) && !/\.spec\.ts$|^testing/.test(file))
    .map((file) => readFileSync(`src/${file}`, 'utf8'));
}

/** The actions of every operation that a screen or a service calls, found by the operation's name. */
function calledActions(): string[] {
  // A screen's own method, or one that reads the device's copy, may have the name of an operation.
  const callsToOthers = sources(/\.(ts|html)$/)
    .join('\n')
    .replaceAll(/(this|LocalService)\.\w+\(/g, '');
  const actions = new Set<string>();
  for (const source of sources(/\.ts$/)) {
    let isCalled = true;
    for (const line of source.split('\n')) {
      const method = /^ {2}(?:(?:private|protected|override|async) )*(\w+)[(<]/.exec(line)?.[1];
      if (method) {
        isCalled = callsToOthers.includes(`.${method}(`) || source.includes(`this.${method}(`);
      }
      const action = /['`](\w+\/\w+)\.action/.exec(line)?.[1];
      if (action && isCalled) actions.add(action);
    }
  }
  return [...actions];
}

it('answers everything that the client asks', () => {
  const unanswered = calledActions().filter((action) => {
    const [area, name] = action.split('/');
    return !areas[area]?.[name];
  });
  expect(unanswered).toEqual([]);
});
