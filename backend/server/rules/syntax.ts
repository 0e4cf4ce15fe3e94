/** What a rules file says, once it has been read. */
import type { RuleValue } from './values.ts';

export type Comparison = '==' | '!=' | '<' | '<=' | '>' | '>=';
export type Arithmetic = '+' | '-' | '*' | '/' | '%';

export type Expression =
  | { kind: 'literal'; value: RuleValue }
  | { kind: 'name'; name: string }
  | { kind: 'list'; items: Expression[] }
  | { kind: 'map'; entries: { key: Expression; value: Expression }[] }
  | { kind: 'path'; parts: Expression[] }
  | { kind: 'not' | 'negative'; of: Expression }
  /** Short-circuit: one side that equals `decisive` settles it, whatever the other side is. */
  | { kind: 'logic'; decisive: boolean; sides: [Expression, Expression] }
  | { kind: 'comparison'; operator: Comparison; left: Expression; right: Expression }
  | { kind: 'arithmetic'; operator: Arithmetic; left: Expression; right: Expression }
  | { kind: 'in'; item: Expression; among: Expression }
  | { kind: 'is'; of: Expression; type: string }
  | { kind: 'choice'; condition: Expression; yes: Expression; no: Expression }
  | { kind: 'member'; of: Expression; name: string }
  | { kind: 'position'; of: Expression; key: Expression }
  | { kind: 'slice'; of: Expression; from: Expression; to: Expression }
  | { kind: 'call'; name: string; args: Expression[] }
  | { kind: 'method'; of: Expression; name: string; args: Expression[] };

export interface RuleFunction {
  parameters: string[];
  bindings: { name: string; value: Expression }[];
  result: Expression;
}

export type Operation = 'get' | 'list' | 'create' | 'update' | 'delete';

export interface Allow {
  operations: Operation[];
  /** Always, when there is none. */
  condition?: Expression;
}

/** A part of the path that a block stands for: a fixed name, or a wildcard for one part or for any number of them. */
export type Pattern =
  { kind: 'name'; name: string } | { kind: 'one'; variable: string } | { kind: 'many'; variable: string };

export interface Match {
  path: Pattern[];
  allows: Allow[];
  functions: Map<string, RuleFunction>;
  matches: Match[];
}

export interface RulesFile {
  /** The hosted service that the file is for. */
  service: string;
  root: Match;
}
