/*
 * Runs the feed service against the kit's backend, with some posts put there directly and others
 * published by signed-in accounts. The cases follow a post from its author to its readers: who may
 * publish, what is stored after trimming, which audience finds it, and how votes move. The order
 * of the sign-ins matters, since each call to the service is made as the account in use at that
 * moment.
 */
import { startKit } from '@tests/kit';
import { platformFeedService as service } from './platformFeedService';

const kit = startKit();

/**
 * The blanks around the title and body are there to be trimmed. `over` comes last, so a case can
 * replace any field or add one.
 */
const news = (author_uid: string, author_role: 'coach' | 'player', over = {}) => ({
  author_uid,
  author_name: 'Nicolas',
  author_role,
  title: ' Tournoi ',
  body: ' Samedi, au stade. ',
  ...over,
});

test('checked staff publish news that everybody reads, the newest first', async () => {
  const { records } = kit.backend;
  // Both stored posts share this date in the past, so the news published below must come before
  // them. Only the audience keeps the poll from the player.
  const post = { type: 'poll', title: 'Sondage', created_at: new Date(2026, 0, 2) };
  records.set('platform_feed/poll', { ...post, audience: 'agents' });
  records.set('platform_feed/old', { ...post, type: 'news', title: 'Ancien', audience: 'all' });
  const coach = await kit.signIn('coach', { display_name: 'Nicolas' });
  const id = await service.createNews(news(coach.uid, 'coach'));
  // The field must be absent, not stored as undefined, when the caller gives no image.
  expect(records.get(`platform_feed/${id}`)).not.toHaveProperty('image_url');

  await kit.signIn('player', { profile: { age: 12 } });
  expect(await service.listForUser('player')).toMatchObject([
    { title: 'Tournoi', body: 'Samedi, au stade.', author_name: 'Nicolas', author_role: 'coach' },
    { title: 'Ancien' },
  ]);
  expect(await service.listForUser('player', 1)).toHaveLength(1);
});

test('nobody else publishes, and nobody in another name', async () => {
  const player = await kit.signIn('player', { display_name: 'Nicolas' });
  // Two different checks refuse here. The role named in the post is looked at first, so 'player'
  // fails at once. Naming 'coach' passes that check, and then the signed-in account itself is
  // found not to be checked.
  await expect(service.createNews(news(player.uid, 'player'))).rejects.toThrow('Votre rôle ne permet pas');
  await expect(service.createNews(news(player.uid, 'coach'))).rejects.toThrow('doit être vérifié');
  const stranger = await kit.signIn('coach', { display_name: 'Nicolas', is_verified: false });
  await expect(service.createNews(news(stranger.uid, 'coach'))).rejects.toThrow('doit être vérifié');
  const coach = await kit.signIn('coach', { display_name: 'Nicolas' });
  // This coach passes both checks of the service, so these four must be refused by the write
  // itself: a name other than the account's, another person's uid, a blank title and an unknown
  // field.
  for (const over of [{ author_name: 'Le Président' }, { author_uid: player.uid }, { title: ' ' }, { extra: 1 }])
    await expect(service.createNews(news(coach.uid, 'coach', over))).rejects.toThrow();
  expect(kit.storedIn('platform_feed')).toEqual([]);
});

const AGENT = { role: 'agent', display_name: 'Nicolas' };
/**
 * The blank option is dropped and the later ones move up: 'Lundi', at index 3 here, is stored as
 * option 2. That is why a vote for 3 is refused below.
 */
const OPTIONS = ['Samedi', ' ', ' Dimanche ', 'Lundi'];

const pollBy = ({ uid }: { uid: string }, options = OPTIONS) =>
  service.createPoll({ author_uid: uid, author_name: 'Nicolas', author_role: 'agent', title: 'Quel jour ?', options });

test('agents vote in the polls of agents, once each', async () => {
  const author = await kit.signIn('coach', AGENT);
  const id = await pollBy(author);
  const stored = () => kit.backend.records.get(`platform_feed/${id}`);
  expect(stored()).toMatchObject({
    poll_options: ['Samedi', 'Dimanche', 'Lundi'],
    poll_votes: { 0: [], 1: [], 2: [] },
  });

  const [poll] = await service.listForUser('agent');
  if (!poll) throw new Error('The agent misses the poll.');
  const other = await kit.phone('coach', AGENT);
  // Both have read the poll without votes.
  await other.run(() => service.votePoll(poll, other.uid, 'agent', 0));
  // `poll` still shows no votes, though the other agent has just voted. Option 0 now holds both
  // voters. The next call moves only the author to option 2, which leaves the other agent's vote
  // in place.
  await service.votePoll(poll, author.uid, 'agent', 0);
  await service.votePoll(poll, author.uid, 'agent', 2);
  expect(stored()).toMatchObject({ poll_votes: { 0: [other.uid], 1: [], 2: [author.uid] } });

  await expect(service.votePoll(poll, author.uid, 'agent', 3)).rejects.toThrow('Option invalide.');
  await expect(service.votePoll({ ...poll, type: 'news' }, author.uid, 'agent', 0)).rejects.toThrow(
    'Sondage invalide.',
  );
  await expect(service.votePoll(poll, author.uid, 'coach', 0)).rejects.toThrow('Seuls les agents peuvent voter.');
  // One option is left after trimming, which is below the minimum of two.
  await expect(pollBy(author, ['Samedi', ' '])).rejects.toThrow('Ajoutez au moins 2 options');
  expect(kit.storedIn('platform_feed')).toHaveLength(1);

  await kit.signIn('coach');
  expect(await service.listForUser('coach')).toEqual([]);
});
