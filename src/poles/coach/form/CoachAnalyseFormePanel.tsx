import type { WellnessByUid } from '@/core/records/wellness';
import type { PlayerLoadSignals } from '@/features/health/form/playerForm';

interface Props {
  /** One for each player. */
  loadSignals: readonly PlayerLoadSignals[];
  /** The day's check-ins. */
  wellnessByUid: WellnessByUid;
  onOpenPlayer?: (uid: string) => void;
  onOpenTraining?: () => void;
}

/** The squad's form: who is fit, whom to spare, and what to watch before a match. */
export const CoachAnalyseFormePanel = (_props: Props) => null;
