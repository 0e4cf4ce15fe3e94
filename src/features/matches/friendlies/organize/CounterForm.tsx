import { useState } from 'react';
import { View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { KorvelText } from '@/design/KorvelText';
import { formatMatchDateTime } from '@/services/friendlies/friendlyFormat';
import { USUAL_KICK_OFF } from '../friendlyLabels';
import { type Action, ActionBtn } from '../page/ActionBtn';
import { Field } from '../page/Field';
import { PageCard, pageStyles } from '../page/FriendlyPage';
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
  const typed = (name: keyof CounterTexts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts(before => ({ ...before, [name]: text })),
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
      <Field
        label="Date (jj/mm/aaaa)"
        placeholder="12/09/2026"
        keyboardType="numbers-and-punctuation"
        autoFocus
        {...typed('date')}
      />
      <Field label="Heure" placeholder={USUAL_KICK_OFF} selectTextOnFocus {...typed('time')} />
      <Field label="Lieu" {...typed('place')} />
      <View style={pageStyles.buttons}>
        <ActionBtn primary label="Envoyer" {...sendButton(texts)} />
        <ActionBtn label="Annuler" onPress={onCancel} />
      </View>
    </PageCard>
  );
}
