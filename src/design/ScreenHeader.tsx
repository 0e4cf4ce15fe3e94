/*
 * Renders the band at the top of a screen in one of two layouts, each in one of two skins.
 * `ScreenHeader` picks the skin from the theme and `sponsorDark`, then the layout from `onBack`
 * and `centered`, and hands all its props on. `TitleBlock` leaves the arrangement of its texts to
 * `HeaderRow`, while `Bar` lays out its own row of back button, title and right-hand action. Both
 * read their colours from the skin, so a new colour belongs in `skinsFor`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { boxShadow } from './boxShadow';
import { Logo } from './brand/Logo';
import { accentInk } from './colour';
import { Icon } from './Icon';
import { KorvelText } from './KorvelText';
import { isDesktopWideLayout } from './page/layoutInsets';
import { PAGE_COLUMN, useIsLowWindow } from './page/pageLayout';
import { perTheme } from './perTheme';
import { BackCircle } from './shell/BackCircle';
import { type HeaderLook, HeaderRow } from './shell/HeaderRow';
import { SPONSOR_THEME } from './sponsorTheme';
import { radius, shadows, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

export interface ScreenHeaderProps {
  title: string;
  subtitle?: string;
  /** A small caption above the title. */
  label?: string;
  /** Turns the title block into a bar with a back button. */
  onBack?: () => void;
  /** A menu button in the bar, unless there is a `rightAction`. */
  onMenu?: () => void;
  /**
   * Shown in both layouts. In the bar it takes the place of the menu button.
   */
  rightAction?: ReactNode;
  /** Uses the bar layout even without `onBack`. */
  centered?: boolean;
  /** In the bar, for a title that must not be cut. */
  titleLines?: number;
  /** In the title block only. */
  showBrandLogo?: boolean;
  /**
   * Selects the sponsor skin and, in the title block, the sponsor form of the logo.
   */
  sponsorDark?: boolean;
}

type Skin = ReturnType<typeof skinsFor>['standard' | 'sponsor'];

/** The top band of a full screen: a title block, or a bar on a screen that was reached from another. */
export function ScreenHeader(props: ScreenHeaderProps) {
  const skin = skinsFor(useThemeColors())[props.sponsorDark ? 'sponsor' : 'standard'];
  // `centered` alone gives a bar without a back button. `onMenu` and `titleLines` have no effect
  // in the title block, nor `showBrandLogo` in the bar.
  return props.onBack || props.centered ? <Bar {...props} skin={skin} /> : <TitleBlock {...props} skin={skin} />;
}

function TitleBlock(props: ScreenHeaderProps & { skin: Skin }) {
  const { title, subtitle, label, rightAction, showBrandLogo, sponsorDark, skin } = props;
  return (
    <View style={[styles.block, skin.block]}>
      <View style={styles.column}>
        {/* Both skins are dark, and the logo for light backgrounds is black. */}
        {showBrandLogo && (
          <View style={styles.logo}>
            <Logo width={72} background="dark" sponsor={sponsorDark || undefined} />
          </View>
        )}
        <HeaderRow
          caption={label}
          title={title}
          subtitle={subtitle}
          right={rightAction}
          align="flex-start"
          look={skin.texts}
        />
      </View>
    </View>
  );
}

