import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import type { MercatoExperienceConfig, MercatoTileId } from '../mercatoExperience';

interface Props {
  profile: User;
  config: MercatoExperienceConfig;
  /** The posts are being read for the first time. */
  loading: boolean;
  /** Why the posts couldn't be read. */
  error?: unknown;
  /** After the shell's scope, space and search. */
  posts: readonly RecruitmentPost[];
  search: string;
  onSearchChange: (text: string) => void;
  emptyMessage: string;
  /** Reads the applications again when it changes. */
  applicationsCount: number;
  productLine: ProductLine;
  onSelectPost: (postId: string) => void;
  onOpenApplications: () => void;
  onSearchPlayers: (query?: string) => void;
  /** Opens one of the config's tiles. */
  onQuickTile: (id: MercatoTileId) => void;
  /** Reads the posts again. */
  onRefresh: () => Promise<void>;
}

/** A player's mercato: the open posts, and what came of their applications. */
export const CandidatureScreen = (_props: Props) => null;
