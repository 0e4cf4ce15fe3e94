/** What the server itself answers, without the sorting, the checks and the cache of the client SDK. */
import type { Project } from './server.ts';

/** A value as it travels: { integerValue: '1' }. */
export type Value = Record<string, unknown>;
export type Fields = Record<string, Value>;
export interface Stored {
  name: string;
  fields?: Fields;
  createTime: string;
  updateTime: string;
}
export interface CommitAnswer {
  writeResults?: { updateTime?: string; transformResults?: Value[] }[];
  commitTime: string;
}

export const int = (n: number | string): Value => ({ integerValue: String(n) });
export const double = (n: number | string): Value => ({ doubleValue: n });
export const text = (s: string): Value => ({ stringValue: s });
export const list = (...values: Value[]): Value => ({ arrayValue: { values } });
export const map = (fields: Fields): Value => ({ mapValue: { fields } });

/** Named like an error of the client SDK, so that a table can expect either in one way. */
class Refusal extends Error {
  constructor(readonly code: string) {
    super(code);
  }
}

export class PlainCalls {
  readonly root: string;

  constructor(
    private readonly project: Project,
    private readonly room: string,
    private readonly token?: string,
  ) {
    this.root = `projects/${project.id}/databases/(default)/documents`;
  }

  /** The same, asked by somebody. */
  as(token: string): PlainCalls {
    return new PlainCalls(this.project, this.room, token);
  }

  /** The full name of a document in this case's own collection. */
  name(id: string): string {
    return `${this.root}/${this.room}/${id}`;
  }

  private async ask<T>(method: string, body: unknown): Promise<T> {
    const { host, port } = this.project;
    const answer = await fetch(`http://${host}:${port}/v1/${this.root}:${method}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(this.token && { Authorization: `Bearer ${this.token}` }) },
      body: JSON.stringify(body),
    });
    const json = await answer.json();
    if (answer.ok) return json;
    const { status } = (Array.isArray(json) ? json[0] : json).error;
    throw new Refusal(String(status).toLowerCase().replaceAll('_', '-'));
  }

  commit(...writes: unknown[]): Promise<CommitAnswer> {
    return this.ask('commit', { writes });
  }

  /** Replaces one document; `more` adds masks, transforms and preconditions. */
  write(id: string, fields: Fields, more: object = {}): Promise<CommitAnswer> {
    return this.commit({ update: { name: this.name(id), fields }, ...more });
  }

  async read(id: string): Promise<Stored | undefined> {
    const [answer] = await this.ask<{ found?: Stored }[]>('batchGet', { documents: [this.name(id)] });
    return answer?.found;
  }

  /** The ids that a query finds, in the server's own order. */
  async query(structuredQuery: object): Promise<string[]> {
    const rows = await this.ask<{ document?: Stored }[]>('runQuery', {
      structuredQuery: { from: [{ collectionId: this.room }], ...structuredQuery },
    });
    return rows.flatMap(({ document }) => (document ? [document.name.slice(this.name('').length)] : []));
  }
}
