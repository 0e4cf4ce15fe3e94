/*
 * Shows the message requests that await an answer, one card each, and draws nothing when there are
 * none. It holds no state: the caller supplies the threads and the busy test, and gets the thread
 * id back when a card is opened, accepted or refused. The person who received a request sees the
 * two answer buttons, and the other side sees that it is waiting.
 */
import { StyleSheet, View } from 'react-native';
import type { MessageThread } from '@/core/records/messaging';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /**
   * Drawn as given, in the same order, so the caller must already have left out the requests that
   * are settled.
   */
  pendingThreads: readonly MessageThread[];
  /**
   * Compared with each thread's request_recipient_uid: with "a" in both, the card has buttons, and
   * with "a" against "b" it reads "En attente".
   */
  currentUid: string;
  /** While an answer is on its way. */
  isBusy: (threadId: string) => boolean;
  /**
   * Accepting or refusing doesn't remove the card here. It goes when the caller passes a list
   * without that thread.
   */
  onAccept: (threadId: string) => void;
  onRefuse: (threadId: string) => void;
  onOpen: (threadId: string) => void;
}

/** What a player and an agent ask each other before they can write. */
export function MessageRequestsPanel({ pendingThreads, currentUid, isBusy, onAccept, onRefuse, onOpen }: Props) {
  const { surface, surfaceMuted, border, text } = useThemeColors();
  // This return has to stay below the colour hook, which must run at every render even when the
  // list is empty.
  if (pendingThreads.length === 0) return null;
  return (
    <View style={[styles.panel, { backgroundColor: surfaceMuted, borderColor: border }]}>
      <View>
        <KorvelText variant="section" accessibilityRole="header">
          Demandes de message
        </KorvelText>
        <KorvelText variant="caption" muted>
          Conversation active uniquement après acceptation.
        </KorvelText>
      </View>
      {pendingThreads.map(({ id, participant_name, last_message, request_recipient_uid }) => (
        <View key={id} style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
          <PressableSpring accessibilityRole="button" onPress={() => onOpen(id)} style={styles.person}>
            <KorvelText numberOfLines={2} style={[styles.name, { color: text }]}>
              {participant_name}
            </KorvelText>
            <KorvelText variant="caption" muted numberOfLines={2}>
              {last_message || 'Souhaite démarrer une conversation.'}
            </KorvelText>
          </PressableSpring>
          {request_recipient_uid === currentUid ? (
            <View style={styles.answers}>
              <KorvelButton
                size="sm"
                variant="secondary"
                label="Refuser"
                disabled={isBusy(id)}
                onPress={() => onRefuse(id)}
              />
              <KorvelButton size="sm" label="Accepter" disabled={isBusy(id)} onPress={() => onAccept(id)} />
            </View>
          ) : (
            <KorvelText variant="caption" accent>
              En attente
            </KorvelText>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The name starts from a width of 140 and takes the room left over. When the buttons don't fit
 * beside it, the card wraps and they go to the next line.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.md, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  person: { flexGrow: 1, flexShrink: 1, flexBasis: 140, justifyContent: 'center', minHeight: TOUCH_TARGET },
  name: { fontWeight: '700' },
  answers: { flexDirection: 'row', gap: spacing.sm },
});
