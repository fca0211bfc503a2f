import { relative } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

/** Lines of a message that are printed: it may contain the whole page. */
const MAX_LINES = 14;
const MAX_WIDTH = 240;
/** Milliseconds between two progress lines, if the terminal can't overwrite a line. */
const PAUSE = 20_000;

const toSummary = (message) => {
  const lines = stripVTControlCharacters(message)
    .trimEnd()
    .split('\n')
    .map((line) => (line.length > MAX_WIDTH ? `${line.slice(0, MAX_WIDTH)} …` : line));
  return lines.length > MAX_LINES ? [...lines.slice(0, MAX_LINES), '…'] : lines;
};

/** The position in our own code, not in a library that it called. */
const placeOf = ({ stacks, stack = '' }) => {
  const lines = stacks?.map(({ file, line, column }) => `${file}:${line}:${column}`) ?? stack.split('\n');
  const own = lines.find((line) => line.includes(process.cwd()) && !line.includes('node_modules'));
  return own && `at ${relative('', own.slice(own.indexOf(process.cwd())).replace(')', ''))}`;
};

/** Reports progress, and for each failed test the message and its position, without logs and the printed page. */
export default class TestReporter {
  files = 0;
  ended = 0;
  failed = 0;
  last = Date.now();

  onTestRunStart(specifications) {
    this.files = specifications.length;
    this.ended = 0;
    this.failed = 0;
  }

  onTestCaseResult(test) {
    if (test.result().state === 'failed') this.print(test.module, test.fullName, test.result().errors);
  }

  onTestSuiteResult(suite) {
    if (suite.errors().length > 0) this.print(suite.module, suite.fullName, suite.errors());
  }

  onTestModuleEnd(module) {
    if (module.errors().length > 0) this.print(module, 'the file itself', module.errors());
    this.ended += 1;
    const state = `  ${this.ended} of ${this.files} files${this.failed > 0 ? `, ${this.failed} failed` : ''}`;
    if (process.stdout.isTTY) process.stdout.write(`\r${state}`);
    else if (Date.now() - this.last > PAUSE) {
      this.last = Date.now();
      console.log(state);
    }
  }

  onTestRunEnd(_modules, unhandled) {
    if (process.stdout.isTTY) process.stdout.write('\r\u001B[K');
    for (const error of unhandled) this.print(undefined, 'outside of any test', [error]);
  }

  print(module, name, errors) {
    this.failed += 1;
    if (process.stdout.isTTY) process.stdout.write('\r\u001B[K');
    console.log(`✗ ${module ? `${module.relativeModuleId} > ` : ''}${name}`);
    for (const error of errors) {
      const title = error.name && !error.message.startsWith(error.name) ? `${error.name}: ` : '';
      const diff = error.diff ? toSummary(error.diff) : [];
      const lines = [...toSummary(`${title}${error.message}`), ...diff, placeOf(error)];
      console.log(
        lines
          .filter((line) => line !== undefined)
          .map((line) => `    ${line}`)
          .join('\n'),
      );
    }
  }
}
