const { DefaultReporter } = require('@jest/reporters');

/** Many tests provoke a failure that the application logs as a warning. Its log is printed only for a failed file. */
module.exports = class QuietReporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    const hasFailed = result.numFailingTests > 0 || result.testExecError;
    const kept = hasFailed ? result.console : result.console?.filter(({ type }) => type !== 'warn' && type !== 'info');
    super.printTestFileHeader(path, config, { ...result, console: kept?.length ? kept : undefined });
  }
};
