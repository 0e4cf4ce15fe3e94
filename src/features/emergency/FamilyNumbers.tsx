/*
 * Reads a child's emergency numbers and lists the people to call. Guardians and other contacts are
 * merged into one shape, so a single row layout serves both. The state of the source decides what
 * stands above the rows: a banner with a retry, a spinner, or a line saying that there are no
 * numbers.
 */
import { StyleSheet, View } from 'react-native';
import { isPhoneNumber } from '@/core/parse';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { openPhone } from '@/platform/links';
import { emergencyNumbers } from '@/services/guardians/emergencyNumbers';

interface Props {
  childUid: string;
  childName: string;
}

/** Whom to call when a child is hurt: the guardians first. Reads when it appears. */
export function FamilyNumbers({ childUid, childName }: Props) {
  const { text } = useThemeColors();
  const source = useLatest(emergencyNumbers.read, childUid);
  // Empty lists stand in while there is no value. They look the same as a child without contacts,
  // which is why the "Aucun numéro" line also waits for the ready status.
  const { guardians, contacts } = loadedValue(source) ?? { guardians: [], contacts: [] };
  // Guardians are spread first, and that alone sets the order on screen. Their rows are keyed by
  // email, those of the contacts by id. An empty phone keeps its row, as in "Responsable · numéro
  // manquant", and the call button appears only if isPhoneNumber accepts the number.
  const people = [
    ...guardians.map(({ email, name, phone }) => ({ key: email, name, phone, relation: 'Responsable' })),
    ...contacts.map(({ id, name, phone, relation }) => ({ key: id, name, phone, relation })),
  ];
  return (
    <View role="list" aria-label={`Contacts d’urgence de ${childName}`} style={styles.list}>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <ListSpinner />}
      {source.status === 'ready' && people.length === 0 && (
        <KorvelText muted>Aucun numéro. Demandez aux parents d’ajouter le leur dans Korvel.</KorvelText>
      )}
      {people.map(({ key, name, phone, relation }) => (
        <View key={key} role="listitem" style={styles.person}>
          <View style={styles.texts}>
            <KorvelText style={[styles.name, { color: text }]}>{name}</KorvelText>
            <KorvelText variant="caption">
              {[relation, phone || 'numéro manquant'].filter(Boolean).join(' · ')}
            </KorvelText>
          </View>
          {isPhoneNumber(phone) && (
            <KorvelButton
              size="sm"
              icon="call"
              label="Appeler"
              accessibilityLabel={`Appeler ${name}`}
              onPress={() => openPhone(phone)}
            />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The texts take the free width, so the call buttons line up at the right.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
