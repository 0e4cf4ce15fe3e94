import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Pressable, StyleSheet, View } from 'react-native';
import { type PassingNotice, passingNotice } from '@/core/passingNotice';
import { createStore } from '@/core/store';
import { useTranslation } from '@/i18n/LocaleProvider';
import { Entrance } from '@/motion/Entrance';
import { korvelMotion } from '@/motion/tokens';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { isInForeground, onForegroundChange } from '@/platform/foreground';
import { boxShadow } from './boxShadow';
import { Icon } from './Icon';
import { KorvelText } from './KorvelText';
import { radius, shadows, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** After the page or sheet whose command is told has left. */
const ENTERING = { ms: korvelMotion.duration.toast, delay: korvelMotion.duration.slow, fromY: 12 };

/** Time to notice it, and to read it slowly. */
const readingTime = ({ title, message = '' }: PassingNotice): number => 3000 + 60 * (title.length + message.length);

const places = createStore<readonly number[]>([]);
let made = 0;

/** A place that was made later lies inside or above the earlier ones. */
function useIsInFront(): boolean {
  const [place] = useState(() => ++made);
  const isOnScreen = useIsOnScreen();
  useLayoutEffect(() => {
    if (!isOnScreen) return;
    places.set([...places.get(), place]);
    return () => places.set(places.get().filter(other => other !== place));
  }, [place, isOnScreen]);
  return useSyncExternalStore(places.subscribe, () => Math.max(...places.get()) === place);
}

function Notice({ notice }: { notice: PassingNotice }) {
  const { title, message } = notice;
  const { t } = useTranslation();
  const colors = useThemeColors();
  const reduced = useReducedMotion();
  const [isHeld, setHeld] = useState(false);

  const isSeen = useSyncExternalStore(onForegroundChange, isInForeground);
  useEffect(() => {
    if (isHeld || !isSeen) return;
    const timer = setTimeout(() => passingNotice.set(undefined), readingTime(notice));
    return () => clearTimeout(timer);
  }, [notice, isHeld, isSeen]);
  // Browsers announce the status, phones don't.
  useEffect(
    () => AccessibilityInfo.announceForAccessibility([title, message].filter(Boolean).join('. ')),
    [title, message],
  );

  const hold = () => setHeld(true);
  const release = () => setHeld(false);
  return (
    <Entrance entering={ENTERING} atOnce={reduced} style={styles.entrance}>
      <View
        onPointerEnter={hold}
        onPointerLeave={release}
        style={[styles.notice, { backgroundColor: colors.surface, borderColor: colors.borderStrong }]}
      >
        <Icon name="checkmark-circle" size={22} color={colors.success} />
        <View style={styles.texts}>
          <KorvelText style={[styles.title, { color: colors.text }]}>{title}</KorvelText>
          {message ? (
            <KorvelText style={[styles.message, { color: colors.textSecondary }]}>{message}</KorvelText>
          ) : null}
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          onFocus={hold}
          onBlur={release}
          onPress={() => passingNotice.set(undefined)}
          style={styles.close}
        >
          <Icon name="close" size={18} color={colors.textSecondary} />
        </Pressable>
      </View>
    </Entrance>
  );
}

/**
 * Where passing notices appear: at the bottom of the view that this is rendered in, as its first child. Every window has
 * one, and so has whatever lies above a bar. Only the one in front shows the notice.
 */
export function PassingNotices({ bottom = 0 }: { bottom?: number }) {
  const isInFront = useIsInFront();
  const notice = useSyncExternalStore(passingNotice.subscribe, passingNotice.get);
  return (
    // Always there: screen readers announce only what is added to a status.
    <View role="status" style={[styles.place, { bottom: bottom + spacing.md }]}>
      {isInFront && notice && <Notice key={notice.id} notice={notice} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: spacing.md,
    left: spacing.md,
    zIndex: 30, // above a pushed screen
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  entrance: { maxWidth: '100%' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    maxWidth: 480,
    paddingLeft: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.lg,
    ...boxShadow({ ...shadows.card, shadowOpacity: 0.5, shadowRadius: 24 }),
  },
  texts: { flexShrink: 1, paddingVertical: spacing.md },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
  message: { fontSize: 14, lineHeight: 20 },
  close: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, minHeight: TOUCH_TARGET },
});
