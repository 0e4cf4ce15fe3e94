/*
 * Drives the stores behind saved reels, likes, comments, resume points and reports through their
 * own functions, on a kit that stands in for the device and the backend. Nobody is signed in at
 * the start, so texts lie under keys ending in ":guest"; after `kit.signIn` the same calls reach
 * that account's texts. Several tests therefore depend on the order of sign-ins and changes. Some
 * look at the raw texts as well, to tell what was written from what was merely read.
 */
import { startKit } from '@tests/kit';
import { addReelComment, loadReelCommentCounts, loadReelComments, removeReelComment } from './reelComments';
import { loadHiddenReels, loadReelLikes, reelAuthorKey, toggleReelLike } from './reelMarks';
import { reportReel } from './reelReports';
import { loadReelResume, saveReelResume } from './reelResume';
import { loadReelBookmarkEntries, toggleReelBookmark } from './savedReels';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

/**
 * Goes past the services, to set up what an earlier run would have left.
 */
const store = (key: string, value: unknown) => kit.store.texts.set(key, JSON.stringify(value));
/**
 * A key that holds nothing gives null.
 */
const stored = (key: string) => JSON.parse(kit.store.texts.get(key) ?? 'null');
const savedKeys = async () => (await loadReelBookmarkEntries()).map(({ bookmarkKey }) => bookmarkKey);

const SAVED = 'korvel:reel-bookmarks-v2:guest';
/**
 * Carries no account at its end: one list for the whole device.
 */
const OLDER = 'korvel:reel-bookmarks';

test('the 80 newest saved reels stay', async () => {
  // One after the other, because the order of saving decides who is dropped: the 81st pushes out
  // "r1".
  for (let reel = 1; reel <= 81; reel++) await toggleReelBookmark(`r${reel}`, { authorName: 'Ana' });
  const keys = await savedKeys();
  expect([keys.length, keys[0], keys.at(-1)]).toEqual([80, 'r81', 'r2']);
  // A second toggle takes the reel out and answers false, which leaves "r80" on top.
  expect(await toggleReelBookmark('r81')).toBe(false);
  expect((await savedKeys())[0]).toBe('r80');
});

test('older favourites are carried over with the first change', async () => {
  store(OLDER, ['reel-3', 'korvel-abc']);
  expect(await loadReelBookmarkEntries()).toMatchObject([{ bookmarkKey: 'korvel-abc', authorName: 'Reel sauvegardé' }]);
  // Reading shows the older favourites but must not write them.
  expect(kit.store.texts.has(SAVED)).toBe(false);
  await toggleReelBookmark('new');
  expect(stored(SAVED)).toMatchObject([{ bookmarkKey: 'new', authorName: 'Reel' }, { bookmarkKey: 'korvel-abc' }]);
  // Once the newer text exists it decides, even when it holds no list: the older favourites don't
  // come back.
  store(SAVED, {});
  expect(await savedKeys()).toEqual([]);
});

test('changes at the same moment all count', async () => {
  // Each toggle reads the whole set and writes it back, so all three survive only if they take
  // turns.
  await Promise.all(['a', 'b', 'c'].map(key => toggleReelLike(key)));
  expect([...(await loadReelLikes())]).toEqual(['a', 'b', 'c']);
  // Two quick taps on a heart that isn't red yet both ask for a like.
  expect(await Promise.all([toggleReelLike('d', true), toggleReelLike('d', true)])).toEqual([true, true]);
  // Without the second argument a toggle flips: "a" was liked, so it goes.
  expect(await toggleReelLike('a')).toBe(false);
  expect([...(await loadReelLikes())]).toEqual(['b', 'c', 'd']);
});

test('nothing is written over what can’t be read', async () => {
  // Something has to be there first: a toggle that took the failed read for an empty set would
  // leave just "b".
  store('korvel:reel-likes:guest', ['a']);
  kit.store.broken = true;
  await expect(toggleReelLike('b')).rejects.toThrow();
  await expect(loadReelComments('r1')).rejects.toThrow();
  kit.store.broken = false;
  expect(stored('korvel:reel-likes:guest')).toEqual(['a']);
});

