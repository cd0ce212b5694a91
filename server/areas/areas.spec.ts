import { readdirSync, readFileSync } from 'node:fs';
import ts from 'typescript';
import { areas } from '.';

/** The client's files whose path matches, without its tests. */
function sources(path: RegExp): string[] {
  return readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => path.test(file) && !/\.spec\.ts$|^testing/.test(file))
    .map((file) => readFileSync(`src/${file}`, 'utf8'));
}

/** The members of a file's classes, and its other declarations. */
function declarationsIn(source: string): { name?: string; text: string }[] {
  const file = ts.createSourceFile('source.ts', source, ts.ScriptTarget.Latest);
  return file.statements
    .flatMap((node): ts.Node[] => (ts.isClassDeclaration(node) ? [...node.members] : [node]))
    .map((node) => ({
      name: ts.isClassElement(node) ? node.name?.getText(file) : undefined,
      text: node.getText(file),
    }));
}

/** The actions of every operation that a screen or a service calls, found by the operation's name. */
function calledActions(): string[] {
  // A screen's own method, or one that reads the device's copy, may have the name of an operation.
  const callsToOthers = sources(/\.(ts|html)$/)
    .join('\n')
    .matchAll(/(?<!this|LocalService)\.(\w+)\(/g);
  const calledByOthers = new Set([...callsToOthers].map(([, name]) => name));
  const called = sources(/\.ts$/).flatMap((source) =>
    declarationsIn(source).filter(
      ({ name }) => !name || calledByOthers.has(name) || source.includes(`this.${name}(`),
    ),
  );
  const actions = called.flatMap(({ text }) => [...text.matchAll(/['`](\w+\/\w+)\.action/g)]);
  return [...new Set(actions.map(([, action]) => action))];
}

it('answers everything that the client asks', () => {
  const unanswered = calledActions().filter((action) => {
    const [area, name] = action.split('/');
    return !areas[area]?.[name];
  });
  expect(unanswered).toEqual([]);
});
