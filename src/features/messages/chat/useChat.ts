/*
 * Holds the state of one conversation: its live thread and messages, the right to write, the
 * draft, and what is on its way. The live messages feed the rows, the authors' names, the mark as
 * read and the check that drops an outgoing copy. Sending moves the text from the draft to the
 * outgoing list and then to the service, and a failure moves it back. Outgoing messages aren't
 * stored by thread, so the caller must mount the hook anew for another one.
 */
import { useEffect, useMemo, useState } from 'react';
import { isStaffVerificationPending } from '@/core/accounts/verification';
import { bestEffort } from '@/core/bestEffort';
import type { ChatMessage } from '@/core/records/messaging';
import { stampedId } from '@/core/stampedId';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { useLivePages } from '@/core/useLivePages';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { showMessage } from '@/platform/dialog';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import { logParentalMessageSent } from '@/services/guardians/activityJournal';
import { readAuthorNames } from '@/services/messages/authorNames';
import { followMessages } from '@/services/messages/chatMessages';
import { conversationInSight } from '@/services/messages/conversationInSight';
import { messagesService } from '@/services/messages/messagesService';
import { isTeamThread } from '@/services/messages/threadIds';
import { type StoredThread, threadsSeenBy } from '@/services/messages/threadRecords';
import type { ChatScreenProps } from './ChatScreen';
import { type ChatRow, chatRowsOf, hasArrived, lastIncoming, type OutgoingMessage } from './chatRows';
import { useChatAccess } from './useChatAccess';
import { useDraft } from './useDraft';

/**
 * One shared array, so the memo of the rows holds while nothing is loaded. A new empty array on
 * each render would defeat it.
 */
const NONE: ChatMessage[] = [];

const followThread = (
  { onChange, onFailure }: Listener<StoredThread | undefined>,
  threadId: string,
  uid: string,
): (() => void) => threadsSeenBy(uid).followOne(threadId, onChange, onFailure);

/**
 * With no authors the joined key is empty, and splitting it gives one empty entry, which the
 * filter drops.
 */
const loadNames = (uids: string) => readAuthorNames(uids.split(' ').filter(Boolean));

function useAuthorNames(messages: readonly ChatMessage[], isTeam: boolean, ownUid: string) {
  // The names are loaded by a sorted string, which compares by value where a new array would not.
  // Messages from b, a and b again give "a b", so another message from either of them leaves the
  // key as it was.
  const authors = new Set(isTeam ? messages.map(({ sender_id }) => sender_id) : []);
  authors.delete(ownUid);
  return loadedValue(useLatest(loadNames, [...authors].sort().join(' ')));
}

/** One conversation: its messages as they come, whether one may write, and what is being written. */
export function useChat({ threadId, currentUid: uid, currentUser: user, initialDraft }: ChatScreenProps) {
  const { t } = useTranslation();
  const isTeam = isTeamThread(threadId);
  const thread = useLive(followThread, threadId, uid);
  const access = useChatAccess(threadId, thread, uid, user);

  const source = useLivePages(followMessages, threadId);
  const messages = loadedValue(source) ?? NONE;
  const names = useAuthorNames(messages, isTeam, uid);
  const rows = useMemo((): ChatRow[] => chatRowsOf(messages), [messages]);

  // The messages must be loaded as well as on screen, or the thread would be marked as read before
  // anyone could see them.
  const isSeen = useIsOnScreen() && source.status === 'ready';
  const isUnread = loadedValue(thread)?.unread ?? false;
  const newest = messages.at(-1)?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a failed mark is tried again with the next message
  useEffect(() => {
    if (isSeen && isUnread) void bestEffort('[chat] mark as read', () => messagesService.markThreadRead(threadId, uid));
  }, [isSeen, isUnread, threadId, uid, newest]);

  useEffect(() => {
    if (!isSeen) return;
    conversationInSight.set(threadId);
    // Runs when the screen goes out of sight, the thread changes or the component unmounts, so a
    // conversation that has been left doesn't stay registered.
    return () => conversationInSight.set(undefined);
  }, [isSeen, threadId]);

  const draft = useDraft(uid, threadId, initialDraft);
  const [outgoing, setOutgoing] = useState<OutgoingMessage[]>([]);
  const { run, isBusy } = useCommand();

  async function deliver(body: string): Promise<void> {
    if (isTeam) return messagesService.sendGroupMessage(threadId, uid, body, user);
    const receiver = messagesService.getOtherParticipantId(threadId, uid);
    // Thrown inside the delivery, so it is handled like a failed write and the text returns to the
    // draft.
    if (!receiver) throw new Error(t('chat.recipientNotFound'));
    return messagesService.sendMessage(threadId, uid, receiver, body, user);
  }

  async function send(): Promise<void> {
    const body = draft.text.trim();
    // This and the check below come before the draft is taken, so a send that stops here leaves
    // the text in the composer.
    if (!body || access.reason || access.isLoading) return;
    if (isStaffVerificationPending(user))
      return void showMessage(t('chat.verifyRequired'), t('messages.verifyDiploma'));
    const title = isTeam ? t('common.error') : t('chat.sendBlocked');
    await run({ title, fallback: t('chat.sendFailed') }, async () => {
      // From here on, the taken text must be either restored after a failure or forgotten after a
      // success.
      const taken = draft.take();
      // The newest id marks where to look for the arrival. If "ok" is sent twice, the second copy
      // is compared only with messages after that id, so the first "ok" doesn't pass for it.
      const message: OutgoingMessage = { id: stampedId('outgoing'), body, after: newest, isSent: false };
      const others = (list: OutgoingMessage[]) => list.filter(other => other !== message);
      setOutgoing(list => [...list.filter(other => !hasArrived(other, messages, uid)), message]);
      try {
        await deliver(body);
      } catch (failure) {
        // The copy is removed and the text put back before the failure goes on to the command, so
        // the message isn't shown in both places.
        setOutgoing(others);
        taken.restore();
        throw failure;
      }
      taken.forget();
      // If the copy is gone from the list, a later send has already dropped it as arrived, and
      // adding it again would bring it back.
      setOutgoing(list => (list.includes(message) ? [...others(list), { ...message, isSent: true }] : list));
      korvelHaptics.confirm();
      if (!user) return;
      recordV3UserAction(user, 'send_message');
      // Not awaited, so the command ends without waiting for the journal.
      void bestEffort('[chat] journal', () => logParentalMessageSent(user));
    });
  }

  // Outgoing copies are checked against the messages on each render, so a copy goes in the same
  // render that brings its row. The state itself may hold arrived copies until the next send
  // removes them.
  return {
    /** Undefined before it is known. */
    title: isTeam ? loadedValue(thread)?.participant_name : access.recipient?.display_name,
    isTeam,
    source,
    rows,
    names,
    outgoing: outgoing.filter(message => !hasArrived(message, messages, uid)),
    lastIncoming: lastIncoming(messages, uid),
    access,
    draft,
    send,
    isSending: isBusy,
  };
}
