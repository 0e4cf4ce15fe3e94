/** Our own server: one for each project, since it takes its access rules at the start. */
import { type Backend, start } from '../server/index.ts';
import type { Person, Project, Server } from './server.ts';

const PASSWORD = 'secret-of-a-test';

async function signIn(backend: Backend, { uid, claims = {} }: Person): Promise<string> {
  const email = `${uid}@example.org`;
  // The account is made at the first sign-in of a uid; later calls reuse it, and their claims are
  // not applied.
  if (!backend.accounts.find(email)) {
    backend.accounts.create({ uid, email, password: PASSWORD, emailVerified: true });
    backend.accounts.setClaims(uid, claims);
  }
  // Signs in over HTTP as a client would, so the token is one that the server has issued itself.
  const answer = await fetch(
    `http://127.0.0.1:${backend.port}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=local`,
    {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ email, password: PASSWORD, returnSecureToken: true }),
    },
  );
  const { idToken } = await answer.json();
  return idToken;
}

export async function startLocal(): Promise<Server> {
  const backends: Backend[] = [];
  return {
    async open(rules): Promise<Project> {
      // Each project is called 'demo'; what keeps them apart is that each has a backend and a port
      // of its own.
      const backend = await start({ project: 'demo', documentRules: rules, passwordCost: 16 });
      backends.push(backend);
      return { id: backend.project, host: '127.0.0.1', port: backend.port, token: person => signIn(backend, person) };
    },
    async close() {
      // Closes every backend that open() has started, one after the other.
      for (const backend of backends) await backend.close();
    },
  };
}
