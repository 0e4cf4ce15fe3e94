/*
 * Shows one person's stored answer to an event and passes their taps on. A press in AnswerRow goes
 * straight to handleRsvp. While absence.isAskingReason holds, a reason field appears as well, and
 * its button calls handleRsvp with 'no'. The typed reason lives in the commands' absence state,
 * not here, so the block keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventSection } from '@/kits/event/EventPage';
import { userRsvp } from '@/services/events/eventRules';
import { isGuardiansNote } from '@/services/events/lateTexts';
import { LateReportControl } from '../LateReportControl';
import type { ConvocationCommands } from '../useConvocationCommands';
import { AnswerRow } from './AnswerRow';

interface Props {
  event: TeamEvent;
  profile: User;
  commands: ConvocationCommands;
}

/** The user's own RSVP: one tap, a reason for an absence, and a control to report being late. */
export function AnswerBlock({ event, profile, commands: { isBusy, handleRsvp, absence } }: Props) {
  const { t } = useTranslation();
  // AnswerRow and LateReportControl both get this one value, so they work from the same answer.
  const current = userRsvp(event, profile.uid);
  // A missing or empty note leaves the line out. One that isGuardiansNote accepts is shown word
  // for word; any other is wrapped in the answer.yourReason text.
  const note = event.rsvp_notes[profile.uid];
  return (
    <EventSection title={t('answer.yours')}>
      <AnswerRow current={current} busy={isBusy} onChoose={handleRsvp} />
      {absence.isAskingReason && (
        <View style={styles.reason}>
          <Field
            multiline
            label={t('answer.reason')}
            placeholder={t('answer.reasonExample')}
            value={absence.reason}
            onChangeText={absence.setReason}
            editable={!isBusy}
          />
          <KorvelButton label={t('answer.confirmAbsence')} disabled={isBusy} onPress={() => handleRsvp('no')} />
        </View>
      )}
      {note ? <KorvelText muted>{isGuardiansNote(note) ? note : t('answer.yourReason', { note })}</KorvelText> : null}
      <LateReportControl
        eventId={event.id}
        playerUid={profile.uid}
        playerName={profile.display_name}
        currentRsvp={current}
      />
    </EventSection>
  );
}

const styles = StyleSheet.create({ reason: { gap: spacing.sm } });
