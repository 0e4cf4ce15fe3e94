/*
 * Checks what ScoutingTools shows a coach, with people signed in and stored through one shared
 * kit. Each test reads the player back as a public record, computes the score from it and renders
 * the component in a session. The score line is awaited first because it appears in every case;
 * the checks for absent text would otherwise pass before anything was drawn.
 */
import { screen } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { showInSession } from '@tests/session';
import { usersService } from '@/core/accounts/usersService';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { ScoutingTools } from './ScoutingTools';

const kit = startKit();

// The last column settles two expectations: true means no request for a document and at least one
// button, false means the request and no button.
test.each([
  ['checked', { is_verified: true }, true],
  ['unchecked', { is_verified: false, verification_status: 'PENDING' }, false],
])('%s staff (%j) have the club’s tools: %s', async (_, standing, may) => {
  const coach = await kit.signIn('coach', { ...inClub('lyon'), ...standing });
  const player = await usersService.getPublicById((await kit.person('player')).uid);
  if (!player) throw new Error('No player');
  const opportunity = computeOpportunityScore({ player });
  await showInSession(<ScoutingTools staff={storedUser(kit, coach)} player={player} opportunity={opportunity} />);
  await screen.findByText(/^Opportunity Score/);
  expect(screen.queryByText(/^Validez votre justificatif/) === null).toBe(may);
  expect(screen.queryAllByRole('button').length > 0).toBe(may);
});

// The coach is verified and in lyon both times, so the player's club alone decides whether the
// panel appears.
test.each([
  ['another club’s', 'bron', true],
  ['the club’s own', 'lyon', false],
])('%s player can be recruited: %s, %s', async (_, clubId, may) => {
  const coach = await kit.signIn('coach', { ...inClub('lyon'), is_verified: true });
  const player = await usersService.getPublicById((await kit.person('player', inClub(clubId))).uid);
  if (!player) throw new Error('No player');
  const opportunity = computeOpportunityScore({ player });
  await showInSession(<ScoutingTools staff={storedUser(kit, coach)} player={player} opportunity={opportunity} />);
  await screen.findByText(/^Opportunity Score/);
  expect(screen.queryByText('Recrutement 1 clic') !== null).toBe(may);
});
