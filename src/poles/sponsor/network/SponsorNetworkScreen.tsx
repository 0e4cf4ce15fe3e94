/*
 * Shows a signed-in sponsor's conversations or prospects in a list, with an open conversation
 * beside it; a guest gets a gate instead. Figures, message templates and the segment switch form
 * one header that both lists share. A chosen template goes into a conversation at once if there is
 * one, or waits until a prospect is contacted. Both ways end in `openWith`, which clears the
 * waiting text, opens the thread with its draft and turns to the messages.
 */
import { useState } from 'react';
import type { MessageThread } from '@/core/records/messaging';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { ChatScreen } from '@/features/messages/chat/ChatScreen';
import { countUnreadThreads, sortThreadsForInbox } from '@/features/messages/inbox/inboxRules';
import { MessageThreadRow } from '@/features/messages/inbox/MessageThreadRow';
import { plural } from '@/i18n/format';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { useMessagesData } from '@/services/dashboard/useMessagesData';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SponsorGuestGate } from '../chrome/SponsorGuestGate';
import { SponsorScreenHeader } from '../chrome/SponsorScreenHeader';
import { SponsorKpiStrip } from '../components/SponsorKpiStrip';
import { SponsorList } from '../components/SponsorList';
import { sponsorCompanyName } from '../data/SponsorDataProvider';
import { useSponsorDashboard } from '../data/useSponsorDashboard';
import { useSponsorShellOptional } from '../shell/SponsorShellProvider';
import { sponsorTabRoute } from '../shell/sponsorRoutes';
import { type NetworkSegment, NetworkSegments } from './NetworkSegments';
import { sponsorNetworkEmptyCopy } from './networkEmptyCopy';
import { openSponsorProspectChat } from './openSponsorProspectChat';
import { ProspectRow } from './ProspectRow';
import { QuickTemplates } from './QuickTemplates';
import { useNetworkChat } from './useNetworkChat';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  /**
   * Outside the shell this is only the starting value. In the shell it is the current segment, and
   * the caller must pass a new one after each navigation.
   */
  initialSegment?: NetworkSegment;
}

const idOf = ({ id }: { id: string }) => id;

/** A sponsor's conversations with clubs, and the clubs to approach. */
export function SponsorNetworkScreen({ shellMode = false, initialSegment = 'messages' }: Props) {
  const profile = useSessionProfile();
  // The key makes React build `Network` anew when another account signs in, so that an open
  // conversation or a waiting template never carries over to it.
  return profile ? (
    <Network key={profile.uid} profile={profile} shellMode={shellMode} initialSegment={initialSegment} />
  ) : (
    <SponsorGuestGate message="Connectez-vous pour accéder aux messages et prospects clubs." />
  );
}

/** In the shell the segment is part of the route, so that the top bar and the drawer name what is shown. */
function useSegment(initial: NetworkSegment): [NetworkSegment, (segment: NetworkSegment) => void] {
  const shell = useSponsorShellOptional();
  // Called in the shell too, where its value goes unused, because hooks must run in the same order
  // on every render.
  const own = useState(initial);
  return shell ? [initial, segment => shell.navigate(sponsorTabRoute('reseau', segment))] : own;
}

