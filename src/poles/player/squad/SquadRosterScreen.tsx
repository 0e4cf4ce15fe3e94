/*
 * Lists the players of one club on a page with a search field in the list's header. The members
 * are read through useLatest and reduced to players; typing then filters the loaded rows in
 * memory, without another read.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { playersAmong } from '@/core/clubs/affiliation';
import { foldText } from '@/core/text';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { PlayerRowCard } from '@/features/directory/players/PlayerRowCard';

/**
 * Without a club it answers with an empty list and makes no request, so the page shows its empty
 * text rather than an error. Defined outside the component, it stays the same function on every
 * render.
 */
const readSquad = async (clubId?: string): Promise<PublicUser[]> =>
  clubId ? playersAmong(await usersService.listMembersByClubId(clubId)) : [];

/** The players of one's own club. */
export function SquadRosterScreen({ clubId, onBack }: { clubId?: string; onBack: () => void }) {
  const [query, setQuery] = useState('');
  const squad = useLatest(readSquad, clubId);
  // Names go through the same foldText as the query, so both sides are compared in one form. When
  // nothing is left to seek, includes matches every name and the whole squad is shown.
  const sought = foldText(query);
  return (
    <PageFrame title="Effectif" onBack={onBack}>
      <List
        source={squad}
        rows={loadedValue(squad)?.filter(({ display_name }) => foldText(display_name).includes(sought))}
        keyOf={({ uid }) => uid}
        header={
          <View style={styles.search}>
            <SearchBar embedded placeholder="Rechercher un joueur…" value={query} onChangeText={setQuery} />
          </View>
        }
        empty={
          <KorvelText muted style={styles.empty}>
            Aucun joueur trouvé.
          </KorvelText>
        }
        renderRow={player => <PlayerRowCard user={player} />}
      />
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row' },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
});
