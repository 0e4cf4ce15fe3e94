/** Tells whether a folder of dist/ was built from the sources as they are now, so that no journey tests old code. */
const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const ROOT = join(__dirname, '..');
const FOLDERS = ['src', 'assets', 'public', 'scripts'];
const FILES = ['index.ts', 'app.json', 'app.config.ts', 'metro.config.js', 'package-lock.json', '.env'];
const NOT_BUNDLED = /\.(test|fake)\.tsx?$|\.md$/;
const COMMANDS = { web: 'build:web', gallery: 'build:gallery', native: 'build:phones' };

function hashOfSources(root) {
  const inFolders = FOLDERS.filter(folder => existsSync(join(root, folder))).flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true }).map(name => join(folder, name)),
  );
  const hash = createHash('sha1');
  for (const name of [...FILES, ...inFolders].sort()) {
    const file = join(root, name);
    if (!NOT_BUNDLED.test(name) && statSync(file, { throwIfNoEntry: false })?.isFile())
      hash.update(`${name}\0`).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Beside the build and not in it, since dist/web is published. */
const stampOf = (build, root) => join(root, 'dist', `${build}.stamp`);

/** Call before a build. Call what it returns once the build is complete. */
function beginBuild(build, root = ROOT) {
  const sources = hashOfSources(root);
  rmSync(stampOf(build, root), { force: true });
  return () => {
    mkdirSync(join(root, 'dist'), { recursive: true });
    writeFileSync(stampOf(build, root), sources);
  };
}

function assertFreshBuild(build, root = ROOT) {
  const stamp = stampOf(build, root);
  if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== hashOfSources(root))
    throw new Error(`dist/${build} is missing or older than the sources. Run: npm run ${COMMANDS[build]}`);
}

module.exports = { assertFreshBuild, beginBuild };
