import type { PickedFile } from '@/platform/pickers';
import type { ReelTheme } from '@/services/reels/reelThemes';

interface Props {
  visible: boolean;
  onClose: () => void;
  onSubmit: (caption: string, theme: ReelTheme) => Promise<void>;
  onVideoReady: (file: PickedFile) => void;
  onClearVideo: () => void;
  videoUri: string | null;
  uploading: boolean;
  allowDemoVideo?: boolean;
}

export const ReelUploadSheet = (_props: Props) => null;
