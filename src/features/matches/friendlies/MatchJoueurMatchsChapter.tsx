/*
 * Puts three chapters behind a row of tabs and mounts the selected one. The chosen segment is the
 * only state kept here; data, errors and commands come from the parent and are handed to the
 * chapter that needs them. The profile and the refresh controls are shared by all three.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { MatchCompetitionsChapter } from '@/features/competitions/MatchCompetitionsChapter';
import { MatchTournamentsChapter } from '@/features/tournaments/MatchTournamentsChapter';
import { MatchText } from '@/kits/match/MatchText';
import { PressableSpring } from '@/motion/PressableSpring';
import { MatchAmicauxChapter, type MatchAmicauxChapterProps } from './MatchAmicauxChapter';

/**
 * The order here is the order of the tabs. The first item of a pair is the id kept in state, the
 * second the visible label.
 */
const SEGMENTS = [
  ['amicaux', 'Amicaux'],
  ['tournois', 'Tournois'],
  ['competitions', 'Compét.'],
] as const;

/**
 * Derived from the table, so a new entry widens the type by itself; it also needs its own branch
 * in the render below.
 */
export type JoueurMatchsSegment = (typeof SEGMENTS)[number][0];

/**
 * Taken from the component's own props, so the picked callbacks can't drift from what that chapter
 * accepts.
 */
type Tournaments = ComponentProps<typeof MatchTournamentsChapter>;

export interface MatchJoueurMatchsChapterProps
  extends MatchAmicauxChapterProps,
    Pick<Tournaments, 'tournaments' | 'onOpenTournament' | 'onCreateTournament'> {
  /** Only the initial value; the player controls it afterwards. */
  initialSegment?: JoueurMatchsSegment;
  /**
   * Named apart from `loadingMatches`, as friendlies and tournaments load separately and one must
   * not hide the other. The same goes for the two errors.
   */
  loadingTournaments: boolean;
  tournamentsError?: unknown;
  onOpenCompetitionSeason: (seasonId: string) => void;
  onOpenCompetitionFixture: (fixtureId: string) => void;
  /**
   * Passed on as it is, undefined included, to the competitions chapter.
   */
  onOrganizeCompetition?: () => void;
}

/**
 * `choiceTraits` supplies the tab role, the selected state and the press handling together. The
 * selected colours come last in the style array and so override the plain border and surface.
 */
function Segment({ label, isSelected, onSelect }: { label: string; isSelected: boolean; onSelect: () => void }) {
  const { accent, accentSoft } = usePlayerThemeColors();
  return (
    <PressableSpring
      {...choiceTraits('tab', isSelected, onSelect)}
      style={[styles.segment, isSelected && { borderColor: accent, backgroundColor: accentSoft }]}
    >
      <MatchText variant="caption" tone={isSelected ? accent : PLAYER_DARK.textMuted} style={styles.label}>
        {label}
      </MatchText>
    </PressableSpring>
  );
}

/** A player's one chapter for friendlies, tournaments and competitions. */
export function MatchJoueurMatchsChapter({ initialSegment = 'amicaux', ...props }: MatchJoueurMatchsChapterProps) {
  // The prop only seeds the state, so a later change of it on a mounted chapter does nothing.
  // Switching segments unmounts the previous chapter and drops its local state; the search and
  // status filter of the friendlies survive because they come in as props.
  const [segment, setSegment] = useState(initialSegment);
  const { profile, refreshing, onRefresh } = props;
  // The same refresh serves each segment, so a pull in one calls the parent's single `onRefresh`.
  const shared = { profile, refreshing, onRefresh };
  return (
    <View style={styles.chapter}>
      <View accessibilityRole="tablist" style={styles.segments}>
        {SEGMENTS.map(([id, label]) => (
          <Segment key={id} label={label} isSelected={id === segment} onSelect={() => setSegment(id)} />
        ))}
      </View>
      {segment === 'amicaux' && <MatchAmicauxChapter {...props} />}
      {segment === 'tournois' && (
        <MatchTournamentsChapter
          {...shared}
          tournaments={props.tournaments}
          loading={props.loadingTournaments}
          error={props.tournamentsError}
          onOpenTournament={props.onOpenTournament}
          onCreateTournament={props.onCreateTournament}
          myClubId={props.myClubId}
        />
      )}
      {segment === 'competitions' && (
        <MatchCompetitionsChapter
          {...shared}
          onOpenSeason={props.onOpenCompetitionSeason}
          onOpenFixture={props.onOpenCompetitionFixture}
          onOrganize={props.onOrganizeCompetition}
        />
      )}
    </View>
  );
}

/**
 * The segments have equal flex and so share the row evenly, and the minimum height keeps them
 * large enough to touch despite the small caption.
 */
const styles = StyleSheet.create({
  chapter: { flex: 1 },
  segments: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.sm },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: PLAYER_DARK.border,
    backgroundColor: PLAYER_DARK.surface,
  },
  label: { fontWeight: '800' },
});
