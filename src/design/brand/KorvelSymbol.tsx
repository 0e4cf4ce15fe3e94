/*
 * Shows the symbol picture for a look and a tone at a given width. The height follows from the
 * picture's aspect, and the wrapper carries the opacity and the name that screen readers announce,
 * so the image needs none.
 */
import { Image, StyleSheet, View } from 'react-native';
import { type BrandVariant, KORVEL_SYMBOL_ASPECT } from '../tokens';
import { poleSymbolAsset, type SymbolTone } from './symbolAssets';

interface Props {
  /** The width. */
  size?: number;
  variant?: BrandVariant;
  tone?: SymbolTone;
  opacity?: number;
}

export function KorvelSymbol({ size = 48, variant = 'master', tone = 'white', opacity = 1 }: Props) {
  return (
    <View accessible role="img" aria-label="Korvel" style={[styles.box, { opacity }]}>
      <Image
        source={poleSymbolAsset(variant, tone)}
        resizeMode="contain"
        fadeDuration={0}
        style={{ width: size, height: size / KORVEL_SYMBOL_ASPECT }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
