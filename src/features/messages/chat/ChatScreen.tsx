/*
 * Lays out a conversation around the state that useChat returns: header, messages, quick replies
 * and composer. The outer component sets the colours and keys the inner one by thread, so another
 * thread starts with fresh state. Typing and quick replies both change the one draft. Sending
 * takes its text, shows it below the list as an outgoing bubble, and leaves the stored message to
 * arrive through the list's own source.
 */
import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRefusal } from '@/core/backend/failures';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { loadError } from '@/core/useLatest';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { InvertedList, type InvertedListHandle } from '@/design/list/InvertedList';
import { PageFrame } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { buildChatQuickReplies } from '@/services/brain/quickReplies';
import { messagesService } from '@/services/messages/messagesService';
import { MessagesColors, useMessagesVariant } from '../messagesLook';
import { ChatComposer } from './ChatComposer';
import { ChatHeader } from './ChatHeader';
import { ChatQuickReplyRail } from './ChatQuickReplyRail';
import type { ChatRow, OutgoingMessage } from './chatRows';
import { Bubble, MessageBubble } from './MessageBubble';
import { useChat } from './useChat';

export interface ChatScreenProps {
  threadId: string;
  /** The other person's name, or the group's title. */
  otherName: string;
  currentUid: string;
  currentUser?: User;
  /** What the composer starts with. To apply another one, give the screen a new key. */
  initialDraft?: string;
  onBack: () => void;
}

/** One conversation, between two people or in the group of an event. */
export const ChatScreen = (props: ChatScreenProps) => (
  <MessagesColors isSponsor={props.currentUser?.role === 'sponsor'}>
    {/* Nothing of the last conversation may reach the next: its recipient, its draft. */}
    <Conversation key={props.threadId} {...props} />
  </MessagesColors>
);

/** In a group, the thanks go to whoever spoke last. */
function repliesTo({ isTeam, access, names, lastIncoming }: ReturnType<typeof useChat>, title: string) {
  // In a group this stays undefined until someone else has written and that person's name is
  // loaded. In a private conversation it is the title passed in.
  const otherName = isTeam ? names?.[lastIncoming?.sender_id ?? ''] : title;
  const replies = buildChatQuickReplies({
    otherRole: access.recipient?.role,
    otherName: otherName ?? '',
    lastIncoming: lastIncoming?.body,
  });
  // The thanks address a person by name, so without a name they are left out and the other replies
  // stay.
  return otherName ? replies : replies.filter(({ id }) => id !== 'thanks');
}

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const keyOf = ({ message }: ChatRow) => message.id;

function Conversation(props: ChatScreenProps) {
  const { currentUid, onBack } = props;
  const { t } = useTranslation();
  const { accent } = useThemeColors();
  const isJoueur = useMessagesVariant() === 'joueur';
  const list = useRef<InvertedListHandle>(null);
  const chat = useChat(props);
  const { isTeam, access, draft, names, source } = chat;
  // The title is missing until the thread or the recipient has been read, and the name passed in
  // by the caller fills the gap.
  const otherName = chat.title || props.otherName;

  // Keeps its identity while the user is the same, because renderRow depends on it. The haptic
  // comes after the write, so a toggle that fails gives none here.
  const react = useCallback(
    (id: string, emoji: string) =>
      void bestEffort('[chat] reaction', async () => {
        await messagesService.toggleReaction(id, emoji, currentUid);
        korvelHaptics.press();
      }),
    [currentUid],
  );
  // Names load after the messages they belong to. With names among the dependencies, rows first
  // drawn without an author are drawn again when the name arrives.
  const renderRow = useCallback(
    (row: ChatRow) => (
      <MessageBubble
        row={row}
        currentUid={currentUid}
        author={isTeam ? names?.[row.message.sender_id] : undefined}
        onReact={react}
      />
    ),
    [currentUid, isTeam, names, react],
  );

  // Nothing is offered while writing is blocked or access is still loading, as send would return
  // without doing anything. Once a reply is chosen, the draft equals its text, so the rail stays
  // and another can be picked instead. When the user edits the draft so that it matches no reply,
  // the rail goes.
  const replies = access.reason || access.isLoading ? [] : repliesTo(chat, otherName);
  // A reply replaces the draft, so it is offered only while that loses nothing.
  const isReplaceable = !draft.text.trim() || replies.some(({ text }) => text === draft.text);
  // A refusal is kept out of the banner for failed reads, so no retry is offered for it.
  const error = loadError(source);

  return (
    <PageFrame
      header={
        <ChatHeader
          name={otherName}
          photoUrl={access.recipient?.avatar_url}
          isTeam={isTeam}
          bar={isJoueur ? accent : undefined}
          onBack={onBack}
        />
      }
      notice={!isRefusal(error) && <ReadFailedBanner error={error} onRetry={source.reload} />}
      footer={
        <>
          {access.reason && (
            <KorvelErrorBanner
              variant="warning"
              message={access.reason}
              actionLabel={access.retry && t('common.retry')}
              onAction={access.retry}
              style={styles.banner}
            />
          )}
          {isReplaceable && <ChatQuickReplyRail replies={replies} onSelect={draft.change} />}
          <ChatComposer
            text={draft.text}
            onChangeText={draft.change}
            onSend={() => {
              // Not awaited, so the list moves to its newest end without waiting for the delivery.
              void chat.send();
              list.current?.showNewest();
            }}
            isLocked={access.reason !== undefined}
            isWaiting={access.isLoading ?? false}
            isSending={chat.isSending}
          />
        </>
      }
    >
      <InvertedList
        ref={list}
        source={source}
        rows={chat.rows}
        keyOf={keyOf}
        renderRow={renderRow}
        below={chat.outgoing.length > 0 ? <Outgoing messages={chat.outgoing} /> : undefined}
        empty={
          <ListEmptyPanel
            icon="chat"
            title={t('chat.empty.title')}
            subtitle={isTeam ? otherName : t('chat.empty.subtitle', { name: otherName })}
          />
        }
      />
    </PageFrame>
  );
}

/**
 * The end of the write only changes the caption. The bubble stays until the conversation holds the
 * stored message, so the text doesn't vanish between the two.
 */
const Outgoing = ({ messages }: { messages: readonly OutgoingMessage[] }) =>
  messages.map(({ id, body, isSent }) => (
    <View key={id} style={styles.outgoing}>
      <Bubble body={body} isOwn />
      <KorvelText variant="caption" muted role="status">
        {isSent ? 'Envoyé' : 'Envoi…'}
      </KorvelText>
    </View>
  ));

/**
 * The right side and the limit of 80% match an own message in the list, so the bubble keeps its
 * shape when the stored one takes over.
 */
const styles = StyleSheet.create({
  outgoing: {
    alignSelf: 'flex-end',
    alignItems: 'flex-end',
    maxWidth: '80%',
    gap: 2,
    marginBottom: spacing.sm,
    opacity: 0.75,
  },
  banner: { marginBottom: spacing.sm },
});
