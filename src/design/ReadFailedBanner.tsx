import type { StyleProp, ViewStyle } from 'react-native';
import { getErrorMessage } from '@/core/errors';
import { useTranslation } from '@/i18n/LocaleProvider';
import { KorvelErrorBanner } from './KorvelErrorBanner';

interface Props {
  error: unknown;
  onRetry: () => void;
  /** A pole's radius or margins. The colours come from the shell around it (`ShellColorsContext`). */
  style?: StyleProp<ViewStyle>;
}

/** The banner of a failed read, with its retry. It renders nothing without an error, and `List` has it built in. */
export function ReadFailedBanner({ error, onRetry, style }: Props) {
  const { t } = useTranslation();
  if (!error) return null;
  return (
    <KorvelErrorBanner
      title={t('common.error')}
      message={getErrorMessage(error)}
      actionLabel={t('common.retry')}
      onAction={() => onRetry()}
      style={style}
    />
  );
}
