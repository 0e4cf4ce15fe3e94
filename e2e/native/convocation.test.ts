/** The phones' release bundles start, sign in, and carry a convocation from the coach to a family and back. */
import { playersIn, uid } from '../../backend/demo/people.ts';
import { PUSH_TOKEN } from './network';
import { PLATFORMS, serveCommunity } from './steps';

const community = serveCommunity();

/**
 * The accent, the curly apostrophe and the emoji are deliberate test data: the lookup by exact
 * equality below succeeds only if the text reaches the backend's records unchanged.
 */
const PLACE = 'Stade de l’Étang ⚽🥅';

test.each(PLATFORMS)('on %s, a coach convokes a team and sees a parent’s answer arrive', async platform => {
  const coach = await community.phoneOf(platform, 'Olivier Brissac', 'Coach');
  await coach.tap('Matchs');
  await coach.tap('Amicaux et tournois');
  await coach.tap(/^Convoc/);
  await coach.tap('Créer une convocation');
  await coach.tap(/^Entraînement, /);
  await coach.type(/^Heure/, '18h30');
  await coach.type(/^Lieu/, PLACE);
  await coach.see('4 joueurs · 1 équipe');
  await coach.tap('Créer et convoquer');
  await coach.see('En attente : 4');

  const created = community
    .records()
    .list('team_events')
    .filter(({ data }) => data.location_label === PLACE);
  // Exactly one record, so a form that submits twice fails here. The check of the invitees allows
  // others besides the team's players.
  expect(created).toHaveLength(1);
  expect(created[0]?.data.invitee_uids).toEqual(
    expect.arrayContaining(playersIn('as-valserre-u15').map(player => player.uid)),
  );

  const storedToken = () => community.records().get(`users/${uid('Olivier Brissac')}`)?.fcm_token;
  await coach.until('the push token on the account', () => storedToken() === PUSH_TOKEN);

  const parent = await community.phoneOf(platform, 'Claire Mercadier', 'Parent');
  await parent.tap('Agenda');
  await parent.tap('Tout');
  // Several cards may carry a button of this name. `after` takes the first one that follows the
  // training's title.
  await parent.tap('Signaler un retard', { after: 'Entraînement · U15' });
  await parent.tap('Enfant en retard', { after: 'Entraînement · U15' });
  await parent.type('Message optionnel', 'Bouchons sur la rocade');
  await parent.tap('Moins de 10 min');
  // The coach's phone has been left alone since the convocation was created, so the answer must
  // arrive without a tap or a reload.
  await coach.see('Retard < 10 min : 1');
});
