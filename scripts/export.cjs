/**
 * Exports the application for the platforms named: the browser's build to dist/web, the phones' bundles to dist/native.
 * With `gallery`, the browser's development build to dist/gallery: only that holds the gallery, and React's warnings.
 */
const { execFile, spawnSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { readFileSync, renameSync, rmSync, writeFileSync } = require('node:fs');
const { dirname, join, posix } = require('node:path');
const { promisify } = require('node:util');
const { minify } = require('terser');
const { bundleBackendClients } = require('./backendClients.cjs');
const { beginBuild } = require('./buildStamp.cjs');
const { splitBundle } = require('./splitBundle.cjs');

/**
 * The libraries' licence comments go out with the scripts, in a separate file that the page never
 * loads.
 */
const NOTICES = '/licences.txt';
/** Has Chromium compile a script on another thread while it arrives, instead of each function at its first call. */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';
/** The fonts that the page waits for (src/platform/fonts.web.ts), which can arrive while its scripts start. */
const AWAITED_FONTS = /"(\/[^"]+-latin-\d+-normal\.\w+\.woff2)"/g;
/** Tells lateImport.js that the host answered with the script, and not with a page in its place. */
const MARK_AS_RUN = '\ndocument.currentScript.hasRun=true;';

/**
 * Replaces the page's one script by those that it starts with and many lazy ones, each named by its content so that it
 * can be cached.
 */
async function splitPage(site) {
  const page = readFileSync(join(site, 'index.html'), 'utf8');
  const whole = /<script src="([^"]+)"/.exec(page)[1];
  const notices = new Set();
  async function compact(source) {
    const comments = (_, { value }) => void notices.add(`/*${value}*/`);
    return (await minify(source, { compress: { passes: 2 }, format: { comments } })).code;
  }
  const { first, late } = splitBundle(readFileSync(join(site, whole), 'utf8'));
  rmSync(join(site, whole));
  async function publish(name, source, ending = '') {
    // Minified as one, the modules of a script name their variables alike, which compresses better.
    const code = `${COMPILE_AHEAD}/*! Licences: ${NOTICES} */\n${await compact(source)}${ending}`;
    // Short, because the first script lists the names of all others.
    const checksum = createHash('md5').update(code).digest('hex').slice(0, 8);
    const address = posix.join(whole, `../${name}-${checksum}.js`);
    writeFileSync(join(site, address), code);
    return address;
  }
  const table = await Promise.all(
    late.map(async ({ code, users }) => [await publish('late', code, MARK_AS_RUN), users]),
  );
  first[0] = `globalThis.KORVEL_LATE_SCRIPTS=${JSON.stringify(table)};\n${first[0]}`;
  const scripts = await Promise.all(
    first.map(async code => `<script src="${await publish('index', code)}" defer fetchpriority="high"></script>`),
  );
  writeFileSync(join(site, NOTICES), `${[...notices].sort().join('\n\n')}\n`);
  const fonts = [...first.join('').matchAll(AWAITED_FONTS)].map(
    ([, font]) => `<link rel="preload" href="${font}" as="font" type="font/woff2" crossorigin fetchpriority="low">`,
  );
  writeFileSync(
    join(site, 'index.html'),
    page.replace(/<script src=.*<\/script>/, scripts.join('\n  ')).replace('</head>', `${fonts.join('\n')}\n</head>`),
  );
}

const HERMESC = { darwin: 'osx-bin/hermesc', linux: 'linux64-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Leaves PLATFORM.js, which the tests in e2e/native run, and compiles it to PLATFORM.hbc as a store build does. */
async function compileForPhones(folder) {
  const from = dirname(require.resolve('react-native/package.json'));
  const compilers = dirname(require.resolve('hermes-compiler/package.json', { paths: [from] }));
  const hermesc = join(compilers, 'hermesc', HERMESC[process.platform]);
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  await Promise.all(
    Object.entries(fileMetadata).map(([platform, { bundle }]) => {
      const script = join(folder, `${platform}.js`);
      renameSync(join(folder, bundle), script);
      return promisify(execFile)(hermesc, [
        '-O',
        '-w',
        '-emit-binary',
        '-out',
        join(folder, `${platform}.hbc`),
        script,
      ]);
    }),
  );
  for (const stale of ['metadata.json', '_expo']) rmSync(join(folder, stale), { recursive: true });
}

/** Where metro.config.js finds them. */
const CLIENTS = join(__dirname, '../dist/clients');

const TARGETS = {
  web: {
    flags: [],
    env: {
      // Both together leave out unused exports: an eighth less script.
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
      // 6 kB less. It would take modules that import each other, which the lint refuses, or exports that change.
      EXPO_UNSTABLE_LIVE_BINDINGS: '0',
      KORVEL_BACKEND_CLIENTS: CLIENTS,
    },
    prepare: () => bundleBackendClients(CLIENTS),
    finish: splitPage,
  },
  gallery: { flags: ['--dev', '--no-minify'] },
  native: {
    // A store build makes its own bundle, also unminified. This one differs only by its settings, which name the
    // local backend's project whatever .env says.
    flags: ['--no-minify', '--no-bytecode'],
    env: {
      EXPO_NO_DOTENV: '1',
      EXPO_PUBLIC_FIREBASE_API_KEY: 'local',
      EXPO_PUBLIC_FIREBASE_APP_ID: 'local',
      EXPO_PUBLIC_FIREBASE_PROJECT_ID: 'korvel-local',
      EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET: 'korvel-local.files',
      EXPO_PUBLIC_PUSH_PROJECT_ID: 'local',
    },
    finish: compileForPhones,
  },
};

const asked = process.argv.slice(2);
const target = ['web', 'gallery'].find(name => asked.includes(name)) ?? 'native';
const { flags, env, prepare, finish } = TARGETS[target];
const platforms = target === 'native' ? asked : ['web'];
const output = `dist/${target}`;
const expo = join(__dirname, '../node_modules/expo/bin/cli');

async function run() {
  const stampBuild = beginBuild(target);
  await prepare?.();
  const { status } = spawnSync(
    process.execPath,
    [expo, 'export', ...flags, ...platforms.flatMap(name => ['--platform', name]), '--output-dir', output],
    {
      cwd: join(__dirname, '..'),
      stdio: 'inherit',
      env: {
        ...process.env,
        CI: '1', // no questions, no progress drawing
        EXPO_NO_BUNDLE_SPLITTING: '1', // splitBundle.cjs does that
        EXPO_NO_TELEMETRY: '1',
        EXPO_OFFLINE: '1', // a build needs nothing from the network
        ...env,
      },
    },
  );
  if (status !== 0) process.exit(status ?? 1);

  await finish?.(join(__dirname, '..', output));
  stampBuild();
}

void run();
