/*
 * Follows a sponsor's lead from the form's answers to the request and its result. One lead, built
 * from a fresh sign-up with untidy spaces and capitals, serves all tests, and a spy on fetch plays
 * the web site's answers.
 */
import { startKit } from '@tests/kit';
import { beginSignup } from './signup';
import { sponsorLeadOf, submitSponsorSignup } from './sponsorLead';

startKit();
// Puts the former fetch back, so that one test's answer can't reach the next.
afterEach(() => jest.restoreAllMocks());

const GUEST = { isOAuthCompletion: false, providerEmail: '', isEmailEditable: true };
const lead = sponsorLeadOf({
  ...beginSignup({ productLine: 'sponsor' }, GUEST),
  structureName: ' Tilleul ',
  email: 'Lea@Korvel.test ',
});
const site = { siteUrl: 'https://korvel.test', mobileClientKey: 'mobile' };
/**
 * An Error makes fetch reject, as a lost connection does. Any other answer needs only the parts of
 * a Response that the code reads.
 */
const answering = (answer: Partial<Response> | Error) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => (answer instanceof Error ? Promise.reject(answer) : (answer as Response)));

test('the web site gets the lead with the application’s key, and nothing that was left out', async () => {
  const fetched = answering({ ok: true });
  await submitSponsorSignup(lead, site);
  await submitSponsorSignup(lead, { ...site, mobileClientKey: '' });
  const [first, second] = fetched.mock.calls;
  expect(first?.[0]).toBe('https://korvel.test/api/sponsor/signup');
  expect(first?.[1]?.headers).toMatchObject({ 'x-korvel-mobile-key': 'mobile' });
  // Unlike toMatchObject above, toEqual would fail on an additional key header.
  expect(second?.[1]?.headers).toEqual({ 'Content-Type': 'application/json' });
  const sent = JSON.parse(String(first?.[1]?.body));
  expect(sent).toMatchObject({ companyName: 'Tilleul', email: 'lea@korvel.test' });
  expect(sent).not.toHaveProperty('phone');
});

// Covers a refusal with a reason, one whose body can't be parsed, and a request that never got an
// answer.
test.each([
  [{ ok: false, json: async () => ({ error: 'Marque déjà inscrite' }) }, 'Marque déjà inscrite'],
  [{ ok: false, json: () => Promise.reject(new SyntaxError()) }, 'Inscription sponsor impossible'],
  [new TypeError('Failed to fetch'), 'Connexion impossible. Réessayez plus tard'],
])('a failure is reported and not thrown (%#)', async (answer, error) => {
  answering(answer);
  expect(await submitSponsorSignup(lead, site)).toEqual({ ok: false, error });
});

test('the stand-in refuses a lead that isn’t filled in', async () => {
  // Without a second argument the default settings apply.
  expect(await submitSponsorSignup(lead)).toMatchObject({ ok: false, error: expect.stringContaining('sector') });
});
