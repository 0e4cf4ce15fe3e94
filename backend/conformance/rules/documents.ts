/*
 * Two tables of cases try access rules through the Firestore client SDK, one for reading a
 * document and one for creating, changing and deleting one. Each table carries its own rules text,
 * the records its cases need, and cases that pair one client call with the verdict it should get.
 * A case whose write is allowed names a document that no other case touches, so the verdicts don't
 * depend on the order of the cases. A new case that writes needs a path of its own too.
 */
import { deleteDoc, getDoc, increment, serverTimestamp, setDoc, updateDoc } from 'firebase/firestore';
import { allows, refuses, rulesTable } from './stage.ts';

/**
 * Makes `setDoc` keep the stored fields that the call leaves out. On `whole/d` the rules then see
 * `keep: 1` beside the new `a: 1`; a plain `setDoc` would drop `keep` and be refused.
 */
const merge = { merge: true };

/**
 * Paths such as `signedIn/d` have no record, because an allowed read of a missing document still
 * succeeds. For a missing document `resource` is null, so `posts/none` is refused when the rule
 * reaches for `resource.data`, while `orMissing/none` is settled by `resource == null`. A guest
 * may read `posts/public` although `uid()` has no user to read from, since the other side of the
 * `||` holds. In `lets`, `next(1, 3)` gives x = 2 and y = 2 * 3 = 6, so the rule holds.
 */
export const reading = rulesTable(
  'rules: reading one document',
  {
    rules: `
      function uid() { return request.auth.uid; }
      match /signedIn/{d} { allow get: if request.auth != null; }
      match /posts/{d} { allow get: if resource.data.public == true || resource.data.owner == uid(); }
      match /orMissing/{d} { allow get: if resource == null || resource.data.x == 1; }
      match /open/{d} { allow get; }
      match /two/{d} { allow get: if false; }
      match /two/{d} { allow get: if true; }
      match /deep/{a}/{b}/{c} { allow get: if a == 'x' && c == 'z'; }
      match /rest/{path=**} { allow get: if path[0] == 'k'; }
      match /lets/{d} {
        function next(a, b) { let x = a + 1; let y = x * b; return y == 6; }
        allow get: if next(1, 3);
      }`,
    records: {
      'posts/own': { owner: 'ann', public: false },
      'posts/public': { owner: 'bo', public: true },
      'posts/private': { owner: 'bo', public: false },
    },
  },
  [
    allows('signed in', ({ ann }) => getDoc(ann.doc('signedIn/d'))),
    refuses('as a guest', ({ guest }) => getDoc(guest.doc('signedIn/d'))),
    refuses('no rule for the path', ({ ann }) => getDoc(ann.doc('nowhere/d'))),
    allows('the own document', ({ ann }) => getDoc(ann.doc('posts/own'))),
    allows('a public document, as a guest', ({ guest }) => getDoc(guest.doc('posts/public'))),
    refuses('somebody else’s document', ({ ann }) => getDoc(ann.doc('posts/private'))),
    refuses('a missing document whose content the rule reads', ({ ann }) => getDoc(ann.doc('posts/none'))),
    allows('a missing document that the rule provides for', ({ ann }) => getDoc(ann.doc('orMissing/none'))),
    allows('a missing document under an open rule', ({ guest }) => getDoc(guest.doc('open/none'))),
    allows('one of two rules for a path is enough', ({ guest }) => getDoc(guest.doc('two/d'))),
    allows('names in the path', ({ guest }) => getDoc(guest.doc('deep/x/y/z'))),
    refuses('other names in the path', ({ guest }) => getDoc(guest.doc('deep/x/y/a'))),
    allows('the rest of a path', ({ guest }) => getDoc(guest.doc('rest/k/b/c'))),
    refuses('another rest of a path', ({ guest }) => getDoc(guest.doc('rest/j/b/c'))),
    allows('functions with values of their own', ({ guest }) => getDoc(guest.doc('lets/d'))),
  ],
);

/**
 * The update rule compares this with the document as it would be after the write. Sending `role:
 * 'guest'` again leaves only `name` among the affected keys, so that case needs the same role
 * here; sending `role: 'admin'` makes `role` an affected key and is refused without the claim.
 */
const MEMBER = { name: 'Ann', role: 'guest', keep: 1 };

/**
 * Whether a write counts as a create or an update depends on the stored document, not on the
 * client call: `setDoc` on `creatable/there` is an update, which that rule doesn't grant.
 * `request.resource` is the outcome of the write, so from n = 1 an increment of 1 is judged as 2
 * and passes, while an increment of 2 gives 3 and is refused. A deletion has no outcome, so
 * `written/d` is refused even though its stored `ok` is true. The client sends 1 as an integer,
 * which fails `is float`.
 */
