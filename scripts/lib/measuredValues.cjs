const { readFileSync, readdirSync } = require('node:fs');
const { basename, dirname, relative, resolve, sep } = require('node:path');

const root = resolve(__dirname, '../..');
const theme = resolve(root, 'src/components/theme');
const measures = new Set(
  [...readFileSync(resolve(theme, 'metrics.ts'), 'utf8').matchAll(/^export (?:let|const) (\w+)/gm)].map(
    ([, name]) => name,
  ),
);

const VALUE = /^(export )?(?:const (\w+|\{[^}]*\})[^=\n]*=|default)\s([^]*?);$/gm;
/** They are computed from nothing when the file loads. */
const FUNCTION = /^(?:async|class|function|memo)\b|^(?:\w+|\((?:[^()]|\([^()]*\))*\)[^=()]*) =>\s*[{(<]/;

/** What files compute from the measures and hand on to others, by name; default exports by that of their file. */
const findHandedOn = () => {
  const source = resolve(root, 'src');
  const names = readdirSync(source, { recursive: true }).filter((file) => /^(?!.*\.test\.).*\.tsx?$/.test(file));
  const files = names.map((file) =>
    [...readFileSync(resolve(source, file), 'utf8').matchAll(VALUE)]
      .filter(([, , , value]) => !FUNCTION.test(value))
      .map(([, isExported, name, value]) => ({
        isExported,
        names: name?.match(/\w+/g) ?? [basename(file).replace(/\..*/, '')],
        words: new Set(value.match(/\w+/g)),
      })),
  );
  const found = new Set();
  for (let count = -1; count < found.size;) {
    count = found.size;
    for (const values of files) {
      const own = new Set();
      for (const { isExported, names: given, words } of values) {
        if (![...words].some((word) => measures.has(word) || found.has(word) || own.has(word))) continue;
        for (const name of given) (isExported ? found : own).add(name);
      }
    }
  }
  return found;
};
const handedOn = findHandedOn();

/** These know no theme, or are what the others follow. */
const isLeftOut = (file) =>
  !/^src\/(components|utils|parts|filters|screens|framework\/start)\//.test(file) ||
  /\.web\.tsx?$|\/theme\/(metrics|computeOnResize)\.ts$/.test(file);

const isTheme = (source) => /\/(Theme|metrics)$/.test(source);

/**
 * The values of a file that come from the screen's measures are computed anew when these change: a phone is folded, the
 * system's bars grow. It is done for what stands outside of all functions and only computes: numbers, styles, elements.
 *
 *     const WIDTH = Theme.SCREEN_WIDTH - 32;
 *     const styles = Theme.createStyle({ card: { width: WIDTH } });
 *
 * becomes
 *
 *     let WIDTH, styles;
 *     computeOnResize(() => { WIDTH = Theme.SCREEN_WIDTH - 32; styles = Theme.createStyle({ card: { width: WIDTH } }); });
 */
module.exports = ({ types: t }) => ({
  name: 'measured-values',
  visitor: {
    Program(program, { filename }) {
      const file = relative(root, filename).split(sep).join('/');
      if (isLeftOut(file)) return;

      const followed = new Set();
      const bindingOf = (path) => {
        const binding = path.scope.getBinding(path.node.name);
        return binding?.scope === program.scope ? binding : undefined;
      };
      const sourceOf = (binding) => (binding?.kind === 'module' ? binding.path.parent.source.value : undefined);

      /** What a one-line function of this file gives. */
      const resultOf = (binding) => {
        const value = binding?.path.isVariableDeclarator() && binding.path.get('init');
        return value && value.isArrowFunctionExpression() && !value.get('body').isBlock()
          ? value.get('body')
          : undefined;
      };
      /** Whether the identifier stands for something that may come from a measure. */
      const isMeasured = (path) => {
        const binding = bindingOf(path);
        const source = sourceOf(binding);
        if (!source) {
          const result = resultOf(binding);
          return followed.has(path.node.name) || Boolean(result && mentionsMeasure(result));
        }
        if (!isTheme(source)) return handedOn.has(binding.path.node.imported?.name ?? basename(source));
        if (!binding.path.isImportNamespaceSpecifier()) return measures.has(binding.path.node.imported.name);
        const { parent } = path;
        if (t.isMemberExpression(parent)) return measures.has(parent.property.name);
        return t.isVariableDeclarator(parent) && parent.id.properties?.some(({ key }) => measures.has(key?.name));
      };
      const mentionsMeasure = (path) => {
        let isFound = false;
        const look = (one) => {
          isFound ||= isMeasured(one);
        };
        if (path.isIdentifier()) look(path);
        path.traverse({
          Function: (inner) => inner.skip(),
          Identifier(one) {
            if (one.isReferencedIdentifier()) look(one);
          },
        });
        return isFound;
      };

      /** Calls that only compute: of the theme, of `Math`, and of the file's own one-line functions. */
      const isComputingCall = (callee) => {
        const [name] = callee.isMemberExpression() ? [callee.get('object')] : [callee];
        if (!name.isIdentifier()) return false;
        const binding = bindingOf(name);
        if (!binding) return name.node.name === 'Math';
        const source = sourceOf(binding);
        if (source) return isTheme(source) || source.endsWith('/createStyle');
        const result = resultOf(binding);
        return Boolean(result) && isComputing(result);
      };
      const isComputing = (path) => {
        const { node } = path;
        if (!node || path.isFunction() || path.isJSX() || path.isTSType()) return true;
        if (path.isCallExpression()) {
          if (!isComputingCall(path.get('callee'))) return false;
          return path.get('arguments').every(isComputing);
        }
        const isAllowed =
          path.isLiteral() ||
          path.isTemplateElement() ||
          path.isIdentifier() ||
          path.isMemberExpression() ||
          path.isOptionalMemberExpression() ||
          path.isUnaryExpression() ||
          path.isBinary() ||
          path.isConditionalExpression() ||
          path.isObjectExpression() ||
          path.isObjectMember() ||
          path.isArrayExpression() ||
          path.isSpreadElement() ||
          path.isTSAsExpression() ||
          path.isTSSatisfiesExpression() ||
          path.isTSNonNullExpression() ||
          path.isParenthesizedExpression();
        if (!isAllowed) return false;
        return t.VISITOR_KEYS[node.type].every((key) => [path.get(key)].flat().every(isComputing));
      };
      const follows = (value) =>
        Boolean(value.node) && !value.isFunction() && isComputing(value) && mentionsMeasure(value);

      const follower = program.scope.generateUidIdentifier('computeOnResize');
      /** What the next call computes: one for all values between which nothing runs that could need them. */
      let computed = [];
      const follow = (target, value) => {
        computed.push(t.expressionStatement(t.assignmentExpression('=', target, value)));
      };
      const endCall = () => {
        if (computed.length === 0) return [];
        const compute = t.arrowFunctionExpression([], t.blockStatement(computed));
        computed = [];
        return [t.expressionStatement(t.callExpression(t.cloneNode(follower), [compute]))];
      };
      const isPlainClass = ({ node }) =>
        (!node.superClass || t.isIdentifier(node.superClass)) &&
        node.body.body.every((member) => !member.static && !member.computed);
      /** Whether a value, or a function, class or type, is there without running anything that reads others. */
      const isIdle = (path) => {
        if (!path.node || path.isFunction() || path.isImportDeclaration()) return true;
        if (path.isTSInterfaceDeclaration() || path.isTSTypeAliasDeclaration()) return true;
        if (path.isClass()) return isPlainClass(path);
        if (path.isExportDeclaration()) return path.isExportAllDeclaration() || isIdle(path.get('declaration'));
        if (path.isVariableDeclaration()) return path.get('declarations').every((one) => isIdle(one.get('init')));
        if (path.isCallExpression() && path.get('callee').isIdentifier({ name: 'memo' }))
          return isIdle(path.get('arguments.0'));
        return path.isExpression() && isComputing(path) && !mentionsMeasure(path);
      };

      const addImport = (own, name, file) => {
        const path = relative(dirname(filename), resolve(theme, file)).split(sep).join('/');
        program.unshiftContainer(
          'body',
          t.importDeclaration(
            [t.importSpecifier(own, t.identifier(name))],
            t.stringLiteral(path.startsWith('.') ? path : `./${path}`),
          ),
        );
      };

      // What is kept by `memo` draws the new sizes, too.
      const hook = program.scope.generateUidIdentifier('useMeasures');
      let isHooked = false;
      program.traverse({
        CallExpression(call) {
          const callee = call.get('callee');
          if (!callee.isIdentifier({ name: 'memo' }) || sourceOf(bindingOf(callee)) !== 'react') return;
          const body = call.get('arguments.0.body');
          if (!body.isBlockStatement?.()) return;
          isHooked = true;
          body.unshiftContainer('body', t.expressionStatement(t.callExpression(t.cloneNode(hook), [])));
        },
      });

      /** The value that a statement gives a name or exports, if it is a single one. */
      const valueIn = (statement) => {
        const isExported = statement.isExportNamedDeclaration() || statement.isExportDefaultDeclaration();
        const declaration = isExported ? statement.get('declaration') : statement;
        if (statement.isExportDefaultDeclaration()) return declaration.isExpression() ? { value: declaration } : {};
        if (!declaration.isVariableDeclaration({ kind: 'const' }) || declaration.node.declarations.length !== 1)
          return {};
        const declarator = declaration.get('declarations.0');
        return { id: declarator.node.id, value: declarator.get('init'), isExported };
      };

      let isUsed = false;
      for (const statement of program.get('body')) {
        const { id, value, isExported } = valueIn(statement);
        if (!value || !follows(value)) {
          if (!isIdle(statement)) statement.insertBefore(endCall());
          continue;
        }
        isUsed = true;
        if (!id) {
          const name = program.scope.generateUidIdentifier('value');
          follow(t.cloneNode(name), value.node);
          statement.replaceWithMultiple([
            t.variableDeclaration('let', [t.variableDeclarator(name)]),
            t.exportNamedDeclaration(null, [t.exportSpecifier(t.cloneNode(name), t.identifier('default'))]),
          ]);
          continue;
        }
        const names = Object.keys(t.getBindingIdentifiers(id));
        for (const name of names) followed.add(name);
        const target = t.isIdentifier(id) ? t.identifier(id.name) : t.cloneNode(id);
        delete target.typeAnnotation;
        follow(target, value.node);
        const variables = t.variableDeclaration(
          'let',
          names.map((name) => t.variableDeclarator(t.identifier(name))),
        );
        statement.replaceWith(isExported ? t.exportNamedDeclaration(variables, []) : variables);
      }
      program.pushContainer('body', endCall());
      if (isUsed) addImport(follower, 'computeOnResize', 'computeOnResize');
      if (isHooked) addImport(hook, 'useMeasures', 'Measures');
      program.scope.crawl();
    },
  },
});

/** Files are built with them: they belong to the key under which a build is kept. */
module.exports.handedOn = [...handedOn].join();