function Bar(props: ScreenHeaderProps & { skin: Skin }) {
  const { title, titleLines = 1, subtitle, label, onBack, onMenu, rightAction, skin } = props;
  // A low window has little height to spare, so the bar leaves out its subtitle there.
  const isLow = useIsLowWindow();
  // In the middle of a wide column, it would stand apart from the content below.
  const isAtLeft = isDesktopWideLayout(useWindowDimensions().width);
  // Without `onMenu` this is undefined, and the row below falls back to an empty slot.
  const menu = onMenu && (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Menu"
      hitSlop={12}
      onPress={() => onMenu()}
      style={styles.slot}
    >
      <Icon name="menu" size={20} color={skin.title.color} />
    </Pressable>
  );
  // Empty slots as wide as a button stand in for missing ones, so that a centred title stays in
  // the middle with a button on one side only. A title at the left needs no such balance: without
  // a back button, its left slot is dropped and it starts at the edge.
  return (
    <View style={[styles.bar, skin.bar]}>
      {label ? (
        <KorvelText variant="eyebrow" numberOfLines={1} style={[styles.barLabel, skin.barLabel]}>
          {label}
        </KorvelText>
      ) : null}
      <View style={styles.row}>
        {onBack ? <BackCircle onPress={onBack} look={skin.back} /> : !isAtLeft && <View style={styles.slot} />}
        <KorvelText
          variant="section"
          accessibilityRole="header"
          numberOfLines={titleLines}
          style={[styles.barTitle, isAtLeft && styles.atLeft, skin.title]}
        >
          {title}
        </KorvelText>
        {rightAction || menu || <View style={styles.slot} />}
      </View>
      {subtitle && !isLow ? <KorvelText style={[styles.barSubtitle, skin.subtitle]}>{subtitle}</KorvelText> : null}
    </View>
  );
}

/**
 * Turns three text colours into the styles of both layouts: `texts` for the title block's
 * `HeaderRow`, the rest for the bar. Title and subtitle therefore look alike in colour in either
 * layout. The block's caption gets no colour here, as `barLabelInk` applies to the bar alone.
 */
function inks(titleInk: string, subtitleInk: string, barLabelInk: string) {
  const subtitle = { color: subtitleInk };
  const texts: HeaderLook = {
    caption: { style: { fontSize: 11, fontWeight: '700', letterSpacing: 0.6 } },
    title: { style: { fontWeight: '800', letterSpacing: -0.4, color: titleInk } },
    subtitle: { style: subtitle },
  };
  return { title: { color: titleInk }, subtitle, barLabel: { color: barLabelInk }, texts };
}

/**
 * Shared by the sponsor skin's block and bar. It takes nothing from the current theme, so it is
 * built once, outside `skinsFor`.
 */
const SPONSOR_BAND = {
  backgroundColor: SPONSOR_THEME.surface,
  borderBottomColor: SPONSOR_THEME.borderSubtle,
  borderBottomWidth: 1,
  borderBottomLeftRadius: radius.xl,
  borderBottomRightRadius: radius.xl,
  ...boxShadow(shadows.interactive),
};

/**
 * Both skins must have the same fields, since the layouts read them without knowing which one they
 * got. That is why `standard` spells out `back: undefined`, which passes no look to `BackCircle`.
 * The sponsor skin takes a single colour from the theme, `heroMuted` for the bar's label.
 */
const skinsFor = perTheme(colors => ({
  standard: {
    ...inks(colors.text, colors.textSecondary, accentInk(colors.brand, colors)),
    block: {
      backgroundColor: colors.surface,
      borderBottomColor: colors.border,
      borderBottomWidth: StyleSheet.hairlineWidth,
    },
    bar: { backgroundColor: colors.background },
    back: undefined,
  },
  sponsor: {
    ...inks(SPONSOR_THEME.text, SPONSOR_THEME.textSecondary, colors.heroMuted),
    block: SPONSOR_BAND,
    bar: SPONSOR_BAND,
    back: { fill: SPONSOR_THEME.primarySoft, ink: SPONSOR_THEME.heroSubtext },
  },
}));

const styles = StyleSheet.create({
  block: { paddingVertical: spacing.lg },
  column: { ...PAGE_COLUMN, gap: spacing.md },
  logo: { alignSelf: 'flex-start' },
  bar: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  barLabel: { marginVertical: spacing.xs, fontSize: 11, letterSpacing: 1.8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 48 },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  barTitle: { flex: 1, textAlign: 'center' },
  atLeft: { textAlign: 'left' },
  barSubtitle: { marginVertical: spacing.xs },
});
