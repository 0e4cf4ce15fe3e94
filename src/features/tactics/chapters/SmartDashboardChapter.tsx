/*
 * Sums up the squad and the next match, and leads on to the board, the squad or the matches. The
 * figures come from buildDashboard, the match from pickLineupTargetEvent, and together they decide
 * the texts and buttons. The coach theme shows a short page, the other one adds metrics, alerts
 * and upcoming matches. Applying the suggested eleven is the one asynchronous path: it prepares
 * with AI first, then opens the resulting plan. Without a club id the page stops at an empty
 * state.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { MatchReadinessRing } from '@/kits/tactics/card/MatchReadinessRing';
import { SmartTacticsKpiRow } from '@/kits/tactics/skin/SmartMetrics';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsEmpty, SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsLink, SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { pickLineupTargetEvent } from '@/services/tactics/lineupBridge';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { CardGrid } from './CardGrid';
import { planOf, prepareWithAi } from './preparation';

/** Both places exist inside the coach's shell and outside it. */
function useWaysOut() {
  // Without a shell this is falsy, and the tab navigation takes over. The choice is made at the
  // press, between a request to the shell and opening the tab; both navigation hooks run either
  // way, as hooks can't be conditional.
  const shell = useCoachShellNav();
  const { openDashboard, openMatchs } = useTabNavigationActions();
  return {
    openManagement: () => (shell ? shell.requestNav('gestion') : openDashboard('gestion')),
    openMatchCentre: () => (shell ? shell.requestNav('match_center') : openMatchs()),
  };
}

