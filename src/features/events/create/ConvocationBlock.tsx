/*
 * Lets the user choose who is convoked, by whole teams or member by member, and shows the
 * resulting count. The choice lives in the ConvocationState passed in, along with the club's data
 * and its load status; a press calls one of its toggles and the new state comes back down as
 * props. The caller supplies the chips, entries, list and text as components, so the same logic
 * can serve several designs.
 */
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isGeneralSquad, type Team } from '@/core/records/team';
import { useAppTheme } from '@/core/session/useProductLine';
import type { KorvelTextProps } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { ConvocationState } from './useConvocation';
import { useMemberSearch } from './useMemberSearch';

export interface Choice {
  chosen: boolean;
  onPress: () => void;
}

/** The components that each look of the form supplies to the block. */
export interface ConvocationLook {
  Text: ComponentType<KorvelTextProps>;
  ModeChip: ComponentType<Choice & { label: string }>;
  /**
   * players can be 0: an ordinary team without players is still offered.
   */
  TeamEntry: ComponentType<Choice & { team: Team; players: number }>;
  MemberEntry: ComponentType<Choice & { name: string; photoUrl?: string }>;
  /** The container of the entries. */
  List: ComponentType<{ children: ReactNode }>;
}

interface Props {
  convocation: ConvocationState;
  look: ConvocationLook;
}

/** How many will be convoked, once the club is read. */
export function ConvokedCount({ convocation: { load, countLine }, look: { Text } }: Props) {
  // The count is held back until the club's load is over, and a failed load offers a retry in its
  // place.
  if (load.status === 'loading') return <ActivityIndicator />;
  if (load.status === 'failed') return <ReadFailedBanner error={load.error} onRetry={load.reload} />;
  return (
    <Text role="status" accent style={styles.count}>
      {countLine}
    </Text>
  );
}

/** Members to tick one by one. A large club's list is partial, so a search finds the others. */
function MemberPicker({ convocation, look: { Text, MemberEntry, List } }: Props) {
  // Rows come from the search but ticks from inviteeUids, so a member stays chosen when a query
  // hides the row and a later one brings it back. toggleMember receives the whole person and not
  // just the uid, since a search can find somebody whom the partial list lacks.
  const search = useMemberSearch(convocation);
  return (
    <>
      {convocation.isPartial && (
        <View style={styles.search}>
          <SearchBar
            embedded
            placeholder="Rechercher dans tout le club…"
            value={search.query}
            onChangeText={search.setQuery}
          />
        </View>
      )}
      <List>
        {search.rows.map(person => (
          <MemberEntry
            key={person.uid}
            name={person.display_name}
            photoUrl={person.avatar_url}
            chosen={convocation.inviteeUids.includes(person.uid)}
            onPress={() => convocation.toggleMember(person)}
          />
        ))}
      </List>
      {search.isSearching && <ActivityIndicator />}
      <ReadFailedBanner error={search.error} onRetry={search.retry} />
      {search.findsNobody && (
        <Text role="status" muted>
          Aucun résultat sous ce nom.
        </Text>
      )}
    </>
  );
}

/** Whole teams, or members picked by hand. */
export function ConvocationBlock({ convocation, look }: Props) {
  const { t } = useTranslation();
  const { isWoman } = useAppTheme();
  const { Text, ModeChip, TeamEntry, List } = look;
  // The filter below drops a general squad without players unless it is the sole entry. With a
  // general squad at 0 and another team at 0, only the other team is listed; with the general
  // squad alone at 0, it stays, so the list is not left blank.
  const { mode, teamIds, members, isPartial } = convocation;
  // Whoever has no team yet is in the general squad, which is of no use to others.
  const entries = convocation.entries.filter(
    ({ team, players }, _, all) => players > 0 || all.length === 1 || !isGeneralSquad(team),
  );
  const hint = (text: string) => (
    <Text variant="caption" muted>
      {text}
    </Text>
  );
  // Placed after the hooks, which have to run on each render whether or not there is a club.
  if (!convocation.clubId) return hint(t('coach.event.create.noClubHint'));
  // The mode chips wait until the club is read. In manual mode the picker also appears for a
  // partial list with no members loaded, because its search may still find some; a complete list
  // without members shows no picker. The count closes the block in either mode and brings the
  // spinner or the retry with it.
  return (
    <>
      {convocation.isRead && (
        <View style={styles.modes}>
          {(['teams', 'manual'] as const).map(each => (
            <ModeChip
              key={each}
              label={t(`coach.event.create.${each}Mode`)}
              chosen={mode === each}
              onPress={() => convocation.switchConvocationMode(each)}
            />
          ))}
        </View>
      )}
      {mode === 'teams' && (
        <>
          {hint(t('coach.event.create.teamsHint'))}
          <List>
            {entries.map(({ team, players }) => (
              <TeamEntry
                key={team.id}
                team={team}
                players={players}
                chosen={teamIds.includes(team.id)}
                onPress={() => convocation.toggleTeam(team.id)}
              />
            ))}
          </List>
        </>
      )}
      {mode === 'manual' && (members.length > 0 || isPartial) && (
        <>
          {hint(t(isWoman ? 'coach.event.create.invitedWomen' : 'coach.event.create.invitedMen'))}
          <MemberPicker convocation={convocation} look={look} />
        </>
      )}
      <ConvokedCount convocation={convocation} look={look} />
    </>
  );
}

/**
 * The mode chips wrap onto a further line where the width is too small for both.
 */
const styles = StyleSheet.create({
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  search: { flexDirection: 'row' },
  count: { fontWeight: '700' },
});
