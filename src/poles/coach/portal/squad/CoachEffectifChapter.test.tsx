/*
 * Checks that a slow save for one player doesn't disturb the note being written for another. It
 * stores two players of one club, signs in as their coach and holds the save open by hand. The
 * order matters: the first player's sheet is closed and the second's filled before the save is
 * allowed to finish.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';
import { CoachEffectifChapter } from './CoachEffectifChapter';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;
const NOTE = 'Observation & axes de progression du coach (texte libre) :';

/**
 * A component of its own because the profile and the tab state come from hooks. The load is marked
 * as known and finished.
 */
function Players() {
  const profile = useSessionProfile();
  const load = { loading: false, error: undefined, isKnown: true };
  return (
    <TabNavigationProvider value={useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation}>
      <CoachEffectifChapter
        focus="joueurs"
        profile={profile}
        events={[]}
        calledOff={[]}
        members={[]}
        load={load}
        onRefresh={async () => {}}
      />
    </TabNavigationProvider>
  );
}

test('a note that is saved late leaves the next player’s open', async () => {
  storeClub(kit, 'lyon');
  for (const display_name of ['Léa', 'Tom']) {
    const { uid } = await kit.person('player', { ...inClub('lyon'), display_name });
    storeMembership(kit, uid, 'lyon', uid, { status: 'active', player_name: display_name });
  }
  await kit.signIn('coach', inClub('lyon'));
  // A placeholder until the promise below is built, when its resolver takes this place and lets
  // the test choose the moment the save ends.
  let stored = (_id: string) => {};
  jest.spyOn(coachEvaluationsService, 'create').mockReturnValue(
    new Promise(resolve => {
      stored = resolve;
    }),
  );
  await showInSession(<Players />);
  await press(/^Léa/);
  fireEvent.changeText(await screen.findByLabelText(NOTE), 'En progrès');
  await press('Enregistrer la note');
  fireEvent.press(screen.getAllByRole('button', { name: 'Fermer' })[0]);
  await press(/^Tom/);
  fireEvent.changeText(await screen.findByLabelText(NOTE), 'Solide');
  // Wrapped in act so that whatever the screen does after the save has happened before the check.
  await act(async () => stored('e'));
  // Fails if the late answer closes Tom's sheet, since the field would not be found, or if it
  // clears his text.
  expect(screen.getByLabelText(NOTE).props.value).toBe('Solide');
});
