/*
 * Builds the coach's match page from the portal's events: the next match with its figures and
 * steps, the list of upcoming matches, and links to the calendar, competitions, friendlies and
 * convocations. The events are narrowed to upcoming matches once, and both the headline match and
 * the list come from that result. When there is none, an invitation to create a match replaces the
 * headline, the list and the briefing disappear, and the links remain.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';
import { CoachPortalBody } from '@/kits/coach/portal/CoachPortalBody';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { nextEvents } from '@/services/events/comingEvents';
import { eventTypeLabel } from '@/services/events/eventLabels';
import {
  countRsvpYes,
  getPendingInviteeUids,
  isCoachEventHubReady,
  isCoachMatchEvent,
} from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { useCoachRoads } from '../useCoachRoads';
import { useTeamEvents } from '../useTeamEvents';
import { COACH_MATCH_FLOW_STEPS, COACH_MATCH_QUICK_ACTIONS } from './matchSteps';

interface Props extends CoachPortalChapterProps {
  /**
   * Supplied by the parent, since friendlies and competitions open either in the coach's own match
   * area or through the tab commands.
   */
  openFriendlies: () => void;
  openCompetitions: () => void;
}

/**
 * Empty parts are dropped before the join, so an event without a city gives the date alone, with
 * no separator left hanging.
 */
const whenAndWhere = ({ starts_at, city }: TeamEvent, separator: string) =>
  [formatCalendarDate(starts_at), city].filter(Boolean).join(separator);

/** The next match step by step, the others that follow, and the way to the season. */
export function MatchDesk({ openFriendlies, openCompetitions, ...portal }: Props) {
  const { t } = useTranslation();
  const { openCreateMatch, openEvent, openGestion, openPlanning } = useCoachRoads();
  // The order that nextEvents gives is kept from here on: the first entry may become the headline,
  // and the last one closes the list.
  const upcoming = nextEvents(portal.events).filter(isCoachMatchEvent);
  // The team's matches are picked among the upcoming ones, not among all the portal's events, so
  // that its first entry is still a match to come.
  const ofTeam = useTeamEvents({ ...portal, events: upcoming });
  // A match of the team wins even over an earlier one of the club, whose first match serves only
  // when the team has none. With a club match at 15:00 and a team match at 18:00, the later one
  // heads the page, while the list below shows both.
  const next = ofTeam[0] ?? upcoming[0];
  return (
    <CoachPortalBody {...portal}>
      <CoachText muted>{t('coach.portal.matchs.subtitle')}</CoachText>
      {next ? (
        <NextMatch match={next} />
      ) : (
        <CoachEmptyState
          title={t('coach.portal.matchs.empty')}
          body={t('coach.portal.matchs.emptyBody')}
          cta={t('coach.portal.matchs.emptyCta')}
          onPress={openCreateMatch}
        />
      )}
      {next && (
        <CoachSectionCard kicker={t('coach.portal.matchs.upcoming')} title={t('coach.portal.matchs.upcoming')}>
          <View style={styles.rows}>
            {upcoming.map((match, index) => {
              // Readiness settles the wording of the action, the haptic and where the press leads:
              // into the event's hub, or to the creation of a match. The optional call does
              // nothing when that road is not offered.
              const isReady = isCoachEventHubReady(match);
              return (
                <CoachLinkRow
                  key={match.id}
                  label={match.title}
                  detail={`${eventTypeLabel(match.event_type)} · ${whenAndWhere(match, ' · ')}`}
                  action={isReady ? 'Ouvrir →' : t('coach.portal.planning.hubIncompleteCta')}
                  haptic={isReady}
                  onPress={() => (isReady ? openEvent(match.id, 'apercu') : openCreateMatch?.())}
                  last={index === upcoming.length - 1}
                />
              );
            })}
          </View>
        </CoachSectionCard>
      )}
      <CoachSectionCard kicker={t('coach.portal.matchs.competitions')} title="Calendrier & compétitions">
        <CoachSettingsGroup>
          <CoachSettingsRow icon="calendar" label={t('coach.portal.matchs.openCalendar')} onPress={openPlanning} />
          <CoachSettingsRow
            icon="trophy"
            label={t('coach.portal.matchs.openCompetitions')}
            onPress={openCompetitions}
          />
          <CoachSettingsRow icon="handshake" label="Amicaux et tournois" onPress={openFriendlies} />
          <CoachSettingsRow icon="mail" label={t('coach.portal.matchs.openConvocs')} onPress={openGestion} last />
        </CoachSettingsGroup>
      </CoachSectionCard>
      {next && (
        <CoachSectionCard kicker="Causerie" title="Briefing avant match">
          <CoachText variant="caption" muted>
            Objectifs et consignes depuis l’événement.
          </CoachText>
          <CoachButton
            secondary
            label="Ouvrir le résumé événement →"
            onPress={() => openEvent(next.id, 'apercu')}
            style={styles.link}
          />
        </CoachSectionCard>
      )}
    </CoachPortalBody>
  );
}

/**
 * Draws the figures of one match and three sets of ways into its hub: the main buttons, the quick
 * actions and the guided steps. The last two run over separate tables that name the same four
 * chapters, so a chapter added to one has to be added to the other to appear in both.
 */
function NextMatch({ match }: { match: TeamEvent }) {
  const { t } = useTranslation();
  const { openEvent } = useCoachRoads();
  // Binds the match's id, so that the controls below only have to name a chapter.
  const open = (hubChapter: string) => openEvent(match.id, hubChapter);
  return (
    <>
      <CoachSectionCard kicker={eventTypeLabel(match.event_type)} title={match.title} body={whenAndWhere(match, '\n')}>
        <CoachKpiRow
          items={[
            { label: 'Convoqués', value: match.invitee_uids.length },
            { label: 'Confirmés', value: countRsvpYes(match) },
            { label: 'En attente', value: getPendingInviteeUids(match).length },
          ]}
        />
        <CoachActionRow
          primary="Ouvrir l'événement"
          onPrimary={() => open('apercu')}
          secondary="Pointage"
          onSecondary={() => open('effectif')}
        />
      </CoachSectionCard>
      <CoachText variant="caption" muted accessibilityRole="header">
        Actions rapides
      </CoachText>
      <View style={styles.grid}>
        {COACH_MATCH_QUICK_ACTIONS.map(({ hubChapter, label }) => (
          <CoachButton key={hubChapter} secondary label={label} onPress={() => open(hubChapter)} style={styles.quick} />
        ))}
      </View>
      <CoachText variant="caption" muted accessibilityRole="header">
        {t('coach.portal.matchs.guided')}
      </CoachText>
      <CoachSettingsGroup>
        {COACH_MATCH_FLOW_STEPS.map(({ hubChapter, labelKey, icon }, index) => (
          <CoachSettingsRow
            key={hubChapter}
            icon={icon}
            label={t(labelKey)}
            onPress={() => open(hubChapter)}
            last={index === COACH_MATCH_FLOW_STEPS.length - 1}
          />
        ))}
      </CoachSettingsGroup>
    </>
  );
}

/**
 * The negative margin lets the rows reach spacing.lg further on both sides than the rest of the
 * card's content. Four quick buttons at 22% take 88% of a line and leave the remainder for the
 * gaps; on a narrow screen the minimum width of 76 makes them wrap.
 */
const styles = StyleSheet.create({
  rows: { marginHorizontal: -spacing.lg },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  quick: { flexBasis: '22%', flexGrow: 1, minWidth: 76, paddingHorizontal: spacing.sm },
  link: { alignSelf: 'flex-start' },
});
