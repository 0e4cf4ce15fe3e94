import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { getApplicationId } from './device';
import { httpsOriginOf, pageAroundFrame } from './heldFrame';
import type { WebViewProps } from './webView.shared';

/** The address of the page around the frame. Embedded players refuse a request that names no referrer. */
const OWN_PAGE = `https://${getApplicationId()}/`;

/** The package opens every address outside this list in another application, so `mayLoad` decides instead. */
const EVERY_ORIGIN = ['*'];

const mayLoad = ({ url }: { url: string }) => url.startsWith('about:') || httpsOriginOf(url) !== undefined;

export default function NativeWebView({ url, label, origin, onError }: WebViewProps & { origin: string }) {
  const fail = () => onError?.();
  return (
    <WebView
      source={{ html: pageAroundFrame(url, origin, label), baseUrl: OWN_PAGE }}
      accessibilityLabel={label}
      containerStyle={StyleSheet.absoluteFill}
      style={styles.page}
      originWhitelist={EVERY_ORIGIN}
      onShouldStartLoadWithRequest={mayLoad}
      allowsLinkPreview={false}
      mediaCapturePermissionGrantType="deny"
      scrollEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      renderError={() => <View />} // the package's error view is in English
      onError={fail}
      onRenderProcessGone={fail}
      onContentProcessDidTerminate={fail}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
