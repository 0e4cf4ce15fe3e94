/** The proposals of the messages tab, and those that somebody has hidden. */
import { arrayUnion } from 'firebase/firestore';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readByRole } from '@/core/accounts/usersService';
import { preference } from '@/core/preference';
import { textList } from '@/core/records/read';
import type { UserRole } from '@/core/roles';
import { rolesToSuggestFor } from './suggestionRules';

const MOST_OF_ROLE = 20;

/** Whoever may be proposed to this role. Rejects if a list can't be read. */
export const fetchCandidates = async (role: UserRole): Promise<PublicUser[]> =>
  (await Promise.all(rolesToSuggestFor(role).map(each => readByRole(each, MOST_OF_ROLE)))).flat();

const dismissedOf = (uid: string) =>
  preference<string[]>({
    key: `korvel:network-dismissed:${uid}`,
    read: textList,
    document: {
      path: `users/${uid}/v3_prefs/network`,
      // Added to the stored ones, which may hold more than this device has read. Only a reset empties them.
      toFields: ids => ({ dismissed_ids: ids.length > 0 ? arrayUnion(...ids) : [] }),
      merges: true,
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
