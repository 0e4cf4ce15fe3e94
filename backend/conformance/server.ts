/** What a table of cases needs of the server that it runs against. */
export interface Server {
  /** A project of its own under these access rules; without any, everything is allowed. */
  open(rules?: string): Promise<Project>;
  close(): Promise<void>;
}

export interface Project {
  id: string;
  host: string;
  port: number;
  /** Signs this person in. */
  token(person: Person): Promise<string>;
}

export interface Person {
  uid: string;
  claims?: Record<string, unknown>;
}
