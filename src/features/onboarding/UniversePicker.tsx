/*
 * Lists the universes open to the current account on a full-screen layer and reports the one
 * tapped. The session supplies role, email and admin flag, `filterAccessibleUniversePoles` turns
 * these into the list, and each universe becomes a row. It stores nothing: the caller says which
 * universe is current and acts on `onChoose` or `onDismiss`.
 */
import { StyleSheet, View } from 'react-native';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import { useAuthOptional } from '@/core/session/useAuth';
import { ClosablePage } from '@/design/ClosablePage';
import { readableInk } from '@/design/colour';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import {
  filterAccessibleUniversePoles,
  type ShowcasePole,
  UNIVERSE_ACCENT,
  UNIVERSE_DESCRIPTION,
  UNIVERSE_ICON,
  universeLabel,
} from './universes';

/**
 * Serves both as the layer's label and as the visible heading.
 */
const TITLE = 'Choisissez votre univers';

/**
 * The current universe is marked by its border, its icon and its spoken label, so the mark doesn't
 * rest on colour alone. Its row stays pressable like the others.
 */
function UniverseRow({ pole, isCurrent, onPress }: { pole: ShowcasePole; isCurrent: boolean; onPress: () => void }) {
  const colors = useThemeColors();
  const accent = UNIVERSE_ACCENT[pole];
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={isCurrent ? `${universeLabel(pole)}, univers actuel` : universeLabel(pole)}
      accessibilityHint={UNIVERSE_DESCRIPTION[pole]}
      haptic
      onPress={onPress}
      style={[styles.row, { backgroundColor: colors.surface, borderColor: isCurrent ? colors.text : colors.border }]}
    >
      <View style={[styles.mark, { backgroundColor: accent }]}>
        <Icon name={UNIVERSE_ICON[pole]} size={20} color={readableInk(accent)} />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section">{universeLabel(pole)}</KorvelText>
        <KorvelText muted style={styles.description}>
          {UNIVERSE_DESCRIPTION[pole]}
        </KorvelText>
      </View>
      <Icon
        name={isCurrent ? 'checkmark-circle' : 'chevron-forward'}
        size={20}
        color={isCurrent ? colors.text : colors.textMuted}
      />
    </PressableSpring>
  );
}

interface Props {
  /**
   * If this isn't among the accessible universes, no row is marked.
   */
  current: CarouselPole;
  /**
   * Also called with the current universe when its row is tapped, so the caller must cope with a
   * choice that changes nothing.
   */
  onChoose: (pole: CarouselPole) => void;
  onDismiss: () => void;
}

/** The universes that this person may enter; all of them for a guest. */
export function UniversePicker({ current, onChoose, onDismiss }: Props) {
  // The fallback to an empty object covers the case without a session: role, email and admin flag
  // are then all undefined.
  const { profile, isAdmin } = useAuthOptional() ?? {};
  // With one universe or none, a note under the list explains why there is no other choice, worded
  // differently for the two cases.
  const poles = filterAccessibleUniversePoles({ role: profile?.role, email: profile?.email, isAdmin });
  return (
    <FullScreenLayer label={TITLE} onRequestClose={onDismiss}>
      <ClosablePage onClose={onDismiss}>
        <KorvelText variant="title" accessibilityRole="header">
          {TITLE}
        </KorvelText>
        <View style={styles.list}>
          {poles.map(pole => (
            <UniverseRow key={pole} pole={pole} isCurrent={pole === current} onPress={() => onChoose(pole)} />
          ))}
          {poles.length <= 1 && (
            <KorvelText muted>
              {poles.length === 0 ? 'Aucun univers n’est ouvert à ce compte.' : 'Ce compte n’a pas d’autre univers.'}{' '}
              Déconnectez-vous pour en choisir un autre.
            </KorvelText>
          )}
        </View>
      </ClosablePage>
    </FullScreenLayer>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  mark: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.pill },
  texts: { flex: 1 },
  description: { fontSize: 12, lineHeight: 17 },
});
