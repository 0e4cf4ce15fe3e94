/*
 * Checks the verdict on whole user records built in memory, without a backend. Each row pairs a
 * sender with a recipient and gives a fragment of the expected refusal, or undefined where writing
 * is allowed.
 */
import { contact } from '@tests/families';
import { userOf } from '@tests/people';
import { evaluateMessagingPermission } from './messagingPermission';

const coach = userOf('coach');
const unproven = userOf('coach', { is_verified: false });
/**
 * The uid is set after the spread so that two minors can differ; left at its default, both are
 * "child", which the first row uses for writing to oneself.
 */
const minor = (parental_settings?: object, uid = 'child') => ({
  ...userOf('player', { profile: { age: 14 }, parental_settings }),
  uid,
});
const approving = (uid: string, approved = true) => ({ approved_contacts: [contact({ uid }, approved)] });
const open = { contacts_filter_enabled: false };

/**
 * The two texts tell whose list refused: the sender's own, which is checked first, or the
 * recipient's.
 */
const OWN_LIST = 'Ce contact n’est pas approuvé';
const THEIR_LIST = 'Ce compte mineur n’accepte';

// An open filter replaces approval but not verification, a guardian's block outweighs the child's
// approval, and two minors need each other's approval.
test.each([
  ['a minor to themselves', minor(), minor(), 'Vous ne pouvez pas vous contacter vous-même.'],
  ['an unverified coach to an adult', unproven, userOf('player'), undefined],
  ['a minor without settings to a coach', minor(), coach, OWN_LIST],
  ['a coach to a minor without settings', coach, minor(), THEIR_LIST],
  ['a coach to a minor who is only "unrestricted"', coach, minor({ messaging_restricted: false }), THEIR_LIST],
  ['an approved coach', coach, minor(approving(coach.uid)), undefined],
  ['a coach who waits for approval', coach, minor(approving(coach.uid, false)), THEIR_LIST],
  [
    'a coach whom the child approves and the guardian blocks',
    coach,
    minor({ ...approving(coach.uid), guardian_limits: { blocked_uids: [coach.uid] } }),
    THEIR_LIST,
  ],
  ['a coach to a minor whose list is no list', coach, minor({ approved_contacts: 'tous' }), THEIR_LIST],
  ['a coach through an open filter', coach, minor(open), undefined],
  ['an unverified coach through an open filter', unproven, minor(open), 'profil vérifié'],
  ['a minor to one who has not approved them', minor(approving('other')), minor({}, 'other'), THEIR_LIST],
  ['a minor to one they have not approved', minor(), minor({}, 'other'), OWN_LIST],
  ['two minors who approved each other', minor(approving('other')), minor(approving('child'), 'other'), undefined],
])('%s', (_who, sender, recipient, refusal) => {
  expect(evaluateMessagingPermission(sender, recipient)).toMatchObject(
    refusal ? { allowed: false, message: expect.stringContaining(refusal) } : { allowed: true },
  );
});