function Network({ profile, shellMode, initialSegment }: Required<Props> & { profile: User }) {
  const { uid } = profile;
  const shell = useSponsorShellOptional();
  const [segment, showSegment] = useSegment(initialSegment);
  const { threads, ...inbox } = useMessagesData(uid);
  const dashboard = useSponsorDashboard(uid, sponsorCompanyName(profile));
  const { prospects } = dashboard;
  // `opened` outlives a change of segment: among the prospects the conversation is merely hidden,
  // and it shows again on the way back to the messages.
  const { chat: opened, open, close } = useNetworkChat();
  // On a phone it would cover the prospects that the drawer leads to.
  const chat = segment === 'messages' ? opened : undefined;
  // The text of a template chosen when there was no conversation to put it in. `QuickTemplates`
  // marks it as chosen and asks for a prospect until `openWith` clears it.
  const [waitingTemplate, setWaitingTemplate] = useState<string>();
  const { run, isRowBusy } = useCommand();

  const unreadCount = countUnreadThreads(threads);
  // Undefined until they are read: a zero would say that there are none.
  const threadCount = threads.length > 0 || !(inbox.loading || inbox.error) ? threads.length : undefined;
  // The length counts only once `analytics` is there. Before that an empty list means that nothing
  // has been read yet, not that there are no prospects.
  const prospectCount = dashboard.analytics && prospects.length;

  // Both calls are needed: `open` sets the conversation, but it is shown only while the segment is
  // 'messages', and the sponsor may be among the prospects.
  function openWith(threadId: string, draft: string): void {
    setWaitingTemplate(undefined);
    open(threadId, draft);
    showSegment('messages');
  }
  // The text goes to the conversation on show, or else to the first thread. With no thread at all
  // it is kept, and the sponsor is led to the prospects to choose a club.
  function chooseTemplate(text: string): void {
    const threadId = chat?.threadId ?? threads[0]?.id;
    if (threadId) openWith(threadId, text);
    else {
      setWaitingTemplate(text);
      showSegment('prospects');
    }
  }
  // Meant for the callback of `contact`, which comes after awaited work, when the sponsor may have
  // moved on. `chooseTemplate` answers a press directly and so calls `openWith` itself.
  const openWithHere = useWhileOnScreen(openWith);
  // A waiting template replaces the standard first message. It is the one that stood when the
  // button was pressed, since the callback keeps the value of that render.
  const contact = (prospect: SponsorProspect) =>
    run({ row: prospect.id }, () =>
      openSponsorProspectChat(profile, prospect, (threadId, draft) => openWithHere(threadId, waitingTemplate ?? draft)),
    );

  // False when nothing is unread, so that the `||` in the header falls back to the general
  // subtitle.
  const unread = unreadCount > 0 && `${unreadCount} ${plural(unreadCount, 'non lu')} · messages clubs et prospects`;
  // The unread figure is `threadCount && unreadCount`: it stays undefined as long as the threads
  // are unknown, is 0 when there are none, and with 4 threads of which 2 are unread it is 2.
  const header = (
    <>
      {!shellMode && (
        <SponsorScreenHeader
          title="Réseau sponsors"
          subtitle={unread || 'Messages clubs, prospects locaux et modèles pour accélérer vos prises de contact.'}
        />
      )}
      <SponsorKpiStrip
        items={[
          { key: 'threads', label: 'Conversations', value: threadCount },
          { key: 'unread', label: 'Non lus', value: threadCount && unreadCount, alert: unreadCount > 0 },
          { key: 'prospects', label: 'Prospects', value: prospectCount },
        ]}
      />
      <QuickTemplates waiting={waitingTemplate} onChoose={chooseTemplate} />
      <NetworkSegments
        segment={segment}
        onChange={showSegment}
        threads={threadCount}
        unread={unreadCount}
        prospects={prospectCount}
      />
    </>
  );
  const emptyCopy = sponsorNetworkEmptyCopy(segment);
  const emptyTexts = { title: emptyCopy.title, subtitle: emptyCopy.body };

  // The key of the chat joins thread and turn, so a second draft for the same thread, say from "a
  // 1" to "a 2", mounts a fresh `ChatScreen` that starts with it. Opening the same thread without
  // a draft keeps the turn, and with it the screen as it stands.
  return (
    <ListBesideDetail
      onBack={close}
      empty={<ListEmptyPanel icon="chat" title="Messages" subtitle="Choisissez une conversation." />}
      detail={
        chat && (
          <ChatScreen
            key={`${chat.threadId} ${chat.turn}`}
            threadId={chat.threadId}
            otherName={threads.find(({ id }) => id === chat.threadId)?.participant_name ?? 'Contact club'}
            currentUid={uid}
            currentUser={profile}
            initialDraft={chat.draft}
            onBack={close}
          />
        )
      }
    >
      {segment === 'messages' ? (
        <SponsorList<MessageThread>
          shellMode={shellMode}
          header={header}
          source={inbox}
          rows={sortThreadsForInbox(threads)}
          keyOf={idOf}
          renderRow={thread => <MessageThreadRow thread={thread} onPress={() => open(thread.id)} />}
          empty={
            <ListEmptyPanel
              icon="chat"
              {...emptyTexts}
              primaryCta={{ label: emptyCopy.primaryCta, onPress: () => showSegment('prospects') }}
              secondaryCta={shell && { label: emptyCopy.secondaryCta, onPress: shell.requestCreateOffer }}
            />
          }
        />
      ) : (
        <SponsorList<SponsorProspect>
          shellMode={shellMode}
          header={header}
          source={dashboard}
          rows={prospects}
          keyOf={idOf}
          renderRow={prospect => (
            <ProspectRow prospect={prospect} isBusy={isRowBusy(prospect.id)} onContact={() => contact(prospect)} />
          )}
          empty={
            <ListEmptyPanel
              icon="people"
              {...emptyTexts}
              primaryCta={
                shell && { label: emptyCopy.primaryCta, onPress: () => shell.navigate(sponsorTabRoute('offres')) }
              }
              secondaryCta={
                shell && { label: emptyCopy.secondaryCta, onPress: () => shell.navigate(sponsorTabRoute('clubs')) }
              }
            />
          }
        />
      )}
    </ListBesideDetail>
  );
}
