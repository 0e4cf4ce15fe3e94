/** The players whom a club enters in an open tournament. */
import type { UserCard } from '@/core/records/userCard';

type Member = Pick<UserCard, 'uid' | 'display_name' | 'is_minor'>;

const PRESELECTED = 11;
export const FEWEST_PLAYERS = 5;

export const preselected = (members: readonly Member[]): string[] =>
  members.slice(0, PRESELECTED).map(({ uid }) => uid);

/** Léa Martin becomes Léa M. */
function shortName(name: string): string {
  const [first = '', ...rest] = name.trim().split(/\s+/);
  const initial = rest.at(-1)?.[0];
  return initial ? `${first} ${initial}.` : first;
}

/** Guests read a tournament too, so it doesn't hold a child's full name. */
export const publicName = ({ display_name, is_minor }: Omit<Member, 'uid'>): string =>
  (is_minor ? shortName(display_name) : display_name) || 'Joueur';

export const squadNames = (uids: readonly string[], members: readonly Member[]): string[] =>
  uids.map(uid => publicName(members.find(member => member.uid === uid) ?? { display_name: '', is_minor: false }));
