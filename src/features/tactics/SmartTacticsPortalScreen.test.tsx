import { act, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { RefreshControl } from 'react-native';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { SmartTacticsPortalScreen } from './SmartTacticsPortalScreen';

const kit = startKit();

/** A checked coach with three forwards, and a match tomorrow. */
async function openBoard(match: PlainRecord = {}) {
  storeClub(kit, 'lyon');
  const coach = await kit.signIn('coach', inClub('lyon'));
  for (const name of ['Ana', 'Léa', 'Zoé']) {
    const { uid } = await kit.person('player', {
      display_name: name,
      profile: { club_id: 'lyon', position: 'Attaquant' },
    });
    storeMembership(kit, name, 'lyon', uid, { status: 'active' });
  }
  storeEvent(kit, 'match', { title: 'Derby', event_type: 'friendly', organizer_uid: coach.uid, ...match });
  await showInSession(<SmartTacticsPortalScreen initialChapter="board" />);
  await screen.findByRole('button', { name: 'Place 1 : libre' });
  return coach;
}

const place = (name: string) => press(new RegExp(`^Carte de ${name}`));
const placed = (label: string) => screen.findByRole('button', { name: label });
const save = () => press(/^Enregistrer la composition/);
const lineup = () => teamEventFromFirestore('match', kit.backend.records.get('team_events/match') ?? {}).lineup;

test('an unfinished eleven is saved with its places, for the club and for the match', async () => {
  await openBoard();
  await press('Place 10 : libre');
  await place('Ana');
  await placed('Place 10 : Ana');
  await save();
  await told('Tactique IA', 'Composition enregistrée · composition synchronisée sur le match');
  expect(lineup()?.slots).toMatchObject([{ display_name: 'Ana', role: 'starter', cell: 9 }]);
  expect(kit.storedIn('smart_tactics_plans')).toMatchObject([{ title: 'Plan 4-3-3 · match', club_id: 'lyon' }]);
  await placed('Place 10 : Ana');
});

test('a reload keeps what isn’t saved', async () => {
  await openBoard();
  await place('Léa');
  await placed('Place 9 : Léa');
  kit.backend.records.update('team_events/match', {
    lineup: { formation: '4-4-2', slots: [{ uid: 'x', display_name: 'Autre', role: 'starter' }] },
  });
  await act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await placed('Place 9 : Léa');
});

test('a match that refuses its line-up gets a second try, and the plan is stored once', async () => {
  await openBoard();
  await place('Zoé');
  await placed('Place 9 : Zoé');
  kit.failWrite('team_events/match');
  await save();
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' }));
  kit.repair();
  await save();
  await told('Tactique IA', 'Composition enregistrée · composition synchronisée sur le match');
  expect(lineup()?.slots).toMatchObject([{ display_name: 'Zoé', cell: 8 }]);
  expect(kit.storedIn('smart_tactics_plans')).toHaveLength(1);
});
