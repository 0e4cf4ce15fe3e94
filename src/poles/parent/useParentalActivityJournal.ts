import type { User } from '@/core/records/user';
import type { MainTabKey } from '@/navigation/mainTabs';

/** A placeholder for the guardian's journal of a minor's visits. It writes nothing yet. */
export function useParentalActivityJournal(_profile: User | undefined, _section: MainTabKey): void {}
