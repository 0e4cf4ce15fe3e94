/*
 * Checks that a listener which was allowed at first is cut off once the rules no longer let its
 * owner read. In both cases ann starts to watch, the keeper takes the right away, and the next
 * event has to be the refusal. The first event is awaited before anything changes, since otherwise
 * the listener might never have been allowed at all. Ann has no right to write under these rules,
 * so the keeper makes the changes.
 */
import { setDoc, updateDoc } from 'firebase/firestore';
import { Watcher } from '../documents/watcher.ts';
import { rulesTable } from './stage.ts';

export const listenersUnderRules = rulesTable(
  'rules: listeners whose right ends',
  {
    rules: `
      match /posts/{d} { allow get: if resource.data.owner == request.auth.uid; }
      match /rooms/{r}/messages/{m} {
        allow list: if request.auth.uid in get(/databases/$(database)/documents/rooms/$(r)).data.members;
      }`,
    records: { 'posts/d': { owner: 'ann' }, 'rooms/r': { members: ['ann'] }, 'rooms/r/messages/m1': {} },
  },
  [
    {
      name: 'through the document itself',
      run: async ({ ann, keeper }) => {
        const post = new Watcher(ann.doc('posts/d'));
        const events = [await post.next()];
        await updateDoc(keeper.doc('posts/d'), { owner: 'bo' });
        return [...events, await post.next()];
      },
      expected: ['owner=ann', 'permission-denied'],
    },
    {
      name: 'through another document: at the next change of what they watch',
      run: async ({ ann, keeper }) => {
        const messages = new Watcher(ann.list('rooms/r/messages'));
        const events = [await messages.next()];
        // This touches no message, only the document that the rule looks up. The write of `m2`
        // then changes the list itself, and the refusal is expected in place of an event that
        // shows `m2`.
        await updateDoc(keeper.doc('rooms/r'), { members: [] });
        await setDoc(keeper.doc('rooms/r/messages/m2'), {});
        return [...events, await messages.next()];
      },
      expected: ['m1 (+m1)', 'permission-denied'],
    },
  ],
);
