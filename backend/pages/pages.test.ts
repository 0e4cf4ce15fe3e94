/*
 * Asks a running backend for its pages over HTTP: the outbox, and the pages behind the links in
 * mails. The tests share one backend, emptied before each, except for one that starts its own to
 * listen on the network. A test puts mails, pushes or accounts in through the backend object or
 * the account requests, then reads the outbox page. Where a link matters, it is cut out of that
 * page and followed: without a form it is opened, with one it is acted upon.
 */
import { networkInterfaces } from 'node:os';
import { type Backend, start } from '../server/index.ts';
import { settings } from '../start.ts';

let backend: Backend;
let origin: string;
beforeAll(async () => {
  backend = await start(settings({ passwordCost: 16 }));
  // The port is known once the backend has started. The loopback address matters, since the outbox
  // page answers 403 to anything that doesn't come from this machine.
  origin = `http://127.0.0.1:${backend.port}`;
});
// Several tests sign up the same address and follow the newest mail, so leftovers of an earlier
// test would mislead them.
beforeEach(() => backend.clear());
afterAll(() => backend.close());

/**
 * The form decides the method: without one fetch gets no options and sends a GET, while even an
 * empty form `{}` is truthy and sends a POST. Headers go out only beside a form.
 */
async function show(url: string, form?: Record<string, string>, headers = {}): Promise<[number, string]> {
  const answer = await fetch(url, form && { method: 'POST', body: new URLSearchParams(form), headers });
  return [answer.status, await answer.text()];
}
async function ask(method: string, body: object): Promise<Record<string, unknown>> {
  const url = `${origin}/identitytoolkit.googleapis.com/v1/accounts:${method}`;
  // The status is dropped, so a refusal comes back as an object like a success; `signsIn` tells
  // them apart by the `idToken`.
  return (await fetch(url, { method: 'POST', body: JSON.stringify(body) })).json();
}
const ana = (password = 'secret1') => ({ email: 'ana@club.fr', password });
const signsIn = async (body: object) => 'idToken' in (await ask('signInWithPassword', body));

/** The link of the newest mail, as the page of all mails shows it. */
async function newestLink(): Promise<string> {
  const [, page] = await show(`${origin}/outbox`);
  // The page puts the newest first, so the first match is the newest link. `escapeHtml` wrote `&`
  // as `&amp;`; left so, the query parameters after the first would have wrong names.
  return /href="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&') ?? '';
}

test('the newest mail comes first, and nothing in it acts', async () => {
  backend.outbox.send({ to: 'a@b.fr', subject: 'Premier', text: '' });
  // The quote would end the `href` attribute and the rest would open a script, unless the address
  // is escaped like the texts.
  const link = { label: '<i>', url: 'http://a/?"><script>' };
  backend.outbox.send({ to: '<b>@b.fr', subject: '<script>', text: 'Deuxième & <img>', link });
  const [, page] = await show(`${origin}/outbox`);
  // Both mails may bear the same millisecond. The sort is stable, so the order of `outbox.list()`
  // then decides.
  expect(page.indexOf('Deuxième &amp; &lt;img&gt;')).toBeLessThan(page.indexOf('Premier'));
  // `<b>` alone would match the page's own titles, hence `<b>@`, which only the recipient's
  // address could bring in.
  expect(page).not.toMatch(/<(script|img|i|b>@)/);
});

test('a queued push names each reader, with the page that a tap opens in their shell', async () => {
  const { records, accounts } = backend;
  // Julie is tied to Zoé by this address alone, which stands on her account and not in her record.
  const settings = { is_minor: true, guardian_email: 'julie@korvel.test' };
  records.set('users/zoe', { display_name: 'Zoé <b>Petit</b>', role: 'player', parental_settings: settings });
  records.set('users/julie', { display_name: 'Julie Petit', role: 'parent' });
  accounts.create({ uid: 'julie', email: 'julie@korvel.test', emailVerified: true });
  records.set('team_events/derby', { title: 'Derby' });
  const data = { type: 'convocation', eventId: 'derby', homeTab: 'convocations', hubChapter: 'apercu' };
  const push = { recipient_uid: 'zoe', guardians: 'too', title: 'Convocation', body: 'À samedi', data };
  records.set('push_outbox/first', { ...push, created_at: new Date(2026, 2, 14, 10) });
  backend.outbox.send({ to: 'a@b.fr', subject: 'Lettre', text: '' });
  // The year 2099 keeps this push above the letter, which bears the time of the run. Its unknown
  // type leads to no page.
  records.set('push_outbox/last', {
    ...push,
    title: 'Demain',
    data: { type: 'unknown' },
    created_at: new Date(2099, 0),
  });

  const [, page] = await show(`${origin}/outbox`);
  // The first piece is what precedes the first article. Two pushes with two readers each and one
  // letter make five.
  const articles = page.split('<article>').slice(1);
  expect(articles.map(article => /<b>(.*?)<\/b>/.exec(article)?.[1])).toEqual([
    'Demain',
    'Zoé · Demain',
    'Lettre',
    'Convocation',
    'Zoé · Convocation',
  ]);
  expect(articles[0]).toContain('Ouvre : aucune page');
  expect(articles[3]).toContain('Notification à Zoé &lt;b&gt;Petit&lt;/b&gt;, joueur, le 14 mars 2026');
  // The router names three targets. `derby` has a record in `team_events` and becomes its title;
  // the other two have none and stay as they are.
  expect(articles[3]).toContain('Ouvre : Matchs › Derby › convocations › apercu');
  expect(articles[4]).toContain('Notification à Julie Petit, parent, tuteur de Zoé, le');
  expect(articles[4]).toContain('Ouvre : Événement › Derby');
});

