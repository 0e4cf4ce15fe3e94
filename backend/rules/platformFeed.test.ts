/** What the service never sends: votes in other people's names, and polls that come with votes. */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { collection, type DocumentData, doc, getDocs, serverTimestamp, setDoc, updateDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
/**
 * Signing in starts from a coach, and these fields turn the account into an agent.
 */
const AGENT = { role: 'agent', display_name: 'Nicolas' };
const place = (id: string) => doc(requireDb(), 'platform_feed', id);
/**
 * Firestore makes up the id on the client, so this names an empty place without writing anything.
 */
const newPlace = () => doc(collection(requireDb(), 'platform_feed'));

test('an agent moves only their own vote', async () => {
  kit.backend.records.set('platform_feed/poll', {
    type: 'poll',
    audience: 'agents',
    poll_options: ['Samedi', 'Dimanche'],
    poll_votes: { 0: ['somebody'], 1: [] },
  });
  const { uid } = await kit.signIn('coach', AGENT);
  // The votes map an option's index to the uids that chose it. The whole map is sent each time, so
  // the rules have to compare it with the stored one to see whose vote has moved.
  const vote =
    (poll_votes: DocumentData, over: DocumentData = {}) =>
    () =>
      updateDoc(place('poll'), { poll_votes, updated_at: serverTimestamp(), ...over });
  // The order matters. 'own' puts the agent under option 1 and 'moved' takes them to option 0, so
  // the others start from { 0: [somebody, uid], 1: [] }. 'with another title' would be a lawful
  // move back to option 1, and only the title spoils it.
  const names = await allowed({
    own: vote({ 0: ['somebody'], 1: [uid] }),
    moved: vote({ 0: ['somebody', uid], 1: [] }),
    twice: vote({ 0: ['somebody', uid], 1: [uid] }),
    'without another’s': vote({ 0: [], 1: [uid] }),
    'with a stranger’s': vote({ 0: ['somebody', uid], 1: ['stranger'] }),
    'with another title': vote({ 0: ['somebody'], 1: [uid] }, { title: 'Et lundi ?' }),
  });
  expect(names).toEqual(['own', 'moved']);

  const coach = await kit.signIn('coach');
  const asCoach = {
    'a coach’s vote': vote({ 0: ['somebody'], 1: [coach.uid] }),
    list: () => getDocs(collection(requireDb(), 'platform_feed')),
  };
  expect(await allowed(asCoach)).toEqual([]);
});

test('a new poll is an agent’s, for agents, and without votes', async () => {
  const agent = await kit.signIn('coach', AGENT);
  const pollOf = (author_uid: string, author_role: string) => ({
    type: 'poll',
    audience: 'agents',
    author_uid,
    author_name: 'Nicolas',
    author_role,
    title: 'Quel jour ?',
    body: '',
    poll_options: ['Samedi', 'Dimanche'],
    poll_votes: { 0: [], 1: [] },
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  // Each refused variant departs from the valid poll in one respect. With a single option the
  // votes shrink to match, so the refusal is about the number of options and not about votes that
  // don't fit them.
  const create = (over: DocumentData) => () => setDoc(newPlace(), { ...pollOf(agent.uid, 'agent'), ...over });
  const names = await allowed({
    plain: create({}),
    'for everybody': create({ audience: 'all' }),
    'with a vote': create({ poll_votes: { 0: ['somebody'], 1: [] } }),
    'with one option': create({ poll_options: ['Samedi'], poll_votes: { 0: [] } }),
    'with a picture': create({ image_url: 'https://example.com/a.jpg' }),
  });
  expect(names).toEqual(['plain']);

  // The coach bears the agent's name and states their own uid and role truthfully, so nothing but
  // the role can be the reason for the refusal.
  const coach = await kit.signIn('coach', { display_name: 'Nicolas' });
  expect(await allowed({ 'a coach’s': () => setDoc(newPlace(), pollOf(coach.uid, 'coach')) })).toEqual([]);
});
