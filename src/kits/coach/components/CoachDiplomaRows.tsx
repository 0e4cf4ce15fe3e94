/*
 * Draws a coach's diplomas as rows, with the institution under the name and the state of
 * verification at the right.
 */
import { StyleSheet, View } from 'react-native';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { Icon } from '@/design/Icon';
import { spacing } from '@/design/tokens';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';

/**
 * `NonNullable` takes away the absent case, so the caller deals with a missing list before drawing
 * the rows.
 */
type Diplomas = NonNullable<UserProfileDetails['diplomas_list']>;

/**
 * The rows come without a wrapper: the parent lays them out, and an empty list draws nothing. `id`
 * is the key, so it must be unique in the list.
 */
export function CoachDiplomaRows({ diplomas }: { diplomas: Readonly<Diplomas> }) {
  const { accentInk } = useCoachTokens();
  return diplomas.map(({ id, name, institution, verified }) => (
    <View key={id} style={styles.row}>
      <Icon name="school" size={20} color={accentInk} />
      <View style={styles.names}>
        <CoachText style={styles.name}>{name}</CoachText>
        <CoachText variant="caption" muted>
          {institution}
        </CoachText>
      </View>
      <CoachText variant="caption" accent={verified} muted={!verified}>
        {verified ? 'Vérifié' : 'À vérifier'}
      </CoachText>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  names: { flex: 1 },
  name: { fontWeight: '700' },
});
