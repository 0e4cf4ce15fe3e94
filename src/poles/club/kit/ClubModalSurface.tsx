/*
 * Shows a sheet over a dimmed and blurred backdrop and fades it in and out. The owner controls it
 * through `visible`; a request to close is only passed on to onClose. One animated opacity drives
 * the backdrop, the blur and the sheet, so they appear and vanish together. Rendering continues
 * after `visible` turns false until the fade has ended, and during that time the sheet takes no
 * touches.
 */
import { BlurView } from 'expo-blur';
import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ABOVE_BACKDROP, ModalWindow } from '@/motion/ModalWindow';
import { SheetHandle } from '@/motion/SheetHandle';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { clubChrome, clubRadius, clubShadow, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

const FADE = { ms: korvelMotion.duration.modal };

interface Props {
  visible?: boolean;
  /** The sheet stays until its owner turns `visible` off. */
  onClose?: () => void;
  /**
   * Serves as the window's label and as the heading. An empty title shows no heading.
   */
  title?: string;
}

export function ClubModalSurface({ visible = false, onClose, title, children }: PropsWithChildren<Props>) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const opacity = useAnimatedValue(0);
  const isPresent = usePresence(visible, {
    enter: [{ value: opacity, to: 1, pace: FADE }],
    exit: [{ value: opacity, to: 0, pace: FADE }],
    atOnce: useReducedMotion(),
  });
  // This return has to stay below the hooks: leaving earlier would change how many run between
  // renders, which React does not allow.
  if (!isPresent) return null;

  // The top margin adds the safe area to a fixed gap, so a tall sheet stops short of the screen's
  // top. The bottom padding takes the larger of the two values rather than their sum, so it is at
  // least clubSpace.xxl on screens without a bottom inset.
  const insets = { marginTop: top + clubSpace.xxxl, paddingBottom: Math.max(bottom, clubSpace.xxl) };
  return (
    <ModalWindow
      label={title}
      closeLabel={t('common.close')}
      backdropColor={tokens.scrim}
      backdropOpacity={opacity}
      onRequestClose={() => onClose?.()}
    >
      <Animated.View style={[styles.blur, { opacity }]}>
        <BlurView tint="dark" intensity={28} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[ABOVE_BACKDROP, styles.sheet, insets, { opacity }, !visible && styles.leaving]}>
        <View style={styles.handle}>
          <SheetHandle color={tokens.borderStrong} />
        </View>
        {title ? (
          <ClubText variant="h3" accessibilityRole="header">
            {title}
          </ClubText>
        ) : null}
        {children}
      </Animated.View>
    </ModalWindow>
  );
}

/**
 * `blur` lies over the backdrop and lets touches through to it. On the sheet, flexShrink lets tall
 * content give way to the space available, and maxWidth with alignSelf keeps it centred on wide
 * screens.
 */
const stylesOf = clubStyles(tokens => ({
  blur: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  sheet: {
    ...clubShadow.lift,
    flexShrink: 1,
    alignSelf: 'center',
    gap: clubSpace.md,
    width: '100%',
    maxWidth: clubChrome.tabletBreakpoint,
    paddingHorizontal: clubSpace.lg,
    paddingTop: clubSpace.sm,
    borderTopWidth: 1,
    borderColor: tokens.border,
    borderTopLeftRadius: clubRadius.xxl,
    borderTopRightRadius: clubRadius.xxl,
    backgroundColor: tokens.raised,
  },
  // The second tap of a double tap must not land on a sheet that is fading.
  leaving: { pointerEvents: 'none' },
  handle: { alignItems: 'center' },
}));
