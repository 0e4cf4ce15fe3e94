/*
 * Follows roster needs and internal moves through the service as different people of a club and
 * its rival. `kit.signIn` sets the account for direct calls, while `kit.phone` gives a second
 * person whose calls go through `run`. The first test compares what each club is shown; the second
 * takes one move from proposal to completion and reads the notices left in `push_outbox`.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { clubRosterBoardService } from './clubRosterBoardService';

const kit = startKit();

const needOf = (club_id: string, created_by_uid: string) => ({
  club_id,
  team_id: 'a',
  team_label: 'Seniors',
  category: 'Seniors',
  position: 'striker' as const,
  players_needed: 1,
  created_by_uid,
  created_by_name: 'Nico',
});

test('a need stays in the club, or goes to the others', async () => {
  const coach = await kit.signIn('coach', inClub('lyon'));
  // Names no scope, so it is stored as `internal`.
  await clubRosterBoardService.createNeed(needOf('lyon', coach.uid));
  await clubRosterBoardService.createNeed({ ...needOf('lyon', coach.uid), scope: 'external' });
  const scopes = (needs: { scope: string }[]) => needs.map(({ scope }) => scope);
  expect(scopes(await clubRosterBoardService.listNeedsForClub('lyon', 'internal'))).toEqual(['internal']);
  // The only external need is the club's own, which this list leaves out; the rival below does see
  // it.
  expect(await clubRosterBoardService.listExternalNeeds('lyon')).toEqual([]);
  const rival = await kit.phone('coach', inClub('paris'));
  expect(scopes(await rival.run(() => clubRosterBoardService.listExternalNeeds('paris')))).toEqual(['external']);
});

test('the club decides a coach’s proposal step by step, and the player is told of each', async () => {
  const player = await kit.person('player', inClub('lyon'));
  const coach = await kit.signIn('coach', inClub('lyon'));
  const { moveId, isPlayerTold } = await clubRosterBoardService.proposeInternalMove({
    club_id: 'lyon',
    player_uid: player.uid,
    player_name: 'Théo',
    from_team_id: 'b',
    from_team_label: 'Réserve',
    to_team_id: 'a',
    to_team_label: 'Seniors',
    proposed_by_uid: coach.uid,
    proposed_by_name: 'Nico',
  });
  expect(isPlayerTold).toBe(true);
  const office = await kit.phone('club', inClub('lyon'));
  const decide = (step: 'accepted' | 'completed' | 'declined') =>
    office.run(() => clubRosterBoardService.setMoveStatus(moveId, step, 'Bruno'));
  // A move has to be accepted before it can be completed.
  await expect(decide('completed')).rejects.toThrow('Cette proposition a déjà été traitée.');
  await decide('accepted');
  // Repeating the current step resolves without an error, unlike a step that is no longer open.
  await decide('accepted'); // a second tap, or a retry
  await decide('completed');
  // Completion is final, so the move can't be declined any more.
  await expect(decide('declined')).rejects.toThrow('Cette proposition a déjà été traitée.');
  expect(await clubRosterBoardService.listMovesForClub('lyon')).toMatchObject([{ status: 'completed' }]);
  // Each notice goes to the player and asks for the guardians to be told too.
  const toFamily = { recipient_uid: player.uid, guardians: 'too' };
  // Neither the order nor further entries matter here, only that each of the three steps left its
  // notice.
  expect(kit.storedIn('push_outbox')).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ ...toFamily, body: 'Nico propose Théo (Réserve vers Seniors).' }),
      expect.objectContaining({ ...toFamily, body: 'Bruno a validé votre intégration vers Seniors.' }),
      expect.objectContaining({ ...toFamily, body: 'Intégration effectuée : Théo vers Seniors.' }),
    ]),
  );
});
