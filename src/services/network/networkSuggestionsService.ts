/** The proposals of the messages tab, and those that somebody has hidden. */
import { arrayUnion } from 'firebase/firestore';
import { usersService } from '@/core/accounts/usersService';
import { preference } from '@/core/preference';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { textList } from '@/core/records/read';
import type { User } from '@/core/records/user';
import { assembleSuggestions, type NetworkSuggestion, rolesToSuggestFor } from './suggestionRules';

/** A role's list that can't be read adds nobody; the other cards still come. */
export async function fetchSocialSuggestions(viewer: {
  user: User;
  openMatches: readonly FriendlyMatch[];
}): Promise<NetworkSuggestion[]> {
  const roles = rolesToSuggestFor(viewer.user.role);
  const lists = await Promise.all(roles.map(role => usersService.listByRole(role)));
  return assembleSuggestions(viewer, lists.flat());
}

const dismissedOf = (uid: string) =>
  preference<string[]>({
    key: `korvel:network-dismissed:${uid}`,
    read: textList,
    document: {
      path: `users/${uid}/v3_prefs/network`,
      // Added to the stored ones, which may hold more than this device has read. Only a reset empties them.
      toFields: ids => ({ dismissed_ids: ids.length > 0 ? arrayUnion(...ids) : [] }),
      read: fields => textList(fields.dismissed_ids),
    },
  });

export const networkSuggestionsService = {
  loadDismissedIds: async (uid: string): Promise<Set<string>> =>
    new Set(uid ? await dismissedOf(uid).load() : undefined),

  /** Pass the ids that are known already: the device keeps the whole list. Returns it. */
  async dismiss(uid: string, id: string, known: ReadonlySet<string>): Promise<Set<string>> {
    const ids = new Set([...known, id]);
    await dismissedOf(uid).save([...ids]);
    return ids;
  },

  reset: (uid: string): Promise<void> => dismissedOf(uid).save([]),
};
