/*
 * Erases a user at an administrator's request: first the account and files, then the records that
 * refer to the user. Records are found in three ways: under the user's own path, by a field
 * holding the uid, or by the uid as document id. A new collection with personal data has to be
 * added to the matching list.
 */
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { administrator } from './shared/rights.ts';

/** A user who is gone already counts as deleted, so that a retry succeeds. */
export const adminDeleteUser: ServerFunction = (data, context) => {
  administrator(context);
  const uid = new Input(data).id('uid');
  const { accounts, files, records } = context.backend;
  accounts.delete(uid);
  files.deleteOf(uid);
  for (const collection of ['documents', 'health_program_progress', 'v3_brain'])
    for (const { path } of records.list(`users/${uid}/${collection}`)) records.delete(path);
  // Check-ins are listed in full and compared one by one here, unlike the collections below, which
  // are filtered by the query.
  for (const { path, data: checkin } of records.list('wellness_checkins'))
    if (checkin.uid === uid) records.delete(path);
  for (const [collection, field] of [
    ['memberships', 'player_uid'],
    ['recruitment_applications', 'player_uid'],
    ['stage_applications', 'player_uid'],
    ['family_codes', 'child_uid'],
    ['coach_evaluations', 'player_uid'],
    ['community_reels', 'author_uid'],
  ] as const)
    for (const { path } of records.list(collection, [[field, '==', uid]])) records.delete(path);
  // These have the uid as their document id, so no search is needed.
  for (const collection of [
    'users',
    'user_admin_notes',
    'guardian_invitations',
    'emergency_contacts',
    'player_pulse',
    'coach_hourly_profiles',
  ])
    records.delete(`${collection}/${uid}`);
  return {};
};
