/*
 * Runs the callable functions through a network port with the Firebase client SDK as the caller,
 * and checks the error codes that the SDK reports and the way from a created account to its first
 * sign-in. One backend and one client serve all the tests, so an account or a sign-in lasts into
 * the next test.
 */
import { confirmPasswordReset, signInWithEmailAndPassword } from 'firebase/auth';
import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import { type Backend, start } from '../server/index.ts';
import { connectClient, type TestClient } from '../server/testClient.ts';
import { functions } from './index.ts';

let backend: Backend;
let phone: TestClient;
beforeAll(async () => {
  backend = await start({ project: 'callables', functions, passwordCost: 16 });
  phone = connectClient(backend);
  // The region has to be the one used in call: the SDK keeps one instance per app and region, and
  // only this one is pointed at the local port.
  connectFunctionsEmulator(getFunctions(phone.auth.app, 'europe-west1'), '127.0.0.1', backend.port);
});
afterAll(async () => {
  await phone.close();
  await backend.close();
});

const PASSWORD = 'mot-de-passe';
const call = async (name: string, data: unknown) =>
  (await httpsCallable(getFunctions(phone.auth.app, 'europe-west1'), name)(data)).data;

test('an administrator creates an account, and its person gets in through the letter', async () => {
  const nina = { email: 'nina@korvel.test', display_name: 'Nina', role: 'player' };
  await expect(call('adminCreateUser', nina)).rejects.toMatchObject({ code: 'functions/unauthenticated' });

  const admin = backend.accounts.create({ email: 'admin@korvel.test', password: PASSWORD });
  await signInWithEmailAndPassword(phone.auth, 'admin@korvel.test', PASSWORD);
  const refused = call('adminCreateUser', nina);
  await expect(refused).rejects.toMatchObject({ code: 'functions/permission-denied' });
  await expect(refused).rejects.toThrow('Cette action est réservée aux administrateurs.');

  backend.accounts.setClaims(admin, { admin: true });
  // Claims travel inside the ID token, and the token from the sign-in still lacks admin. Passing
  // true fetches a new one before the next call.
  await phone.auth.currentUser?.getIdToken(true);
  const created = await call('adminCreateUser', nina);

  const letter = new URL(backend.outbox.list()[0]?.link?.url ?? '');
  await confirmPasswordReset(phone.auth, letter.searchParams.get('oobCode') ?? '', PASSWORD);
  const { user } = await signInWithEmailAndPassword(phone.auth, nina.email, PASSWORD);
  expect(created).toEqual({ uid: user.uid });
  expect(user.emailVerified).toBe(true);
});

test('an unknown function is not found', async () => {
  await expect(call('nobodyWroteThis', {})).rejects.toMatchObject({ code: 'functions/not-found' });
});
