/*
 * Checks which team events and friendlies `appointmentsOf` keeps for a role and a club. Every row
 * gets the same four events and two friendlies, built around its own user, so only the role and
 * the club can change the outcome.
 */
import { eventOf } from '@tests/events';
import { type Role, userOf } from '@tests/people';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { now } from '@/core/time';
import { appointmentsOf } from './ownCalendar';

const appointments = (role: Role, club_id?: string) => {
  const user = userOf(role, { profile: { club_id } });
  const event = (title: string, over: object) => eventOf({ title, club_id: 'lyon', ...over });
  const friendly = (id: string, over: object) => friendlyMatchFromFirestore(id, { date: now(), ...over });
  const events = [
    event('convoked', { invitee_uids: [user.uid] }),
    event('another team’s', { invitee_uids: ['zoe'] }),
    event('another club’s', { club_id: 'paris' }),
    event('a detection day that was joined', { club_id: 'paris', rsvps: { [user.uid]: 'yes' } }),
  ];
  // The open offer comes from paris, a club that no row belongs to, so it is expected nowhere.
  const matches = [
    friendly('own', { status: 'ACCEPTED', requester_club_id: 'lyon', requester_club_name: 'Lyon' }),
    friendly('open', { status: 'OPEN', requester_club_id: 'paris' }),
  ];
  return appointmentsOf(user, events, matches).map(item => item.friendly_match_id ?? item.title);
};

/**
 * Both name the user, by invitation or by answer, so they stay whatever the club: a coach of nice
 * keeps them and loses the rest.
 */
const OWN = ['convoked', 'a detection day that was joined'];

test.each<[Role, string | undefined, string[]]>([
  ['player', 'lyon', OWN],
  ['player', undefined, OWN],
  ['parent', 'lyon', OWN],
  ['club', 'lyon', [...OWN, 'another team’s', 'own']],
  ['coach', 'lyon', [...OWN, 'another team’s', 'own']],
  ['coach', 'nice', OWN],
])('a %s of the club %s has these appointments', (role, clubId, expected) =>
  expect(appointments(role, clubId).sort()).toEqual([...expected].sort()),
);
