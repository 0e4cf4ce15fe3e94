/*
 * Shows staff how many players confirmed and how many still have to answer, and lets them share
 * the convocation or hand out the match sheet. The convocation is composed here as a short text,
 * while the match sheet comes from `matchDayPdfService`. The two buttons treat failure
 * differently: sharing is best effort, whereas the match sheet runs as a command with an error
 * message and a busy flag.
 */
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { formatCount } from '@/i18n/format';
import { EventBox } from '@/kits/event/EventBox';
import { choose } from '@/platform/dialog';
import { share } from '@/platform/share';
import { countRsvpYes, getPendingInviteeUids, resolveLiveState } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { matchDayPdfService } from './matchDayPdfService';

function shareMessage(event: TeamEvent): string {
  // Labels and scores are read from the resolved state, not from the raw event, whose live state
  // may be absent.
  const { home_label, home_score, away_score, opponent_name } = resolveLiveState(event);
  return [
    `Match Korvel. ${event.title}`,
    formatCalendarDate(event.starts_at),
    `${home_label} ${home_score}-${away_score} ${opponent_name}`,
    event.city,
  ].join('\n');
}

/**
 * Runs outside `run`, so it doesn't set `isBusy` and the sheet button stays usable meanwhile.
 */
const shareConvocation = (event: TeamEvent) =>
  bestEffort('[hub] share convocation', () => share({ message: shareMessage(event) }));

async function handOutSheet(event: TeamEvent): Promise<void> {
  // Each choice answers with the function to call, not with a key to look up, so a new way to hand
  // out the sheet needs one more entry and no branch.
  const handOut = await choose<(event: TeamEvent) => Promise<unknown>>({
    title: 'Feuille de match',
    message: event.title,
    choices: [
      { label: 'Imprimer / PDF', answer: matchDayPdfService.printOrShareMatchSheet },
      { label: 'Partager le texte', answer: matchDayPdfService.shareMatchSheet },
    ],
  });
  // The optional call covers a dialog that ends without an answer: nothing is handed out. Awaiting
  // it keeps the button disabled until the printing or sharing ends, and lets a failure reach
  // `run`.
  await handOut?.(event);
}

export function StaffCard({ event }: { event: TeamEvent }) {
  const { run, isBusy } = useCommand();
  return (
    <EventBox icon="people" title="Staff & Convocations">
      <KorvelText>
        {`${formatCount(countRsvpYes(event), 'présent confirmé', 'présents confirmés')} · ${getPendingInviteeUids(event).length} en attente`}
      </KorvelText>
      <KorvelButton
        variant="ghost"
        size="sm"
        icon="share"
        label="Partager convocation"
        onPress={() => shareConvocation(event)}
      />
      <KorvelButton
        variant="ghost"
        size="sm"
        icon="document"
        label="Feuille de match (PDF / Print)"
        disabled={isBusy}
        onPress={() => run('Feuille de match indisponible.', () => handOutSheet(event))}
      />
    </EventBox>
  );
}
