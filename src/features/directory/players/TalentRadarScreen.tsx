/*
 * Ranks players from the directory and lists the ones that score as emerging talents.
 * usePlayersDirectory supplies the users, findTalents passes them with derived signals to
 * buildTalentRadar, and each resulting entry is joined back to its player. TalentCard then shows
 * the tier and reasons above the ordinary player row. The ranking runs on the device over the
 * loaded users, and is redone only when those users or the viewer's city change.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { buildTalentRadar, type TalentRadarEntry, talentRadarTierLabel } from '@/core/scoring/talentRadar';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { PlayerRowCard } from './PlayerRowCard';
import { pulseProxies } from './pulseProxies';
import { usePlayersDirectory } from './usePlayersDirectory';

interface Props {
  viewer: User;
  onBack: () => void;
  onSelectPlayer: (player: PublicUser) => void;
}

/**
 * Pairs a radar entry, which carries just a player's uid, with the full record that the row and
 * the press handler need.
 */
interface Talent {
  entry: TalentRadarEntry;
  player: PublicUser;
}

/**
 * Limits spread into the options of buildTalentRadar. They sit outside the function so that both
 * can be tuned in one place.
 */
const LISTED = { max: 25, minScore: 48 };

function findTalents(players: readonly PublicUser[], viewerCity?: string): Talent[] {
  // An index by uid, so that each entry finds its player without searching the whole list again.
  const byUid = new Map(players.map(player => [player.uid, player]));
  // pulseProxies derives further inputs from the same players. flatMap both joins and filters: an
  // entry whose uid is not in the map yields an empty array and disappears, and the other entries
  // keep the radar's order.
  return buildTalentRadar({ players, ...pulseProxies(players), viewerCity, ...LISTED }).flatMap(entry => {
    const player = byUid.get(entry.playerUid);
    return player ? [{ entry, player }] : [];
  });
}

/**
 * Defined outside the component, so List gets the same function on every render.
 */
const keyOf = ({ player }: Talent) => player.uid;

/** Among the newest players, those who make progress before others notice them. */
export function TalentRadarScreen({ viewer: { city }, onBack, onSelectPlayer }: Props) {
  const { source, users } = usePlayersDirectory();
  // Stays undefined while the users are not there yet, which keeps "loading" apart from an empty
  // radar. The header leaves out its count in that state, while an empty array shows a count of 0.
  const talents = useMemo(() => users && findTalents(users, city), [users, city]);
  // The radar looks at the first page only.
  const { more: _more, ...firstPage } = { more: undefined, ...source };
  return (
    <TabScreenShell
      flat
      caption="Scouting"
      title="Radar talents"
      subtitle="Profils émergents avant qu’ils soient trop visibles"
      left={<ScreenBackButton onPress={onBack} />}
    >
      <List
        source={firstPage}
        rows={talents}
        keyOf={keyOf}
        gap={spacing.lg}
        header={
          <KorvelSurface variant="module" style={styles.card}>
            <KorvelText variant="eyebrow" accent>
              Exclusivité Korvel
            </KorvelText>
            <KorvelText muted>D’après l’activité, la disponibilité et la vérification des joueurs.</KorvelText>
            {talents && (
              <KorvelText variant="caption">{`${formatCount(talents.length, 'profil')} sur le radar`}</KorvelText>
            )}
          </KorvelSurface>
        }
        empty={
          <ListEmptyPanel
            icon="star-four-points"
            title="Radar calme"
            subtitle="Pas encore assez de signaux émergents dans l’annuaire."
          />
        }
        renderRow={talent => <TalentCard {...talent} onPress={onSelectPlayer} />}
      />
    </TabScreenShell>
  );
}

/**
 * The score appears twice: in the tier label, and in the row below as the scouting score with the
 * headline as its label.
 */
function TalentCard({ entry, player, onPress }: Talent & { onPress: (player: PublicUser) => void }) {
  const { accentSoft } = useThemeColors();
  // The headline is joined in front of the reasons on a single line that is cut off when too long,
  // so it is the last part to be lost.
  const { tier, score, headline, reasons } = entry;
  return (
    <View style={styles.talent}>
      <View style={styles.line}>
        <KorvelText variant="caption" accent style={[styles.tier, { backgroundColor: accentSoft }]}>
          {`${talentRadarTierLabel(tier)} · ${score}%`}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={styles.reasons}>
          {[headline, ...reasons].join(' · ')}
        </KorvelText>
      </View>
      <PlayerRowCard user={player} onPress={onPress} scoutingScore={score} scoutingLabel={headline} />
    </View>
  );
}

/**
 * `reasons` takes the width left by the tier label. `overflow: 'hidden'` clips the label's
 * background to its rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg },
  talent: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  tier: { paddingHorizontal: spacing.sm, paddingVertical: 2, overflow: 'hidden', borderRadius: radius.pill },
  reasons: { flex: 1 },
});
