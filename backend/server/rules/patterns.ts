/**
 * Patterns in access rules follow RE2, as in the hosted service: no look-around, no back reference, and a time that
 * grows with the text only, so that nothing a person sends can keep the server busy.
 */
import { RE2JS } from 're2js';
import { EvaluationError } from './values.ts';

/** Undefined for a pattern that the hosted service refuses. */
export function compilePattern(pattern: string): RE2JS | undefined {
  try {
    return RE2JS.compile(pattern);
  } catch {
    return undefined;
  }
}

const compiled = new Map<string, RE2JS>();

/** Patterns of the rules file stay compiled; one that is made from a person's text must not fill the memory. */
export function patternOf(text: string): RE2JS {
  const known = compiled.get(text);
  if (known) return known;
  const pattern = compilePattern(text);
  if (!pattern) throw new EvaluationError(`Invalid pattern ${text}`);
  if (compiled.size < 500) compiled.set(text, pattern);
  return pattern;
}
