/*
 * Shows a parent the selected child's conversations, below the contacts and requests that still
 * need an answer. The selection comes from the parent shell; the child's record decides whether
 * the conversations may be read, and the threads are then loaded and sorted for the list. The
 * header cards and the rows share one contacts object, so they also share its busy state, and
 * answering a request reloads the same thread source. Pressing a row stores its thread in state,
 * which opens it beside the list, or shows a notice when reading is off.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MessageThread } from '@/core/records/messaging';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { countUnreadThreads, sortThreadsForInbox } from '@/features/messages/inbox/inboxRules';
import { MessageThreadRow } from '@/features/messages/inbox/MessageThreadRow';
import { formatCount } from '@/i18n/format';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentSectionCard } from '@/kits/parent/ParentCards';
import { NoChildSelected, ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { PARENT_COLUMN } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { showMessage } from '@/platform/dialog';
import { waitingContacts } from '@/services/guardians/guardianSettings';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { parentPortalService } from '@/services/guardians/parentPortalService';
import { ChildThread } from './ChildThread';
import { ApprovalButtons, ContactsCard, ToSettleCard } from './ContactCards';
import { type ChildContacts, useChildContacts } from './useChildContacts';

/** The access rules refuse the conversations when the settings do. */
const loadThreads = async (childUid: string, mayRead: boolean): Promise<MessageThread[]> =>
  mayRead ? sortThreadsForInbox(await parentPortalService.listChildThreads(childUid)) : [];

interface ThreadProps {
  thread: MessageThread;
  contacts: ChildContacts;
  onOpen: (thread: MessageThread) => void;
}

function ThreadEntry({ thread, contacts, onOpen }: ThreadProps) {
  // Only the status `pending` labels the row; any other status leaves it without one. `uid` and
  // `name` together form the contact that the approval buttons act on.
  const { other_user_id: uid, participant_name: name, request_status } = thread;
  return (
    <View style={styles.thread}>
      <MessageThreadRow
        thread={thread}
        kineLabel={request_status === 'pending' ? 'Demande en attente' : undefined}
        onPress={() => onOpen(thread)}
      />
      {/* A group isn't a person to approve. */}
      {uid !== '' && <ApprovalButtons quiet contacts={contacts} contact={{ uid, name }} />}
    </View>
  );
}

function ChildMessages({ child }: { child: LinkedChild }) {
  const { uid, display_name: name, settings } = child;
  const { guardianEmail } = useParentShell();
  // This one value governs the loading, what a press does and whether an open thread stays on
  // screen, so the three can't disagree.
  const mayRead = parentPortalService.canParentReadMessages(child);
  // With `mayRead` false the loader returns an empty list without calling the service, so a
  // refused reading shows up as no rows and not as a failed load.
  const source = useLatest(loadThreads, uid, mayRead);
  const threads = loadedValue(source) ?? [];
  // The reload is handed over because settling a request changes a thread's status, which this
  // list displays.
  const contacts = useChildContacts(child, guardianEmail, source.reload);
  // Keeps the thread record as it was when pressed. A reload of the list doesn't replace it.
  const [openThread, setOpenThread] = useState<MessageThread>();
  const close = () => setOpenThread(undefined);
  const open = (thread: MessageThread) =>
    mayRead
      ? setOpenThread(thread)
      : showMessage(
          'Messages masqués',
          'Activez « Lecture des messages » dans Réglages pour consulter les conversations.',
        );

  const all = settings.approved_contacts ?? [];
  const unread = countUnreadThreads(threads);
  // `requests` keeps only pending threads addressed to this child. A pending thread with another
  // recipient is left out of the card, though its row still carries the waiting label. With
  // reading off, `threads` is empty, so the card can then be filled only from the settings.
  const header = (
    <>
      <ChildSwitch />
      {!mayRead && (
        <ParentSectionCard title="Lecture désactivée">
          <KorvelText muted>
            Activez « Lecture des messages » dans Réglages pour voir le contenu des conversations. Vous pouvez toujours
            approuver ou bloquer des contacts.
          </KorvelText>
        </ParentSectionCard>
      )}
      <ToSettleCard
        contacts={contacts}
        pending={waitingContacts(settings)}
        requests={threads.filter(
          ({ request_status, request_recipient_uid }) => request_status === 'pending' && request_recipient_uid === uid,
        )}
        onOpen={open}
      />
      <ContactsCard contacts={contacts} all={all} />
      {mayRead && (
        <View>
          <KorvelText variant="section" accessibilityRole="header">
            {`Conversations de ${name}`}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {unread > 0
              ? `${formatCount(unread, 'non lue')} · lecture seule`
              : 'Lecture seule · contacts à valider ci-dessus'}
          </KorvelText>
        </View>
      )}
    </>
  );

  // Used only when reading is allowed. Otherwise the header already explains why there are no
  // rows, and "no conversation" would be a misleading answer.
  const none = (
    <ParentSectionCard title="Aucune conversation">
      <KorvelText muted>{`Les échanges de ${name} apparaîtront ici dès qu’un fil démarre.`}</KorvelText>
    </ParentSectionCard>
  );
  // `mayRead` is tested again here because `openThread` survives a change of settings: when
  // reading is switched off, the detail disappears at once even though the state still holds the
  // thread. The key on ChildThread gives each conversation its own instance, so nothing typed or
  // loaded in one carries over to the next.
  return (
    <ListBesideDetail
      detail={
        openThread && mayRead ? (
          <ChildThread key={openThread.id} child={child} thread={openThread} onBack={close} />
        ) : undefined
      }
      onBack={close}
      empty={<ListEmptyPanel icon="chat" title="Messages" subtitle="Choisissez une conversation." />}
    >
      <ParentPageFrame identity={PARENT_PAGES.messages}>
        <List
          source={source}
          sections={[{ key: 'threads', rows: threads, empty: mayRead ? none : undefined }]}
          keyOf={({ id }) => id}
          renderRow={thread => <ThreadEntry thread={thread} contacts={contacts} onOpen={open} />}
          header={header}
          loading={<SkeletonList count={3} />}
          gap={spacing.lg}
          firstRows={4}
          contentStyle={PARENT_COLUMN}
        />
      </ParentPageFrame>
    </ListBesideDetail>
  );
}

/** Who may write to the child, and what they write. */
export function ParentMessagesScreen() {
  const { selected } = useParentShell();
  // The key remounts everything when another child is selected. Without it, `openThread` would
  // still hold the previous child's conversation.
  if (selected) return <ChildMessages key={selected.uid} child={selected} />;
  return (
    <ParentPageFrame identity={PARENT_PAGES.messages}>
      <NoChildSelected text="Sélectionnez un enfant." />
    </ParentPageFrame>
  );
}

const styles = StyleSheet.create({ thread: { gap: spacing.sm } });
