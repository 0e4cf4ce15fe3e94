import { FRAME_FEATURES, pageAroundFrame } from './heldFrame';
import { useHeldOrigin, type WebViewProps } from './webView.shared';

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;

export function DeviceWebView(props: WebViewProps) {
  const { url, label } = props;
  // A page of our own origin could lift its sandbox and read the session.
  const origin = useHeldOrigin(props, location.origin);
  if (!origin) return null;
  // Keyed, so that another address adds no entry to the browser's history.
  return (
    <iframe key={url} title={label} srcDoc={pageAroundFrame(url, origin, label)} allow={FRAME_FEATURES} style={FILL} />
  );
}
