import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { awaitedAnswer, ORGANIZE_SECTIONS } from './organizeRules';

it.each([
  ['OPEN', 'us', undefined, ['sent', 'pending'], undefined],
  ['OPEN', 'them', 'us', ['received', 'pending'], 'invitation'],
  ['INVITED', 'us', 'them', ['sent', 'pending'], undefined],
  ['INVITED', 'them', 'us', ['received', 'pending'], 'invitation'],
  ['COUNTERED', 'us', 'them', ['sent', 'countered', 'pending'], 'counterProposal'],
  ['COUNTERED', 'them', 'us', ['countered', 'pending'], undefined],
  ['ACCEPTED', 'us', 'them', ['confirmed'], undefined],
  ['PLAYED', 'us', 'them', ['sent', 'confirmed'], undefined],
  ['DECLINED', 'us', 'them', ['sent'], undefined],
  ['CANCELLED', 'them', 'us', [], undefined],
])(
  '%s from %s to %s stands under %j and awaits %s',
  (status, requester_club_id, opponent_club_id, sections, awaited) => {
    const match = friendlyMatchFromFirestore('match', { status, requester_club_id, opponent_club_id });
    expect(ORGANIZE_SECTIONS.filter(({ keeps }) => keeps(match, 'us')).map(({ id }) => id)).toEqual(sections);
    expect(awaitedAnswer(match, 'us')).toBe(awaited);
  },
);
