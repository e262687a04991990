// The linter's rule about what the folders of src/app may import from each other.
import { dirname, join, relative, sep } from 'node:path';
import { projectFolder } from './install-packages.mjs';

const application = join(projectFolder, 'src/app');
const basis = ['core', 'shell'];

/** What each folder may use besides itself. Those not named here (routes, start) may use everything. */
const mayUse = {
  core: [],
  shell: ['core'],
  login: basis,
  employeeArea: basis,
  drh: basis,
  public: basis,
  membership: basis,
  dispense: [...basis, 'membership'],
};
const areas = ['login', 'employeeArea', 'drh', 'public', 'membership', 'dispense'];

const folderOf = (file) => relative(application, file).split(sep)[0];

function isAllowed(from, to, path, onlyTypes) {
  if (from === to || !mayUse[from] || mayUse[from].includes(to)) return true;
  const betweenAreas = areas.includes(from) && areas.includes(to);
  return betweenAreas && (onlyTypes || path.endsWith('-service'));
}

function importsOnlyTypes({ importKind, exportKind, specifiers = [] }) {
  const kinds = specifiers.map((specifier) => specifier.importKind ?? specifier.exportKind);
  return (
    [importKind, exportKind].includes('type') ||
    (kinds.length > 0 && kinds.every((kind) => kind === 'type'))
  );
}

export const borders = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      crossed:
        '"{{from}}" may not use this of "{{to}}". The core knows nobody, the shell only the core; an area uses the services and types of another, never its components.',
    },
  },
  create(context) {
    function check(node) {
      const path = node.source?.value;
      if (typeof path !== 'string' || !/^(\.|@app\/)/.test(path)) return;
      const target = path.startsWith('.')
        ? join(dirname(context.filename), path)
        : join(application, path.slice('@app/'.length));
      if (relative(application, target).startsWith('..')) return;
      const [from, to] = [context.filename, target].map(folderOf);
      if (isAllowed(from, to, path, importsOnlyTypes(node))) return;
      context.report({ node, messageId: 'crossed', data: { from, to } });
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};
