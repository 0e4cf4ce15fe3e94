/** Puts a recorded request to the official emulator, through its REST interface. */
import type { FieldTransform, Write } from '../../server/documents/commit.ts';
import { joinPath } from '../../server/documents/fieldPath.ts';
import { pathOf } from '../../server/documents/names.ts';
import type { Project } from '../server.ts';
import type { JudgedCall, Request } from './judgedCall.ts';

/** The emulator lets this token past the rules. */
const OWNER = 'owner';
const ANY_ROOT = /^projects\/[^/]+\/databases\/\(default\)\/documents/;

function transformOnWire({ path, transform }: FieldTransform) {
  const fieldPath = joinPath(path);
  if (transform.kind === 'serverTime') return { fieldPath, setToServerValue: 'REQUEST_TIME' };
  if ('operand' in transform) return { fieldPath, [transform.kind]: transform.operand };
  const kind = transform.kind === 'union' ? 'appendMissingElements' : 'removeAllFromArray';
  return { fieldPath, [kind]: { values: transform.items } };
}

function writeOnWire(write: Write) {
  const { name, precondition } = write;
  // Document versions differ between the servers, so a version precondition becomes "exists".
  const exists = precondition?.updateTime ? true : precondition?.exists;
  const currentDocument = exists === undefined ? undefined : { exists };
  if (write.kind !== 'update') return { [write.kind]: name, currentDocument };
  return {
    update: { name, fields: write.fields },
    updateMask: write.mask && { fieldPaths: write.mask.map(joinPath) },
    updateTransforms: write.transforms?.map(transformOnWire),
    currentDocument,
  };
}

/** The address below the root of the documents, and the body. */
function onWire(request: Request, root: string): [string, object] {
  if (request.kind === 'get') return [':batchGet', { documents: [`${root}/${request.path}`] }];
  if (request.kind === 'commit') return [':commit', { writes: request.writes.map(writeOnWire) }];
  const parent = request.collection.split('/').slice(0, -1);
  const structuredQuery = { ...request.query, from: [request.query.from] };
  return [`${parent.map(part => `/${encodeURIComponent(part)}`).join('')}:runQuery`, { structuredQuery }];
}

/** The emulator's clock can't be set, so every stored time moves by the age of the call instead. */
const serialize = (body: object, root: string, shift: number): string =>
  JSON.stringify(body, (key, value) => {
    if (typeof value !== 'string' || key === 'stringValue') return value;
    return key === 'timestampValue' ? new Date(Date.parse(value) + shift).toISOString() : value.replace(ANY_ROOT, root);
  });

/** "allowed", "refused", or the text of any other answer. */
export async function ask({ id, host, port, token }: Project, call: JudgedCall): Promise<string> {
  const root = `projects/${id}/databases/(default)/documents`;
  const shift = Date.now() - call.time;
  const post = (address: string, body: object, bearer?: string) =>
    fetch(`http://${host}:${port}/v1/${root}${address}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(bearer && { Authorization: `Bearer ${bearer}` }) },
      body: serialize(body, root, shift),
    });

  await fetch(`http://${host}:${port}/emulator/v1/${root}`, { method: 'DELETE' });
  const seeded = await post(':commit', { writes: call.documents.map(update => ({ update })) }, OWNER);
  if (!seeded.ok) return `not seeded: ${await seeded.text()}`;

  const { session } = call;
  // Without an address of its own, the token would get a made-up one.
  const bearer = session
    ? await token({ uid: session.uid, claims: { email: undefined, ...session.token } })
    : undefined;
  const answer = await post(...onWire(call.request, root), bearer);
  const text = await answer.text();
  if (answer.ok) return 'allowed';
  return answer.status === 403 ? 'refused' : text;
}

export function describeRequest(request: Request): string {
  if (request.kind === 'get') return `get ${request.path}`;
  if (request.kind === 'query') return `query ${request.collection}`;
  return request.writes.map(({ kind, name }) => `${kind} ${pathOf(name)}`).join(', ');
}
