/*
 * Shows a team's attendance totals, then the answers to one chosen event, then the carpool
 * balance. The totals cover all the events received, while the chips offer only those with
 * invitees. Players get buttons for their own answer and staff get the attendance panel. Both call
 * reload after a change, and the new figures come back through the props, since the tab keeps no
 * copy of the answers.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { ChipStrip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { CarpoolBalanceTable } from '@/features/carpool/CarpoolBalanceTable';
import { EventAttendancePanel } from '@/features/events/EventAttendancePanel';
import { formatDate } from '@/i18n/format';
import { teamEventsService } from '@/services/events/teamEventsService';
import { Buttons, Card, MiniBtn, Row } from './managementParts';
import { answerCounts } from './managementRules';
import type { ClubEvents } from './useTeamManagement';

/**
 * Longer titles are cut without an ellipsis: "Match amical contre les U15" becomes "Match amical
 * contr". The heading under the chips shows the title in full.
 */
const TITLE_LENGTH = 18;

/**
 * The optional third item is sent as the reason. Only "no" has one, a fixed text, because these
 * buttons offer no field to type it in. The other two answers send undefined.
 */
const ANSWERS: readonly [label: string, answer: RsvpAnswer, reason?: string][] = [
  ['Présent', 'yes'],
  ['Absent', 'no', 'Empêchement personnel'],
  ['Peut-être', 'maybe'],
];

interface Props {
  club: ClubEvents;
  profile: User;
  isStaff: boolean;
  reload: () => Promise<void>;
}

export function AttendanceTab({ club: { events, drivers }, profile, isStaff, reload }: Props) {
  const { convocations, trainings, confirmed, waiting } = answerCounts(events);
  const convoked = events.filter(({ invitee_uids }) => invitee_uids.length > 0);
  // Holds the id and not the event, so that after a reload the lookup below finds the fresh record
  // with its new answers.
  const [chosenId, choose] = useState<string>();
  // Before any choice, or when the chosen event is gone after a reload, the first event with
  // invitees is shown. The search covers all events, so a chosen one that loses its last invitee
  // stays open although its chip disappears. With nothing chosen and nobody invited anywhere, the
  // result is undefined and the block is skipped.
  const event = events.find(({ id }) => id === chosenId) ?? convoked[0];
  return (
    <Card title="Présences & réponses">
      <View>
        <Row title="Confirmés" subtitle="Présents" right={confirmed} />
        <Row title="En attente" subtitle="Sans réponse" right={waiting} />
        <Row title="Convocations" subtitle="Matchs / feuilles" right={convocations} />
        <Row title="Entraînements" subtitle="Séances" right={trainings} />
      </View>
      {convoked.length > 0 && (
        <View style={styles.block}>
          <KorvelText variant="eyebrow">Événement</KorvelText>
          <ChipStrip contentContainerStyle={styles.strip}>
            {convoked.map(({ id, title }) => (
              <MiniBtn
                key={id}
                label={title.slice(0, TITLE_LENGTH)}
                primary={id === event?.id}
                onPress={() => choose(id)}
              />
            ))}
          </ChipStrip>
        </View>
      )}
      {event && (
        <View style={styles.block}>
          <KorvelText variant="section">{`${event.title} · ${formatDate(event.starts_at, 'numeric')}`}</KorvelText>
          {profile.role === 'player' && <OwnAnswer event={event} uid={profile.uid} onAnswered={reload} />}
          {isStaff && <EventAttendancePanel event={event} profile={profile} isStaff onUpdated={reload} />}
        </View>
      )}
      <View style={styles.block}>
        <KorvelText variant="section">Bilan covoiturage</KorvelText>
        <CarpoolBalanceTable rows={drivers} />
      </View>
    </Card>
  );
}

/**
 * The highlighted button comes from the event's stored answers and not from the press, so it moves
 * only once the reload has delivered a new event. Somebody who hasn't answered sees none
 * highlighted.
 */
function OwnAnswer({ event, uid, onAnswered }: { event: TeamEvent; uid: string; onAnswered: () => Promise<void> }) {
  const { run, isBusy } = useCommand();
  // The write and the reload run as one command, and isBusy disables all three buttons, not just
  // the one pressed.
  const updateMyAttendance = (answer: RsvpAnswer, reason?: string) =>
    run('Réponse impossible.', async () => {
      await teamEventsService.updateRsvpWithReason(event.id, uid, answer, reason);
      // Must wait for the write, or the reload could fetch the old answer. If the write fails,
      // this line isn't reached and the previous answer stays highlighted.
      await onAnswered();
    });
  return (
    <Buttons>
      {ANSWERS.map(([label, answer, reason]) => (
        <MiniBtn
          key={answer}
          label={label}
          primary={event.rsvps[uid] === answer}
          disabled={isBusy}
          onPress={() => updateMyAttendance(answer, reason)}
        />
      ))}
    </Buttons>
  );
}

const styles = StyleSheet.create({ block: { gap: spacing.sm }, strip: { gap: spacing.sm } });
