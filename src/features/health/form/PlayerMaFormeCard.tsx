import type { HealthSnapshot } from '@/core/userState/health';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

export interface PlayerMaFormeCardProps {
  uid: string;
  displayName: string;
  health: HealthSnapshot;
  /** Like the accent, the page's by default. */
  ageGroup?: JoueurAgeGroup;
  accent?: string;
  onExplainPress?: () => void;
  onOpenTraining?: () => void;
}

/** A player's own form, from the estimate of their load. */
export function PlayerMaFormeCard(_props: PlayerMaFormeCardProps) {
  return null;
}
