/*
 * Draws the top of the home that a guest sees: the chosen universe, the brand, the line's promise
 * and the buttons for signing up and logging in. The product line picks the texts that change and
 * the pole's pill, while the presses go straight to the caller's callbacks. Nothing is kept in
 * state here, so another universe shows as soon as the caller passes another productLine.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelWordmark } from '@/design/brand/KorvelWordmark';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import {
  brandVariantForProductLine,
  KORVEL_POLE_LABELS,
  poleAccent,
  radius,
  spacing,
  TOUCH_TARGET,
} from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Fills the sign-up button, whose text is near black to stand out on it, and colours the chevron
 * of the universe pill.
 */
const BUTTON_YELLOW = '#F5D04A';

interface Props {
  productLine: ProductLine;
  onSignup: () => void;
  onLogin: () => void;
  /**
   * The hero only reports this press. It has no list of universes of its own.
   */
  onUniversePress: () => void;
}

/**
 * Names the pole that the line belongs to, in an ink made from that pole's accent.
 */
function PolePill({ productLine }: Pick<Props, 'productLine'>) {
  const variant = brandVariantForProductLine(productLine);
  const ink = accentInk(poleAccent(variant));
  // A variant without a label gets no pill. Without this check there would be an empty outline
  // with a dot in it.
  if (!KORVEL_POLE_LABELS[variant]) return null;
  return (
    <View style={[styles.pole, { borderColor: ink }]}>
      <View style={[styles.dot, { backgroundColor: ink }]} />
      <KorvelText variant="eyebrow" style={{ color: ink }}>
        {KORVEL_POLE_LABELS[variant]}
      </KorvelText>
    </View>
  );
}

/** The promise of the line, and the two ways in. Its colours are the same on every line. */
export function DiscoverGuestHero({ productLine, onSignup, onLogin, onUniversePress }: Props) {
  const { t } = useTranslation();
  // The line is part of the key, here and in the hero and mission texts below, so a new product
  // line needs all three messages.
  const universe = t(`universe.${productLine}`);
  return (
    <View style={styles.hero}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`${universe}, changer d’univers`}
        scaleTo={0.96}
        onPress={onUniversePress}
        style={styles.universe}
      >
        <View style={styles.universePill}>
          <KorvelText variant="caption" style={styles.white}>
            {universe}
          </KorvelText>
          <Icon name="chevron-down" size={14} color={BUTTON_YELLOW} />
        </View>
      </PressableSpring>
      <View style={styles.brand}>
        <KorvelSymbol size={64} variant="master" tone="white" />
        <KorvelWordmark width={130} onDark />
        <PolePill productLine={productLine} />
      </View>
      <View style={styles.copy}>
        <KorvelText variant="hero" accessibilityRole="header" style={styles.title}>
          {t(`discover.hero.${productLine}`)}
        </KorvelText>
        <KorvelText style={styles.sub}>{t(`discover.mission.${productLine}`)}</KorvelText>
      </View>
      <View style={styles.buttons}>
        <PressableSpring accessibilityRole="button" haptic onPress={onSignup} style={styles.signup}>
          <KorvelText variant="section" style={styles.signupText}>
            {t('discover.createAccount')}
          </KorvelText>
        </PressableSpring>
        <PressableSpring accessibilityRole="button" onPress={onLogin} style={styles.login}>
          <KorvelText variant="caption" style={styles.white}>
            {t('discover.hasAccount')}
          </KorvelText>
        </PressableSpring>
      </View>
    </View>
  );
}

/**
 * The whites and greys are fixed and the hero paints no background, so it needs a dark one behind
 * it. The universe's press area is at least TOUCH_TARGET high, while the pill drawn inside it may
 * be lower. The buttons stretch because the hero centres its children, which would otherwise be as
 * narrow as their text.
 */
const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.lg },
  universe: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  universePill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.06)',
  },
  white: { color: '#FFFFFF' },
  brand: { alignItems: 'center', gap: spacing.sm },
  pole: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  copy: { alignItems: 'center', gap: spacing.sm },
  title: { color: '#FFFFFF', textAlign: 'center' },
  sub: { maxWidth: 340, color: '#D4D4D4', textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: spacing.xs },
  signup: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 54,
    borderRadius: radius.pill,
    backgroundColor: BUTTON_YELLOW,
  },
  signupText: { color: '#07100C' },
  login: { alignItems: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET },
});
