/*
 * Frames a player's screen: a skin outside, then an optional back button and hero plate above the
 * content. An identity from the caller wins over the session's. With neither, the children get a
 * bare dark background, and the back button and the hero are left out with the skin. The plate
 * takes its texts from the props but its colours from the theme, so a caller's identity reaches
 * the skin and not the plate directly.
 */
import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { accentInk } from '@/design/colour';
import { JoueurDecorContext } from '@/design/joueurDecor';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { PlayerSkin } from '@/design/shell/PlayerSkin';
import { radius, spacing } from '@/design/tokens';

interface HeroTexts {
  kicker?: string;
  title?: string;
  subtitle?: string;
}

interface Props extends HeroTexts {
  /** Defaults to the identity of the player's session. */
  identity?: JoueurPageIdentity;
  /** Only a "page" has a hero plate. */
  variant?: 'tab' | 'page' | 'minimal';
  /**
   * Drops the plate even where the variant and the texts call for one; the back button stays.
   */
  hideHero?: boolean;
  /** The button above the hero plate that leaves the page. */
  back?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The dark frame of a player's screens. */
export function JoueurScreenChrome(props: Props) {
  // Whatever isn't taken out by name here ends up in texts and is spread on the plate, so a new
  // prop of the chrome has to be listed.
  const { identity, variant = 'tab', hideHero = false, back, style, children, ...texts } = props;
  const ofSession = useJoueurTheme().identity;
  const shown = identity ?? ofSession;
  if (!shown) return <View style={[styles.plain, style]}>{children}</View>;
  // A title or a kicker earns the plate; a subtitle alone doesn't, and an empty string counts as
  // missing.
  const hasHero = variant === 'page' && !hideHero && Boolean(texts.title || texts.kicker);
  return (
    <PlayerSkin identity={shown}>
      <View style={[styles.body, style]}>
        {back && <View style={styles.back}>{back}</View>}
        {hasHero && <HeroPlate {...texts} />}
        {children}
      </View>
    </PlayerSkin>
  );
}

function HeroPlate({ kicker, title, subtitle }: HeroTexts) {
  // The corners come from the context, so the provider above decides which component draws them.
  const { JoueurHudCorners } = useContext(JoueurDecorContext);
  const { accent, surface, border } = useJoueurTheme();
  // In a low window the kicker and the subtitle give way and the padding shrinks, which leaves the
  // height to the content.
  const isLow = useIsLowWindow();
  return (
    <View style={styles.heroColumn}>
      <View style={[styles.plate, isLow && styles.lowPlate, { backgroundColor: surface, borderColor: border }]}>
        <JoueurHudCorners color={accent} size={8} thickness={1.5} />
        {kicker && !isLow ? (
          <KorvelText variant="eyebrow" style={[styles.kicker, { color: accentInk(accent) }]}>
            {kicker}
          </KorvelText>
        ) : null}
        {title ? (
          <KorvelText variant="title" accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {title}
          </KorvelText>
        ) : null}
        {subtitle && !isLow ? <KorvelText variant="caption">{subtitle}</KorvelText> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  plain: { flex: 1, backgroundColor: PLAYER_DARK.bg },
  body: { flex: 1, minHeight: 0, zIndex: 1 },
  back: { ...PAGE_COLUMN, alignItems: 'flex-start', paddingTop: spacing.sm },
  heroColumn: { ...PAGE_COLUMN, paddingVertical: spacing.sm },
  plate: {
    gap: 2,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  lowPlate: { paddingVertical: spacing.sm },
  kicker: { fontWeight: '900', letterSpacing: 2.2 },
  title: { fontWeight: '900' },
});
