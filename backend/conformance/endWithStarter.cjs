// Runs a non-Node command, and ends it when the parent process ends, even if that was killed.
const { spawn } = require('node:child_process');

const [command, ...options] = process.argv.slice(2);
const child = spawn(command, options, { stdio: 'ignore' });
child.once('exit', code => process.exit(code ?? 1));
child.once('error', () => process.exit(1));
process.once('disconnect', () => child.kill());
