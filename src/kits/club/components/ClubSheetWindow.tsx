import { BlurView } from 'expo-blur';
import { type ComponentProps, type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ABOVE_BACKDROP, ModalWindow } from '@/design/windows/ModalWindow';
import { SheetHandle } from '@/design/windows/SheetHandle';
import { useTranslation } from '@/i18n/LocaleProvider';
import { clubChrome, clubRadius, clubShadow, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props {
  title: string | undefined;
  isLeaving: boolean;
  onClose: () => void;
  blur: number;
  backdropOpacity: Animated.Value;
  /** The animated style of the sheet's entrance and exit. */
  motion: ComponentProps<typeof Animated.View>['style'];
  /** The minimum bottom padding, used when the safe-area inset is smaller. */
  leastBottom: number;
}

/** By then the sheet's fade and spring have come to rest. */
const SETTLED_MS = 450;

/** A browser blurs the whole window again for every frame that moves, so there the blur waits for the sheet to rest. */
function useShowsBlur(isLeaving: boolean): boolean {
  const [hasSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLED_MS);
    return () => clearTimeout(timer);
  }, []);
  return Platform.OS !== 'web' || (hasSettled && !isLeaving);
}

/** A sheet of the club over a blurred pane. The parent animates it. */
export function ClubSheetWindow(props: PropsWithChildren<Props>) {
  const { title, isLeaving, onClose, blur, backdropOpacity, motion, leastBottom, children } = props;
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const insets = { marginTop: top + clubSpace.xxxl, paddingBottom: Math.max(bottom, leastBottom) };
  const showsBlur = useShowsBlur(isLeaving);
  return (
    <ModalWindow
      label={title}
      closeLabel={t('common.close')}
      backdropColor={tokens.scrim}
      backdropOpacity={backdropOpacity}
      onRequestClose={onClose}
    >
      <Animated.View style={[styles.blur, { opacity: backdropOpacity }]}>
        {showsBlur && <BlurView tint="dark" intensity={blur} style={StyleSheet.absoluteFill} />}
      </Animated.View>
      <Animated.View style={[ABOVE_BACKDROP, styles.sheet, insets, motion, isLeaving && styles.leaving]}>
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
