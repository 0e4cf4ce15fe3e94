import { lazy } from 'react';
import { WhenItFails } from './WhenItFails';
import { useHeldOrigin, type WebViewProps } from './webView.shared';

export type { WebViewProps } from './webView.shared';

const NativeWebView = lazy(() => import('./NativeWebView'));

/** Fills the view around it with somebody else's page, such as an embedded player or map. */
export function DeviceWebView(props: WebViewProps) {
  const origin = useHeldOrigin(props);
  if (!origin) return null;
  return (
    <WhenItFails onFailure={props.onError}>
      <NativeWebView {...props} origin={origin} />
    </WhenItFails>
  );
}
