import { ScrollView, StyleSheet, View } from 'react-native';
import { fillPitchSlots, type PitchSlot } from '@/core/tactics/pitchGeometry';
import type { BenchPlayer, StadiumCell } from '@/core/tactics/stadiumCells';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PlenvistaPitchMarkings } from './PlenvistaPitchMarkings';

const DISC = 34;
const LABEL_WIDTH = 64;

interface Props {
  formation: string;
  /** By place, from the goal to the attack. */
  cells: readonly (StadiumCell | null)[];
  bench?: readonly BenchPlayer[];
  /** The surface only shows a line-up; it isn't interactive. */
  readOnly: true;
  showHeader?: boolean;
  headerTitle?: string;
}

/** A line-up on a pitch drawn to scale, with its bench, in the coach's look. */
export function CoachPlenvistaPitchSurface(props: Props) {
  const { formation, cells, bench = [], showHeader = true, headerTitle = 'Composition publiée' } = props;
  const { surface, elevated, border } = useCoachTokens();
  return (
    <View style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
      <View style={[styles.frame, { backgroundColor: elevated }]}>
        {showHeader && <CoachText variant="eyebrow" muted>{`${headerTitle} · ${formation}`}</CoachText>}
        <View style={styles.pitch}>
          <View style={StyleSheet.absoluteFill}>
            <PlenvistaPitchMarkings />
          </View>
          {fillPitchSlots(cells, formation).map(slot => (
            <CoachPitchToken key={slot.slotIndex} {...slot} />
          ))}
        </View>
      </View>
      <CoachText variant="caption">Banc</CoachText>
      <Bench players={bench} />
    </View>
  );
}

function CoachPitchToken({ x, y, player }: PitchSlot & { player: StadiumCell | null }) {
  return (
    <View style={[styles.token, { left: `${x * 100}%`, top: `${y * 100}%` }]}>
      {player?.uid ? (
        <>
          <View aria-hidden style={[styles.disc, styles.filled]}>
            <KorvelText style={[styles.number, styles.onDisc]}>
              {player.jerseyNumber || (player.shortName ?? '?').charAt(0).toUpperCase()}
            </KorvelText>
          </View>
          <KorvelText numberOfLines={1} style={styles.name}>
            {player.shortName}
          </KorvelText>
        </>
      ) : (
        <View style={[styles.disc, styles.empty]} />
      )}
    </View>
  );
}

function Bench({ players }: { players: readonly BenchPlayer[] }) {
  const { elevated, border } = useCoachTokens();
  if (players.length === 0)
    return (
      <CoachText variant="caption" muted>
        Tout l'effectif est sur le terrain.
      </CoachText>
    );
  return (
    <ScrollView horizontal contentContainerStyle={styles.bench}>
      {players.map(({ uid, jerseyNumber, shortName }) => (
        <View key={uid} style={styles.substitute}>
          <View style={[styles.disc, { backgroundColor: elevated, borderColor: border }]}>
            <CoachText style={styles.number}>{jerseyNumber}</CoachText>
          </View>
          <CoachText variant="caption" numberOfLines={1} style={styles.benchName}>
            {shortName}
          </CoachText>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.md, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
  frame: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.md, borderRadius: radius.md },
  pitch: { width: '100%', maxWidth: 360, aspectRatio: 68 / 105, overflow: 'hidden', borderRadius: radius.sm },
  token: {
    position: 'absolute',
    alignItems: 'center',
    gap: 2,
    width: LABEL_WIDTH,
    marginTop: -DISC / 2,
    marginLeft: -LABEL_WIDTH / 2,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderWidth: 2,
    borderRadius: radius.pill,
  },
  filled: { backgroundColor: '#FFFFFF', borderColor: '#F5F5F5' },
  empty: {
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
    borderColor: 'rgba(255, 255, 255, 0.7)',
    borderStyle: 'dashed',
  },
  number: { fontSize: 13, lineHeight: 16, fontWeight: '800' },
  onDisc: { color: '#1C1C1E' },
  // White text lacks contrast on the grass alone.
  name: {
    maxWidth: LABEL_WIDTH,
    paddingHorizontal: 2,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    color: '#FFFFFF',
    fontSize: 9,
    lineHeight: 15,
    fontWeight: '700',
  },
  bench: { gap: spacing.sm },
  substitute: { alignItems: 'center', width: LABEL_WIDTH },
  benchName: { maxWidth: LABEL_WIDTH, fontSize: 10 },
});
