process.env.TZ = 'Europe/Paris'; // where people play: days differ from UTC, and the clocks change twice a year

// The client SDK as phones load it, with the documents' browser build (Node's own needs another transport).
const sdk = '<rootDir>/node_modules/@firebase';
const transform = {
  '\\.[jt]sx?$': [
    'babel-jest',
    {
      presets: ['babel-preset-expo'],
      plugins: ['@babel/plugin-transform-dynamic-import'], // lazy screens; the bundler leaves import() alone
      caller: { name: 'metro', bundler: 'jest', platform: 'ios' },
    },
  ],
};
// Build-time settings are read from this module of Expo, also by the demonstration data's cards.
const transformIgnorePatterns = ['/node_modules/(?!expo/virtual/)'];
const workerExit = '<rootDir>/tests/workerExit.ts';
const aliases = { '^@/(.*)$': '<rootDir>/src/$1', '^@tests/(.*)$': '<rootDir>/tests/$1' };
const application = {
  transform,
  // A device facility in src/platform is taken from its fake (dialog.fake.ts in place of dialog.ts).
  moduleFileExtensions: ['fake.ts', 'fake.tsx', 'ts', 'tsx', 'js', 'jsx', 'cjs', 'mjs', 'json', 'node'],
  moduleNameMapper: {
    ...aliases,
    '^@firebase/auth$': `${sdk}/auth/dist/rn/index.js`,
    '^@firebase/firestore$': `${sdk}/firestore/dist/index.cjs.js`,
    // A folder's own package.json names its CommonJS build; the phone conditions of jest-expo lead
    // to untranspiled modules.
    '^(@?firebase/\\w+)$': '<rootDir>/node_modules/$1',
  },
  setupFiles: [workerExit, '<rootDir>/tests/network.ts'],
  setupFilesAfterEnv: ['<rootDir>/tests/consoleErrors.ts'],
};

/** @type {import('jest').Config} */
module.exports = {
  testTimeout: 600_000, // only ends what hangs: a first run compiles lazy screens inside the test that opens them
  // A worker keeps the modules of every file it has run. Replacing it bounds the memory.
  workerIdleMemoryLimit: '1GB',
  reporters: ['<rootDir>/tests/quietReporter.cjs', 'summary', '<rootDir>/tests/countReporter.cjs'],
  projects: [
    {
      ...application,
      displayName: 'logic',
      testEnvironment: 'node',
      transformIgnorePatterns,
      testMatch: ['<rootDir>/{src,backend,tests}/**/*.test.ts'],
    },
    {
      ...application,
      displayName: 'screens',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/{src,tests}/**/*.test.tsx'],
      setupFilesAfterEnv: [...application.setupFilesAfterEnv, '<rootDir>/tests/setup.ts'],
    },
    {
      displayName: 'journeys',
      setupFiles: [workerExit],
      testEnvironment: 'node',
      testMatch: ['<rootDir>/e2e/**/*.test.ts'],
      testPathIgnorePatterns: ['<rootDir>/e2e/native/'],
      transform,
      transformIgnorePatterns,
      moduleNameMapper: aliases,
    },
    {
      displayName: 'phones',
      setupFiles: [workerExit],
      testEnvironment: 'node',
      testMatch: ['<rootDir>/e2e/native/*.test.ts'],
      transform,
      transformIgnorePatterns,
      moduleNameMapper: aliases,
    },
  ],
};
