/** No screen uses this yet. */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { FilledIcon } from '@/design/FilledIcon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * What one page of the introduction shows. All its texts are replaced together when the place
 * changes.
 */
interface Step {
  icon: IconName;
  /**
   * Also the React key of the step's dot, so no two steps may share one.
   */
  badge: string;
  /**
   * Carries its own number, which has to be changed by hand when steps are moved. It also names
   * the dialog for assistive technology.
   */
  title: string;
  description: string;
}

/**
 * The type demands at least one step, which makes STEPS[0] a Step for the compiler and lets it
 * serve as the fallback below. The number of dots and the last step follow from the length, so a
 * step can be added here alone.
 */
const STEPS: readonly [Step, ...Step[]] = [
  {
    icon: 'star',
    badge: 'IDENTITÉ SPORTIVE',
    title: '1. Personnalise ta carte joueur',
    description:
      'Définis ton poste, ton pied fort et booste ta note globale (OVR) au fil des entraînements et des matchs.',
  },
  {
    icon: 'handshake',
    badge: 'VIE D’ÉQUIPE',
    title: '2. Rejoins ton club ou équipe',
    description:
      'Accède aux convocations du coach, au tableau noir tactique et aux sessions d’entraînement du vestiaire.',
  },
  {
    icon: 'car',
    badge: 'LOGISTIQUE FACILE',
    title: '3. Matchs & Covoiturage Korvel',
    description: 'Synchronise ton calendrier en 1 clic et organise tes trajets sécurisés entre coéquipiers et parents.',
  },
];

interface Props {
  visible: boolean;
  /**
   * Reached from the dialog's own closing, from the skip button and from the main button on the
   * last step. The parent must then set visible to false, because nothing in here hides the
   * dialog.
   */
  onDismiss: () => void;
}

/** Three steps that introduce a new member of a team to the application. It reopens where it was closed. */
export function CoachOnboardingModal({ visible, onDismiss }: Props) {
  const colors = useThemeColors();
  // Counts from 0. It belongs to this component and not to the dialog, so it lasts while the
  // parent keeps the component mounted, whatever visible says.
  const [place, setPlace] = useState(0);
  const { icon, badge, title, description } = STEPS[place] ?? STEPS[0];
  // With three steps this is true at place 2. The main button then dismisses instead of adding 1,
  // so the place can't run past the end: 0, 1, 2, closed. The skip button goes away too, as it
  // would do the same as the main one.
  const isLast = place === STEPS.length - 1;
  return (
    <AnimatedDialogShell visible={visible} onClose={onDismiss} accessibilityLabel={title}>
      <View style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
          <KorvelText variant="eyebrow" accent>
            {badge}
          </KorvelText>
        </View>
        <View style={[styles.tile, { backgroundColor: colors.accentSoft }]}>
          <FilledIcon name={icon} size={32} color={accentInk(colors.accent, colors)} />
        </View>
        <KorvelText variant="title" accessibilityRole="header" style={styles.centred}>
          {title}
        </KorvelText>
        <KorvelText muted style={styles.centred}>
          {description}
        </KorvelText>
        <View aria-hidden style={styles.dots}>
          {STEPS.map((step, index) => (
            <View
              key={step.badge}
              style={[
                styles.dot,
                index === place
                  ? [styles.current, { backgroundColor: colors.accent }]
                  : { backgroundColor: colors.borderStrong },
              ]}
            />
          ))}
        </View>
        <KorvelButton
          label={isLast ? 'C’est parti !' : 'Étape suivante →'}
          onPress={isLast ? onDismiss : () => setPlace(place + 1)}
          style={styles.wide}
        />
        {!isLast && (
          <PressableSpring accessibilityRole="button" onPress={onDismiss} style={styles.skip}>
            <KorvelText variant="caption">Passer l’introduction</KorvelText>
          </PressableSpring>
        )}
      </View>
    </AnimatedDialogShell>
  );
}

/**
 * The current dot takes its width of 24 from the later style, which overrides the 8 of an ordinary
 * dot. With two gaps of 6 the row measures 24 + 8 + 8 + 12 = 52 at each step, so it doesn't shift
 * as the place moves.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.xl,
    borderWidth: 1,
    borderRadius: radius.xl,
  },
  badge: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: radius.pill },
  tile: { alignItems: 'center', justifyContent: 'center', width: 72, height: 72, borderRadius: radius.pill },
  centred: { textAlign: 'center' },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  current: { width: 24 },
  wide: { alignSelf: 'stretch' },
  skip: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.lg },
});