/** The coach's cockpit for the next match. */
export function SmartDashboardChapter(props: SmartTacticsChapterProps) {
  const { profile, events, players, wellnessByUid, refreshing, onRefresh, onOpenChapter, onOpenPlan } = props;
  // A club id of nothing but spaces trims to '', which the checks below treat like a missing one.
  const clubId = profile.profile.club_id?.trim();
  const { t } = useTranslation();
  const { coach } = useSmartTacticsTheme();
  const { openManagement, openMatchCentre } = useWaysOut();
  const { run, isBusy: isApplying } = useCommand();
  // Memoised because the component also renders again for reasons that leave the squad alone, such
  // as isApplying turning on and off.
  const dashboard = useMemo(
    () => smartTacticsService.buildDashboard(players, events, wellnessByUid),
    [players, events, wellnessByUid],
  );
  const { suggested_xi, in_form, fatigued, upcoming_match_titles } = dashboard;
  // There may be no target, hence the optional chaining and the separate texts for a page without
  // a match.
  const target = pickLineupTargetEvent(events);
  // A lineup with an empty slots array counts as none: its length of 0 becomes false, and the page
  // asks to compose rather than edit.
  const hasLineup = Boolean(target?.lineup?.slots.length);
  const openBoard = () => onOpenChapter('board');

  /** The eleven of a fresh preparation, which can differ from the one suggested here. */
  const applySuggestedXi = () =>
    run({ title: 'IA', fallback: t('smartTactics.board.aiError') }, async () => {
      // Nothing is prepared or opened without a club or a suggestion. The check also narrows
      // clubId to a string for the two calls below, since the callback doesn't inherit the
      // narrowing from the early return further down.
      if (!clubId || suggested_xi.length === 0) return;
      // The order matters, as planOf needs the finished preparation. If prepareWithAi rejects,
      // onOpenPlan isn't reached and no plan is opened.
      const prep = await prepareWithAi(props, clubId, target);
      await onOpenPlan(planOf(props, clubId, target, prep));
    });

  // This return comes after the hooks so that their order holds when the club id appears or goes
  // away. The sole way on from here is the management page.
  if (!clubId)
    return (
      <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
        <SmartTacticsEmpty
          title={t('smartTactics.empty.club')}
          body={t('smartTactics.empty.clubBody')}
          cta={t('smartTactics.cta.gestion')}
          onPress={openManagement}
        />
      </SmartTacticsChapterScroll>
    );

  const boardCta = t(hasLineup ? 'smartTactics.cta.editXi' : 'smartTactics.cta.composeXi');
  // Used when there is a target; Mission gets the 'none' body otherwise.
  const targetBody = t(hasLineup ? 'smartTactics.match.hasLineup' : 'smartTactics.match.needLineup');
  // Both themes show this same element when suggested_xi is empty.
  const emptyRoster = (
    <SmartTacticsEmpty
      title={t('smartTactics.empty.roster')}
      body={t('smartTactics.empty.rosterBody')}
      cta={t('smartTactics.cta.gestion')}
      onPress={openManagement}
    />
  );
  // The link is disabled while a run is under way, so a second tap can't start another
  // preparation, and its label shows the progress.
  const applyLink = (
    <SmartTacticsLink onPress={applySuggestedXi} disabled={isApplying}>
      {isApplying ? 'Composition IA…' : `${t('smartTactics.cta.applyOnBoard')} →`}
    </SmartTacticsLink>
  );
  // With a target, the mission's link opens the squad; without one, it opens the matches. The
  // coach sees four suggested cards and the other theme six, so an eleven is previewed rather than
  // listed in full. A weekly workload of 71 is toned 'warn', while 70 is still 'neutral'. The
  // readiness block takes the first suggested card and gives way to the empty roster when there is
  // none.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <Mission
        title={target?.title ?? t('smartTactics.match.noneTitle')}
        body={target ? targetBody : t('smartTactics.match.noneBody')}
        cta={boardCta}
        onPress={openBoard}
        link={t(target ? 'smartTactics.cta.seeSquad' : 'smartTactics.cta.openMatchs')}
        onLink={target ? () => onOpenChapter('cards') : openMatchCentre}
      />
      {coach &&
        (suggested_xi.length === 0 ? (
          emptyRoster
        ) : (
          <SmartTacticsSection title={t('smartTactics.section.suggestedXi')}>
            <CardGrid cards={suggested_xi.slice(0, 4)} />
            <SmartTacticsPrimaryCta label={boardCta} onPress={openBoard} />
            {applyLink}
          </SmartTacticsSection>
        ))}
      {!coach && (
        <>
          <SmartTacticsKpiRow
            items={[
              { label: t('smartTactics.metric.morale'), value: dashboard.morale, tone: 'warm' },
              { label: t('smartTactics.metric.attendance'), value: `${dashboard.attendance_rate}%`, tone: 'good' },
              {
                label: t('smartTactics.metric.load'),
                value: dashboard.weekly_workload,
                tone: dashboard.weekly_workload > 70 ? 'warn' : 'neutral',
              },
            ]}
          />
          {suggested_xi[0] ? (
            <Readiness card={suggested_xi[0]} onOpenSquad={() => onOpenChapter('cards')} />
          ) : (
            emptyRoster
          )}
          <SmartTacticsSection title={t('smartTactics.section.suggestedXi')}>
            <CardGrid cards={suggested_xi.slice(0, 6)} />
            {suggested_xi.length > 0 && applyLink}
          </SmartTacticsSection>
          <Alerts alerts={dashboard.ai_alerts} />
          {in_form.length + fatigued.length > 0 && (
            <WidgetRow
              title={t('smartTactics.section.inForm')}
              cards={in_form}
              riskTitle={t('smartTactics.section.fatigued')}
              risk={fatigued}
            />
          )}
          <SmartTacticsSection title={t('smartTactics.section.upcoming')}>
            {upcoming_match_titles.length === 0 ? (
              <SmartText variant="caption" muted>
                {t('smartTactics.match.noneBody')}
              </SmartText>
            ) : (
              upcoming_match_titles.map((title, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two matches can have the same title
                <SmartText key={index}>{`• ${title}`}</SmartText>
              ))
            )}
            <SmartTacticsLink onPress={openMatchCentre}>{`${t('smartTactics.cta.openMatchs')} →`}</SmartTacticsLink>
          </SmartTacticsSection>
        </>
      )}
    </SmartTacticsChapterScroll>
  );
}