export const writing = rulesTable(
  'rules: writing one document',
  {
    rules: `
      function uid() { return request.auth.uid; }
      function isAdmin() { return request.auth.token.admin == true; }
      match /users/{u} {
        allow create: if uid() == u && request.resource.data.keys().hasOnly(['name', 'at'])
          && request.resource.data.name is string && request.resource.data.name.size() <= 5;
      }
      match /members/{d} {
        allow update: if isAdmin() || request.resource.data.diff(resource.data).affectedKeys().hasOnly(['name']);
        allow delete: if isAdmin();
      }
      match /stamped/{d} { allow create: if request.resource.data.at == request.time; }
      match /updatable/{d} { allow update; }
      match /creatable/{d} { allow create; }
      match /steps/{d} { allow update: if request.resource.data.n == resource.data.n + 1; }
      match /whole/{d} { allow update: if request.resource.data.keep == 1; }
      match /unstored/{d} { allow delete: if request.resource == null; }
      match /written/{d} { allow write: if request.resource.data.ok == true; }
      match /typed/{d} { allow create: if request.resource.data.whole is int && request.resource.data.part is float; }`,
    records: {
      'members/name': MEMBER,
      'members/role': MEMBER,
      'members/same': MEMBER,
      'members/admin': MEMBER,
      'members/stays': MEMBER,
      'members/goes': MEMBER,
      'updatable/merged': {},
      'creatable/there': {},
      'steps/one': { n: 1 },
      'steps/two': { n: 1 },
      'whole/d': { keep: 1 },
      'unstored/d': {},
      'written/d': { ok: true },
    },
  },
  [
    allows('creating the own document', ({ ann }) =>
      setDoc(ann.doc('users/ann'), { name: 'Ann', at: serverTimestamp() }),
    ),
    refuses('creating somebody else’s', ({ ann }) => setDoc(ann.doc('users/bo'), { name: 'Ann' })),
    refuses('a field too many', ({ bo }) => setDoc(bo.doc('users/bo'), { name: 'Bo', role: 'admin' })),
    refuses('a value too long', ({ bo }) => setDoc(bo.doc('users/bo'), { name: 'Bo who is Bo' })),

    allows('changing a field that may change', ({ ann }) => updateDoc(ann.doc('members/name'), { name: 'An' })),
    refuses('changing another field', ({ ann }) => updateDoc(ann.doc('members/role'), { role: 'admin' })),
    allows('naming another field without changing it', ({ ann }) =>
      updateDoc(ann.doc('members/same'), { name: 'An', role: 'guest' }),
    ),
    allows('changing it with a claim', ({ admin }) => updateDoc(admin.doc('members/admin'), { role: 'admin' })),
    refuses('deleting', ({ ann }) => deleteDoc(ann.doc('members/stays'))),
    allows('deleting with a claim', ({ admin }) => deleteDoc(admin.doc('members/goes'))),
    refuses('deleting a missing document', ({ ann }) => deleteDoc(ann.doc('members/none'))),

    refuses('updating a missing document tells nothing to those who may not', ({ ann }) =>
      updateDoc(ann.doc('members/none'), { name: 'x' }),
    ),
    {
      name: 'updating a missing document tells those who may',
      // Written out because the answer is neither a success nor a refusal. The rule for
      // `updatable` asks for nothing, so the update passes it and then fails because there is no
      // document to update. In the case before, the rule for `members` reads the missing content
      // and refuses, which hides whether the document exists. The path must stay without a record;
      // the later `setDoc` on it is refused and so doesn't create it.
      run: ({ ann }) => updateDoc(ann.doc('updatable/none'), { a: 1 }),
      expected: 'not-found',
    },
    allows('the time of the request', ({ ann }) => setDoc(ann.doc('stamped/server'), { at: serverTimestamp() })),
    refuses('the time of the device', ({ ann }) => setDoc(ann.doc('stamped/device'), { at: new Date() })),

    allows('merging into an existing document updates it', ({ ann }) =>
      setDoc(ann.doc('updatable/merged'), { a: 1 }, merge),
    ),
    refuses('setting a missing document creates it', ({ ann }) => setDoc(ann.doc('updatable/none'), { a: 1 })),
    refuses('setting an existing document updates it', ({ ann }) => setDoc(ann.doc('creatable/there'), { a: 1 })),
    allows('a merge is judged on the whole document', ({ ann }) => setDoc(ann.doc('whole/d'), { a: 1 }, merge)),
    allows('a counter is judged on what comes out', ({ ann }) => updateDoc(ann.doc('steps/one'), { n: increment(1) })),
    refuses('a step too large', ({ ann }) => updateDoc(ann.doc('steps/two'), { n: increment(2) })),
    allows('a deletion stores nothing', ({ ann }) => deleteDoc(ann.doc('unstored/d'))),
    refuses('a deletion has no content to check', ({ ann }) => deleteDoc(ann.doc('written/d'))),
    allows('whole numbers and others', ({ ann }) => setDoc(ann.doc('typed/a'), { whole: 3, part: 1.5 })),
    refuses('a whole number is not the other kind', ({ ann }) => setDoc(ann.doc('typed/b'), { whole: 3, part: 1 })),
  ],
);
