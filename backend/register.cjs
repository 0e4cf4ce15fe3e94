/**
 * Lets Node run the backend's TypeScript. Compiled files are cached, and Babel runs in a child process, because it
 * would take more memory than the whole backend.
 */
const { spawnSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const Module = require('node:module');
const { dirname, join, relative, resolve } = require('node:path');

const root = join(__dirname, '..');
const folder = join(root, 'node_modules/.cache/backend');
const compiler = readFileSync(__filename, 'utf8') + require('@babel/core/package.json').version;

/** One cache file for each source; its last line is a hash of the source and the compiler. */
const placeOf = filename => join(folder, `${relative(root, filename).replaceAll(/[\\/]/g, '+')}.js`);
const markOf = source => `\n//${createHash('sha1').update(compiler).update(source).digest('hex')}`;

function kept(filename) {
  const mark = markOf(readFileSync(filename, 'utf8'));
  try {
    const code = readFileSync(placeOf(filename), 'utf8');
    return code.endsWith(mark) ? code : undefined;
  } catch {
    return undefined;
  }
}

function compile(filename) {
  const source = readFileSync(filename, 'utf8');
  const { code } = require('@babel/core').transformSync(source, {
    filename,
    babelrc: false,
    configFile: false,
    retainLines: true, // so that errors name the lines of the source
    presets: [[require.resolve('@babel/preset-typescript'), { allowDeclareFields: true }]],
    plugins: [require.resolve('@babel/plugin-transform-modules-commonjs')],
  });
  const place = placeOf(filename);
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${place}.${process.pid}`, code + markOf(source));
  renameSync(`${place}.${process.pid}`, place); // another process may be reading it
  return code;
}

/** The application imports its own files by this short form. */
const withoutAlias = path => path.replace(/^@\//, `${root}/src/`);

/** Compiles a program with all that it imports, so that one child process is enough. */
function compileProgram(filename, done = new Set()) {
  if (done.has(filename)) return;
  done.add(filename);
  const code = kept(filename) ?? compile(filename);
  for (const [, path] of code.matchAll(/\brequire\("((?:\.|@\/)[^"]+)"\)/g)) {
    // The application's imports have no extension.
    const source = resolve(dirname(filename), withoutAlias(path).replace(/(\.ts)?$/, '.ts'));
    if (existsSync(source)) compileProgram(source, done);
  }
}

function compiled(filename) {
  const code = kept(filename);
  if (code !== undefined) return code;
  const program = process.argv[1] ? resolve(process.argv[1]) : filename;
  const { status } = spawnSync(process.execPath, [__filename, program, filename], { stdio: 'inherit' });
  if (status !== 0) process.exit(1); // the child has printed the error
  return readFileSync(placeOf(filename), 'utf8');
}

const resolveFilename = Module._resolveFilename;
if (require.main === module) for (const filename of process.argv.slice(2)) compileProgram(filename);
else {
  Module._extensions['.ts'] = (module, filename) => module._compile(compiled(filename), filename);
  Module._resolveFilename = (path, ...others) => resolveFilename(withoutAlias(path), ...others);
}
