/*
 * Runs the messages tab for the signed-in user: it reads the threads, filters them, and decides
 * which conversation or profile is open. `MessagesScreen` waits for a profile, then mounts
 * `Messages`, which owns the state. An open thread stands beside the list through
 * `ListBesideDetail`, while a profile is pushed above the list in a `ScreenStack`. Links, inbox
 * rows and contacts all open a conversation through the same `openThread`, and a pending staff
 * verification keeps it closed.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { isStaffVerificationPending } from '@/core/accounts/verification';
import type { MessageThread } from '@/core/records/messaging';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import { useMessagesData } from '@/services/dashboard/useMessagesData';
import { physioCareThreadLabel } from '@/services/messages/messageRules';
import { messagesService } from '@/services/messages/messagesService';
import { openContactConversation } from '@/services/messages/openContactConversation';
import { isPlayerProfileRole } from '@/services/network/suggestionRules';
import { ChatScreen } from './chat/ChatScreen';
import { countUnreadThreads } from './inbox/inboxRules';
import { MessagesInboxPage } from './inbox/MessagesInboxPage';
import { filterThreads, isPendingRequest, type ThreadFilter } from './inbox/threadFilters';
import { MessagesHomeScreen } from './MessagesHomeScreen';
import { MessagesColors, useMessagesVariant } from './messagesLook';
import { NetworkChapter } from './network/NetworkChapter';

/**
 * Profile pages are loaded through dynamic imports, so their code isn't part of what this module
 * imports at the start.
 */
const { PlayerProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/PlayerProfileScreen'));
const { CoachProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/CoachProfileScreen'));

const kineLabelFor = ({ thread_kind }: MessageThread) => physioCareThreadLabel(thread_kind);

interface Props {
  /** Of the shell around it, in place of the tab's own. `false` for none. */
  header?: ReactNode;
}

/** The messages tab, which also stands in a coach's and a club's shell. */
export function MessagesScreen({ header }: Props) {
  const { profile, loading } = useAuth();
  const variant = useMessagesVariant();
  // The uid as key remounts everything when the account changes, so an open thread, a search or a
  // filter doesn't pass to the next user. While the session loads there is no profile yet, and
  // `isGuest` stays false so the sign-in panel doesn't flash.
  if (profile) return <Messages key={profile.uid} user={profile} header={header} />;
  return (
    <MessagesHomeScreen
      variant={variant}
      header={header}
      isGuest={!loading}
      unreadCount={0}
      inbox={null}
      network={null}
    />
  );
}

/** Opens the conversation that a link asks for, once. */
function useChatLink(mustVerify: boolean, open: (threadId: string) => void): void {
  const { t } = useTranslation();
  const { pendingChatThreadId, clearPendingChat } = usePendingLinks();
  const isOnScreen = useIsOnScreen();
  useEffect(() => {
    // A link that arrives while the tab is hidden stays pending; the effect runs again when
    // `isOnScreen` turns true.
    if (!pendingChatThreadId || !isOnScreen) return;
    // Cleared before acting, so a later run of the effect finds nothing to open and the thread
    // doesn't reopen after being closed. A user who must verify loses the link as well and gets
    // the message instead.
    clearPendingChat();
    if (mustVerify) void showMessage(t('messages.alert.blocked.title'), t('messages.alert.blocked.body'));
    else open(pendingChatThreadId);
  }, [pendingChatThreadId, clearPendingChat, isOnScreen, mustVerify, open, t]);
}

function Messages({ user, header }: Props & { user: User }) {
  const { t } = useTranslation();
  const { isWoman } = useThemedScreen();
  const { openMercato } = usePendingLinks();
  const variant = useMessagesVariant();
  // What remains beside the threads goes to the inbox page as its `source`.
  const { threads, ...source } = useMessagesData(user.uid);
  const { run, isRowBusy } = useCommand();
  // `openThread` is the state setter itself, so its identity is stable and `useChatLink` can list
  // it among its dependencies without running on each render.
  const [openThreadId, openThread] = useState<string>();
  const [openProfile, setOpenProfile] = useState<PublicUser>();
  const [search, setSearch] = useState('');
  const [chosenFilter, setThreadFilter] = useState<ThreadFilter>('all');
  // The care filter exists for the default look only. With 'care' chosen under the coach look,
  // 'all' is applied, while the choice itself stays in the state.
  const threadFilter = chosenFilter === 'care' && variant !== 'default' ? 'all' : chosenFilter;

  const mustVerify = isStaffVerificationPending(user);
  useChatLink(mustVerify, openThread);
  // Counted over all threads, not the filtered ones, so a search doesn't change the unread badge.
  const unreadCount = countUnreadThreads(threads);
  const filteredThreads = useMemo(() => filterThreads(threads, threadFilter, search), [threads, threadFilter, search]);
  const pendingRequestThreads = useMemo(() => threads.filter(isPendingRequest), [threads]);

  // The thread id names the busy row, which lets the inbox disable the buttons of that request
  // through `isRowBusy`.
  const answer = (id: string, action: 'accept' | 'refuse') =>
    run({ row: id, title: 'Demande', fallback: 'Impossible de traiter la demande.' }, () =>
      messagesService.resolveThreadRequest(id, user.uid, action),
    );
  // The profile is closed first, so the conversation doesn't open with that page still above the
  // list. `openThread` is handed over to receive the conversation. The name defaults to the
  // target's own display name.
  const contact = (target: PublicUser, displayName = target.display_name) => {
    setOpenProfile(undefined);
    void run({ row: 'contact' }, () => openContactConversation(user, target, displayName, openThread));
  };
  const closeThread = useCallback(() => openThread(undefined), []);
  const closeProfile = useCallback(() => setOpenProfile(undefined), []);

  // The last barrier for an unverified staff member: even if `openThreadId` gets set, for instance
  // through a contact, no chat is mounted.
  const shownThread = mustVerify ? undefined : openThreadId;
  const profileActions = { onBack: closeProfile, onContact: contact };
  // The thread id is the key of `ChatScreen`, so changing conversation starts a fresh one instead
  // of carrying over its state. A thread that isn't in the list yet, such as one just opened from
  // a link, gets the default name. Profiles are split by role: player roles get the player page,
  // the others the staff page, where hiring leads to the same `contact`.
  return (
    <ListBesideDetail
      onBack={closeThread}
      empty={<ListEmptyPanel icon="chat" title={t('messages.title')} subtitle="Choisissez une conversation." />}
      detail={
        shownThread ? (
          <ChatScreen
            key={shownThread}
            threadId={shownThread}
            otherName={
              threads.find(({ id }) => id === shownThread)?.participant_name ?? t('messages.thread.defaultName')
            }
            currentUid={user.uid}
            currentUser={user}
            onBack={closeThread}
          />
        ) : undefined
      }
    >
      <MessagesColors>
        <ScreenStack
          onBack={closeProfile}
          pushed={
            openProfile &&
            (isPlayerProfileRole(openProfile.role) ? (
              <PlayerProfileScreen player={openProfile} {...profileActions} />
            ) : (
              <CoachProfileScreen staff={openProfile} onHire={contact} {...profileActions} />
            ))
          }
        >
          <MessagesHomeScreen
            variant={variant}
            header={header}
            isGuest={false}
            unreadCount={unreadCount}
            inbox={
              <MessagesInboxPage
                source={source}
                threads={threads}
                filteredThreads={filteredThreads}
                pendingRequestThreads={pendingRequestThreads}
                currentUid={user.uid}
                search={search}
                onSearchChange={setSearch}
                threadFilter={threadFilter}
                onThreadFilterChange={setThreadFilter}
                unreadCount={unreadCount}
                mustVerify={mustVerify}
                isWoman={isWoman}
                isRequestBusy={isRowBusy}
                onAcceptRequest={id => answer(id, 'accept')}
                onRefuseRequest={id => answer(id, 'refuse')}
                onOpenThread={openThread}
                onResetFilters={() => {
                  // Search and filter are cleared together, since either alone could keep the list
                  // empty.
                  setSearch('');
                  setThreadFilter('all');
                }}
                onOpenMercato={() => openMercato('home')}
                kineLabelFor={kineLabelFor}
                variant={variant}
              />
            }
            network={<NetworkChapter user={user} onContact={contact} onOpenProfile={setOpenProfile} />}
          />
        </ScreenStack>
      </MessagesColors>
    </ListBesideDetail>
  );
}
