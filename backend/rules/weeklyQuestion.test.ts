/** What the service never sends: answers and reactions in other people's names. */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { type DocumentData, doc, serverTimestamp, setDoc, updateDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

/**
 * An answer that the rules accept from Ana, a player; `over` spoils it one field at a time.
 */
const answerOf = (uid: string, over: DocumentData = {}) => ({
  author_uid: uid,
  display_name: 'Ana',
  author_role: 'player',
  body: 'Un but',
  for_minors: false,
  created_at: serverTimestamp(),
  ...over,
});

test('people write only their own answer, under their own name and role', async () => {
  // Stored straight in the backend, past the rules, since people may not write questions
  // themselves.
  kit.backend.records.set('weekly_questions/open', { active: true });
  kit.backend.records.set('weekly_questions/closed', { active: false });
  const { uid } = await kit.signIn('player', { display_name: 'Ana', profile: { age: 30 } });
  // `id` names both the document and its author. The answer written for `somebody` therefore
  // agrees with itself, and is wrong only because somebody else is signed in.
  const write = (over: DocumentData, id = uid, week = 'open') =>
    setDoc(doc(requireDb(), 'weekly_questions', week, 'responses', id), answerOf(id, over));
  // Apart from the last, which writes a question, each attempt changes one thing about the honest
  // answer: its person, a field or the week.
  const names = await allowed({
    own: () => write({}),
    'another’s': () => write({}, 'somebody'),
    'under another name': () => write({ display_name: 'Le Président' }),
    'in another role': () => write({ author_role: 'coach' }),
    'with reactions': () => write({ reactions: { somebody: 'like' } }),
    'for minors': () => write({ for_minors: true }),
    'too long': () => write({ body: 'a'.repeat(501) }),
    'to a closed question': () => write({}, uid, 'closed'),
    'a question': () => setDoc(doc(requireDb(), 'weekly_questions/mine'), { question: 'Et moi ?' }),
  });
  expect(names).toEqual(['own']);

  await kit.signIn('parent', { display_name: 'Ana' });
  expect(await allowed({ 'a parent’s': () => write({ author_role: 'parent' }) })).toEqual([]);
});

test('a reaction is the viewer’s own, and one of three', async () => {
  const place = 'weekly_questions/open/responses/ana';
  // Somebody has already reacted with `like`, so the attempt to set `clap` there would change
  // another person's reaction.
  kit.backend.records.set(place, { author_uid: 'ana', body: 'Un but', reactions: { somebody: 'like' } });
  const { uid } = await kit.signIn('player', { profile: { age: 30 } });
  // The dotted key reaches one entry of the map and leaves the others as they are. Passing a whole
  // `reactions` object would replace everybody's reactions at once.
  const react = (change: DocumentData) => () =>
    updateDoc(doc(requireDb(), place), { updated_at: serverTimestamp(), ...change });
  // The last attempt holds a reaction of one's own as well, but the changed body beside it gets
  // the whole update refused.
  const names = await allowed({
    own: react({ [`reactions.${uid}`]: 'fire' }),
    'a text': react({ [`reactions.${uid}`]: 'Écris-moi' }),
    'another’s': react({ 'reactions.somebody': 'clap' }),
    'with the body': react({ [`reactions.${uid}`]: 'clap', body: 'Autre chose' }),
  });
  expect(names).toEqual(['own']);
});
