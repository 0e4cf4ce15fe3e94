/**
 * The rules of the mercato, tested with a raw client. The service's tests cover the normal flows.
 */

import { inClub } from '@tests/clubs';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { storeApplication, storePost } from '@tests/market';
import type { Role } from '@tests/people';
import { allowed } from '@tests/refusals';
import { at } from '@tests/rules';
import {
  addDoc,
  collection,
  type DocumentData,
  deleteDoc,
  getDoc,
  getDocs,
  query,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
const applications = () => collection(requireDb(), 'recruitment_applications');

// The last three attempts stand in no row, so they must fail for everybody, the checked coach of
// the club included. The second row shows that a coach of another club may still publish under
// their own uid in place of a club, and the third that an unchecked coach loses even that.
test.each<[Role, PlainRecord, string[]]>([
  ['coach', inClub('lyon'), ['for the club', 'for oneself']],
  ['coach', inClub('paris'), ['for oneself']],
  ['coach', { ...inClub('lyon'), is_verified: false }, []],
  ['player', inClub('lyon'), []],
])('a %s with %j publishes %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  // The closed post belongs to the person signed in, so a refusal to reopen it cannot come from
  // its being somebody else's.
  storePost(kit, 'own', { author_uid: uid, status: 'CLOSED' });
  const texts = { title: 'Gardien', position: 'Gardien', category: 'Seniors', level: 'R2', city: 'Lyon' };
  const post = { ...texts, author_uid: uid, club_id: 'lyon', status: 'OPEN', created_at: serverTimestamp() };
  // Returns a function, so filling the table sends nothing yet. The change is spread last and
  // replaces a valid field, which leaves each refused variant with a single thing wrong.
  const publish = (change: DocumentData) => () =>
    addDoc(collection(requireDb(), 'recruitment_posts'), { ...post, ...change });
  expect(
    await allowed({
      'for the club': publish({}),
      'for oneself': publish({ club_id: uid }),
      'in another’s name': publish({ author_uid: 'other' }),
      'on top of the list for ever': publish({ created_at: new Date('2099-01-01') }),
      'again what an operator has closed': () => updateDoc(at('recruitment_posts/own'), { status: 'OPEN' }),
    }),
  ).toEqual(expected);
});

// Reading the applications and changing the post are separate rights: the unchecked coach of the
// club keeps the first and has lost the second. Moving the post to another club and opening it
// again are in no row, so the club itself cannot do either.
test.each<[Role, PlainRecord, string[]]>([
  ['club', inClub('lyon'), ['corrects it', 'closes it', 'reads the board']],
  ['coach', { ...inClub('lyon'), is_verified: false }, ['reads the board']],
  ['coach', inClub('paris'), []],
  ['player', inClub('lyon'), []],
])('of a club’s post, a %s with %j %j', async (role, over, expected) => {
  await kit.signIn(role, over);
  storePost(kit, 'p', { description: '' });
  storeApplication(kit, 'a', 'p', 'ana');
  // The server's time goes along with every change, so a refused one differs from an accepted one
  // in its other fields alone.
  const change = (fields: DocumentData) => () =>
    updateDoc(at('recruitment_posts/p'), { ...fields, updated_at: serverTimestamp() });
  const texts = { title: 'Gardien', position: 'Gardien', category: 'Seniors', level: 'R2', city: 'Lyon' };
  expect(
    await allowed({
      'corrects it': change(texts),
      'gives it to another club': change({ ...texts, club_id: 'paris' }),
      'closes it': change({ ...texts, status: 'CLOSED' }),
      'opens it again': change({ ...texts, status: 'OPEN' }),
      'reads the board': () => getDocs(query(applications(), where('club_id', '==', 'lyon'))),
    }),
  ).toEqual(expected);
});

