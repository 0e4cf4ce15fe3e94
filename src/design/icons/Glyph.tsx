import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { createStore } from '@/core/store';
import { loadIconFont } from '@/platform/iconFont';
import glyphs from '../../../assets/icons/glyphs.json';
import type { GlyphName } from '../iconNames';

const FAMILY = 'KorvelIcons';

// The type check fails here when a glyph is added without regenerating the font (`npm run assets`).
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

/** One glyph of the icon font. Its space is reserved, so nothing shifts when the font loads. */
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
