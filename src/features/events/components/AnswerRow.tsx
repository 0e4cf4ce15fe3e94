import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { isComingRsvp } from '@/services/events/eventRules';
import { EventChip } from './EventChip';

const ANSWERS = [
  { answer: 'yes', text: 'common.yes' },
  { answer: 'maybe', text: 'match.attendance.maybe' },
  { answer: 'no', text: 'common.no' },
] as const;

export type GivenAnswer = (typeof ANSWERS)[number]['answer'];

interface Props {
  current?: RsvpAnswer;
  /** While an answer is being stored, all three wait. */
  busy?: boolean;
  /** The fill of the chosen answer; the theme's by default. */
  accent?: string;
  onChoose: (answer: GivenAnswer) => void;
}

/** Answers a convocation, on every screen that can. Nothing is filled before there is an answer. */
export function AnswerRow({ current = 'pending', busy = false, accent, onChoose }: Props) {
  const { t } = useTranslation();
  const [given, setGiven] = useState<GivenAnswer>();
  if (given && !busy) setGiven(undefined);
  const stored = isComingRsvp(current) ? 'yes' : current; // somebody late comes
  const chosen = given ?? stored;
  return (
    <View role="group" aria-label={t('answer.group')} style={styles.row}>
      {ANSWERS.map(({ answer, text }) => (
        <EventChip
          key={answer}
          large
          label={t(text)}
          accent={accent}
          chosen={answer === chosen}
          busy={answer === given}
          disabled={busy}
          onPress={() => {
            setGiven(answer);
            onChoose(answer);
          }}
          style={styles.answer}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  answer: { flex: 1, paddingHorizontal: 0 }, // "Peut-être" just fits on the smallest phone
});
