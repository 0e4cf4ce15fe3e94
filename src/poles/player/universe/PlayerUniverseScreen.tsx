import { useSessionProfile } from '@/core/session/useSessionProfile';
import { JoueurAdaptiveHome } from './JoueurAdaptiveHome';

/** The universe of the player's age, as a screen that is pushed over a tab. */
export function PlayerUniverseScreen({ onBack }: { onBack: () => void }) {
  const profile = useSessionProfile();
  return profile ? <JoueurAdaptiveHome profile={profile} onBack={onBack} /> : null;
}
