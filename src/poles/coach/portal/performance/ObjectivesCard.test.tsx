/*
 * Checks that +10% builds on the stored progress and not on the figure the card was given.
 */
import { waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { seasonObjectiveFromFirestore } from '@/core/records/coachEvaluation';
import { ObjectivesCard } from './ObjectivesCard';

const kit = startKit();

test('a second step adds to the first, though the card still shows the old figure', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const path = 'coach_season_objectives/o';
  const objective = { club_id: 'lyon', created_by: uid, title: 'Monter', progress: 10 };
  kit.backend.records.set(path, objective);
  // Read once, and onChanged reloads nothing, so the card keeps showing 10. Had the second press
  // started from that, it would store 20 again instead of 30.
  const shown = [seasonObjectiveFromFirestore('o', objective)];
  await showInSession(<ObjectivesCard uid={uid} clubId="lyon" objectives={shown} onChanged={async () => undefined} />);
  for (const progress of [20, 30]) {
    await press('+10%');
    await waitFor(() => expect(kit.backend.records.get(path)).toMatchObject({ progress }));
  }
});
