/**
 * Reads from a bundled module what it exports and what it reads of other modules. Only the plain forms are understood:
 * wherever a module's exports are used in any other way, that module is `whole` and must stay as it is.
 */
const { parseSync, traverse, types } = require('@babel/core');

/** The places among the inputs of `__d(function (global, require, …, module, exports, dependencies) {…}, …)`. */
const INPUT = { require: 1, module: 4, exports: 5, dependencies: 6 };

/**
 * @typedef {{ start: number, end: number }} Span
 * @typedef {{ name: string, nameAt: Span, at: Span, valueAt: Span }} Export
 * @typedef {{ from: number, name: string, nameAt: Span }} Read
 * @typedef {{ exports: Export[], reads: Read[], whole: number[], notices: string[] }} Links
 */

const spanOf = ({ start, end }) => ({ start, end });
const isBeforeDot = path => path.key === 'object' && path.parentPath.isMemberExpression({ computed: false });

function isThrownAway({ key, parent, parentPath }) {
  if (!parentPath.isSequenceExpression()) return parentPath.isExpressionStatement();
  return key < parent.expressions.length - 1 || isThrownAway(parentPath);
}

/** `exports.name = value`, or `Object.defineProperty(exports, "name", value)`. @returns {Export | undefined} */
function exportAt(use) {
  const { parent, parentPath } = use;
  if (isBeforeDot(use) && parentPath.key === 'left' && parentPath.parent.operator === '=') {
    const { property } = parent;
    const assignment = parentPath.parent;
    return { name: property.name, nameAt: spanOf(property), at: spanOf(assignment), valueAt: spanOf(assignment.right) };
  }
  if (use.key !== 0 || !types.matchesPattern(parent.callee, 'Object.defineProperty')) return undefined;
  const [, name, value] = parent.arguments;
  if (!types.isStringLiteral(name) || !isThrownAway(parentPath)) return undefined;
  const nameAt = { start: name.start + 1, end: name.end - 1 };
  return { name: name.value, nameAt, at: spanOf(parent), valueAt: spanOf(value) };
}

/**
 * The names read from this value, directly or through a variable, with `undefined` for any other
 * kind of use.
 */
function namesReadFrom(value) {
  const { parent, parentPath } = value;
  if (isThrownAway(value)) return [];
  // A method is handed the whole object as its `this`.
  const isMethod = parentPath.key === 'callee' && !parentPath.parentPath.isNewExpression();
  if (isBeforeDot(value) && !isMethod) return [parent.property];
  const variable = parentPath.isVariableDeclarator() && parentPath.scope.getBinding(parent.id.name);
  return variable?.constant ? variable.referencePaths.flatMap(namesReadFrom) : [undefined];
}

/** @returns {Links} */
function readLinks({ id, code, dependencies }) {
  const tree = parseSync(code, { babelrc: false, configFile: false, sourceType: 'script' });
  let factory;
  traverse(tree, {
    Function(path) {
      factory = path;
      path.stop();
    },
  });
  const usesOf = input => factory.scope.getBinding(factory.node.params[input]?.name)?.referencePaths ?? [];

  const exports = usesOf(INPUT.exports).map(exportAt);
  const whole = exports.includes(undefined) || usesOf(INPUT.module).length > 0 ? [id] : [];
  const reads = [];
  const requires = new Set(usesOf(INPUT.require).map(use => use.parent));
  for (const { parent, parentPath } of usesOf(INPUT.dependencies)) {
    if (!types.isNumericLiteral(parent.property)) {
      // `dependencies.paths` belongs to an `import()`, whose target is named beside it.
      if (parent.computed || parent.property?.name !== 'paths') whole.push(...dependencies);
      continue;
    }
    const from = dependencies[parent.property.value];
    const isRequired = requires.has(parentPath.parent);
    for (const read of isRequired ? namesReadFrom(parentPath.parentPath) : [undefined]) {
      if (read) reads.push({ from, name: read.name, nameAt: spanOf(read) });
      else whole.push(from);
    }
  }
  return { exports, reads, whole, notices: tree.comments.map(comment => comment.value) };
}

module.exports = { readLinks };
