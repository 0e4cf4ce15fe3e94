import { startKit } from '@tests/kit';
import { platformFeedService as service } from './platformFeedService';

const kit = startKit();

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
  const post = { type: 'poll', title: 'Sondage', created_at: new Date(2026, 0, 2) };
  records.set('platform_feed/poll', { ...post, audience: 'agents' });
  records.set('platform_feed/old', { ...post, type: 'news', title: 'Ancien', audience: 'all' });
  const coach = await kit.signIn('coach', { display_name: 'Nicolas' });
  const id = await service.createNews(news(coach.uid, 'coach'));
  expect(records.get(`platform_feed/${id}`)).not.toHaveProperty('image_url');

  await kit.signIn('player', { profile: { age: 12 } });
  expect(await service.listNews(5)).toMatchObject([
    { title: 'Tournoi', body: 'Samedi, au stade.', author_name: 'Nicolas', author_role: 'coach' },
    { title: 'Ancien' },
  ]);
  expect(await service.listNews(1)).toHaveLength(1);
});

test('nobody else publishes, and nobody in another name', async () => {
  const player = await kit.signIn('player', { display_name: 'Nicolas' });
  await expect(service.createNews(news(player.uid, 'player'))).rejects.toThrow('Votre rôle ne permet pas');
  await expect(service.createNews(news(player.uid, 'coach'))).rejects.toThrow('doit être vérifié');
  const stranger = await kit.signIn('coach', { display_name: 'Nicolas', is_verified: false });
  await expect(service.createNews(news(stranger.uid, 'coach'))).rejects.toThrow('doit être vérifié');
  const coach = await kit.signIn('coach', { display_name: 'Nicolas' });
  for (const over of [{ author_name: 'Le Président' }, { author_uid: player.uid }, { title: ' ' }, { extra: 1 }])
    await expect(service.createNews(news(coach.uid, 'coach', over))).rejects.toThrow();
  expect(kit.storedIn('platform_feed')).toEqual([]);
});
