/*
 * Draws a map marker as a round bubble on a short stem, both in the tint of its kind. The lookups
 * of tint and icon are exported, so that other views can show a kind in the same way.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius } from '@/design/tokens';
import type { GeoMarkerKind } from '@/services/brain/geoMarkers';

const WHITE = '#FFFFFF';
/**
 * `user` has no tint here, so such a pin takes the caller's accent, while a match keeps its own
 * colour whatever the accent.
 */
const TINTS: Partial<Record<GeoMarkerKind, string>> = { match: '#15803d', event: '#c2410c', field: '#6d28d9' };

/**
 * Unlike the tints, this record is complete: a new kind doesn't compile until it has an icon.
 */
export const MARKER_ICONS: Record<GeoMarkerKind, IconName> = {
  match: 'football',
  event: 'calendar',
  user: 'person',
  field: 'location',
};

export const markerTint = (kind: GeoMarkerKind, accent: string): string => TINTS[kind] ?? accent;

export function GeoMapPin({ kind, accent, selected }: { kind: GeoMarkerKind; accent: string; selected?: boolean }) {
  const tint = { backgroundColor: markerTint(kind, accent) };
  return (
    <View style={[styles.pin, selected && styles.selected]}>
      <View style={[styles.bubble, tint]}>
        <Icon name={MARKER_ICONS[kind]} size={kind === 'user' ? 11 : 10} color={WHITE} />
      </View>
      <View style={[styles.stem, tint]} />
    </View>
  );
}

/**
 * Scaling a selected pin leaves its layout box as it was, so nothing around it moves.
 */
const styles = StyleSheet.create({
  pin: { alignItems: 'center' },
  selected: { transform: [{ scale: 1.08 }] },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderWidth: 2.5,
    borderColor: WHITE,
    borderRadius: radius.pill,
  },
  stem: { width: 3, height: 8 },
});
