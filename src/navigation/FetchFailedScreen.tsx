import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';

export const FETCH_FAILED = { title: 'Chargement impossible', message: 'Vérifiez votre connexion, puis réessayez.' };

/** In place of a part of the application that could not be fetched. Its texts are its own, as that may be the catalog. */
export function FetchFailedScreen({ onRetry }: { onRetry: () => void }) {
  return (
    <MessageScreen icon="warning" {...FETCH_FAILED}>
      <KorvelButton label="Réessayer" onPress={onRetry} />
    </MessageScreen>
  );
}
