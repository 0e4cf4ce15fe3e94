import { type PropsWithChildren, useLayoutEffect } from 'react';
import { useRetryWhenOnline } from '@/core/useRetryWhenOnline';
import { LoadingScreen } from '@/design/LoadingScreen';
import { useFirstCatalog } from '@/i18n/LocaleProvider';
import { FetchFailedScreen } from './FetchFailedScreen';

/** Holds back whatever may ask for more texts than came with the first script, until a whole catalog is there. */
export function WithTexts({ children }: PropsWithChildren) {
  const { status, retry } = useFirstCatalog();
  // A failure from before anybody waited says nothing of the network now.
  useLayoutEffect(retry, [retry]);
  useRetryWhenOnline(status === 'failed', retry);
  if (status === 'loading') return <LoadingScreen />;
  return status === 'failed' ? <FetchFailedScreen onRetry={retry} /> : children;
}
