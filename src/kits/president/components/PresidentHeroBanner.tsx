/*
 * Shows the greeting, the club's name and, if there is room, more about the club on a tinted
 * gradient. The height of the window decides how much appears: a low one drops the brand row, the
 * subtitle and the health figure and uses smaller type and padding. The greeting and the club name
 * are always there.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { LivePulseDot } from '@/motion/LivePulseDot';
import {
  PRESIDENT_TOKENS,
  presidentLayout,
  presidentRadius,
  presidentSpace,
  presidentSurfaceHero,
} from '../look/presidentTokens';
import { PresidentBrandMark } from './PresidentBrandMark';
import { PresidentText } from './PresidentText';

interface Props {
  /**
   * The heading for screen readers, cut after two lines.
   */
  greeting: string;
  clubName: string;
  /**
   * Left out in a low window, so it should hold nothing that the user must see.
   */
  subtitle: string;
  /** The club's health, in percent. */
  overall?: number;
}

/** The opening of the cockpit. */
export function PresidentHeroBanner({ greeting, clubName, subtitle, overall }: Props) {
  // Read once here and used for each part below, so that padding, type size and optional parts
  // change together. The health plate also needs `overall`, which is compared with undefined so
  // that a score of 0 still shows as "0%".
  const isLow = useIsLowWindow();
  return (
    <AnimatedEntrance kind="fadeUp" style={styles.frame}>
      <KorvelGradient colors={WASH} end={WASH_END} style={[styles.box, isLow && styles.lowBox]}>
        {!isLow && (
          <View style={styles.top}>
            <PresidentBrandMark />
            <View aria-hidden style={styles.pill}>
              <LivePulseDot active size={6} color={PRESIDENT_TOKENS.champagne} />
              <PresidentText variant="caption" champagne style={styles.word}>
                Directif
              </PresidentText>
            </View>
          </View>
        )}
        <PresidentText
          variant={isLow ? 'h1' : 'display'}
          accessibilityRole="header"
          numberOfLines={2}
          style={styles.greeting}
        >
          {greeting}
        </PresidentText>
        <PresidentText variant="displaySm" champagne numberOfLines={1} style={styles.club}>
          {clubName}
        </PresidentText>
        {!isLow && (
          <PresidentText muted numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </PresidentText>
        )}
        {overall !== undefined && !isLow && (
          <View style={styles.plate}>
            <PresidentText variant="label" muted>
              Indice santé
            </PresidentText>
            <PresidentText variant="statSm" style={styles.figure}>
              {`${overall}%`}
            </PresidentText>
          </View>
        )}
      </KorvelGradient>
    </AnimatedEntrance>
  );
}

/**
 * The opacity climbs from 0.28 to 0.9, so the wash goes from a light tint to nearly solid dark. It
 * stands below the component that uses it, which works because it is read only on render, after
 * the module has loaded.
 */
const WASH = ['rgba(212, 184, 128, 0.28)', 'rgba(14, 21, 36, 0.55)', 'rgba(5, 7, 14, 0.9)'];
const WASH_END = { x: 0.85, y: 1 };

/**
 * `lowBox` is applied over `box` and has to undo its `gap` and `minHeight`. It must also repeat
 * `paddingBottom`: the padding of a single side beats the general `padding` whatever the order, so
 * the large bottom space of `box` would otherwise remain. `plate` aligns itself to the start, as
 * it would stretch across the banner without that.
 */
const styles = StyleSheet.create({
  frame: presidentSurfaceHero,
  box: {
    gap: presidentSpace.sm,
    minHeight: 200,
    padding: presidentLayout.heroPad,
    paddingBottom: presidentSpace.xxl,
  },
  lowBox: { gap: 0, minHeight: 0, padding: presidentSpace.md, paddingBottom: presidentSpace.md },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: presidentSpace.xs },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: presidentSpace.xs,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.pill,
    backgroundColor: PRESIDENT_TOKENS.surfaceGlass,
  },
  word: { fontSize: 10, fontWeight: '700' },
  greeting: { fontWeight: '800' },
  club: { fontWeight: '700' },
  subtitle: { maxWidth: 420 },
  plate: {
    alignSelf: 'flex-start',
    marginTop: presidentSpace.md,
    paddingHorizontal: presidentSpace.md,
    paddingVertical: presidentSpace.sm,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.borderStrong,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.ink,
  },
  figure: { color: PRESIDENT_TOKENS.champagneBright, fontWeight: '800' },
});
