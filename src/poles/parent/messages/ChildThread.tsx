/*
 * Follows one conversation live and lists its messages, each with its sender's name and time. The
 * messages decide whose names are needed, and these are loaded separately, so a message can be on
 * the page before its sender's name is. When the last message changes, the list scrolls to its
 * end.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChatMessage, MessageThread } from '@/core/records/messaging';
import { loadedValue, useLatest } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { List, type ListHandle } from '@/design/list/List';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { PressableSpring } from '@/motion/PressableSpring';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { readAuthorNames } from '@/services/messages/authorNames';
import { messagesService } from '@/services/messages/messagesService';

/**
 * Defined outside the component, so that useLive is given the same function at every render and
 * only the thread's id varies.
 */
const followMessages = ({ onChange, onFailure }: Listener<ChatMessage[]>, threadId: string) =>
  messagesService.subscribeMessages(threadId, onChange, undefined, onFailure);

/**
 * Takes the uids as one text, separated by spaces. Splitting an empty text gives one empty part,
 * which the filter drops, so that no name is asked for.
 */
const loadNames = (uids: string) => readAuthorNames(uids.split(' ').filter(Boolean));

interface Props {
  child: LinkedMinor;
  thread: MessageThread;
  onBack: () => void;
}

/** A child's conversation, as it goes on. A parent reads it and can't write in it. */
export function ChildThread({ child, thread, onBack }: Props) {
  const messages = useLive(followMessages, thread.id);
  const rows = loadedValue(messages);
  // In a group, a parent wants to know who speaks to the child.
  const others = new Set(thread.thread_kind === 'team_group' ? rows?.map(({ sender_id }) => sender_id) : []);
  // A sorted, joined text is equal whenever the senders are the same, while a new array would
  // differ at every render. Messages from b, a and b give 'a b', and one more from either leaves
  // it unchanged.
  const names = loadedValue(useLatest(loadNames, [...others].sort().join(' ')));
  // Outside a team group no names are asked for, so the other side is shown as 'Correspondant'. In
  // a group, this stands in until the names are there, or for one that is not found.
  const nameOf = (uid: string) => (uid === child.uid ? child.display_name : (names?.[uid] ?? 'Correspondant'));
  const list = useRef<ListHandle>(null);
  // Relies on the messages being in order of time, the newest last.
  const newestId = rows?.at(-1)?.id;
  // Depends on the newest id and not on the rows, so a change to an earlier message doesn't pull
  // the reader down to the end.
  useEffect(() => {
    if (newestId) list.current?.scrollToEnd();
  }, [newestId]);
  return (
    <ParentPageFrame identity={PARENT_PAGES.messages}>
      <View style={styles.head}>
        <PressableSpring accessibilityRole="button" haptic onPress={() => onBack()} style={styles.back}>
          <KorvelText accent>← Retour aux conversations</KorvelText>
        </PressableSpring>
        <KorvelText variant="section" accessibilityRole="header" numberOfLines={2}>
          {thread.participant_name || 'Contact'}
        </KorvelText>
      </View>
      <List
        ref={list}
        source={messages}
        rows={rows}
        keyOf={({ id }) => id}
        empty={<KorvelText muted>Aucun message dans cette conversation.</KorvelText>}
        renderRow={({ sender_id, body, created_at }) => (
          <KorvelSurface variant="module" style={styles.message}>
            <KorvelText variant="caption" muted>
              {`${nameOf(sender_id)} · ${formatDate(created_at, 'dayTime')}`}
            </KorvelText>
            <KorvelText>{body}</KorvelText>
          </KorvelSurface>
        )}
      />
    </ParentPageFrame>
  );
}

const styles = StyleSheet.create({
  head: { ...PAGE_COLUMN, paddingVertical: spacing.sm },
  back: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  message: { gap: spacing.xs, padding: spacing.md },
});
