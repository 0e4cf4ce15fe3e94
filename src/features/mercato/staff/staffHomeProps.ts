import type { ReactNode } from 'react';
import type { RecruitmentPost, RecruitmentStats } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import type { MercatoExperienceConfig, MercatoTileId } from '../mercatoExperience';

export interface MercatoStaffHomeProps {
  /** Undefined for a guest. */
  profile?: User;
  config: MercatoExperienceConfig;
  /** Left out on a tab of its own. */
  onBack?: () => void;
  stats?: RecruitmentStats;
  /** The counts or the posts are being read for the first time. */
  loading: boolean;
  /** Why the posts couldn't be read. */
  error?: unknown;
  /** Reads the posts and the counts again. */
  onRefresh: () => Promise<void>;
  /** The posts of the space that match the search. */
  filteredPosts: readonly RecruitmentPost[];
  spacePosts: readonly RecruitmentPost[];
  search: string;
  onSearchChange: (text: string) => void;
  headerRight?: ReactNode;
  showSpaceBanner: boolean;
  onOpenMenHub: () => void;
  onOpenWomenHub: () => void;
  onOpenUnderU13Hub: () => void;
  onQuickTile: (id: MercatoTileId) => void;
  onFavorites: () => void;
  onStaff: () => void;
  onSelectPost: (postId: string) => void;
  /** Left out for those who may not publish. */
  onCreatePost?: () => void;
  onSearchPlayers: () => void;
}
