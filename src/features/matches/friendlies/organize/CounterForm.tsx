import { useState } from 'react';
import { View } from 'react-native';
import { parseFrenchDate } from '@/core/parse';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelText } from '@/design/KorvelText';
import { formatMatchDateTime, timeLabelProblem } from '@/services/friendlies/friendlyFormat';
import { USUAL_KICK_OFF } from '../friendlyLabels';
import { type Action, ActionBtn } from '../page/ActionBtn';
import { FriendlyField } from '../page/FriendlyField';
import { PageCard, pageStyles } from '../page/PageCard';
import type { CounterTexts } from './useClubFriendlies';

const TITLE = 'Proposer une autre date';

interface Props {
  match: FriendlyMatch;
  sendButton: (texts: CounterTexts) => Omit<Action, 'label'>;
  onCancel: () => void;
}

export function CounterForm({ match, sendButton, onCancel }: Props) {
  const [texts, setTexts] = useState<CounterTexts>({
    date: '',
    time: match.time_label || USUAL_KICK_OFF,
    place: match.city,
  });
  const errors = useFieldErrors<keyof CounterTexts>({
    date: parseFrenchDate(texts.date) ? undefined : 'Date invalide. Utilisez jj/mm/aaaa.',
    time: timeLabelProblem(texts.time),
  });
  const send = sendButton(texts);
  const typed = (name: keyof CounterTexts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts(before => ({ ...before, [name]: text })),
    ...errors.at(name),
  });
  return (
    <PageCard name={TITLE}>
      <KorvelText variant="section" accessibilityRole="header">
        {TITLE}
      </KorvelText>
      {/* The card that it answers may be far above. */}
      <KorvelText variant="caption">
        {`${match.requester_club_name} · ${formatMatchDateTime(match.date, match.time_label)}`}
      </KorvelText>
      <FriendlyField label="Date (jj/mm/aaaa)" placeholder="12/09/2026" kind="date" autoFocus {...typed('date')} />
      <FriendlyField label="Heure" kind="time" placeholder={USUAL_KICK_OFF} selectTextOnFocus {...typed('time')} />
      <FriendlyField label="Lieu" {...typed('place')} />
      <View style={pageStyles.buttons}>
        <ActionBtn primary label="Envoyer" {...send} onPress={() => errors.check() && send.onPress()} />
        <ActionBtn label="Annuler" onPress={onCancel} />
      </View>
    </PageCard>
  );
}
