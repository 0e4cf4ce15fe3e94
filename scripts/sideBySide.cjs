/** Runs the named npm scripts at once, and fails with the output of any that failed. */
const { exec } = require('node:child_process');

for (const name of process.argv.slice(2)) {
  const began = Date.now();
  exec(`npm run --silent ${name} 2>&1`, { maxBuffer: 2 ** 26 }, (failure, output) => {
    const seconds = Math.round((Date.now() - began) / 1000);
    console.log(failure ? `${output}\n${name} failed after ${seconds} s` : `${name} took ${seconds} s`);
    if (failure) process.exitCode = 1;
  });
}
