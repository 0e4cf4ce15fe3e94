/** Exports the application for the platforms named: the browser's build to dist/web, the phones' bundles to dist/native. */
const { spawnSync } = require('node:child_process');
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const platforms = process.argv.slice(2);
const target = platforms.includes('web') ? 'web' : 'native';
const expo = join(__dirname, '../node_modules/expo/bin/cli');

const { status } = spawnSync(
  process.execPath,
  [expo, 'export', ...platforms.flatMap(name => ['--platform', name]), '--output-dir', `dist/${target}`],
  {
    cwd: join(__dirname, '..'),
    stdio: 'inherit',
    env: {
      ...process.env,
      CI: '1', // no questions, no progress drawing
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1', // a build needs nothing from the network
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', // both together leave out unused exports: an eighth less script
      EXPO_UNSTABLE_TREE_SHAKING: '1',
    },
  },
);
if (status !== 0) process.exit(status ?? 1);

// The bundler puts whatever two late scripts share into one that the page loads first, the documents' client included.
// The page only names it instead, and lateImport.js fetches it before the first late script.
if (target === 'web') {
  const page = join(__dirname, '../dist/web/index.html');
  const shared = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;
  writeFileSync(page, readFileSync(page, 'utf8').replace(shared, '<meta name="late-shared-script" content="$1">'));
}
