/*
 * Shows two players in parallel columns and lets the viewer change either one. PlayerCompareScreen
 * loads the candidates for the viewer's uid and decides between spinner, error banner, empty panel
 * and Comparison. Comparison holds the two choices as uids, resolves them against the current
 * list, and has metricRows turn each player into a list of labelled values. Those two lists are
 * joined by position, so they must have the same metrics in the same order. Presses on a picker go
 * back up to Comparison's state, while presses on a head go out to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { Chip, ChipStrip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { ListSpinner } from '@/design/list/listParts';
import { ProgressBar } from '@/design/ProgressBar';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { PersonPicture } from '../PersonPicture';
import { type CompareMetric, metricRows } from './compareMetrics';
import { useCompareCandidates } from './useCompareCandidates';

interface Props {
  viewer: User;
  onBack: () => void;
  onSelectPlayer: (player: PublicUser) => void;
  /** Opens the directory, where players become favourites. */
  onFindPlayers: () => void;
}

/** Two of the viewer's favourite players, side by side. */
export function PlayerCompareScreen({ viewer, onBack, onSelectPlayer, onFindPlayers }: Props) {
  const { t } = useTranslation();
  // Until the first players arrive, `players` is unset, and the spinner shows only while there is
  // no error either. The error banner is drawn independently of the list, so an error beside
  // loaded players leaves the comparison in place.
  const { players, error, retry } = useCompareCandidates(viewer.uid);
  return (
    <TabScreenShell
      flat
      caption="Scouting"
      title="Comparer"
      subtitle="Opportunity Score & stats côte à côte"
      left={<ScreenBackButton onPress={onBack} />}
    >
      <PageScroll>
        {!players && !error && <ListSpinner />}
        <ReadFailedBanner error={error} onRetry={retry} />
        {players && players.length < 2 && (
          <ListEmptyPanel
            icon="people"
            title="Ajoutez des favoris"
            subtitle="Ouvrez au moins deux profils favoris pour lancer une comparaison."
            primaryCta={{ label: t('mercato.posts.empty.browsePlayers'), onPress: onFindPlayers }}
          />
        )}
        {players && <Comparison players={players} viewer={viewer} onSelectPlayer={onSelectPlayer} />}
      </PageScroll>
    </TabScreenShell>
  );
}

/**
 * Borrows the two prop types from Props, so a change there carries over to Comparison.
 */
interface ComparisonProps extends Pick<Props, 'viewer' | 'onSelectPlayer'> {
  players: readonly PublicUser[];
}

function Comparison({ players, viewer, onSelectPlayer }: ComparisonProps) {
  // Either can be undefined: the list may hold no player or just one.
  const [first, second] = players;
  // State keeps the uid, not the player object, so each render looks the player up in the latest
  // list. It stays undefined until a chip is pressed.
  const [chosenA, chooseA] = useState<string>();
  const [chosenB, chooseB] = useState<string>();
  // Must come after the useState calls, because React needs the same hooks in the same order on
  // every render. With fewer than two players the parent shows its empty panel and this part adds
  // nothing.
  if (!first || !second) return null;
  // Falls back to the first player before a choice is made, and also when the chosen uid is no
  // longer in the list. With players P, Q and R and no choice, the sides are P and Q; pressing R
  // under "Joueur A" gives R and Q.
  const a = players.find(({ uid }) => uid === chosenA) ?? first;
  const b = players.find(({ uid }) => uid === chosenB) ?? second;
  // Both calls take the same viewer, so the two opportunity scores are computed for the same
  // person. metricRows returns a fixed sequence of rows, which is why rowsB can be read at rowsA's
  // index below; the `?? metric` there covers the possibly undefined type of an indexed read.
  const [rowsA, rowsB] = [metricRows(a, viewer), metricRows(b, viewer)];
  return (
    <>
      <Picker label="Joueur A" players={players} selectedUid={a.uid} onChange={chooseA} />
      <Picker label="Joueur B" players={players} selectedUid={b.uid} onChange={chooseB} />
      <KorvelSurface variant="module" style={styles.card}>
        <View style={styles.pair}>
          <Head player={a} onPress={onSelectPlayer} />
          <Head player={b} onPress={onSelectPlayer} />
        </View>
        {rowsA.map((metric, place) => (
          <Row key={metric.label} a={metric} b={rowsB[place] ?? metric} />
        ))}
      </KorvelSurface>
    </>
  );
}

