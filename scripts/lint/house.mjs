import { dirname, relative, resolve, sep } from 'node:path';

/** From the ground up. */
const floors = [
  'src/platform',
  'src/framework',
  'src/components',
  'src/utils',
  'src/parts',
  'src/filters',
  'src/screens',
  'src/framework/start',
];

const isIn = (path, folder) => path === folder || path.startsWith(`${folder}/`);
const floorOf = (path) => floors.findLastIndex((folder) => isIn(path, folder));
const areaOf = (path) => /^src\/screens\/([^/]+)\//.exec(path)?.[1];

/** They pass on what outsiders may use, from any floor. */
const indexes = ['src/components', 'src/components/index', 'src/utils/Utils'];

/** Why a file may not import another one. */
const fault = (from, to) => {
  // A test may use whatever shows the behaviour.
  if (/\.test\.tsx?$/.test(from)) return undefined;
  if (isIn(from, 'sandbox') && isIn(to, 'src') && floorOf(to) !== floors.indexOf('src/framework'))
    return 'The sandbox knows the app only by its API table.';
  if (!isIn(from, 'src') || indexes.includes(from.replace(/\.ts$/, ''))) return undefined;
  if (indexes.includes(to)) return 'Within the app single modules are imported: an index would bring everything along.';
  if (floorOf(to) > floorOf(from)) return 'A room uses only the floors below it.';
  if (areaOf(from) && areaOf(to) && areaOf(from) !== areaOf(to))
    return 'An area of the screens uses no other one: what both need lies in src/parts or src/utils.';
  return undefined;
};

const imports = {
  create: (context) => {
    const from = relative(context.cwd, context.filename).split(sep).join('/');
    const look = ({ source }) => {
      if (typeof source?.value !== 'string' || !source.value.startsWith('.')) return;
      const to = relative(context.cwd, resolve(dirname(context.filename), source.value))
        .split(sep)
        .join('/');
      const message = fault(from, to);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: look,
      ImportExpression: look,
      ExportNamedDeclaration: look,
      ExportAllDeclaration: look,
    };
  },
};

/** Who may use whom: the house as ARCHITECTURE.md draws it. */
export default { meta: { name: 'house' }, rules: { imports } };
