/*
 * Lists what is known about a player as labelled rows, identity first and contacts last. Facts
 * without a value are dropped before rendering, and a short note replaces the card when none
 * remain. No access check happens here: whatever contact fields the record carries are displayed,
 * so the caller must pass a record already reduced to what the viewer may see.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { strongFootLabel } from '../playerLabels';

/**
 * Builds the full table in display order, then keeps the rows that have a value, so a new fact
 * needs just one more entry with its own label.
 */
function factsOf({ city, profile, phone, email, other_contact }: PublicUser) {
  const { position, category, level, strong_foot, height_cm, weight_kg, years_experience: years = 0 } = profile;
  // A height, weight or experience of 0 counts as unknown. Such values become undefined before the
  // unit is added, as "0 cm" would be a non-empty string and pass the filter below. A height of
  // 180 gives "180 cm".
  const facts: [label: string, icon: IconName, value: string | undefined][] = [
    ['Poste', 'football', position],
    ['Catégorie', 'people', category],
    ['Niveau', 'trophy', level],
    ['Pied fort', 'walk', strongFootLabel(strong_foot)],
    ['Taille', 'shirt', height_cm ? `${height_cm} cm` : undefined],
    ['Poids', 'person', weight_kg ? `${weight_kg} kg` : undefined],
    ['Ville', 'location', city],
    ['Expérience', 'time', years > 0 ? formatCount(years, 'an') : undefined],
    ['Téléphone', 'call', phone],
    ['E-mail', 'mail', email],
    ['Autre contact', 'globe', other_contact],
  ];
  // Drops empty strings as well as undefined, so a cleared city leaves no blank row.
  return facts.filter(([, , value]) => value);
}

/** The contacts are those that the viewer may see. */
export function PlayerIdentityDetails({ player }: { player: PublicUser }) {
  const { surfaceMuted, accentSoft, border, text } = useThemeColors();
  const ink = useAccentInk();
  const facts = factsOf(player);
  if (facts.length === 0) return <KorvelText muted>Identité sportive non renseignée</KorvelText>;
  // Labels act as keys and so must stay unique. The rule is drawn above each row but the first,
  // which puts lines between the rows and none at the edges of the card, however many facts were
  // dropped.
  return (
    <View style={[styles.card, { backgroundColor: surfaceMuted }]}>
      {facts.map(([label, icon, value], place) => (
        <View key={label} accessible style={[styles.row, place > 0 && [styles.ruled, { borderTopColor: border }]]}>
          <View style={[styles.plate, { backgroundColor: accentSoft }]}>
            <Icon name={icon} size={18} color={ink} />
          </View>
          <View style={styles.texts}>
            <KorvelText variant="caption">{label}</KorvelText>
            <KorvelText selectable style={[styles.value, { color: text }]}>
              {value}
            </KorvelText>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.md, borderRadius: radius.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  plate: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  texts: { flex: 1 },
  value: { fontWeight: '700' },
});
