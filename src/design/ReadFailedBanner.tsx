import { getErrorMessage } from '@/core/errors';
import { KorvelErrorBanner } from './KorvelErrorBanner';

/** Above something that is shown in part, or as it last was. Nothing without an error. */
export const ReadFailedBanner = ({ error, onRetry }: { error: unknown; onRetry: () => void }) =>
  error ? (
    <KorvelErrorBanner
      title="Erreur"
      message={getErrorMessage(error)}
      actionLabel="Réessayer"
      onAction={() => onRetry()}
    />
  ) : null;
