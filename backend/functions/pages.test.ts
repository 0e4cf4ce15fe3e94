/*
 * Tests the payment, beta and visit pages over HTTP against one running backend whose records are
 * reset before each test. The payment tests follow one path: a function called directly opens a
 * checkout and returns its URL, the page at that URL is shown or pressed, and the stored records,
 * and for shop orders the outbox, are then compared with what the buyer decided.
 */
import type { PlainRecord } from '../server/documents/records.ts';
import { type Backend, start } from '../server/index.ts';
import { functions } from './index.ts';
import { functionPages } from './pages.ts';
import { Input } from './shared/input.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await start({ project: 'pages', functions, pages: functionPages, passwordCost: 16 });
});
// The backend is started only once, so clearing it here keeps payments, letters and counters of
// one test out of the next.
beforeEach(() => {
  backend.clear();
  backend.records.set('users/player', {
    display_name: 'Paul',
    email: 'paul@korvel.test',
    profile: { club_id: 'reds' },
  });
  // This price needs a thousands separator and cents, and the markup in the coach's name shows
  // whether the page escapes it.
  backend.records.set('coach_session_bookings/b1', {
    player_uid: 'player',
    player_name: 'Paul',
    coach_uid: 'coach',
    coach_name: 'Colin <b>',
    price_eur: 1017.5,
    status: 'accepted',
  });
  backend.records.set('tournaments/cup', {
    entry_fee_cents: 5000,
    registrations: [
      { id: 'r1', club_id: 'reds' },
      { id: 'r2', club_id: 'blues' },
    ],
  });
});
afterAll(() => backend.close());

/**
 * Calls the function with a hand-made context instead of going through HTTP. The origin must carry
 * the real port, because the tests fetch the returned URL.
 */
async function checkout(name: string, data: unknown): Promise<string> {
  const origin = `http://127.0.0.1:${backend.port}`;
  const auth = { uid: 'player', token: {} };
  const opened = await functions['europe-west1']?.[name]?.(data, { auth, backend, origin });
  return new Input(opened).text('url');
}
const show = async (url: string) => (await fetch(url)).text();
/**
 * fetch follows redirects, so the text returned after a decision is that of the page the buyer
 * lands on.
 */
const press = async (url: string, outcome: string) =>
  (await fetch(url, { method: 'POST', body: new URLSearchParams({ outcome }) })).text();

const registrations = () => backend.records.get('tournaments/cup')?.registrations;
const order = (): PlainRecord | undefined => backend.records.list('shop_orders')[0]?.data;
const CART = { lines: [{ productId: 'tee-classic', qty: 3 }] };

test('a coaching session is paid once, however often the button is pressed', async () => {
  const url = await checkout('createCoachSessionCheckoutSession', { bookingId: 'b1' });
  const page = await show(url);
  // French formatting puts non-breaking spaces in the amount, which \s matches and a typed space
  // would not.
  expect(page).toMatch(/1\s017,50\s€/);
  expect(page).toContain('Colin &lt;b&gt;');

  // Once a success has closed the checkout, the remaining presses change nothing, and even the
  // cancel press ends on the success page.
  const answers = await Promise.all([press(url, 'success'), press(url, 'success'), press(url, 'cancel')]);
  for (const answer of [...answers, await show(url)])
    expect(answer).toContain('href="korvel://coach-session?status=success&amp;bookingId=b1"');
  expect(backend.records.get('coach_session_bookings/b1')?.status).toBe('paid');
  // A single notice to the coach shows that the settlement ran once.
  expect(backend.records.list('staff_notifications').map(({ data }) => data.recipient_uid)).toEqual(['coach']);
});

test('a second page for the same entry takes no second payment', async () => {
  const first = await checkout('createTournamentCheckoutSession', { tournamentId: 'cup', registrationId: 'r1' });
  // Opened before the first is paid, so both pages can still be decided when the first press
  // comes.
  const second = await checkout('createTournamentCheckoutSession', { tournamentId: 'cup', registrationId: 'r1' });
  await press(first, 'success');
  // Kept to show that the refused second press leaves the payment date and session id as they
  // were.
  const paid = registrations();
  expect(paid).toEqual([
    expect.objectContaining({
      id: 'r1',
      paid: true,
      paid_at: expect.any(Date),
      stripe_checkout_session_id: expect.any(String),
    }),
    { id: 'r2', club_id: 'blues' },
  ]);
  expect(await press(second, 'success')).toContain('déjà réglée');
  expect(registrations()).toEqual(paid);
});

// The third value is the number of letters expected in the outbox: one for a paid order, none for
// a cancelled one.
test.each([
  ['success', 'paid', 1],
  ['cancel', 'cancelled', 0],
])('a shop order that ends with %s is %s', async (outcome, status, letters) => {
  const url = await checkout('createShopCheckoutSession', CART);
  expect(await press(url, outcome)).toContain(`korvel://shop?status=${outcome}&amp;orderId=`);
  expect(order()).toMatchObject({ status, total_eur: 89.7 });
  expect(backend.outbox.list()).toHaveLength(letters);
});

test('the letter to a beta tester leads to a page that knows them', async () => {
  backend.records.set('beta_waitlist/bea', { email: 'bea@korvel.test', status: 'pending' });
  const origin = `http://127.0.0.1:${backend.port}`;
  const auth = { uid: 'admin', token: { admin: true } };
  await functions['europe-west1']?.adminApproveBetaAccess?.({ entryId: 'bea' }, { auth, backend, origin });
  const link = backend.outbox.list()[0]?.link?.url ?? '';
  expect(await show(link)).toContain('bea@korvel.test');
  // One extra character is enough to make the link unknown.
  expect((await fetch(`${link}x`)).status).toBe(404);
});

test('starts of the application are counted in all and by day', async () => {
  const visit = () =>
    fetch(`http://127.0.0.1:${backend.port}/recordTrafficVisit`, { method: 'POST', body: '{"source":"app"}' });
  expect((await visit()).status).toBe(204);
  await visit();
  expect(backend.records.get('traffic_stats/totals')).toMatchObject({ app_opens: 2 });
  // Both visits must add up in a single daily record, not create two.
  expect(backend.records.list('traffic_stats_daily').map(({ data }) => data.app_opens)).toEqual([2]);
});
