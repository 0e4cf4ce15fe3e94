import { Component, lazy, type ReactNode, Suspense } from 'react';
import { Platform } from 'react-native';
import { settings } from '@/core/settings';
import type { MapProps } from './maps.shared';
import { PlainMap } from './PlainMap';

export type { MapMarker, MapProps, MapRegion } from './maps.shared';

const NativeMap = lazy(() => import('./NativeMap'));

/** Android ends the whole application when it draws a map without a key. */
const canDrawNativeMap = Platform.OS !== 'android' || settings.androidMapsKey !== '';

/** Once the system's map has failed, the plain one stays in its place. */
class WhenItFails extends Component<{ show: ReactNode; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    return this.state.failed ? this.props.show : this.props.children;
  }
}

/** Fills the view around it with a map of the region, its markers and a circle. */
export function DeviceMap(props: MapProps) {
  if (!canDrawNativeMap) return <PlainMap {...props} />;
  return (
    <WhenItFails show={<PlainMap {...props} />}>
      <Suspense fallback={null}>
        <NativeMap {...props} />
      </Suspense>
    </WhenItFails>
  );
}
