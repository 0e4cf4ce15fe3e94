import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { useLatest } from '@/core/useLatest';

const read = async (uid?: string): Promise<PublicUser | null> => (uid ? usersService.getPublicById(uid) : null);

/** Somebody's card, without contacts; null when there is no such account. */
export const useUserProfile = (uid?: string) => useLatest(read, uid);
