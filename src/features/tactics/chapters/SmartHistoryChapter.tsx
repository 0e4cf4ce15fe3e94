/*
 * Lists the plans saved for the club and hands a tapped one to onOpenPlan. The read goes through
 * useLatest, and its loading, failed, empty and loaded states each have their own output. Outside
 * the coach theme, a second part adds match reports and upcoming events, with a read of its own.
 */
import type { TacticalPlan } from '@/core/records/tactics';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPressable } from '@/kits/tactics/skin/SmartTacticsPressable';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsLink, SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { pickLineupTargetEvent } from '@/services/tactics/lineupBridge';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { ReportRows } from './ReportRows';
import { useMatchReports } from './useMatchReports';

const MOST_EVENTS = 6;

/**
 * Without a club id, or with an empty one, this resolves to an empty list and the service isn't
 * called, so the page shows the empty text instead of an error. It stands at module level so that
 * useLatest gets the same function on each render.
 */
const readPlans = async (clubId?: string): Promise<TacticalPlan[]> =>
  clubId ? smartTacticsService.listPlans(clubId) : [];

/** The club's saved plans, each of which opens on the board again. */
export function SmartHistoryChapter(props: SmartTacticsChapterProps) {
  const { profile, events, refreshing, onRefresh, onOpenPlan } = props;
  const { t } = useTranslation();
  const { coach } = useSmartTacticsTheme();
  const plans = useLatest(readPlans, profile.profile.club_id?.trim());
  // The optional chaining keeps the empty text away while there is no value: undefined is not a
  // list of length 0.
  const rows = loadedValue(plans);
  // A pull refreshes the parent's data and the plans side by side, and the promise settles
  // successfully once both are done. The banner's retry repeats the read of the plans alone.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={() => Promise.all([onRefresh(), plans.reload()])}>
      <SmartTacticsPageHeader title={t('smartTactics.chapter.history')} body={t('smartTactics.history.body')} />
      <ReadFailedBanner error={loadError(plans)} onRetry={plans.reload} />
      {plans.status === 'loading' && <ListSpinner />}
      {rows?.length === 0 && (
        <SmartText variant="caption" muted>
          {t('smartTactics.history.empty')}
        </SmartText>
      )}
      {rows?.map(plan => (
        <SmartTacticsPressable key={plan.id} scaleTo={0.98} style={ROUNDED} onPress={() => void onOpenPlan(plan)}>
          <SmartTacticsPanel>
            <SmartText style={BOLD}>{plan.title}</SmartText>
            <SmartText variant="caption" muted>
              {`${plan.board.formation} · ${t('smartTactics.history.openBoard')}`}
            </SmartText>
          </SmartTacticsPanel>
        </SmartTacticsPressable>
      ))}
      {!coach && <Around events={events} onOpenPrep={() => props.onOpenChapter('prep')} />}
    </SmartTacticsChapterScroll>
  );
}

/**
 * A component of its own because it calls a hook: leaving it unmounted for the coach skips the
 * report read, which a condition around the hook itself couldn't do within React's rules.
 */
function Around({ events, onOpenPrep }: Pick<SmartTacticsChapterProps, 'events'> & { onOpenPrep: () => void }) {
  const { t } = useTranslation();
  // Falls back to the first event when no target is picked. With no events at all, the hook gets
  // undefined.
  const reports = useMatchReports(pickLineupTargetEvent(events) ?? events[0]);
  return (
    <>
      <SmartTacticsSection title="Rapports IA">
        <ReportRows reports={reports} empty="Aucun rapport — générez-en depuis Préparation IA." />
        <SmartTacticsLink onPress={onOpenPrep}>Ouvrir Préparation IA →</SmartTacticsLink>
      </SmartTacticsSection>
      <SmartTacticsSection title={t('smartTactics.section.upcoming')}>
        {events.slice(0, MOST_EVENTS).map(({ id, title }) => (
          <SmartText key={id}>{`• ${title}`}</SmartText>
        ))}
      </SmartTacticsSection>
    </>
  );
}

/**
 * The radius goes on the pressable around the panel. As a constant, the style keeps one identity
 * across rows and renders.
 */
const ROUNDED = { borderRadius: radius.lg };
const BOLD = { fontWeight: '700' } as const;
