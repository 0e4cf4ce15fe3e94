/** A sponsor's shell, inside the whole application. */
import { act, render, screen } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { fakeBackButton } from '@/platform/backButton.fake';
import { setStored } from '@/platform/deviceStore';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { startKit } from './kit';
import { APPROVED, storeGoal, storeOffer } from './market';
import { press } from './session';

const kit = startKit();

/**
 * An approved sponsor with a city and a job title added; the brand page is later expected to show
 * the city.
 */
const COMPANY = { ...APPROVED, city: 'Lyon', profile: { job_title: 'Morin Sports' } };

const heading = (name: string) => screen.findByRole('header', { name });

/**
 * Doesn't render, unlike a full start: each test can still store records or make a query fail
 * before the app loads. Returns the account for its uid.
 */
async function open(over: PlainRecord = COMPANY) {
  const sponsor = await kit.signIn('sponsor', over);
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: 'sponsor' });
  return sponsor;
}

test('the overview counts what is there, opens an offer, and leads to the offer form', async () => {
  const { uid } = await open();
  // 1500 views are expected on the overview as "1.5k".
  storeOffer(kit, 'active', uid, { company_name: 'Morin Sports', description: 'Maillots', views_count: 1500 });
  storeOffer(kit, 'paused', uid, { active: false });
  // Gifts for three goals, of two clubs.
  storeGoal(kit, 'minibus', 50, 100);
  storeGoal(kit, 'maillots', 20, 100);
  storeGoal(kit, 'terrain', 10, 100, 'bron');
  // Written straight into the backend, one contribution per goal, each under the goal's id. Three
  // gifts to two clubs must count as 2, so counting gifts or goals would give 3 and fail.
  for (const goal_id of ['minibus', 'maillots', 'terrain'])
    kit.backend.records.set(`sponsor_contributions/${goal_id}`, {
      ...{ sponsor_uid: uid, goal_id, amount_eur: 10 },
      created_at: new Date(),
    });
  render(<App />);
  await screen.findByText('1.5k');
  // `getByText` throws on several matches as well as on none, so exactly one "2" may be on screen.
  screen.getByText('2');

  await press(/Maillots/);
  await heading('Détail offre');
  // `void` keeps the callback from returning a value, since `act` turns asynchronous when it is
  // handed a promise.
  act(() => void fakeBackButton.press());
  await press('Ouvrir le menu');
  // The menu counts active offers only: two are stored, one of them paused.
  screen.getByRole('button', { name: 'Mes offres, 1' });
  await press('Marque & compte');
  await heading('Marque');
  act(() => void fakeBackButton.press());
  await heading('Accueil');
});

test('figures that can’t be read aren’t shown as zeros, and come with a retry', async () => {
  await open();
  // Refused before the render, so the very first load of the figures fails.
  kit.refuseQuery('sponsor_contributions', 'PERMISSION_DENIED');
  render(<App />);
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Première campagne')).toBeNull();
  expect(screen.queryByText('Offres')).toBeNull();
  // Lifting the refusal comes first; the retry then has to load the figures without a new render.
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Première campagne');
});

test('a sponsor who waits for approval is told so, and isn’t called verified', async () => {
  // The later key wins in the spread, so only the approval is removed and the city and name stay.
  await open({ ...COMPANY, sponsor_approved: undefined });
  render(<App />);
  await screen.findByText('Espace en validation');
  expect(screen.queryByText('Priorité')).toBeNull();
  await press('Explorer les prospects');
  await heading('Prospects');
  await press('Ouvrir le menu');
  await press('Marque & compte');
  await heading('Morin Sports');
  // Checked once the heading is there, because an absence proves nothing on a page that hasn't
  // rendered.
  expect(screen.queryByText('Compte sponsor vérifié')).toBeNull();
  screen.getByText('Lyon');
});
