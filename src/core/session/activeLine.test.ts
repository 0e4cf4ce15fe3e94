/*
 * Drives the active product line through a fake device store and checks both what is held in
 * memory and what is stored. Each case fills the store, creates a line, and then feeds it the
 * device's content, an account or a command. The two sides may differ on purpose, as when a parent
 * visits the supporters, so most cases compare them separately. The store and the silenced console
 * warning are shared by all tests and are cleared after each one.
 */
import { userOf } from '@tests/people';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { PARTNER_POLE_TEST_EMAILS, PLATFORM_ADMIN_EMAILS } from '../accounts/listedAccounts';
import type { ProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import { createActiveLine, isStranded } from './activeLine';
import { getActiveProductLineFromStorage } from './storedLine';

const LINE = 'korvel_product_line';
const GUEST = 'korvel_parent_guest_supporter';
const PRESET = 'korvel_pro_signup_preset_role';

// The lists are changed in place, so the imported module sees the new entries. They must be there
// before a case follows one of these accounts.
PLATFORM_ADMIN_EMAILS.push('direction@korvel.test');
PARTNER_POLE_TEST_EMAILS.push('partenaire@korvel.test');

const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
// Clearing the calls keeps the silencing in place while each test counts only its own warnings.
afterEach(() => {
  fakeDeviceStore.reset();
  warn.mockClear();
});

/**
 * Replaces everything stored, then creates a line that hasn't read it yet. The caller decides when
 * the reading happens.
 */
function deviceWith(stored: Record<string, string>) {
  fakeDeviceStore.texts = new Map(Object.entries(stored));
  return createActiveLine();
}

/**
 * The plain order of events: the device is read to the end before the account arrives. Without an
 * account the line follows a guest.
 */
async function restored(stored: Record<string, string>, account?: User) {
  const line = deviceWith(stored);
  await line.restore();
  line.follow(account);
  return line;
}

/**
 * Gives every order of the steps: three steps make six orders. Steps are removed by comparison, so
 * they must differ from one another, or duplicates would vanish together.
 */
const ordersOf = <Step>(steps: Step[]): Step[][] =>
  steps.length === 0
    ? [[]]
    : steps.flatMap(first => ordersOf(steps.filter(step => step !== first)).map(rest => [first, ...rest]));

// The last two columns are the line held in memory and the line left on the device. They differ
// for the visiting parent, who sees the supporters while the device still says 'parent'.
test.each<[string, Record<string, string>, User, held: ProductLine, stored: ProductLine]>([
  [
    'a professional on the amateur line',
    {},
    userOf('player', { product_line: 'pro_player' }),
    'pro_player',
    'pro_player',
  ],
  ['a club on the former professional line', { [LINE]: 'pro' }, userOf('club'), 'pro_club', 'pro_club'],
  ['a visiting parent', { [LINE]: 'parent', [GUEST]: '1' }, userOf('parent'), 'supporter', 'parent'],
  ['a coach after a visiting parent', { [LINE]: 'parent', [GUEST]: '1' }, userOf('coach'), 'pro_staff', 'pro_staff'],
  [
    'a listed administrator',
    { [LINE]: 'pro_club' },
    userOf('player', { email: ' Direction@korvel.test' }),
    'pro_club',
    'pro_club',
  ],
  ['a partner', { [LINE]: 'pro_club' }, userOf('sponsor', { email: 'partenaire@korvel.test' }), 'pro_club', 'pro_club'],
  [
    'a closed role, whose line admits nobody',
    { [LINE]: 'pro_staff' },
    userOf('coach', { role: 'physio' }),
    'pro_staff',
    'pro_staff',
  ],
])('%s comes to rest in the same line whatever arrives first', async (_, device, account, held, stored) => {
  for (const order of ordersOf(['device', 'profile', 'newer profile'])) {
    // A new device for each order, because a correction writes to the store and would give the
    // next order a different start.
    const line = deviceWith(device);
    const changes = jest.fn();
    line.state.subscribe(changes);
    // The account is copied each time, so a profile and its newer version are distinct objects
    // with equal content, and neither may disturb the result.
    for (const step of order) await (step === 'device' ? line.restore() : line.follow({ ...account }));
    // The order is part of the comparison only so that a failure names it.
    expect([order, line.state.get().productLine, await getActiveProductLineFromStorage()]).toEqual([
      order,
      held,
      stored,
    ]);
    // The mark of a visit survives for a parent and is removed for another role, such as the coach
    // who finds it on the device.
    expect(fakeDeviceStore.texts.has(GUEST)).toBe(account.role === 'parent');
    expect(changes.mock.calls.length).toBeLessThanOrEqual(2); // the device's choice, and one correction
    expect(isStranded(account, line.state.get())).toBe(false);
  }
});

test('a choice made while the device is being read wins over what that reading brings', async () => {
  const line = deviceWith({ [LINE]: 'sponsor', korvel_club_shell_mode: 'president' });
  // The choice is made while the reading is still under way. Only the line is protected from the
  // late result: the shell mode, which nobody chose, still comes from the device.
  await Promise.all([line.restore(), line.commands.setProductLine('pro_club')]);
  expect(line.state.get()).toMatchObject({ productLine: 'pro_club', clubShellMode: 'president', loading: false });
  expect(fakeDeviceStore.texts.get(LINE)).toBe('pro_club');
});

// Unusable content falls back to 'amateur' and 'club'. The mode is matched with its exact case, so
// 'President' is refused, while 'famille' is accepted and read as 'parent'.
test.each([
  [{}, 'amateur', 'club'],
  [{ [LINE]: 'woman', korvel_club_shell_mode: 'President' }, 'amateur', 'club'],
  [{ [LINE]: 'famille', korvel_club_shell_mode: 'president' }, 'parent', 'president'],
  [{ [LINE]: 'pro' }, 'pro', 'club'],
])('a device that holds %j opens on %s', async (stored, productLine, clubShellMode) => {
  expect((await restored(stored)).state.get()).toMatchObject({ productLine, clubShellMode });
});

// The general 'pro' becomes the staff line for a guest. A preset role that doesn't suit the new
// line is replaced, as 'player' is by 'coach', while 'agent' suits the staff line and stays. The
// amateur line clears the preset.
test.each<[asked: ProductLine, preset: string | undefined, line: ProductLine, presetAfter: string | undefined]>([
  ['pro', 'player', 'pro_staff', 'coach'],
  ['pro', 'agent', 'pro_staff', 'agent'],
  ['pro', undefined, 'pro_staff', undefined],
  ['pro_player', 'club', 'pro_player', 'player'],
  ['woman', 'player', 'amateur', undefined],
  ['sponsor', undefined, 'sponsor', 'sponsor'],
  ['parent', 'coach', 'parent', 'parent'],
])('a guest who asks for %s with the preset %s gets %s with %s', async (asked, preset, productLine, presetAfter) => {
  const line = await restored(preset ? { [PRESET]: preset } : {});
  await line.commands.setProductLine(asked);
  expect(line.state.get()).toMatchObject({ productLine, proSignupPresetRole: presetAfter });
  // An undefined preset here means that its key is gone from the store, not that it holds an empty
  // text.
  expect([fakeDeviceStore.texts.get(LINE), fakeDeviceStore.texts.get(PRESET)]).toEqual([productLine, presetAfter]);
});

test('a coach is refused the line of players and the visit of parents', async () => {
  const line = await restored({ [LINE]: 'pro_staff' }, userOf('coach'));
  // Both refusals resolve without an error: the state stays as it was, and a warning is the only
  // trace.
  await line.commands.setProductLine('amateur');
  await line.commands.openParentSupporterGuest();
  expect(line.state.get()).toMatchObject({ productLine: 'pro_staff', parentGuestSupporter: false });
  expect(warn.mock.calls.flat()).toEqual([
    'User with role coach cannot access product line amateur',
    'openParentSupporterGuest réservé au rôle parent',
  ]);
});

test.each(['returns', 'signs out'])('a parent who visits the supporters and %s is back among parents', async way => {
  const line = await restored({ [LINE]: 'parent' }, userOf('parent'));
  await line.commands.openParentSupporterGuest();
  // The visit changes only the line in memory. The stored line stays 'parent', so the way back
  // doesn't depend on remembering it elsewhere.
  expect([line.state.get().productLine, await getActiveProductLineFromStorage()]).toEqual(['supporter', 'parent']);
  // Following no account is how signing out reaches the line, and it must end the visit just as
  // the explicit return does.
  await (way === 'returns' ? line.commands.returnParentFromSupporterGuest() : line.follow(undefined));
  expect([line.state.get().productLine, await getActiveProductLineFromStorage()]).toEqual(['parent', 'parent']);
  expect(fakeDeviceStore.texts.has(GUEST)).toBe(false);
});

test('an account that its own line no longer admits has to leave', async () => {
  // Built as a coach and then given another role, so that the role no longer fits the rest of the
  // account.
  const agent = userOf('coach', { role: 'agent' });
  expect(isStranded(agent, (await restored({ [LINE]: 'pro_staff' }, agent)).state.get())).toBe(true);
});

test('a choice that the device cannot store is held, and reported', async () => {
  const line = await restored({});
  // Broken only after the restore, so the failure comes from writing the choice and not from
  // reading the device.
  fakeDeviceStore.broken = true;
  // The command must reject for its caller to learn of the failure, yet the choice isn't rolled
  // back: the supporter line stays held in memory.
  await expect(line.commands.enterSupporterSpace()).rejects.toThrow('broken');
  expect(line.state.get().productLine).toBe('supporter');
});
