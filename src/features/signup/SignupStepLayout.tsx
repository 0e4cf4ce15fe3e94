/*
 * Frames a page of the sign-up in three bands: a header with the way out and the progress, a
 * scrolling column with the titles and fields, and an optional footer that stays in place below.
 * The bands share one maximum width and are centred, so they line up on a wide screen. It holds no
 * state: all it shows follows from its props and from the measures that `useAuthLayout` and
 * `BelowStatusBar` supply.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { BelowStatusBar } from '@/design/statusBarInset';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { AuthProgress } from '@/kits/auth/AuthProgress';
import { AUTH_XP, whiteAt } from '@/kits/auth/authLook';
import { useAuthLayout } from '@/kits/auth/useAuthLayout';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Caps the total given to the progress bar. The longest list that `buildSignupSteps` makes, for a
 * player who needs the parental page, has 7 pages and stays below it.
 */
const MOST_SEGMENTS = 8;

export interface SignupStepLayoutProps {
  /** From 0. */
  stepIndex: number;
  stepTotal: number;
  /**
   * Shown in capitals with the step's number, counted from 1: 'Ville' at index 4 reads "VILLE ·
   * ÉTAPE 5". Without a name the whole line goes, number included.
   */
  stepName?: string;
  title: string;
  subtitle?: string;
  /**
   * Also picks the button's look: an arrow labelled 'Retour' with it, a cross labelled 'Fermer'
   * without.
   */
  onBack?: () => void;
  /** Only without `onBack`. */
  onClose?: () => void;
  children?: ReactNode;
  /** Pinned under the scrolling column. */
  footer?: ReactNode;
}

/** The frame of every page of the sign-up. */
export function SignupStepLayout(props: SignupStepLayoutProps) {
  const { stepIndex, stepTotal, stepName, title, subtitle, onBack, onClose, children, footer } = props;
  // The inset is asked for twice: the scrolling column says whether a footer stands below it, and
  // the footer asks for its own.
  const { headerTopPad, contentMaxWidth, tabBarScrollInset } = useAuthLayout();
  const paddingTop = useContext(BelowStatusBar) ? spacing.xs : headerTopPad;
  // `onBack` wins if both are given. With neither, the button goes but its box stays, and the
  // empty box on the right matches it, which keeps the progress centred.
  const leave = onBack ?? onClose;
  // The width of a view includes its padding, so both sides are added: a content width of 400
  // gives a column of 440. In the header, `styles.header` comes later in the list, and its smaller
  // side padding wins.
  const column = [styles.column, { maxWidth: contentMaxWidth + 2 * SIDE }];
  return (
    <View style={styles.page}>
      <View style={[column, styles.header, { paddingTop }]}>
        <View style={styles.side}>
          {leave && (
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={onBack ? 'Retour' : 'Fermer'}
              haptic
              hitSlop={11}
              scaleTo={0.92}
              onPress={() => leave()}
              style={styles.side}
            >
              <View style={styles.leave}>
                <Icon name={onBack ? 'arrow-back' : 'close'} size={20} color={AUTH_XP.white} />
              </View>
            </PressableSpring>
          )}
        </View>
        <View style={styles.progress}>
          <AuthProgress stepIndex={stepIndex} stepTotal={Math.min(stepTotal, MOST_SEGMENTS)} />
        </View>
        <View style={styles.side} />
      </View>
      <FieldScroll
        style={styles.fill}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { paddingBottom: tabBarScrollInset({ stickyFooter: Boolean(footer) }) }]}
      >
        {stepName ? (
          <KorvelText variant="eyebrow" style={styles.kicker}>
            {`${stepName.toUpperCase()} · ÉTAPE ${stepIndex + 1}`}
          </KorvelText>
        ) : null}
        <KorvelText variant="title" accessibilityRole="header" style={styles.title}>
          {title}
        </KorvelText>
        {subtitle ? <KorvelText style={styles.subtitle}>{subtitle}</KorvelText> : null}
        <View style={styles.content}>{children}</View>
      </FieldScroll>
      {footer ? <View style={[column, { paddingBottom: tabBarScrollInset() }]}>{footer}</View> : null}
    </View>
  );
}

/**
 * Has to stand above `styles`, which reads it as the module loads. The component above reads it
 * only when it renders.
 */
const SIDE = 20;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AUTH_XP.black },
  fill: { flex: 1 },
  // The button's plate lines up with the fields, and its touch target reaches beyond them.
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SIDE - 3 },
  side: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  leave: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderWidth: 1,
    borderColor: AUTH_XP.border,
    borderRadius: AUTH_XP.radiusFull,
    backgroundColor: whiteAt(0.03),
  },
  progress: { flex: 1 },
  column: { alignSelf: 'center', width: '100%', paddingHorizontal: SIDE },
  kicker: { marginTop: spacing.lg, marginBottom: spacing.sm, color: AUTH_XP.gold },
  title: { color: AUTH_XP.text },
  subtitle: { marginTop: spacing.xs, color: AUTH_XP.textMuted },
  content: { gap: spacing.md, marginTop: spacing.xl },
});