test('nobody finds what another account has saved, liked or written', async () => {
  // Reads as whoever is signed in at the moment of the call, so the same check serves guest,
  // parent and player.
  const found = async () => [
    await savedKeys(),
    [...(await loadReelLikes())],
    (await loadReelComments('r1')).map(({ text }) => text),
    (await loadReelResume('amateur', 'foot', 'all'))?.bookmarkKey,
  ];
  const NOTHING = [[], [], [], undefined];
  // What an older version kept for everybody.
  store(OLDER, ['korvel-abc']);
  // Comments and resume points get no older text, so they start empty for the guest.
  store('korvel:reel-likes', ['a']);
  expect(await found()).toEqual([['korvel-abc'], ['a'], [], undefined]);

  const parent = await kit.signIn('parent');
  await addReelComment('r1', { text: 'Bravo', authorName: 'Ana' });
  await saveReelResume('amateur', 'foot', 'all', { bookmarkKey: 'r1', activeIndex: 0, at: '' });
  await toggleReelLike('b');
  // "a" comes from the device's shared likes, which the first account to sign in takes over; "b"
  // is the parent's own.
  const ofParent = [['korvel-abc'], ['a', 'b'], ['Bravo'], 'r1'];
  expect(await found()).toEqual(ofParent);

  await kit.signIn('player', { profile: { age: 12 } });
  // The shared texts went to the parent, so a second account starts with nothing.
  expect(await found()).toEqual(NOTHING);
  // Must not turn up among the parent's likes afterwards.
  await toggleReelLike('c');
  await kit.signIn(parent);
  expect(await found()).toEqual(ofParent);
});

// A handle goes before a name and gets an "@", which keeps it apart from an author known by the
// same name alone. With neither, the key is "korvel".
test.each([
  [{ authorHandle: ' Leo10 ', authorName: 'Léo' }, '@leo10'],
  [{ authorName: 'Team Rouge' }, 'team rouge'],
  [{}, 'korvel'],
])('%j is followed as %s', (reel, key) => {
  expect(reelAuthorKey(reel)).toBe(key);
});

test('a reel keeps its 60 newest comments', async () => {
  // A second reel shows that the limit and the counts go by reel: this comment outlasts the 61 on
  // "r1".
  await addReelComment('other', { text: 'Bravo', authorName: 'Ana', authorUid: 'ana' });
  for (let number = 1; number <= 61; number++) await addReelComment('r1', { text: ` ${number} `, authorName: '' });
  const comments = await loadReelComments('r1');
  expect([comments.length, comments[0]?.text, comments.at(-1)?.text]).toEqual([60, '61', '2']);
  // The random part may be shorter than six characters. The empty author name was replaced by
  // "Toi".
  expect(comments[0]).toMatchObject({ id: expect.stringMatching(/^c-\d+-[a-z0-9]{1,6}$/), authorName: 'Toi' });
  // Blank text adds nothing and returns the 60 that are there; the removal below then leaves 59.
  expect(await addReelComment('r1', { text: '  ', authorName: 'Ana' })).toHaveLength(60);
  await removeReelComment('r1', comments[0]?.id ?? '');
  expect([...(await loadReelCommentCounts())]).toEqual([
    ['other', 1],
    ['r1', 59],
  ]);
});

test('a report hides the reel, and reaches the operators when somebody is signed in', async () => {
  const reel = { bookmarkKey: 'korvel-r1-ana', reason: ' Contenu inapproprié ', sourceUrl: 'https://files/r1.mp4' };
  // Without a reporter the reel is hidden and no record is made.
  await reportReel(reel);
  expect([...(await loadHiddenReels())]).toEqual(['korvel-r1-ana']);
  expect(kit.storedIn('reel_reports')).toEqual([]);

  const { uid } = await kit.signIn('player');
  // What the guest has hidden is not hidden for the account that signs in next.
  expect((await loadHiddenReels()).size).toBe(0);
  await reportReel({ ...reel, reporterUid: uid });
  // Exactly one record: the guest's report left none. The reason arrives trimmed, and the server's
  // timestamp reads back as a date.
  expect(kit.storedIn('reel_reports')).toEqual([
    {
      bookmark_key: 'korvel-r1-ana',
      reporter_uid: uid,
      reason: 'Contenu inapproprié',
      source_url: 'https://files/r1.mp4',
      created_at: expect.any(Date),
    },
  ]);
});
