/*
 * Shows a ranking of players under two tabs. The chosen tab is kept in board, which is also an
 * argument of the read, so pressing the other chip makes useLatest fetch the other list. The
 * loading text, the error banner, the notice for an empty list and the rows all follow from that
 * one result.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlayerPulseEntry } from '@/core/records/playerPulse';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PanelNotice } from '@/kits/player/components/PanelNotice';
import { ChipRow, PlayerChip } from '@/kits/player/components/PlayerChip';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { playerPulseLeaderboardService } from '@/services/pulse/playerPulseLeaderboardService';
import { formatPulseRating } from '@/services/pulse/pulseRating';

type Board = 'board' | 'totw';

/**
 * Translation keys, not texts: t looks them up at render, in the language then in use.
 */
const TABS = { board: 'pulse.leaderboard.tab', totw: 'pulse.totw.tab' } as const;
const SUBTITLES = { board: 'pulse.leaderboard.subtitle', totw: 'pulse.totw.subtitle' } as const;

/**
 * City and level narrow the board alone; the team of the week ignores them. It stands outside the
 * component so that useLatest is given the same function on every render.
 */
const listBoard = (board: Board, city?: string, level?: string): Promise<PlayerPulseEntry[]> =>
  board === 'totw'
    ? playerPulseLeaderboardService.teamOfTheWeek(11)
    : playerPulseLeaderboardService.listTop(12, { city, level });

/**
 * Either may be missing, and is then handed to the service as undefined.
 */
interface Props {
  city?: string;
  level?: string;
}

/** The best ratings of the viewer's town and level, or of the week in the whole country. */
export function PulseLeaderboardCard({ city, level }: Props) {
  const { t } = useTranslation();
  const [board, setBoard] = useState<Board>('board');
  const ranking = useLatest(listBoard, board, city, level);
  // Undefined means that there is no loaded list, which is kept apart from a list with nobody in
  // it: only the second brings up the empty notice.
  const entries = loadedValue(ranking);
  return (
    <PlayerPanel title={t('pulse.leaderboard.title')} subtitle={t(SUBTITLES[board])}>
      <ChipRow role="tablist" name={t('pulse.leaderboard.title')}>
        {(['board', 'totw'] as const).map(tab => (
          <PlayerChip
            key={tab}
            role="tab"
            scaleTo={0.96}
            label={t(TABS[tab])}
            selected={tab === board}
            onPress={() => setBoard(tab)}
          />
        ))}
      </ChipRow>
      {ranking.status === 'loading' && <KorvelText variant="caption">{t('common.loading')}</KorvelText>}
      <ReadFailedBanner error={loadError(ranking)} onRetry={ranking.reload} />
      {entries?.length === 0 && <PanelNotice icon="trophy" text={t('pulse.leaderboard.empty')} />}
      {entries && entries.length > 0 && (
        <View>
          {entries.map((entry, index) => (
            <Rank key={entry.uid} rank={index + 1} entry={entry} />
          ))}
        </View>
      )}
    </PlayerPanel>
  );
}

/**
 * The rank is the place in the list plus one, so the service's order decides it, and two players
 * with equal ratings still get different numbers.
 */
function Rank({ rank, entry }: { rank: number; entry: PlayerPulseEntry }) {
  const { border } = usePlayerThemeColors();
  // A player without a city gets just the level and the number of matches, with no separator left
  // at the front.
  const about = [entry.city, entry.level, formatCount(entry.matches_count, 'match')].filter(Boolean).join(' · ');
  // With accessible set, a screen reader takes the row as one element, so the rank, name and
  // rating are heard together. The rule is drawn above every row but the first, and so only
  // between rows.
  return (
    <View accessible style={[styles.row, rank > 1 && [styles.ruled, { borderTopColor: border }]]}>
      <KorvelText variant="section" accent style={styles.rank}>
        {rank}
      </KorvelText>
      <View style={styles.who}>
        <KorvelText numberOfLines={1} style={styles.name}>
          {entry.display_name}
        </KorvelText>
        <KorvelText variant="caption">{about}</KorvelText>
      </View>
      <KorvelText variant="section" accent>
        {formatPulseRating(entry.pulse_avg)}
      </KorvelText>
    </View>
  );
}

/**
 * The minimum width of rank keeps the names aligned as long as the numbers fit in it. The who
 * column takes the remaining width, which holds the rating at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  rank: { minWidth: 24, fontWeight: '900', textAlign: 'center' },
  who: { flex: 1 },
  name: { fontWeight: '700', color: '#FFFFFF' },
});
