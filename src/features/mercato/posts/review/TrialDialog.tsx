/*
 * Collects a day, a time and a place as text, and turns them into one trial with a single moment.
 * Parsing is repeated at each render to feed the field errors, and once more on confirmation to
 * build the result. The dialog stores nothing itself: it closes, then hands the trial to its
 * caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { INVALID_DATE, INVALID_TIME, parseFrenchDate, parseTime } from '@/core/parse';
import { atTime, now } from '@/core/time';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';
import { PAST_DATE } from '@/services/events/comingEvents';

/**
 * `date` carries both the day and the time of the start, and `place` is trimmed and not empty when
 * it comes from this dialog.
 */
export interface Trial {
  date: Date;
  place: string;
}

interface Props {
  /** Undefined while the dialog is closed. */
  playerName: string | undefined;
  onClose: () => void;
  onConfirm: (trial: Trial) => void;
}

/**
 * Used twice: as the visible heading and as the name that a screen reader gives the dialog.
 */
const TITLE = 'Inviter à un essai';

/**
 * Undefined as soon as either text can't be read. "12/05/2030" with "18:30" gives that day at
 * 18:30.
 */
function startOf(date: string, time: string): Date | undefined {
  const day = parseFrenchDate(date);
  const clock = parseTime(time);
  return day && clock && atTime(day, clock.hours, clock.minutes);
}

/**
 * The day is judged alone first, then together with the time. An unreadable time gives no start
 * and so no problem here, since the time field reports its own. A start equal to the present
 * moment passes; only an earlier one counts as past.
 */
function problemOfDate(date: string, time: string): string | undefined {
  if (!parseFrenchDate(date)) return INVALID_DATE;
  const start = startOf(date, time);
  return start && start < now() ? PAST_DATE : undefined;
}

/** Asks when and where a player is tried. They read it in their application and on their phone. */
export function TrialDialog({ playerName, onClose, onConfirm }: Props) {
  // These texts belong to the dialog component and not to its visible part, so they last across
  // closings for as long as the parent keeps it mounted.
  const [date, setDate] = useState('');
  const [time, setTime] = useState('18:00');
  const [place, setPlace] = useState('');
  const errors = useFieldErrors({
    date: problemOfDate(date, time),
    time: parseTime(time) ? undefined : INVALID_TIME,
    place: place.trim() ? undefined : 'Indiquez le lieu.',
  });
  function confirm(): void {
    // Computed again from the current texts, so the trial matches what the fields show.
    const start = startOf(date, time);
    // Once the checks pass a start exists; testing it as well narrows its type for the call below.
    if (!errors.check() || !start) return;
    // The caller's `onClose` runs before `onConfirm`, so a caller that forgets the player on
    // closing must still have them at hand for the confirmation.
    onClose();
    onConfirm({ date: start, place: place.trim() });
  }
  return (
    <AnimatedDialogShell visible={playerName !== undefined} onClose={onClose} accessibilityLabel={TITLE}>
      <KorvelSurface variant="elevated" style={styles.card}>
        <KorvelText variant="title" accessibilityRole="header">
          {TITLE}
        </KorvelText>
        <KorvelText>{`${playerName || 'Le joueur'} reçoit la date et le lieu.`}</KorvelText>
        <Field
          isKept
          label="Date"
          kind="date"
          placeholder="JJ/MM/AAAA"
          value={date}
          onChangeText={setDate}
          {...errors.at('date')}
        />
        <Field isKept label="Heure" kind="time" value={time} onChangeText={setTime} {...errors.at('time')} />
        <Field
          isKept
          label="Lieu"
          placeholder="Stade, ville…"
          maxLength={200}
          value={place}
          onChangeText={setPlace}
          {...errors.at('place')}
        />
        <View style={styles.buttons}>
          <KorvelButton variant="secondary" label="Annuler" onPress={onClose} style={styles.half} />
          <KorvelButton label="Inviter" onPress={confirm} style={styles.half} />
        </View>
      </KorvelSurface>
    </AnimatedDialogShell>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  half: { flexGrow: 1, flexBasis: '40%' },
});
