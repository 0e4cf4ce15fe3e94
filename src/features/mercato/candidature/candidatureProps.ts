import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import type { MercatoExperienceConfig, MercatoTileId } from '../mercatoExperience';
import type { CandidatureMercatoState } from './useCandidatureMercato';

export interface CandidatureScreenProps {
  profile: User;
  config: MercatoExperienceConfig;
  /** Left out on a tab of its own. */
  onBack?: () => void;
  /** The posts are being read for the first time. */
  loading: boolean;
  /** Why the posts couldn't be read. */
  error?: unknown;
  /** After the shell's scope, space and search. */
  posts: readonly RecruitmentPost[];
  search: string;
  onSearchChange: (text: string) => void;
  emptyMessage: string;
  productLine: ProductLine;
  onSelectPost: (postId: string) => void;
  onOpenApplications: () => void;
  onSearchPlayers: (query?: string) => void;
  /** Opens one of the config's tiles. */
  onQuickTile: (id: MercatoTileId) => void;
  /** Reads the posts again. */
  onRefresh: () => Promise<void>;
}

/** What the pages get. */
export interface CandidaturePageProps extends CandidatureScreenProps {
  hub: CandidatureMercatoState;
  /** Clears the search too, which narrows the posts as the filters do. */
  onResetAll: () => void;
}
