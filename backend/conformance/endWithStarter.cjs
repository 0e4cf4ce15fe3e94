// Runs a command that is no program of Node's and ends it with whoever started this, even if that one was killed.
const { spawn } = require('node:child_process');

const [command, ...options] = process.argv.slice(2);
const child = spawn(command, options, { stdio: 'ignore' });
child.once('exit', code => process.exit(code ?? 1));
child.once('error', () => process.exit(1));
process.once('disconnect', () => child.kill());
