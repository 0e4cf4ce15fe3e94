import type { User } from '@/core/records/user';
import type { MainTabKey } from '@/navigation/mainTabs';

/** The place of a minor's journal of visits for the guardian. It writes nothing yet. */
export function useParentalActivityJournal(_profile: User | undefined, _section: MainTabKey): void {}
