import type { ReelBookmarkEntry } from '@/services/reels/savedReels';

interface Props {
  visible: boolean;
  entries: readonly ReelBookmarkEntry[];
  onClose: () => void;
  onResume: (bookmarkKey: string) => void;
  onRemove: (bookmarkKey: string) => void;
}

export const ReelFavoritesSheet = (_props: Props) => null;
