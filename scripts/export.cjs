/** Exports the application for the platforms named: the browser's build to dist/web, the phones' bundles to dist/native. */
const { spawnSync } = require('node:child_process');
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
process.exit(status ?? 1);
