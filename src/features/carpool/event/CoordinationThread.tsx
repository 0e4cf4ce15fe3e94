/*
 * Shows the messages that an event's people have posted about their rides, and a field for a new
 * one. The draft lives here, while posting and the busy state belong to `carpool`. An empty thread
 * shows a hint on what to write.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarpoolMessage } from '@/core/records/eventCarpool';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import type { EventCarpool } from './useEventCarpool';

/** Where the event's people agree on who rides where. */
export function CoordinationThread({ messages = [], carpool }: { messages?: CarpoolMessage[]; carpool: EventCarpool }) {
  // The callback given to postMessage clears the draft only if it still equals the text that was
  // sent. With "RDV 18h" sent and the field changed to "RDV 18h, parking" meanwhile, the longer
  // draft stays.
  const [text, setText] = useState('');
  // Spaces and line breaks alone don't count as a message, so the button stays disabled.
  const isBlank = text.trim() === '';
  return (
    <View style={styles.thread}>
      <KorvelText variant="section" accessibilityRole="header">
        Coordination
      </KorvelText>
      {messages.length === 0 && (
        <KorvelText variant="caption" muted>
          Précisez ici le RDV, les places restantes ou qui monte dans quelle voiture.
        </KorvelText>
      )}
      {messages.map(({ id, author_name, body, created_at }) => (
        <View key={id}>
          <KorvelText variant="caption" muted>{`${author_name} · ${formatDate(created_at, 'dayTime')}`}</KorvelText>
          <KorvelText>{body}</KorvelText>
        </View>
      ))}
      <Field
        multiline
        hideLabel
        label="Message pour l’équipe…"
        placeholder="Message pour l’équipe…"
        value={text}
        onChangeText={setText}
      />
      <KorvelButton
        size="sm"
        variant="ghost"
        label="Publier"
        disabled={isBlank || carpool.isBusy}
        onPress={() => void carpool.postMessage(text, () => setText(now => (now === text ? '' : now)))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ thread: { gap: spacing.sm, marginTop: spacing.md } });
