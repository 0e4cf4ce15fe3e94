import type { User } from '@/core/records/user';
import type { MatchChapterId } from '@/design/chapters/chapters';
import type { useMatchCommands } from '../useMatchCommands';
import type { MatchListsState } from '../useMatchLists';
import type { useMatchOpeners } from '../useMatchOpeners';
import type { HomeFilters } from './useHomeFilters';

type Lists = MatchListsState['lists'];
type Commands = ReturnType<typeof useMatchCommands>;
type Openers = ReturnType<typeof useMatchOpeners>;

/** The props that the router passes to the match home. */
export interface MatchHomeProps extends Lists, Commands, Omit<Openers, 'onPropose'> {
  /** Undefined for those who may not propose a friendly. */
  onPropose?: () => void;
  /** Undefined for a guest. */
  profile: User | undefined;
  canManageEvents: boolean;
  canManageTournaments: boolean;
  /** The home switches to it whenever it or `chapterCalls` changes. */
  initialChapter?: MatchChapterId;
  chapterCalls?: number;
  /** The shell's own header names the area. */
  embedded?: boolean;
  onRefresh: () => void;
}

/** The props that the home passes to each of its pages. */
export interface MatchPageProps extends MatchHomeProps, HomeFilters {
  gameMode: boolean;
  refreshing: boolean;
  onLogin: () => void;
  onShowChapter: (chapter: MatchChapterId) => void;
}
