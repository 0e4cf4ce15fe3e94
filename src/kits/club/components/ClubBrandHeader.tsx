/*
 * Draws a header with the club's crest, the title in a tinted pill, a subtitle, and room for the
 * caller's own element. The same component serves panes and other screens, and `isPaneTitle` tells
 * them apart. A pane also gets the create button, and it gives up the crest and the pill where the
 * window's title bar already names it. All of these choices are made from the window's width on
 * each render, so they follow a resize.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { flatten, withAlpha } from '@/design/colour';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { korvelMotion } from '@/motion/tokens';
import { clubChrome, clubRadius, clubSpace, clubType } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTheme } from '../look/useClubTheme';
import { ClubAvatar } from './ClubAvatar';
import { ClubCreateButton } from './ClubCreateButton';
import { ClubText } from './ClubText';

/**
 * In a window 359 wide a pane's title stands without the crest; from 360 on it has one. Other
 * screens keep their crest at any width.
 */
const CREST_FROM = 360;

export const CLUB_ENTRANCE_MS = korvelMotion.duration.normal;

interface Props {
  title: string;
  subtitle?: string;
  right?: ReactNode;
  /**
   * False hides the crest everywhere. True only permits it, since the width and `isPaneTitle` can
   * still remove it.
   */
  showLogo?: boolean;
  /** The text that the crest's initial is taken from; the club's name by default. */
  crestLabel?: string;
  /** For the title of a pane, which the title bar of a wide window shows already. */
  isPaneTitle?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The header of the club's screens: its crest, and the title in its colours. */
export function ClubBrandHeader({
  title,
  subtitle,
  right,
  showLogo = true,
  crestLabel,
  isPaneTitle = false,
  style,
}: Props) {
  const { tokens, logoUrl, club } = useClubTheme();
  const { width } = useWindowDimensions();
  // Both conditions matter: a screen that isn't a pane keeps its title in a wide window, because
  // the title bar doesn't name it. When this is true, the subtitle, `right` and the create button
  // remain.
  const isBelowTitleBar = isDesktopWideLayout(width) && isPaneTitle;
  // On the smallest phones, a title such as "Communication" needs the crest's room.
  const hasCrest = showLogo && !isBelowTitleBar && !(isPaneTitle && width < CREST_FROM);
  const styles = stylesOf(tokens);
  // Takes the first value that is neither null nor undefined. The title is required, so the chain
  // always ends in a string.
  const crestName = crestLabel ?? club?.name ?? subtitle ?? title;
  return (
    <View style={[styles.box, isBelowTitleBar && styles.lowBox, style]}>
      <View style={[styles.row, isBelowTitleBar && styles.lowRow]}>
        {hasCrest && (
          <ClubAvatar
            isCrest
            label={crestName}
            uri={logoUrl}
            size={52}
            style={styles.crest}
            letterStyle={clubType.h3}
          />
        )}
        <View style={styles.texts}>
          {!isBelowTitleBar && (
            <View style={styles.pill}>
              <View style={styles.dot} />
              <ClubText variant="h3" accessibilityRole="header" numberOfLines={2} style={styles.title}>
                {title}
              </ClubText>
            </View>
          )}
          {subtitle ? (
            <ClubText variant="caption" muted numberOfLines={2} style={styles.subtitle}>
              {subtitle}
            </ClubText>
          ) : null}
        </View>
        {right ? <View>{right}</View> : null}
        {isPaneTitle && <ClubCreateButton />}
      </View>
    </View>
  );
}

/**
 * `lowBox` and `lowRow` come after `box` and `row` in the style arrays and undo their spacing,
 * fill and height, so the rest of a pane's header sits flat under the title bar. In the pill,
 * `maxWidth` and the title's `flexShrink` make a long title wrap inside it, where React Native
 * would otherwise let the text overflow.
 */
const stylesOf = clubStyles(tokens => ({
  box: {
    marginHorizontal: -clubSpace.xs,
    paddingHorizontal: clubSpace.lg,
    paddingVertical: clubSpace.xl,
    overflow: 'hidden',
    borderRadius: clubRadius.xl,
    backgroundColor: tokens.bg,
  },
  lowBox: { marginHorizontal: 0, paddingHorizontal: 0, paddingVertical: 0, backgroundColor: 'transparent' },
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md, minHeight: clubChrome.headerHeight },
  lowRow: { minHeight: 24 },
  crest: {
    borderWidth: 2,
    borderColor: tokens.accentSoft,
    backgroundColor: flatten(tokens.accentSoft, tokens.elevated),
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: clubSpace.sm },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.sm,
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: clubSpace.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: withAlpha(tokens.accent, 0.45),
    borderRadius: clubRadius.pill,
    backgroundColor: withAlpha(tokens.accent, 0.08),
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tokens.accent },
  title: { flexShrink: 1, fontWeight: '800' },
  subtitle: { marginLeft: clubSpace.xs },
}));
