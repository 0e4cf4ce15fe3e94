/*
 * Tests one race on the recruitment board: the screen still shows an application under its old
 * stage while the stored record has already been refused. Pressing the forward button must then
 * report the impossible transition, empty the column and leave the stored stage as it was.
 */
import { screen } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storeApplication, storePost } from '@tests/market';
import { press, showInSession, told } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubRecruitmentKanban } from './ClubRecruitmentKanban';

// The board takes openMercato from these commands and calls it from its empty state, which this
// test doesn't reach, so an empty object is enough.
jest.mock('@/navigation/tabNavigation', () => ({
  ...jest.requireActual('@/navigation/tabNavigation'),
  useTabCommands: () => ({}),
}));

const kit = startKit();

function Shown() {
  const profile = useSessionProfile();
  return profile && <ClubRecruitmentKanban profile={profile} />;
}

test('an application that a colleague has refused meanwhile isn’t brought back', async () => {
  const player = await kit.person('player');
  await kit.signIn('club', inClub('lyon'));
  storePost(kit, 'p');
  storeApplication(kit, 'a', 'p', player.uid);
  await showInSession(<Shown />);
  await screen.findByText('Observé · 1');
  // Written straight to the backend after the first render, so the press below starts from an
  // outdated card.
  kit.backend.records.update('recruitment_applications/a', { status: 'REJECTED', pipeline_stage: 'rejected' });
  await press('→ Contacté');
  await told('Transition impossible', 'Refusé → Contacté');
  await screen.findByText('Observé · 0');
  expect(kit.storedIn('recruitment_applications')).toMatchObject([{ pipeline_stage: 'rejected' }]);
});
