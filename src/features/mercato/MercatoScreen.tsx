import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useAuth } from '@/core/session/useAuth';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import type { MercatoPostScope } from './posts/postScope';
import { MercatoShell } from './shell/MercatoShell';

interface Props {
  /** Which posts are listed; by default the active line decides. */
  postScope?: Exclude<MercatoPostScope, 'all'>;
  /** Where it covers another screen: closes it, from its home. */
  onBack?: () => void;
}

/** The recruitment tab. */
export function MercatoScreen({ postScope, onBack }: Props) {
  const { profile } = useAuth();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  if (profile?.role === 'player' && !loading && !isEnabled('mercato'))
    return <JoueurUnavailableScreen {...disabledCopy('mercato')} icon="people" />;
  return <MercatoShell key={profile?.uid} profile={profile} postScope={postScope} onBack={onBack} />;
}
