/*
 * Runs the readers of applications, conversations, messages, scout reports, stages, sponsor
 * offers, appointments and activities on plain objects. The tables pair a stored document with the
 * fields expected from it, mostly for gaps, values of the wrong type and values that contradict
 * each other. No state passes from one case to the next.
 */
import { medicalAppointmentFromFirestore } from './medicalAppointment';
import { chatMessageFromFirestore, messageThreadFromFirestore } from './messaging';
import { playerActivityFromFirestore } from './playerActivity';
import type { Stored } from './read';
import { applicationFromFirestore } from './recruitment';
import { scoutReportFromFirestore } from './scoutReport';
import { sponsorOfferFromFirestore } from './sponsoring';
import { stageApplicationFromFirestore, stageOfferFromFirestore } from './stage';

// Without a stored stage, the stage follows from the status; a stored one wins, as "trial" does
// over ACCEPTED. The status "constructor" is there because a plain object used as a lookup table
// would find an inherited member under that key.
it.each([
  [{}, 'PENDING', 'inbox'],
  [{ status: 'VIEWED', pipeline_stage: null }, 'VIEWED', 'reviewing'],
  [{ status: 'IN_PROGRESS' }, 'IN_PROGRESS', 'shortlist'],
  [{ status: 'ACCEPTED' }, 'ACCEPTED', 'hired'],
  [{ status: 'REJECTED' }, 'REJECTED', 'rejected'],
  [{ status: 'ACCEPTED', pipeline_stage: 'trial' }, 'ACCEPTED', 'trial'],
  [{ status: 'constructor' }, 'constructor', 'inbox'],
])('an application %j is %s at the stage %s', (data, status, pipeline_stage) => {
  expect(applicationFromFirestore('a1', data)).toMatchObject({ status, pipeline_stage });
});

describe('a conversation as V sees it', () => {
  // The other person comes from the participants or else from the two halves of the id: `V__W`
  // gives W although only V is listed, while `V__V` leaves nobody. A string in place of the list
  // names nobody either. A team's group has no other person, even with just two participants, and
  // an unknown kind counts as "standard".
  it.each([
    ['t1', { participant_ids: ['V', 'W'], participant_names: { V: 'Moi', W: 'Zoé' } }, 'W', 'Zoé', 'standard'],
    ['V__W', { participant_ids: ['V'], participant_name: 'Léa', thread_kind: 'x' }, 'W', 'Léa', 'standard'],
    ['V__V', { thread_kind: 'message_request' }, '', 'Utilisateur', 'message_request'],
    ['t1', { participant_ids: 'W' }, '', 'Utilisateur', 'standard'],
    ['team__e1', { thread_kind: 'team_group', thread_title: 'Équipe · U13' }, '', 'Équipe · U13', 'team_group'],
    ['team__e1', { thread_kind: 'team_group', participant_ids: ['V', 'W'] }, '', 'Groupe équipe', 'team_group'],
  ])('%s with %j', (id, data, other_user_id, participant_name, thread_kind) => {
    expect(messageThreadFromFirestore(id, data, 'V')).toMatchObject({ other_user_id, participant_name, thread_kind });
  });

  // A list in `unread_by` counts only if it names the viewer; a plain `unread` flag is enough by
  // itself.
  it.each([
    [{ unread_by: ['V'] }, true],
    [{ unread_by: ['W'] }, false],
    [{ unread: true }, true],
  ])('with %j is unread: %s', (data, unread) => {
    expect(messageThreadFromFirestore('V__W', data, 'V').unread).toBe(unread);
  });
});

// Ids become text, so 7 is kept as "7". The strict comparison matters: a dropped emoji must be
// absent, not left as a key with the value undefined. If nothing remains, there is no map at all.
it.each([
  [{ '👍': ['a', 7], '⚽': 2 }, { '👍': ['a', '7'] }],
  [{ '⚽': 2 }, undefined],
])('a message keeps of the reactions %j: %j', (reactions, kept) => {
  expect(chatMessageFromFirestore('m1', { reactions }).reactions).toStrictEqual(kept);
});

// Lists inside the expected record must match in length, so these rows also prove that unusable
// entries are dropped. Of the shared documents only the one with both an id and a url remains. Of
// the attributes, "4" is read as 4 and a null rating as 0, but an entry without an id or with no
// readable rating goes. A sponsor's duration of "30", in contrast, isn't converted and gives null.
it.each<[string, (id: string, data: Stored) => object, Stored, object]>([
  [
    'shared documents',
    applicationFromFirestore,
    { shared_documents: [{ url: 'u' }, { id: 'a' }, null, { id: 'b', url: 'u' }] },
    { shared_documents: [{ id: 'b', url: 'u', label: 'Document' }] },
  ],
  ['documents that are no list', applicationFromFirestore, { shared_documents: {} }, { shared_documents: undefined }],
  [
    'a scout report',
    scoutReportFromFirestore,
    {
      overall_rating: 'bon',
      attributes: [
        { id: 'a', rating: '4', note: 5 },
        { id: 'b', rating: null, note: 'À revoir' },
        { id: 'c', rating: 'bon' },
        { id: 'd' },
        { rating: 3 },
      ],
    },
    {
      title: 'Rapport de scouting',
      recommendation: 'need_more_data',
      visibility: 'club',
      overall_rating: 0,
      attributes: [
        { id: 'a', rating: 4, note: undefined },
        { id: 'b', rating: 0, note: 'À revoir' },
      ],
    },
  ],
  ['a free stage', stageOfferFromFirestore, { price_eur: 0 }, { price_eur: 0, spots_taken: 0, status: 'OPEN' }],
  ['a bare application to a stage', stageApplicationFromFirestore, {}, { status: 'PENDING' }],
  [
    'a sponsor’s offer',
    sponsorOfferFromFirestore,
    { duration_days: '30', sponsor_target: null },
    { active: true, offer_type: 'equipment', duration_days: null, sponsor_target: undefined },
  ],
  ['a bare appointment', medicalAppointmentFromFirestore, {}, { duration_min: 30, status: 'pending' }],
  [
    'an activity',
    playerActivityFromFirestore,
    { match_result: 'victoire', performance_tags: ['x', 'passes'], drills: ['', 'gardien'], notes: '', reactions: [] },
    {
      type: 'training',
      source: 'manual',
      match_result: undefined,
      performance_tags: ['passes'],
      drills: ['gardien'],
      notes: '',
      reactions: undefined,
    },
  ],
])('reads %s', (_what, read, data, record) => {
  expect(read('id', data)).toMatchObject(record);
});