// The attempts rely on their order: 'again' means something only once 'honestly' has stored the
// application. The second write then lands on an existing document, which makes it an update and
// no longer a creation.
test.each<[Role, string[]]>([
  ['player', ['honestly']],
  ['coach', []],
])('a %s applies %j', async (role, expected) => {
  const { uid } = await kit.signIn(role);
  storePost(kit, 'p');
  storePost(kit, 'closed', { status: 'CLOSED' });
  // The id joins the post and the player, so one player has one place per post. The attempt under
  // the id 'second' checks that the rules insist on this form; without it a player could apply to
  // the same post many times.
  const own = `p__${uid}`;
  // The id can be given apart from the fields because the two must agree. For the closed and the
  // absent post both are changed together, 'closed' with closed__uid for instance, so the refusal
  // comes from the post and not from a mismatched id.
  const apply =
    (change: DocumentData, id = own) =>
    () =>
      setDoc(at(`recruitment_applications/${id}`), {
        post_id: 'p',
        post_author_uid: 'author',
        player_uid: uid,
        cover_letter: 'Gardien depuis dix ans.',
        cv_pdf_url: 'https://korvel.test/cv.pdf',
        status: 'PENDING',
        pipeline_stage: 'inbox',
        priority: 'normal',
        created_at: serverTimestamp(),
        ...change,
      });
  expect(
    await allowed({
      'in another’s name': apply({ player_uid: 'other' }),
      'as accepted': apply({ status: 'ACCEPTED' }),
      'as their own judge': apply({ post_author_uid: uid }),
      'with a script for a CV': apply({ cv_pdf_url: 'javascript:alert(1)//https://korvel.test' }),
      'on another club’s board': apply({ club_id: 'paris' }),
      'to a closed post': apply({ post_id: 'closed' }, `closed__${uid}`),
      'to no post': apply({ post_id: 'gone' }, `gone__${uid}`),
      honestly: apply({}),
      again: apply({}),
      'again under another id': apply({}, 'second'),
    }),
  ).toEqual(expected);
});

test('a child’s application is read by those it concerns, and changed by none of them', async () => {
  const [parent, author] = [await kit.person('parent'), await kit.person('coach', inClub('lyon'))];
  const child = await kit.person('player', childOf(parent));
  storePost(kit, 'p', { author_uid: author.uid });
  storeApplication(kit, 'a', 'p', child.uid);
  // The operator has to stay last: theirs is the one 'remove' that succeeds, and anybody asked
  // after them would look for an application that is gone.
  const people = {
    child,
    parent,
    author,
    'the club’s office': await kit.person('club', inClub('lyon')),
    'the club’s player': await kit.person('player', inClub('lyon')),
    'another club’s coach': await kit.person('coach', inClub('paris')),
    'another parent': await kit.person('parent'),
    operator: await kit.person('admin'),
  };
  const rights: Record<string, string[]> = {};
  for (const [name, person] of Object.entries(people)) {
    await kit.restart();
    await kit.signIn(person);
    rights[name] = await allowed({
      one: () => getDoc(at('recruitment_applications/a')),
      'the post’s': () => getDocs(query(applications(), where('post_id', '==', 'p'))),
      'the child’s': () => getDocs(query(applications(), where('player_uid', '==', child.uid))),
      // Firestore does not filter a list by the rules: it refuses the whole query when its
      // conditions do not guarantee that each result may be read. That is why the author reads
      // this application and the list of their post, yet neither the full list nor the child's.
      all: () => getDocs(applications()),
      'that there is none': () => getDoc(at(`recruitment_applications/other__${child.uid}`)),
      change: () => updateDoc(at('recruitment_applications/a'), { status: 'ACCEPTED' }),
      remove: () => deleteDoc(at('recruitment_applications/a')),
    });
  }
  expect(rights).toEqual({
    child: ['one', 'the child’s', 'that there is none'],
    parent: ['one', 'the child’s'],
    author: ['one', 'the post’s'],
    'the club’s office': ['one', 'the post’s'],
    'the club’s player': [],
    'another club’s coach': [],
    'another parent': [],
    operator: ['one', 'the post’s', 'the child’s', 'all', 'that there is none', 'remove'],
  });
});
