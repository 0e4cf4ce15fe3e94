/*
 * Draws a square or round tile with a photo, and hands `PictureOr` a fallback made of an initial
 * or a group icon. Photo and fallback share the same `box`, so size and corners stay the same
 * whichever is shown.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { radius } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  name: string;
  photoUrl?: string;
  isGroup?: boolean;
  /** On the accent, in place of a soft ground. */
  filled?: boolean;
  round?: boolean;
  size?: number;
}

/** A person's photo or initial, or the sign of a group. */
export function InitialAvatar({ name, photoUrl, isGroup, filled, round, size = 48 }: Props) {
  const accent = useAccent();
  const softInk = useAccentInk();
  const { surfaceMuted } = useThemeColors();
  // On the accent the ink is derived from that colour to stay readable; on the muted ground the
  // accent's own ink is used.
  const ink = filled ? readableInk(accent) : softInk;
  const box = {
    width: size,
    height: size,
    borderRadius: round ? radius.pill : radius.md,
    backgroundColor: filled ? accent : surfaceMuted,
  };
  // Spreading the name splits it by code points, so a leading emoji isn't cut in half. A blank
  // name gives an empty tile.
  const tile = (
    <View aria-hidden style={[styles.box, box]}>
      {isGroup ? (
        <Icon name="people" size={size * 0.46} color={ink} variant={filled ? 'filled' : 'outline'} />
      ) : (
        <KorvelText style={[styles.initial, { color: ink }]}>{[...name.trim()][0]?.toUpperCase() ?? ''}</KorvelText>
      )}
    </View>
  );
  return <PictureOr uri={photoUrl} style={box} fallback={tile} />;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  initial: { fontSize: 18, fontWeight: '800' },
});
