/*
 * Shows a collective training and, below it, a week for the first player of the list. The training
 * is derived in two steps: the season's events give the previous match, a preparation against that
 * opponent gives weaknesses, alerts and suggestions, and these go into the generated session. The
 * individual plan depends on the player alone. Nothing is stored here: both are computed from the
 * props and the season, and again when these change.
 */
import { useMemo } from 'react';
import { INDIVIDUAL_SKILL_LABELS, TRAINING_BLOCK_LABELS } from '@/core/tactics/smartTacticsConstants';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPageHeader } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsAccentText, SmartText } from '@/kits/tactics/skin/SmartText';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { useSeason } from '../portal/season';
import { previousMatchOf } from './matches';
import { opponentOf } from './preparation';

/** The team's next training, made from the last match, and one player's week. */
export function SmartTrainingChapter(props: SmartTacticsChapterProps) {
  const { profile, players, wellnessByUid, refreshing, onRefresh } = props;
  const { events, error, refresh } = useSeason(profile, props.events);
  const session = useMemo(() => {
    // Friendlies and competitions count here, tournaments don't. With no such match begun yet this
    // is undefined, and so is the opponent's name below.
    const previous_match = previousMatchOf(events);
    const opponent_name = opponentOf(previous_match);
    // This looks back: the preparation is made against the opponent of the last match, not the
    // coming one.
    const prep = smartTacticsService.prepareMatchFromEvents(players, events, { opponent_name, wellnessByUid });
    const { opponent, physical_alerts, tactical_suggestions } = prep;
    // At most two suggestions become objectives: of five the first two are taken, and an empty
    // list stays empty.
    return smartTacticsService.generateTraining({
      previous_match,
      opponent_profile: opponent,
      team_weaknesses: opponent.weaknesses.length > 0 ? opponent.weaknesses : physical_alerts.slice(0, 2),
      season_objectives: tactical_suggestions.slice(0, 2),
    });
  }, [players, events, wellnessByUid]);
  // Undefined while the squad is empty; the plan is then undefined as well, and its whole part of
  // the page is left out.
  const player = players[0];
  const plan = useMemo(() => player && smartTacticsService.generatePlayerPlan(player), [player]);

  // The keys join kind and title for blocks, day and title for sessions. Two sessions on one day
  // are thus told apart by their titles.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        title="Entraînement collectif"
        body={`${session.total_duration_min} min · ${session.based_on.join(' · ')}`}
      />
      <ReadFailedBanner error={error} onRetry={refresh} />
      {session.blocks.map(({ kind, title, duration_min, focus }) => (
        <SmartTacticsPanel key={`${kind} ${title}`}>
          <SmartTacticsAccentText variant="caption">
            {`${TRAINING_BLOCK_LABELS[kind]} · ${duration_min}′`}
          </SmartTacticsAccentText>
          <SmartText>{title}</SmartText>
          <SmartText variant="caption" muted>
            {focus}
          </SmartText>
        </SmartTacticsPanel>
      ))}
      {plan && (
        <>
          <SmartTacticsPageHeader
            title="Plan individuel"
            body={`Focus : ${plan.focus.map(skill => INDIVIDUAL_SKILL_LABELS[skill]).join(', ')}`}
          />
          {plan.weekly_sessions.map(({ day, title, duration_min, drills }) => (
            <SmartTacticsPanel key={`${day} ${title}`}>
              <SmartText variant="caption" style={BOLD}>{`${day} · ${duration_min}′`}</SmartText>
              <SmartText>{title}</SmartText>
              <SmartText variant="caption" muted>
                {drills.join(' · ')}
              </SmartText>
            </SmartTacticsPanel>
          ))}
        </>
      )}
    </SmartTacticsChapterScroll>
  );
}

/**
 * The const assertion keeps '800' as a literal type; widened to string it would not fit the
 * fontWeight of a text style.
 */
const BOLD = { fontWeight: '800' } as const;
