/*
 * Shows organizers a debrief of the match and lets them validate its report. The two actions are
 * independent: generating fills local state with a report to read, while validating is sent to the
 * service and doesn't need a generated report. Whether the report counts as validated is read from
 * the event, not from local state.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { TacticalMatchReport } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { isOrganizerCapable } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { formatDate } from '@/i18n/format';
import { EventBox } from '@/kits/event/EventBox';
import { teamEventsService } from '@/services/events/teamEventsService';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';

const MAX_LINES = 8;

/**
 * The cap applies after the three lists are joined, so adjustments are cut first. With 4
 * strengths, 3 weaknesses and 3 adjustments, only one adjustment is shown.
 */
const linesOf = ({ strengths, weaknesses, adjustments }: TacticalMatchReport): string[] =>
  [
    ...strengths.map(text => `+ ${text}`),
    ...weaknesses.map(text => `− ${text}`),
    ...adjustments.map(text => `→ ${text}`),
  ].slice(0, MAX_LINES);

/** After the match: a debrief for the staff, and the validation that closes the report. */
export function CoachMatchDebriefPanel({ event, profile }: { event: TeamEvent; profile: User }) {
  const { isAdmin } = useAuth();
  const [report, setReport] = useState<TacticalMatchReport>();
  const { run, isBusy } = useCommand();
  // This return has to stay below the hooks: React needs them called in the same order even if the
  // role changes between renders.
  if (!isOrganizerCapable(profile.role)) return null;

  // A second press replaces the report. It is kept in this component's state only, so it is gone
  // once the panel unmounts.
  const generate = () => setReport(smartTacticsService.generateReport(event, 'debrief', profile.uid, []));
  const finalize = () =>
    run('Impossible de valider', async () => {
      // The result only picks the notice: the one about locked season stats appears when it is
      // truthy.
      const isCounted = await teamEventsService.setMatchReportFinalized(event.id, true, { user: profile, isAdmin });
      showDone('OK', isCounted ? 'Compte rendu validé — stats saison verrouillées.' : 'Compte rendu validé.');
    });

  // The button gives way to the date once the event prop carries this timestamp, not as soon as
  // the command succeeds.
  const validatedAt = event.match_report_finalized_at;
  return (
    <EventBox icon="document" title="Compte rendu coach">
      <KorvelText muted>Debrief post-match pour le staff et la prochaine séance.</KorvelText>
      {report && (
        <>
          <KorvelText style={{ fontWeight: '800' }}>{report.title}</KorvelText>
          <KorvelText muted>{report.summary}</KorvelText>
          {linesOf(report).map(line => (
            <KorvelText key={line}>{line}</KorvelText>
          ))}
        </>
      )}
      <KorvelButton
        variant="ghost"
        size="sm"
        label={report ? 'Régénérer' : 'Générer le compte rendu'}
        onPress={generate}
      />
      {validatedAt ? (
        <KorvelText accent>{`Rapport validé · ${formatDate(validatedAt, 'numeric')}`}</KorvelText>
      ) : (
        <KorvelButton size="sm" label="Valider le rapport d’après-match" loading={isBusy} onPress={finalize} />
      )}
    </EventBox>
  );
}
