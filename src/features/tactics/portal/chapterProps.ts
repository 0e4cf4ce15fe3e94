import type { PublicUser } from '@/core/accounts/publicUser';
import type { TacticalPlan } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessByUid } from '@/core/records/wellness';
import type { BoardDraft } from './boardDraft';
import type { SmartTacticsChapter } from './chapterCatalog';

/** What the portal gives each of its chapters, so that they read the squad only once. */
export interface SmartTacticsChapterProps {
  profile: User;
  /** From yesterday on, the soonest first. */
  events: readonly TeamEvent[];
  /** Everybody in the viewer's club, the coach's active team first. */
  members: readonly PublicUser[];
  /** Those of them from whom an eleven is proposed. */
  players: readonly PublicUser[];
  wellnessByUid: WellnessByUid;
  refreshing: boolean;
  onRefresh: () => Promise<void>;
  onOpenChapter: (chapter: SmartTacticsChapter) => void;
  /** The plan on the board. Opening another chapter takes it off. */
  hydratePlan: TacticalPlan | undefined;
  onHydratePlan: (plan: TacticalPlan | undefined) => void;
  /** Opens the board with this plan. False if the coach has left meanwhile, or keeps an unsaved composition. */
  onOpenPlan: (plan: TacticalPlan) => Promise<boolean>;
  boardDraft: BoardDraft;
}
