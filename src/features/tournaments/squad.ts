/** The players whom a club enters in an open tournament. */
import { childsPublicName } from '@/core/accounts/minors';
import type { UserCard } from '@/core/records/userCard';
import { matchesFootballCategory } from '@/core/spaces/footballCategories';

type Member = Pick<UserCard, 'uid' | 'display_name' | 'is_minor'>;
type Listed = Pick<UserCard, 'uid' | 'role' | 'profile'>;

const PRESELECTED = 11;
export const FEWEST_PLAYERS = 5;

/** Players of the tournament's categories. */
export const preselected = (members: readonly Listed[], categories: readonly string[]): string[] =>
  members
    .filter(({ role, profile }) => role === 'player' && matchesFootballCategory(profile.category, categories))
    .slice(0, PRESELECTED)
    .map(({ uid }) => uid);

/** Guests read a tournament too, so it doesn't hold a child's full name. */
export const publicName = ({ display_name, is_minor }: Omit<Member, 'uid'>): string =>
  (is_minor ? childsPublicName(display_name) : display_name) || 'Joueur';

export const squadNames = (uids: readonly string[], members: readonly Member[]): string[] =>
  uids.map(uid => publicName(members.find(member => member.uid === uid) ?? { display_name: '', is_minor: false }));