/**
 * The parent settles the texts and targets beforehand, so Mission doesn't need to know whether a
 * match exists.
 */
interface MissionProps {
  title: string;
  body: string;
  cta: string;
  onPress: () => void;
  link: string;
  onLink: () => void;
}

/** What to do next for the match. */
function Mission({ title, body, cta, onPress, link, onLink }: MissionProps) {
  const { t } = useTranslation();
  const { coach } = useSmartTacticsTheme();
  // Shared by both looks, so the two buttons stay the same whichever frame surrounds them.
  const actions = (
    <>
      <SmartTacticsPrimaryCta label={cta} onPress={onPress} />
      <SmartTacticsLink onPress={onLink}>{link}</SmartTacticsLink>
    </>
  );
  // The section and the page header accept the same three props, which lets one object be spread
  // into either.
  const heading = { kicker: t('smartTactics.flow.mission'), title, body };
  if (coach) return <SmartTacticsSection {...heading}>{actions}</SmartTacticsSection>;
  return (
    <SmartTacticsPanel style={styles.mission}>
      <SmartTacticsPageHeader {...heading} />
      {actions}
    </SmartTacticsPanel>
  );
}

/**
 * The ring and the sentence beside it read the same two card fields, overall and readiness_pct, so
 * they can't disagree.
 */
function Readiness({ card, onOpenSquad }: { card: SmartPlayerCardData; onOpenSquad: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.readiness}>
      <MatchReadinessRing potential={card.overall} readinessPct={card.readiness_pct} />
      <View style={styles.beside}>
        <SmartText variant="section" accessibilityRole="header">
          {t('smartTactics.readiness.title')}
        </SmartText>
        <SmartText variant="caption" muted>
          {t('smartTactics.readiness.body', { potential: card.overall, ready: card.readiness_pct })}
        </SmartText>
        <SmartTacticsLink onPress={onOpenSquad}>{`${t('smartTactics.cta.seeSquad')} →`}</SmartTacticsLink>
      </View>
    </View>
  );
}

/**
 * The section keeps its title when there are no alerts and says so in a line of text. Each alert's
 * text also serves as its React key.
 */
function Alerts({ alerts }: { alerts: readonly string[] }) {
  const { t } = useTranslation();
  const { accent, ink } = useSmartTacticsTheme();
  return (
    <SmartTacticsSection title={t('smartTactics.section.alerts')}>
      {alerts.length === 0 && (
        <SmartText variant="caption" muted>
          {t('smartTactics.alerts.none')}
        </SmartText>
      )}
      {alerts.map(alert => (
        <SmartTacticsPanel key={alert} style={styles.alert}>
          <Icon name="warning" size={18} color={ink(accent)} />
          <SmartText variant="caption" style={styles.beside}>
            {alert}
          </SmartText>
        </SmartTacticsPanel>
      ))}
    </SmartTacticsSection>
  );
}

/**
 * The two lists are independent; the caller renders the row when at least one of them has cards.
 */
interface WidgetRowProps {
  title: string;
  cards: readonly SmartPlayerCardData[];
  riskTitle: string;
  risk: readonly SmartPlayerCardData[];
}

/**
 * Each half drops out with its title when its list is empty. At most two cards are shown, so five
 * tired players give two cards, which fill one row in a narrow window.
 */
const WidgetRow = ({ title, cards, riskTitle, risk }: WidgetRowProps) => (
  <>
    {cards.length > 0 && (
      <SmartTacticsSection title={title}>
        <CardGrid cards={cards.slice(0, 2)} />
      </SmartTacticsSection>
    )}
    {risk.length > 0 && (
      <SmartTacticsSection title={riskTitle}>
        <CardGrid cards={risk.slice(0, 2)} />
      </SmartTacticsSection>
    )}
  </>
);

/**
 * The flex: 1 of beside gives the text the width left by the ring or icon, so a long alert wraps
 * within its panel.
 */
const styles = StyleSheet.create({
  mission: { gap: spacing.md, padding: spacing.lg },
  readiness: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  beside: { flex: 1 },
  alert: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
