/** Piece by piece: no session opens for agents while their space is closed. */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, told } from '@tests/session';
import { usersService } from '@/core/accounts/usersService';
import type { User } from '@/core/records/user';
import { loadedValue, useLatest } from '@/core/useLatest';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { FeedComposer } from './FeedComposer';
import { FeedPollBlock } from './FeedPollBlock';

const kit = startKit();
const LOOK = { accent: '#00FF88', soft: '#003322' };
/**
 * Fails the test when no field has this label, since getByLabelText throws.
 */
const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/**
 * Stands in for the list of the feed. A vote reloads the posts, so the result checked below comes
 * from a second read. It draws any post as a poll, which holds because the test publishes nothing
 * else.
 */
function Polls({ viewer }: { viewer: User }) {
  const posts = useLatest(platformFeedService.listForUser, viewer.role);
  return (loadedValue(posts) ?? []).map(poll => (
    <FeedPollBlock key={poll.id} poll={poll} viewer={viewer} look={LOOK} onVoted={posts.reload} />
  ));
}

test('an agent writes a poll, in which they vote', async () => {
  const { uid } = await kit.signIn('coach', { role: 'agent' });
  const agent = await usersService.getById(uid);
  if (!agent) throw new Error('The agent has no account.');

  render(<FeedComposer profile={agent} onPublished={() => undefined} />, { wrapper: LocaleProvider });
  fireEvent.press(await screen.findByRole('checkbox', { name: '+ Sondage' }));
  write('Titre', 'Quel jour ?');
  // The outer spaces must be trimmed: the stored body is '[Événement: Réunion]', without a line
  // break because no text follows.
  write('Convocation liée (optionnel). Ex. Entraînement samedi', ' Réunion ');
  // One option is too few, so the first press must be refused and the draft must survive it.
  write('Option 1', 'Samedi');
  await press('Publier');
  await told('Erreur', 'Ajoutez au moins 2 options au sondage.');
  expect(screen.getByLabelText('Option 1').props.value).toBe('Samedi');
  write('Option 2', 'Dimanche');
  await press('Publier');
  await told('Sondage créé', 'Les agents peuvent voter dès maintenant.');
  expect(screen.queryByLabelText('Titre')).toBeNull();
  expect(kit.storedIn('platform_feed')).toMatchObject([{ title: 'Quel jour ?', body: '[Événement: Réunion]' }]);

  render(<Polls viewer={agent} />, { wrapper: LocaleProvider });
  fireEvent.press(await screen.findByRole('radio', { name: /Dimanche/ }));
  // One vote out of one gives 100%.
  await screen.findByRole('radio', { name: '100% · 1 vote', checked: true });
  // Votes are lists of user ids under the index of the option: 0 is Samedi, 1 is Dimanche.
  // toMatchObject ignores keys that are not named here.
  expect(kit.storedIn('platform_feed')).toMatchObject([{ poll_votes: { 0: [], 1: [uid] } }]);
});
