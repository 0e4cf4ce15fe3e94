import type { HealthInput, HealthSnapshot } from '@/core/userState/health';

interface Props {
  visible: boolean;
  onClose: () => void;
  health: HealthSnapshot;
  input: HealthInput;
}

/** What raised or lowered a player's fatigue and recovery scores. */
export function HealthScoreExplainSheet(_props: Props) {
  return null;
}
