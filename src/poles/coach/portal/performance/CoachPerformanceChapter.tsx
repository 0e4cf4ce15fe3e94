/*
 * Puts together the performance page: the squad's form, check-ins, evaluation, timeline,
 * objectives and access to injuries. The outer component lets the page through only when there is
 * a profile and a club id, so the inner one can rely on both. There, usePerformance supplies the
 * records and useCoachSquad the players, and one selected uid ties the form panel, the evaluation
 * card and the timeline together.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachTeamSwitcher } from '@/kits/coach/chrome/CoachTeamSwitcher';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { CoachPortalBody } from '@/kits/coach/portal/CoachPortalBody';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabCommands } from '@/navigation/tabNavigation';
import { CoachAnalyseFormePanel } from '../../form/CoachAnalyseFormePanel';
import { MatchAreaContext } from '../matches/matchAreaContext';
import { EvaluationCard } from './EvaluationCard';
import { ObjectivesCard } from './ObjectivesCard';
import { canReadInjuries, checkinLabel, loadSignalsOf, timelineOf } from './performanceRules';
import { usePerformance } from './usePerformance';

const { title } = getCoachPageIdentity('forme');

/** More than any squad, and few enough to draw at once for a coach whose club has no teams. */
const MOST_PLAYERS = 40;

/** The squad's form, the coach's marks, and the goals of the season. */
export function CoachPerformanceChapter(portal: CoachPortalChapterProps) {
  const { t } = useTranslation();
  // An id made of spaces is trimmed to an empty string, which fails the test below just as a
  // missing one does.
  const clubId = portal.profile?.profile.club_id?.trim();
  return (
    <CoachPane title={title}>
      {portal.profile && clubId ? (
        <Performance {...portal} profile={portal.profile} clubId={clubId} />
      ) : (
        <CoachChapterScroll>
          <CoachEmptyState title={t('coach.portal.effectif.noClub')} body={t('coach.portal.effectif.noClubBody')} />
        </CoachChapterScroll>
      )}
    </CoachPane>
  );
}

/**
 * Kept apart from the chapter so that its hooks run only once a club is known, without a condition
 * around them. The portal's remaining props go on to CoachPortalBody.
 */
function Performance({ profile, clubId, ...portal }: CoachPortalChapterProps & { profile: User; clubId: string }) {
  const { t } = useTranslation();
  // Either the shell or the match area may be absent; training and season stats then open through
  // the tab commands.
  const shell = useCoachShellNav();
  const matchArea = useContext(MatchAreaContext);
  const { openDashboard, openMatchs } = useTabCommands();
  const records = usePerformance(profile.uid, clubId, portal.events);
  const { checkins, evaluations, grants, allEvents } = records;
  const { teamMembers } = useCoachSquad(clubId);
  // The coach is left out before the cut, not after it, so as not to use up a place: in a squad of
  // 41 that includes the coach, the 40 others are all kept.
  const players = teamMembers.filter(({ uid }) => uid !== profile.uid).slice(0, MOST_PLAYERS);
  const [selectedUid, select] = useState<string>();
  // Looked up again on each render, so a player who has left the list stops being selected and the
  // first one takes over. Setting state while rendering ends here because the next pass finds that
  // player; with an empty list the second test prevents the call, which would otherwise repeat
  // without end.
  const selected = players.find(({ uid }) => uid === selectedUid);
  // Kept from then on: a mark that is being typed must not move to whoever heads a reloaded list.
  if (!selected && players[0]) select(players[0].uid);
  // Shared by the load signals of all the players, so that they are measured from the same moment.
  const time = now();
  // An empty timeline may also mean that the records are still being read, which is why the
  // message for it waits for isRead.
  const timeline = selected ? timelineOf(selected.uid, evaluations, allEvents) : [];
  // The spinner shows only while the read has neither finished nor failed; after a failure the
  // banner offers the retry. The form panel waits for isRead, so it is not drawn from records that
  // have yet to arrive. Saving an evaluation reads the evaluations and the portal again side by
  // side, and the promise given to the card is fulfilled only when both are done.
  return (
    <CoachPortalBody {...portal}>
      <ReadFailedBanner error={records.error} onRetry={records.refresh} />
      <CoachTeamSwitcher />
      {records.isRead && (
        <CoachAnalyseFormePanel
          loadSignals={players.map(player => loadSignalsOf(player, allEvents, checkins[player.uid], time))}
          wellnessByUid={checkins}
          onOpenPlayer={select}
          onOpenTraining={() => (shell ? shell.requestNav('smart_tactics') : openDashboard('smart_tactics'))}
        />
      )}
      {!records.isRead && !records.error && <ListSpinner />}
      <PressableSpring
        accessibilityRole="button"
        scaleTo={0.96}
        haptic
        onPress={() => (matchArea ? matchArea.open('stats') : openMatchs({ homeTab: 'stats' }))}
      >
        <CoachSectionCard
          kicker="Saison"
          title={t('coach.portal.performance.seasonStats')}
          body={t('coach.portal.performance.seasonStatsBody')}
        >
          <CoachText accent>Ouvrir les stats →</CoachText>
        </CoachSectionCard>
      </PressableSpring>
      <CoachSectionCard
        kicker="Confidentialité"
        title="Check-ins détaillés"
        body="Le staff vérifié du club lit les check-ins pour suivre la forme de l’effectif. Leur détail s’affiche ici avec l’accord du joueur."
      >
        {players.map(player => (
          <Row
            key={player.uid}
            name={player.display_name}
            value={checkinLabel(profile, player, grants, checkins[player.uid])}
          />
        ))}
      </CoachSectionCard>
      <EvaluationCard
        profile={profile}
        clubId={clubId}
        players={players}
        selected={selected}
        onSelect={select}
        evaluations={evaluations}
        onSaved={() => Promise.all([records.refreshEvaluations(), portal.onRefresh()])}
      />
      <CoachSectionCard
        kicker="Parcours"
        title={t('coach.portal.performance.timeline')}
        body={selected && `Fil de ${selected.display_name}`}
      >
        {timeline.map(({ key, label, date }) => (
          <Row key={key} name={label} value={formatDate(date, 'day')} />
        ))}
        {records.isRead && timeline.length === 0 && (
          <CoachText muted>{t('coach.portal.performance.timelineEmpty')}</CoachText>
        )}
      </CoachSectionCard>
      <ObjectivesCard
        uid={profile.uid}
        clubId={clubId}
        objectives={records.objectives}
        onChanged={records.refreshObjectives}
      />
      <CoachSectionCard
        kicker="Accès"
        title={t('coach.portal.performance.injury')}
        body={t('coach.portal.performance.injuryBody')}
      >
        {players.map(player => (
          <Row
            key={player.uid}
            name={player.display_name}
            value={
              canReadInjuries(profile, player, grants)
                ? t('coach.portal.performance.injuryGranted')
                : t('coach.portal.performance.injuryAsk')
            }
          />
        ))}
      </CoachSectionCard>
    </CoachPortalBody>
  );
}

/**
 * Accessible as a whole, so that a screen reader takes the name and its value as one element. The
 * name fills the free width and is cut after two lines.
 */
const Row = ({ name, value }: { name: string; value: string }) => (
  <View accessible style={styles.row}>
    <CoachText numberOfLines={2} style={styles.name}>
      {name}
    </CoachText>
    <CoachText variant="caption" muted>
      {value}
    </CoachText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 32 },
  name: { flex: 1 },
});
