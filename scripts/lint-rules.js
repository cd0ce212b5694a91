// The lint rules that keep the layers and the domains apart. ARCHITECTURE.md describes both.
import { existsSync, readFileSync } from 'node:fs';
import { dirname, relative, resolve, sep } from 'node:path';

const ROOT = resolve(import.meta.dirname, '..');

const ALIASES = {
  '@app': 'src/app',
  '@screens': 'src/screens',
  '@server': 'server',
  '@testing': 'src/testing',
};

const SCREEN_BASE = [
  'src/app',
  'src/screens/base',
  'src/screens/registry',
  'src/screens/document-screens',
];
const STORE = ['src/app/*/entity', 'server/store'];
const CHANNEL = [...STORE, 'server/channel', 'src/assets/i18n'];
const DOCUMENTS = [...CHANNEL, 'server/print', 'server/documents'];

/**
 * What the files of a folder may import, besides each other and packages. The first row that
 * matches a file counts; a star stands for one name.
 */
const ALLOWED_IMPORTS = [
  ['src/app/core/entity', []],
  ['src/app/core', []],
  ['src/app/*/entity', ['src/app/*/entity']],
  ['src/app', []],
  ['src/screens/registry.ts', ['src/screens/*/screens', 'src/screens/base/navigation/params']],
  ['src/screens/code.ts', ['src/screens/*/code']],
  ['src/screens/base', [...SCREEN_BASE, 'src/screens/code']],
  ['src/screens/*', [...SCREEN_BASE, 'src/screens/shared']],
  ['server/store', STORE],
  ['server/print', ['src/app/core/entity']],
  ['server/channel', CHANNEL],
  ['server/documents', DOCUMENTS],
  ['server/areas/*/demo*', [...DOCUMENTS, 'server/areas', 'server/demo']],
  ['server/areas/domain.ts', [...DOCUMENTS, 'server/areas', 'server/demo']],
  ['server/areas', DOCUMENTS],
  ['server', STORE],
];

/** Where to put what two files need that may not import each other, the nearest first. */
const SHARED_FOLDERS = ['src/screens/shared', 'src/app/*/entity', 'src/app/core/entity'];

/**
 * How the names of the functions begin that leave the rows of a table as they are when they are given it.
 * Any other function may change them.
 */
const KEEPS_ROWS =
  /^(backdate|check|count|criteria|field|find|first|get|id|list|listed|notFound|page|read|record|reportPage|sums?)(?![a-z])/;

function fromRoot(file) {
  return relative(ROOT, file).replaceAll(sep, '/');
}

/** The start of the path that the pattern matches, if it does. */
function matchFolder(pattern, path) {
  return new RegExp(`^${pattern.replaceAll('*', '[^/]*')}(?=/|$)`).exec(path)?.[0];
}

/** The imported file's path from the project's root; nothing for a package. */
function resolveImport(source, importer) {
  if (source.startsWith('.')) return fromRoot(resolve(dirname(importer), source));
  const [alias, ...rest] = source.split('/');
  return ALIASES[alias] && [ALIASES[alias], ...rest].join('/');
}

/** The folder that the file belongs to, and the others that it may import. */
function allowedFolders(path) {
  const row = ALLOWED_IMPORTS.find(([folder]) => matchFolder(folder, path));
  return row ? [matchFolder(row[0], path), ...row[1]] : [];
}

function mayImport(path, target) {
  return allowedFolders(path).some((allowed) => matchFolder(allowed, target));
}

const importDirection = {
  create(context) {
    const file = fromRoot(context.filename);
    const [own] = allowedFolders(file);
    if (!own) return {};
    const check = ({ source }) => {
      const target = source?.value && resolveImport(source.value, context.filename);
      if (!target || mayImport(file, target)) return;
      const shared = [own, ...SHARED_FOLDERS].find(
        (folder) => mayImport(file, folder) && mayImport(target, folder),
      );
      const advice = shared ? ` What both need belongs in ${shared}.` : '';
      context.report({ node: source, message: `${own} must not import ${target}.${advice}` });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
    };
  },
};

/** The project's files that each file needs when it is loaded, by paths without their ending. */
const importsOfFiles = new Map();

function importsOf(path) {
  if (!importsOfFiles.has(path)) {
    const file = [`${path}.ts`, `${path}/index.ts`]
      .map((name) => resolve(ROOT, name))
      .find((name) => existsSync(name));
    const code = file ? readFileSync(file, 'utf8') : '';
    const imports = code.matchAll(/^(?:import|export) (?!type )(?:[^;=]*? from )?'(.+)';$/gm);
    importsOfFiles.set(
      path,
      [...imports].flatMap(([, source]) => resolveImport(source, file) ?? []),
    );
  }
  return importsOfFiles.get(path);
}

const noCycles = {
  create(context) {
    const path = fromRoot(context.filename).replace(/\.ts$/, '');
    return {
      'ImportDeclaration[importKind=value]'({ source }) {
        const target = resolveImport(source.value, context.filename);
        if (!target) return;
        // The loop also visits what is added to the set.
        const needed = new Set([target]);
        for (const each of needed) for (const other of importsOf(each)) needed.add(other);
        if (needed.has(path)) {
          context.report({ node: source, message: `${target} needs this file itself.` });
        }
      },
    };
  },
};

const ownRowsOnly = {
  create(context) {
    const domainOf = (path) => matchFolder('server/areas/*', path) ?? matchFolder('server/*', path);
    const foreignTables = new Map();
    return {
      ImportDeclaration({ source, specifiers }) {
        const target = resolveImport(source.value, context.filename);
        if (!target?.endsWith('/tables') || target === 'server/channel/tables') return;
        if (domainOf(target) === domainOf(fromRoot(context.filename))) return;
        for (const { local } of specifiers) foreignTables.set(local.name, domainOf(target));
      },
      CallExpression({ callee, arguments: given }) {
        const table = given.find(({ name }) => foreignTables.has(name));
        if (table && !KEEPS_ROWS.test((callee.property ?? callee).name)) {
          const message =
            `Change ${table.name} through a function of ${foreignTables.get(table.name)}. ` +
            'If this only reads, name it in KEEPS_ROWS.';
          context.report({ node: table, message });
        }
      },
    };
  },
};

/** The only files of the domains and the documents that may reach other companies' rows. */
const CROSS_COMPANY_FILES = ['server/areas/cross-company.ts', 'server/areas/company/directory.ts'];

const ownCompanyOnly = {
  create(context) {
    const file = fromRoot(context.filename);
    if (!/^server\/(areas|documents)\//.test(file) || CROSS_COMPANY_FILES.includes(file)) return {};
    const message = `Reach other companies only through ${CROSS_COMPANY_FILES.join(' or ')}.`;
    const report = (node) => context.report({ node, message });
    return {
      'MemberExpression[property.name=/^(everywhere|of)$/]': report,
      'ObjectPattern > Property[key.name=/^(everywhere|of)$/]': report,
    };
  },
};

export default {
  rules: {
    'import-direction': importDirection,
    'no-cycles': noCycles,
    'own-rows-only': ownRowsOnly,
    'own-company-only': ownCompanyOnly,
  },
};
