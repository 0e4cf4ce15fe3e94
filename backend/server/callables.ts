/** Functions of the server that the application calls by name. */
import { badRequest, type Call, RequestError } from './http.ts';
import type { Backend } from './index.ts';
import { parseObject } from './json.ts';
import type { Authenticate, Session } from './session.ts';

/** A refusal in the function's own words. Whatever else it throws stays in the server's log. */
export class FunctionError extends RequestError {}

export interface FunctionContext {
  /** Who calls; null for a guest. */
  auth: Session | null;
  backend: Backend;
  /** The address under which the caller reached this server, for links and pages. */
  origin: string;
}
/** What comes in is checked by the function itself; what it returns or throws (FunctionError) reaches the caller. */
export type ServerFunction = (data: unknown, context: FunctionContext) => unknown;
/** By region, then by name. */
export type Functions = Record<string, Record<string, ServerFunction>>;

async function run(call: ServerFunction, data: unknown, context: FunctionContext): Promise<unknown> {
  try {
    return await call(data, context);
  } catch (error) {
    // An error from a request that the function itself made isn't passed on to its caller.
    throw error instanceof FunctionError ? error : new Error('A function failed', { cause: error });
  }
}

export class Callables {
  private readonly byPath: Map<string, ServerFunction>;

  constructor(
    functions: Functions,
    private readonly authenticate: Authenticate,
    private readonly backend: Backend,
  ) {
    this.byPath = new Map(
      Object.entries(functions).flatMap(([region, named]) =>
        Object.entries(named).map(([name, call]) => [`/${backend.project}/${region}/${name}`, call] as const),
      ),
    );
  }

  async answer({ req, url, body }: Call): Promise<{ result: unknown }> {
    const call = req.method === 'POST' && this.byPath.get(url.pathname);
    if (!call) throw new RequestError('NOT_FOUND', `Nothing answers to ${req.method} ${url.pathname}`);
    const auth = this.authenticate(req.headers.authorization);
    const content = parseObject(body.toString());
    if (!('data' in content)) throw badRequest('The request holds no data');
    const result = await run(call, content.data, { auth, backend: this.backend, origin: url.origin });
    return { result: result ?? null };
  }
}
