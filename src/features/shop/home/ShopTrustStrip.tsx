/*
 * Shows the fixed items of SHOP_TRUST_ITEMS as a row of equal tiles, with no props or state.
 * Titles serve as keys, so two items must not share one.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { SHOP_TRUST_ITEMS } from '../catalog/shopCopy';

export function ShopTrustStrip() {
  const ink = useAccentInk();
  return (
    <View style={styles.row}>
      {SHOP_TRUST_ITEMS.map(({ icon, title, body }) => (
        <KorvelSurface key={title} variant="module" style={styles.tile}>
          <Icon name={icon} size={20} color={ink} />
          <KorvelText variant="caption" style={[styles.centred, styles.title]}>
            {title}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={2} style={[styles.centred, styles.body]}>
            {body}
          </KorvelText>
        </KorvelSurface>
      ))}
    </View>
  );
}

/**
 * Equal flex with a minimum width of 0 gives the tiles the same width whatever their text. The
 * body is held to two lines of 15, at most 30 high at normal text size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: { flex: 1, alignItems: 'center', gap: 2, minWidth: 0, padding: spacing.sm, paddingVertical: spacing.md },
  centred: { textAlign: 'center' },
  title: { fontWeight: '800' },
  body: { fontSize: 11, lineHeight: 15 },
});
