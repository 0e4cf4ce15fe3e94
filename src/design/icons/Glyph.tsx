import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { createStore } from '@/core/store';
import { loadIconFont } from '@/platform/iconFont';
import glyphs from '../../../assets/icons/glyphs.json';
import type { GlyphName } from '../iconNames';

const FAMILY = 'KorvelIcons';

// The type check fails here when a glyph has been named and the font not cut again.
const CODE_POINTS: Record<GlyphName, number> = glyphs;

const fontReady = createStore(false);
let asked = false;

/** No screen waits for the font. After a failure, the next glyph to appear tries again. */
async function askForFont(): Promise<void> {
  if (asked) return;
  asked = true;
  try {
    await loadIconFont(FAMILY);
    fontReady.set(true);
  } catch (failure) {
    asked = false;
    console.warn('[icons] loading the font:', failure);
  }
}

interface Props {
  name: GlyphName;
  size: number;
  color: string;
}

/** One glyph of the icon font. It takes its room at once, so that nothing moves when the font arrives. */
export function Glyph({ name, size, color }: Props) {
  const ready = useSyncExternalStore(fontReady.subscribe, fontReady.get);
  useEffect(() => void askForFont(), []);
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }]}>
      {ready ? (
        <Text allowFontScaling={false} style={[styles.glyph, { fontSize: size, color }]}>
          {String.fromCodePoint(CODE_POINTS[name])}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  glyph: { fontFamily: FAMILY, includeFontPadding: false, userSelect: 'none' },
});
