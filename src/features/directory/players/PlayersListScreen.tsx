import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { foldText } from '@/core/text';
import { useDebounced } from '@/core/useDebounced';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PictureOr } from '@/kits/player/card/PlayerPicture';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  onBack: () => void;
  onSelectPlayer: (player: PublicUser) => void;
  initialQuery?: string;
  /** Lists the people of this club only. */
  clubId?: string;
}

async function search(query: string, clubId?: string): Promise<PublicUser[]> {
  if (!clubId) return usersService.listPlayers(query);
  const wanted = foldText(query);
  return (await usersService.listMembersByClubId(clubId)).filter(person =>
    foldText(person.display_name).includes(wanted),
  );
}

/** Players by name. */
export function PlayersListScreen({ onBack, onSelectPlayer, initialQuery = '', clubId }: Props) {
  const [query, setQuery] = useState(initialQuery);
  const players = useLatest(search, useDebounced(query), clubId);
  return (
    <PageFrame title={clubId ? 'Effectif' : 'Joueurs'} onBack={onBack}>
      <List
        source={players}
        rows={loadedValue(players)}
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
        renderRow={player => <PlayerRow player={player} onPress={() => onSelectPlayer(player)} />}
      />
    </PageFrame>
  );
}

function PlayerRow({ player, onPress }: { player: PublicUser; onPress: () => void }) {
  const { surface, surfaceMuted, border } = useThemeColors();
  const { display_name: name, avatar_url, city, profile } = player;
  const [initial = ''] = name.trim();
  return (
    <PressableSpring
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, { backgroundColor: surface, borderColor: border }]}
    >
      <View style={[styles.photo, { backgroundColor: surfaceMuted }]}>
        <PictureOr
          uri={avatar_url}
          style={styles.picture}
          fallback={
            <KorvelText variant="section" accent aria-hidden>
              {initial.toUpperCase()}
            </KorvelText>
          }
        />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section" numberOfLines={1}>
          {name}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1}>
          {[profile.position, profile.category, city].filter(Boolean).join(' · ')}
        </KorvelText>
      </View>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row' },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    overflow: 'hidden',
    borderRadius: 24,
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1 },
});
