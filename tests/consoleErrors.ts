/**
 * An unexpected `console.error` fails its test: React reports faults that way (a duplicate key, an update during a
 * render), and so do our error boundaries. A test that expects one says so:
 *
 *   jest.spyOn(console, 'error').mockImplementation();
 */
import { format } from 'node:util';

const logged: Error[] = [];

function record(...parts: unknown[]): void {
  logged.push(new Error(`Unexpected console.error: ${format(...parts)}`));
}

function failOnLogged(): void {
  const [first] = logged.splice(0);
  if (first) throw first;
}

console.error = record;
afterEach(() => {
  console.error = record; // a spy lasts one test, also where the test doesn't restore it
  failOnLogged();
});
afterAll(failOnLogged);

// Reads that the closing backend cuts off log a warning after the last test, which the runner would count as a fault.
afterAll(() => {
  console.warn = () => {};
});