interface PickerProps {
  label: string;
  players: readonly PublicUser[];
  selectedUid: string;
  onChange: (uid: string) => void;
}

/**
 * A controlled radio group: it keeps no selection of its own and marks the chip whose uid equals
 * `selectedUid`. Comparison passes the resolved player's uid, so a default side is marked as
 * chosen too.
 */
function Picker({ label, players, selectedUid, onChange }: PickerProps) {
  const { surface, border } = useThemeColors();
  const accent = useAccent();
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label}>
      <KorvelText variant="caption">{label}</KorvelText>
      <ChipStrip>
        {players.map(({ uid, display_name }) => {
          const isChosen = uid === selectedUid;
          // The chosen chip is filled with the accent, so its text needs a colour picked by
          // readableInk to stand out on it. Other chips keep the theme's surface and the text's
          // default colour.
          const fill = isChosen
            ? { backgroundColor: accent, borderColor: accent }
            : { backgroundColor: surface, borderColor: border };
          return (
            <Chip key={uid} role="radio" selected={isChosen} onPress={() => onChange(uid)} pillStyle={fill}>
              <KorvelText variant="caption" numberOfLines={1} style={isChosen && { color: readableInk(accent) }}>
                {display_name}
              </KorvelText>
            </Chip>
          );
        })}
      </ChipStrip>
    </View>
  );
}

/**
 * Hands the whole player to the caller, not just the uid. The name may wrap to two lines, and the
 * minimum height keeps the press area at touch size.
 */
const Head = ({ player, onPress }: { player: PublicUser; onPress: (player: PublicUser) => void }) => (
  <PressableSpring accessibilityRole="button" onPress={() => onPress(player)} style={styles.head}>
    <PersonPicture user={player} />
    <KorvelText variant="section" numberOfLines={2} style={styles.centred}>
      {player.display_name}
    </KorvelText>
  </PressableSpring>
);

/**
 * One metric for both players. The label is printed once, from `a`, because the two metrics come
 * from the same position and share it.
 */
function Row({ a, b }: { a: CompareMetric; b: CompareMetric }) {
  const { border } = useThemeColors();
  return (
    <View style={[styles.row, { borderTopColor: border }]}>
      <KorvelText variant="caption" style={styles.centred}>
        {a.label}
      </KorvelText>
      <View style={styles.pair}>
        <Value {...a} />
        <Value {...b} />
      </View>
    </View>
  );
}

/**
 * Tests `share` against undefined instead of for truthiness, so a score of 0 still gets its bar.
 * Metrics without a share, such as the city, show text alone.
 */
function Value({ label, value, share }: CompareMetric) {
  const { text } = useThemeColors();
  const accent = useAccent();
  return (
    <View style={styles.value}>
      <KorvelText style={[styles.centred, styles.bold, { color: text }]}>{value}</KorvelText>
      {share !== undefined && <ProgressBar share={share} label={label} colour={accent} height={5} />}
    </View>
  );
}

/**
 * `head` and `value` both have flex 1 inside a `pair` row, which gives the players equal widths
 * and lines up each value under its player's head.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  pair: { flexDirection: 'row', gap: spacing.md },
  head: { flex: 1, alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  centred: { textAlign: 'center' },
  row: { gap: spacing.xs, paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth },
  value: { flex: 1, gap: spacing.xs },
  bold: { fontWeight: '700' },
});
