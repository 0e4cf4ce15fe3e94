/*
 * Edits the list of teams in a league that is being created. The parent owns that list: it comes
 * in as a prop, and additions and removals go back through onChange. The search text, the clubs
 * found and the actions live in useLeagueTeams, so this component only lays them out. A team is
 * either picked from the clubs found or added by its typed name alone.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import type { LeagueTeam } from './createLeague';
import { useLeagueTeams } from './useLeagueTeams';

interface Props {
  /**
   * Rows are keyed by name, so names must be distinct within the list for React to tell the rows
   * apart.
   */
  teams: readonly LeagueTeam[];
  onChange: (teams: LeagueTeam[]) => void;
  /**
   * Concerns the list as a whole, such as too few teams, and is handed to the search field because
   * that is where a team gets added.
   */
  error?: string;
}

/** The teams of a new league, chosen among the clubs, whose staff then submit results and convoke. */
export function LeagueTeams({ teams, onChange, error }: Props) {
  // As long as results is unset, neither the clubs nor the button for adding a bare name appear,
  // so a search comes first. That button also needs text that isn't blank; a search that finds no
  // club still offers it.
  const { text, setText, results, search, isSearching, addClub, addName, remove } = useLeagueTeams(teams, onChange);
  return (
    <View style={styles.block}>
      <KorvelText variant="section" accessibilityRole="header">
        {`Équipes · ${teams.length}`}
      </KorvelText>
      {teams.map(team => (
        <View key={team.name} style={styles.row}>
          <View style={styles.texts}>
            <KorvelText style={styles.name}>{team.name}</KorvelText>
            {!team.clubId && (
              <KorvelText variant="caption" muted>
                Absent de Korvel : vous saisissez ses résultats
              </KorvelText>
            )}
          </View>
          <KorvelButton
            variant="ghost"
            label="Retirer"
            accessibilityLabel={`Retirer ${team.name}`}
            onPress={() => remove(team)}
          />
        </View>
      ))}
      <Field
        kind="search"
        icon="search"
        label="Ajouter une équipe"
        placeholder="Nom ou ville du club"
        value={text}
        onChangeText={setText}
        onSubmitEditing={search}
        error={error}
      />
      <KorvelButton variant="ghost" label="Chercher le club" loading={isSearching} onPress={search} />
      {results?.map(club => (
        <View key={club.id} style={styles.row}>
          <View style={styles.texts}>
            <KorvelText style={styles.name}>{club.name}</KorvelText>
            <KorvelText variant="caption" muted>
              {club.city}
            </KorvelText>
          </View>
          <KorvelButton
            variant="secondary"
            label="Ajouter"
            accessibilityLabel={`Ajouter ${club.name}`}
            onPress={() => addClub(club)}
          />
        </View>
      ))}
      {results && text.trim() !== '' && (
        <KorvelButton variant="ghost" label={`Ajouter « ${text.trim()} » sans compte Korvel`} onPress={addName} />
      )}
    </View>
  );
}

/**
 * texts takes the width the button leaves, which keeps the buttons lined up at the end of each row
 * whatever the length of the name.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