/**
 * Undefined on a machine without a network, where the test below is skipped.
 */
const onNetwork = Object.values(networkInterfaces())
  .flat()
  .find(address => address?.family === 'IPv4' && !address.internal)?.address;

(onNetwork ? test : test.skip)('the outbox answers this machine only (needs a network address)', async () => {
  const open = await start(settings({ host: '0.0.0.0' }));
  open.outbox.send({ to: 'a@b.fr', subject: 'Secret', text: '' });
  const [near, far] = [
    await show(`http://127.0.0.1:${open.port}/outbox`),
    await show(`http://${onNetwork}:${open.port}/outbox`),
  ];
  // Closed before the expectations, so that a failing one leaves no server running.
  await open.close();
  expect(near).toEqual([200, expect.stringContaining('Secret')]);
  expect(far).toEqual([403, expect.not.stringContaining('Secret')]);
});

test('a forgotten password is replaced once, by whoever has the mail', async () => {
  backend.accounts.create(ana());
  await ask('sendOobCode', { requestType: 'PASSWORD_RESET', email: 'ana@club.fr' });
  const link = await newestLink();
  expect(await show(link)).toEqual([200, expect.stringContaining('compte ana@club.fr')]);
  // A form sent from another origin is refused, and so is a short password; neither may use up the
  // link or change the password, as the next sign-in shows.
  expect((await show(link, { password: 'secret2' }, { Origin: 'https://stranger.example' }))[0]).toBe(403);
  expect(await show(link, { password: 'court' })).toEqual([400, expect.stringContaining('trop court')]);
  expect(await signsIn(ana())).toBe(true);

  expect(await show(link, { password: 'secret2' })).toEqual([200, expect.stringContaining('Mot de passe changé')]);
  expect(await show(link, { password: 'secret3' })).toEqual([404, expect.stringContaining('Lien expiré')]);
  expect([await signsIn(ana()), await signsIn(ana('secret2'))]).toEqual([false, true]);
});

test('an address is confirmed by pressing the button, not by opening the link', async () => {
  const { idToken, localId } = await ask('signUp', ana());
  await ask('sendOobCode', { requestType: 'VERIFY_EMAIL', idToken });
  const link = await newestLink();
  // Looked up afresh at each call, since the test compares the state before and after.
  const isVerified = () => backend.accounts.get(String(localId))?.emailVerified;
  await show(link);
  expect(isVerified()).toBe(false);
  // The empty form makes this a POST, which stands for the button.
  expect(await show(link, {})).toEqual([200, expect.stringContaining('Adresse confirmée')]);
  expect(isVerified()).toBe(true);
});

test('a new address takes effect once it is confirmed, and the old one can take the account back', async () => {
  const { idToken, localId } = await ask('signUp', ana());
  await ask('sendOobCode', { requestType: 'VERIFY_AND_CHANGE_EMAIL', newEmail: 'thief@club.fr', idToken });
  const address = () => backend.accounts.get(String(localId))?.email;
  // This link went to the new address. Following it sends a mail to the old one, which is then the
  // newest, so the next `newestLink()` finds the way back.
  await show(await newestLink(), {});
  expect(address()).toBe('thief@club.fr');
  expect(backend.outbox.list()[0]?.to).toBe('ana@club.fr');
  expect(await show(await newestLink(), {})).toEqual([200, expect.stringContaining('Adresse rétablie')]);
  expect(address()).toBe('ana@club.fr');
});
