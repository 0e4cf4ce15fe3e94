import { type PropsWithChildren, useLayoutEffect } from 'react';
import { useRetryWhenOnline } from '@/core/useRetryWhenOnline';
import { LoadingScreen } from '@/design/LoadingScreen';
import { useFirstCatalog } from '@/i18n/LocaleProvider';
import { FetchFailedScreen } from './FetchFailedScreen';

/**
 * Renders its children once a full catalog has loaded, since they may need texts that the first
 * script lacks.
 */
export function WithTexts({ children }: PropsWithChildren) {
  const { status, retry } = useFirstCatalog();
  // Retry on mount: an earlier failure says nothing about the network now.
  useLayoutEffect(retry, [retry]);
  useRetryWhenOnline(status === 'failed', retry);
  if (status === 'loading') return <LoadingScreen />;
  return status === 'failed' ? <FetchFailedScreen onRetry={retry} /> : children;
}
