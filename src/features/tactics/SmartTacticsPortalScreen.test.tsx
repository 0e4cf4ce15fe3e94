/*
 * Tests the coach's board from placing a player to saving the line-up, including a colleague's
 * change, a failed write and an answer that comes too late. `openBoard` prepares club, players,
 * match and screen, and the small helpers below press cards and read places by their labels. A
 * saved composition is checked in two records: the plan of the club and the line-up on the match.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { RefreshControl } from 'react-native';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { SmartTacticsPortalScreen } from './SmartTacticsPortalScreen';

/**
 * Called through an arrow function in the kit, so a test can assign another answer after the kit
 * has started.
 */
let prepareMatch = () => ({});
const kit = startKit({ functions: { 'europe-west1': { smartTacticsMatchPrep: () => prepareMatch() } } });

const FORWARDS = ['Ana', 'Léa', 'Zoé'];

/** A checked coach with some forwards, and a match tomorrow. */
async function openBoard(names = FORWARDS) {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  for (const name of names) {
    const { uid } = await kit.person('player', {
      display_name: name,
      profile: { club_id: 'lyon', position: 'Attaquant' },
    });
    storeMembership(kit, name, 'lyon', uid, { status: 'active' });
  }
  storeEvent(kit, 'match', { title: 'Derby', event_type: 'friendly', organizer_uid: coach.uid });
  await showInSession(<SmartTacticsPortalScreen initialChapter="board" />);
  // Waits for an empty place, which shows that the board is ready for presses.
  await screen.findByRole('button', { name: 'Place 1 : libre' });
  return coach;
}

/**
 * Matches the start of the label, so whatever follows the player's name on the card doesn't
 * matter.
 */
const place = (name: string) => press(new RegExp(`^Carte de ${name}`));
const placed = (label: string) => screen.findByRole('button', { name: label });
const save = () => press(/^Enregistrer la composition/);
/**
 * Reads the record through the app's own parser, so the tests see the line-up as the app would.
 */
const lineup = () => teamEventFromFirestore('match', kit.backend.records.get('team_events/match') ?? {}).lineup;

test('an unfinished eleven is saved with its places, for the club and for the match', async () => {
  await openBoard();
  await press('Place 10 : libre');
  await place('Ana');
  await placed('Place 10 : Ana');
  await save();
  await told('Tactique IA', 'Composition enregistrée · composition liée au match');
  // Places are numbered from 1 on screen and from 0 in the record: Place 10 is cell 9.
  expect(lineup()?.slots).toMatchObject([{ display_name: 'Ana', role: 'starter', cell: 9 }]);
  expect(kit.storedIn('smart_tactics_plans')).toMatchObject([{ title: 'Plan 4-3-3 · match', club_id: 'lyon' }]);
  await placed('Place 10 : Ana');
});

test('a reload keeps what isn’t saved, which replaces no colleague’s line-up unseen', async () => {
  await openBoard();
  // No place was chosen first, so the card lands on Place 9, a free one for this forward.
  await place('Léa');
  await placed('Place 9 : Léa');
  // Writes behind the screen's back, as a colleague on another device would. The reload that
  // follows must keep Léa on the board, and the save must ask before replacing this line-up.
  kit.backend.records.update('team_events/match', {
    lineup: { formation: '4-4-2', slots: [{ uid: 'x', display_name: 'Autre', role: 'starter' }] },
  });
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await placed('Place 9 : Léa');
  await save();
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Modifié entre-temps' }));
  await act(async () => kit.dialogs.press('Charger la sienne'));
  await placed('Place 1 : Autre');
  // Still the colleague's formation, so the refused save wrote nothing to the match.
  expect(lineup()?.formation).toBe('4-4-2');
});

test('a match that refuses its line-up gets a second try, and the plan is stored once', async () => {
  await openBoard();
  await place('Zoé');
  await placed('Place 9 : Zoé');
  // Only the write to the match is made to fail. The second save has to complete it without adding
  // another plan, which the count at the end checks.
  kit.failWrite('team_events/match');
  await save();
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' }));
  kit.repair();
  await save();
  await told('Tactique IA', 'Composition enregistrée · composition liée au match');
  expect(lineup()?.slots).toMatchObject([{ display_name: 'Zoé', cell: 8 }]);
  expect(kit.storedIn('smart_tactics_plans')).toHaveLength(1);
});

test('an eleven by the AI that comes after the workspace was closed asks nothing', async () => {
  await openBoard([...FORWARDS, 'Mia', 'Eva', 'Lou', 'Jade']);
  await place('Ana');
  await placed('Place 9 : Ana');
  // Resolves when the AI function is called. The screen is unmounted before the answer is
  // returned, so the answer finds no workspace.
  const closed = new Promise<void>(resolve => {
    prepareMatch = () => {
      screen.unmount();
      resolve();
      return {};
    };
  });
  await press('Composer le XI avec l’IA');
  await closed;
  // Leaves time for a late dialog to appear; checking at once could pass before the answer was
  // handled.
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(kit.dialogs.shown).toEqual([]);
});
