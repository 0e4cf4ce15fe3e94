/*
 * Explains sharing a ride in three fixed steps and ends with two buttons, one to sign up as a
 * passenger and one to open the rides. The steps are plain text and cannot be pressed; only the
 * buttons act, each through its own callback. The panel keeps no state and loads nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';

/**
 * Shown in this order, which is the order the user follows. The title is also the key, so no two
 * steps may share one.
 */
const STEPS: readonly { icon: IconName; title: string; body: string }[] = [
  {
    icon: 'calendar',
    title: 'Choisissez un événement',
    body: 'Match, entraînement ou détection de votre calendrier.',
  },
  { icon: 'car', title: 'Trouvez un conducteur', body: 'Consultez les trajets proposés par vos coéquipiers.' },
  {
    icon: 'checkmark-circle',
    title: 'Réservez votre place',
    body: 'Inscription en un clic. Le conducteur est notifié.',
  },
];

/**
 * Both are required, as both buttons are drawn in any case; the panel does no navigation itself.
 */
interface Props {
  onOpenCarpool: () => void;
  onReserveAsPassenger: () => void;
}

/** Leads from the shop to the rides that teammates share. */
export function ShopCarpoolServicePanel({ onOpenCarpool, onReserveAsPassenger }: Props) {
  const ink = useAccentInk();
  return (
    <View style={styles.panel}>
      <View>
        <KorvelText variant="section">Covoiturage équipe</KorvelText>
        <KorvelText muted>
          Inscrivez-vous comme passager pour vos déplacements club. Gratuit entre coéquipiers.
        </KorvelText>
      </View>
      {STEPS.map(({ icon, title, body }) => (
        <KorvelSurface key={title} variant="module" style={styles.step}>
          <Icon name={icon} size={22} color={ink} />
          <View style={styles.texts}>
            <KorvelText variant="section">{title}</KorvelText>
            <KorvelText muted>{body}</KorvelText>
          </View>
        </KorvelSurface>
      ))}
      <KorvelButton icon="car" label="S'inscrire comme passager" onPress={onReserveAsPassenger} />
      <KorvelButton variant="ghost" icon="chevron-forward" label="Ouvrir le covoiturage" onPress={onOpenCarpool} />
    </View>
  );
}

/**
 * The texts take the width the icon leaves, and minWidth 0 lets a long body wrap there rather than
 * push past the edge.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.md, marginTop: spacing.md },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, minWidth: 0 },
});
