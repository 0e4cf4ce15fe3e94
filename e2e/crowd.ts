/** A club with hundreds of members, for a journey and for the bench. */
import { storeCard } from '../backend/demo/cards.ts';
import type { Application } from './browser.ts';

export const CLUB = 'as-valserre';
/**
 * Must stay within 1000, because nameOf takes one digit of the index for the first name, one for
 * the family name and numbers the hundreds.
 */
export const MEMBERS = 600;
/**
 * Goes to index 599 alone, in place of "Sara Joly 6". No other name here begins with Z.
 */
export const LAST_MEMBER = 'Zélie Zidane';

const FIRST_NAMES = ['Adam', 'Chloé', 'Enzo', 'Hana', 'Ilyes', 'Jade', 'Léo', 'Maya', 'Nolan', 'Sara'];
const FAMILY_NAMES = ['Aubert', 'Bailly', 'Colin', 'Diallo', 'Etienne', 'Fabre', 'Gomez', 'Haddad', 'Imbert', 'Joly'];
const POSITIONS = ['Gardien', 'Défenseur', 'Milieu', 'Attaquant'];

/**
 * Each digit of the index picks one part, so no two members share a name: 123 gives Hana (3),
 * Colin (2) and the number 2 (1 + 1). The two lists must keep ten entries each, or some index
 * would yield "undefined".
 */
const nameOf = (index: number): string =>
  index === MEMBERS - 1
    ? LAST_MEMBER
    : `${FIRST_NAMES[index % 10]} ${FAMILY_NAMES[Math.floor(index / 10) % 10]} ${Math.floor(index / 100) + 1}`;

/** Beside the members that the demonstration gives the club. */
export function fillClub({ backend: { records } }: Pick<Application, 'backend'>): void {
  const joined = new Date(Date.now() - 30 * 86_400_000);
  for (let index = 0; index < MEMBERS; index++) {
    // Spread over the alphabet, like real ids.
    const uid = `${String.fromCharCode(97 + (index % 26))}-member-${index}`;
    const display_name = nameOf(index);
    // The index in the uid keeps it unique when the letter comes round again after 26 members.
    // Jersey numbers run from 0 to 98 and therefore repeat.
    records.set(`users/${uid}`, {
      display_name,
      email: `${uid}@korvel.test`,
      role: 'player',
      city: 'Valserre',
      is_active: true,
      is_verified: true,
      created_at: joined,
      profile: {
        club_id: CLUB,
        age: 24,
        position: POSITIONS[index % POSITIONS.length],
        jersey_number: index % 99,
        category: 'Seniors',
        season_stats: { matches: index % 20, goals: index % 7, assists: index % 5 },
      },
    });
    storeCard(records, uid);
    // Keyed by the same uid as the user, and its club and name must agree with the profile above.
    records.set(`memberships/${uid}`, {
      club_id: CLUB,
      team_id: `${CLUB}-seniors`,
      player_uid: uid,
      player_name: display_name,
      status: 'active',
      requested_at: joined,
      created_at: joined,
      updated_at: joined,
    });
  }
}
