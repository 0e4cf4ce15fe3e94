/*
 * Renders nothing and records the props it is given in `fakeWebViews`.
 */
import { ShownViews, useShown } from './shownViews';
import type { WebViewProps } from './webView.shared';

export const fakeWebViews = new ShownViews<WebViewProps>();

export function DeviceWebView(props: WebViewProps) {
  useShown(fakeWebViews, props);
  return null;
}
