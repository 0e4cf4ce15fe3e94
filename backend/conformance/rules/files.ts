/** Whoever can't read a rules file must refuse it; the hosted service would. */
import { documentRules } from '../../rules/join.ts';
import type { Case, Table } from '../table.ts';
import { rulesFile } from './stage.ts';

/**
 * Either way the case ends with a plain word, so a rejected open is an answer here and not an
 * error; whatever the reason of the rejection, it reads as 'refused'.
 */
const reads = (name: string, file: string, expected: 'read' | 'refused'): Case => ({
  name: `${name}: ${expected}`,
  run: server =>
    server.open(file).then(
      () => 'read',
      () => 'refused',
    ),
  expected,
});

/**
 * Each goes into a rules file of its own, so one that is read by mistake can't hide behind another
 * that is refused.
 */
const UNREADABLE = [
  'resource.data.n is null',
  'let x = 1; x == 1',
  '1e3 == 1000.0',
  '0x10 == 16',
  '(1 == 1',
  `'l’été' != ''`,
  '"“été”" != ""',
];

export const ruleFiles: Table = {
  subject: 'rules: files',
  cases: [
    reads('the deployed one', documentRules(), 'read'),
    ...UNREADABLE.map(expression =>
      reads(expression, rulesFile(`match /d/{d} { allow get: if ${expression}; }`), 'refused'),
    ),
  ],
};
