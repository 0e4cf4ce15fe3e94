/*
 * Draws an outlined card with a header row above whatever children it is given. One `colour`
 * drives the border and the header: `tintOf` turns it into a readable ink for the marker and the
 * title, while the border uses the colour itself. The surface and the corner radius come from the
 * match skin.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { spacing } from '@/design/tokens';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { tintOf } from './centreLook';
import { StillDot } from './LivePulse';

interface Props extends ViewProps {
  colour: string;
  /** Without an icon, the card is a notice: a dot instead, and an opaque border. */
  icon?: IconName;
  title: string;
  children?: ReactNode;
}

/** The outlined card of the countdown and of the vote. */
export function WidgetCard({ colour, icon, title, children, style, ...view }: Props) {
  const skin = useMatchSkinTokens();
  // An alpha of 0 adds no tint, so the ink is chosen against the plain card surface.
  const { ink } = tintOf(colour, 0, skin);
  // 0x55 / 255 is 85 / 255, so an icon card's border has one third opacity.
  const borderColor = icon ? withAlpha(colour, 0x55 / 255) : colour;
  return (
    <View
      {...view}
      style={[styles.card, { borderColor, borderRadius: skin.cardRadius, backgroundColor: skin.surface }, style]}
    >
      <View style={styles.header}>
        {icon ? <Icon name={icon} size={16} color={ink} /> : <StillDot size={8} color={ink} />}
        <MatchText variant="eyebrow" tone={ink} style={styles.title}>
          {title}
        </MatchText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.md, borderWidth: 1.5 },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontWeight: '800', letterSpacing: 1 },
});
