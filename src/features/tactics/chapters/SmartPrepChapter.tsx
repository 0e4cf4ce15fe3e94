/*
 * Prepares the next match and makes reports for the matches around it. A preparation is first
 * computed on the device from the squad, the season's events and the wellness data; an answer of
 * the assistant takes its place until that data changes. Whichever of the two is shown is also the
 * one that goes to the board as a plan. Reports take another path: they are generated here,
 * stored, and then read again for the list. The commands for the assistant and the board need a
 * club, while a report needs a match.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MatchPreparation, MatchReportPhase } from '@/core/records/tactics';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachAiMessage } from '@/kits/tactics/card/CoachAiMessage';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsLink, SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { showMessage } from '@/platform/dialog';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { useSeason } from '../portal/season';
import { currentMatchOf, nextMatchOf } from './matches';
import { opponentOf, planOf, prepareWithAi } from './preparation';
import { ReportRows } from './ReportRows';
import { SmallButton } from './SmallButton';
import { REPORT_PHASES, useMatchReports } from './useMatchReports';

const MOST_NAMES = 11;
const LOCAL = 'Analyse sans IA, avec peu de données';

/** How to meet the next opponent, and the reports around a match. */
export function SmartPrepChapter(props: SmartTacticsChapterProps) {
  const { profile, players, wellnessByUid, refreshing, onRefresh, onOpenPlan } = props;
  // An id of nothing but spaces becomes an empty string, which withClub treats like no club at
  // all.
  const clubId = profile.profile.club_id?.trim();
  const { t } = useTranslation();
  const { coach, ctaText } = useSmartTacticsTheme();
  const { run, isRowBusy } = useCommand();
  // These events serve the local preparation and the reports. prepareWithAi gets the plain props
  // instead, and adds the season itself.
  const { events, error, refresh } = useSeason(profile, props.events);
  const next = nextMatchOf(events);
  const current = currentMatchOf(events);
  const opponent = opponentOf(next);
  const reports = useMatchReports(next, current);

  // The identity of this object matters as much as its content, as it marks which data an answer
  // was made from. Without the memo each render would make a new one, and an answer would never be
  // shown.
  const local = useMemo(
    () => smartTacticsService.prepareMatchFromEvents(players, events, { opponent_name: opponent, wellnessByUid }),
    [players, events, opponent, wellnessByUid],
  );
  // An answer belongs to the data that it was made from.
  const [answer, setAnswer] = useState<{ local: MatchPreparation; prep: MatchPreparation }>();
  // Compared by reference: as soon as the players, events, opponent or wellness data change, local
  // is a new object and the old answer gives way to it.
  const prep = answer?.local === local ? answer.prep : local;
  // A uid that isn't among the players is dropped before the cut, so it costs nobody a place:
  // twelve uids with one unknown still give eleven names.
  const names = prep.starting_xi_uids
    .flatMap(uid => players.find(member => member.uid === uid)?.display_name ?? [])
    .slice(0, MOST_NAMES);
  const eleven = [prep.formation_recommendation, ...names].join(' · ');

  // Runs the work with a club id that is surely set, or tells the coach that a club is required.
  const withClub = (work: (clubId: string) => Promise<unknown>) =>
    clubId ? work(clubId) : showMessage('Club requis', t('smartTactics.empty.club'));

  const runAi = () =>
    run({ row: 'ai', title: 'IA', fallback: 'Préparation impossible' }, () =>
      withClub(async club => {
        const made = await prepareWithAi(props, club, next);
        // Stored with the local preparation from the moment of the tap. If the data changed during
        // the wait, the two no longer match and the late answer isn't put on the page.
        setAnswer({ local, prep: made });
        void showMessage(
          made.source === 'mistral' ? 'Préparation par l’IA' : 'Préparation sans IA',
          made.briefing_fr || made.tactical_suggestions[0] || `Formation ${made.formation_recommendation}`,
        );
      }),
    );

  // Takes the preparation on the page, so this works before the assistant was ever asked.
  const applyXi = () =>
    run({ row: 'apply', title: 'IA' }, () => withClub(club => onOpenPlan(planOf(props, club, next, prep))));

  /** Only a report before the match is about the next one. */
  const makeReport = (phase: MatchReportPhase) =>
    run({ row: 'report', fallback: 'Rapport impossible' }, async () => {
      const event = phase === 'pre' ? next : current;
      if (!event) return showMessage('Match requis', 'Planifiez un match pour générer un rapport.');
      const report = smartTacticsService.generateReport(event, phase, profile.uid, players, wellnessByUid, events);
      // Awaited before the rest: if storing fails, neither the reload nor the message with the
      // summary follows.
      await smartTacticsService.persistReport(report);
      void reports.reload();
      void showMessage(report.title, report.summary);
    });

  // The same row name as in runAi; the two must stay equal for the button to show that it is busy.
  const isAnalysing = isRowBusy('ai');
  // Both looks show the same preparation. The coach's one asks to start the analysis when there is
  // no briefing, the panel leaves that line out. All phase buttons share the row 'report', so they
  // are disabled together.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        title="Préparation IA"
        body={opponent ? `Match · ${opponent}` : 'Aucun match à venir — analyse sur effectif + historique club'}
      />
      <ReadFailedBanner error={error} onRetry={refresh} />
      <SmartTacticsPrimaryCta
        label={isAnalysing ? 'Analyse…' : 'Lancer l’analyse IA'}
        icon={<Icon name="star-four-points" size={16} color={ctaText} />}
        busy={isAnalysing}
        onPress={runAi}
      />
      <SmartTacticsLink onPress={applyXi}>Poser ce XI sur le terrain →</SmartTacticsLink>
      {coach ? (
        <CoachAiMessage
          message={prep.briefing_fr || 'Lancez l’analyse pour préparer ce match.'}
          secondary={eleven}
          footnote={prep.fallback ? LOCAL : undefined}
        />
      ) : (
        <SmartTacticsPanel>
          {prep.briefing_fr ? <SmartText>{prep.briefing_fr}</SmartText> : null}
          <SmartText variant="caption" muted>
            {eleven}
          </SmartText>
          {prep.fallback && (
            <SmartText variant="caption" muted>
              {LOCAL}
            </SmartText>
          )}
        </SmartTacticsPanel>
      )}
      <SmartTacticsSection title="Rapports match">
        <View style={styles.phases}>
          {REPORT_PHASES.map(phase => (
            <SmallButton key={phase} label={phase} disabled={isRowBusy('report')} onPress={() => makeReport(phase)} />
          ))}
        </View>
        <ReportRows reports={reports} />
      </SmartTacticsSection>
    </SmartTacticsChapterScroll>
  );
}

const styles = StyleSheet.create({ phases: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
