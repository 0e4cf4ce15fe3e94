import { useLatest } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';
import { hasNewVersion, loadNewVersion } from '@/platform/newVersion';

export const FETCH_FAILED = { title: 'Chargement impossible', message: 'Vérifiez votre connexion, puis réessayez.' };

/** Replaces a screen whose code could not be fetched. It uses no catalog, since that may be what failed. */
export function FetchFailedScreen({ onRetry }: { onRetry: () => void }) {
  const newVersion = useLatest(hasNewVersion);
  if (newVersion.status === 'ready' && newVersion.value)
    return (
      <MessageScreen icon="alert-circle" title="Nouvelle version" message="Rechargez la page pour ouvrir cet écran.">
        <KorvelButton label="Recharger la page" onPress={loadNewVersion} />
      </MessageScreen>
    );
  return (
    <MessageScreen icon="warning" {...FETCH_FAILED}>
      <KorvelButton label="Réessayer" onPress={onRetry} />
    </MessageScreen>
  );
}
