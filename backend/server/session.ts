/** A signed-in person, as the token of a request tells. */
export interface Session {
  uid: string;
  token: Record<string, unknown>;
}

/** Who sends this Authorization header; null without one. */
export type Authenticate = (header: string | undefined) => Session | null;
