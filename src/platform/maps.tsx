import { lazy } from 'react';
import { Platform } from 'react-native';
import { settings } from '@/core/settings';
import type { MapProps } from './maps.shared';
import { PlainMap } from './PlainMap';
import { WhenItFails } from './WhenItFails';

export type { MapMarker, MapProps, MapRegion } from './maps.shared';

const NativeMap = lazy(() => import('./NativeMap'));

/** The application crashes on Android when it renders a map without a key. */
const canDrawNativeMap = Platform.OS !== 'android' || settings.androidMapsKey !== '';

/** Fills the view around it with a map of the region, its markers and a circle. */
export function DeviceMap(props: MapProps) {
  if (!canDrawNativeMap) return <PlainMap {...props} />;
  return (
    <WhenItFails show={<PlainMap {...props} />}>
      <NativeMap {...props} />
    </WhenItFails>
  );
}
