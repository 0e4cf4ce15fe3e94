/*
 * Runs each case through audiencesOf, then checks both the summary shown and the audience that the
 * next tap would choose. Reading and moving on are tested together because nextAudience starts
 * from the list that audiencesOf returns.
 */
import type { ContactPrivacy } from '@/core/records/user';
import { audiencesOf, nextAudience, summaryOf } from './contactAudiences';

// "everyone" is at place 5 of 6, so (5 + 1) % 6 wraps to "nobody". "me" isn't in the cycle:
// indexOf gives -1, and (-1 + 1) % 6 also lands on "nobody".
it.each<[string, keyof ContactPrivacy, ContactPrivacy | undefined, boolean, string, string]>([
  ['an adult who never chose', 'phone', undefined, false, 'Staff club, Connexions', 'agents'],
  ['the same for the other contact', 'other', undefined, false, 'Connexions', 'everyone'],
  ['an adult at the end of the cycle', 'phone', { phone: ['everyone'] }, false, 'Tout le monde', 'nobody'],
  ['an adult whose list is empty', 'phone', { phone: [] }, false, 'Personne', 'club_staff'],
  ['an adult who kept it for themselves', 'phone', { phone: ['me'] }, false, 'Personne', 'nobody'],
  ['a child who never chose', 'phone', undefined, true, 'Staff club', 'nobody'],
  ['a child who chose everyone', 'email', { email: ['everyone'] }, true, 'Staff club', 'nobody'],
  ['a child whose contact is for friends', 'other', undefined, true, 'Personne', 'club_staff'],
])('%s', (_who, field, privacy, isMinor, shown, next) => {
  const audiences = audiencesOf(privacy, field, isMinor);
  expect([summaryOf(audiences), nextAudience(audiences, isMinor)]).toEqual([shown, next]);
});
