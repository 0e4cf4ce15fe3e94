/*
 * Covers the place of the video with a message and two buttons, one to try again and one to open
 * the source. It decides nothing itself: both presses go straight to the parent, which must
 * replace this panel once the video plays.
 */
import { StyleSheet, View } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { ReelText } from '../ReelText';
import { reelsTheme } from '../reelsTheme';

const { color, radius } = reelsTheme;

/**
 * The handler is wrapped so that it runs without the press event, as its type promises.
 */
function FailureButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <PressableSpring accessibilityRole="button" scaleTo={0.96} haptic onPress={() => onPress()} style={styles.button}>
      <ReelText type="kicker" style={styles.label}>
        {label}
      </ReelText>
    </PressableSpring>
  );
}

/** In place of a video that can't be played. */
export function ReelFailure({ onRetry, onOpenSource }: { onRetry: () => void; onOpenSource: () => void }) {
  // The message has the alert role, so that screen readers can announce it when it appears.
  const { t } = useTranslation();
  return (
    <View style={styles.panel}>
      <ReelText type="name" accessibilityRole="alert" style={styles.text}>
        {t('reels.error.unavailable')}
      </ReelText>
      <View style={styles.buttons}>
        <FailureButton label={t('reels.error.retry')} onPress={onRetry} />
        <FailureButton label={t('reels.openSource')} onPress={onOpenSource} />
      </View>
    </View>
  );
}

/**
 * The panel fills its parent, yet box-none lets touches outside the buttons through to what lies
 * beneath. The side padding takes 164 in all, which leaves 226 on a screen 390 wide, so the
 * buttons are allowed to wrap when both do not fit on one line.
 */
const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 18,
    // Clear of the bars above and below, and of the buttons at the right edge.
    paddingTop: 60,
    paddingBottom: 130,
    paddingHorizontal: 82,
    pointerEvents: 'box-none',
  },
  text: { fontSize: 16, letterSpacing: -0.2, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  button: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: color.amberLine,
    borderRadius: radius.sm,
  },
  label: { color: color.amber, fontSize: 12, letterSpacing: 1.4, textTransform: 'uppercase' },
});
