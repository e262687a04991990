// The linter's rule about what the folders of src/app may import from each other, and how.
import { dirname, join, relative, sep } from 'node:path';
import { projectFolder } from './install-packages.mjs';

const application = join(projectFolder, 'src/app');
/** Each of these uses those before it. */
const ground = ['core', 'records', 'ui', 'frame'];
/** These use the ground, and each other only where it says so: the exemption stands on the enrolment. */
const areas = {
  login: [],
  employeeArea: [],
  membership: [],
  dispense: ['membership'],
  drh: [],
  public: [],
};

const folderOf = (file) => relative(application, file).split(sep)[0];

/** Folders not named above (routes, start, samples) may use everything. */
function isAllowed(from, to) {
  if (from === to) return true;
  if (from in areas) return ground.includes(to) || areas[from].includes(to);
  return !ground.includes(from) || ground.slice(0, ground.indexOf(from)).includes(to);
}

export const borders = {
  meta: {
    type: 'problem',
    fixable: 'code',
    schema: [],
    messages: {
      crossed:
        '"{{from}}" may not use "{{to}}". Of core, records, ui and frame each uses those before it; an area uses these four and no other area. What two areas need belongs into records or ui.',
      climbing: 'Imports from another top folder start with "@app/".',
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
      if (!isAllowed(from, to)) {
        context.report({ node, messageId: 'crossed', data: { from, to } });
      } else if (from !== to && path.startsWith('..')) {
        const own = `'@app/${relative(application, target).replaceAll(sep, '/')}'`;
        const fix = (fixer) => fixer.replaceText(node.source, own);
        context.report({ node, messageId: 'climbing', fix });
      }
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};
