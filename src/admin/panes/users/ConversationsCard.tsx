/*
 * Shows the conversations of one user and lets an operator read them and delete from them.
 * `Threads` lists the summaries and holds the id of the open one, which is set only after a
 * confirmation and an entry in the log. `Messages` then takes the place of that line and loads the
 * thread. Its deletions go through the `command` of the editor, and afterwards the list they
 * touched is read again: the messages for a single one, the threads for a whole conversation.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import type { User } from '@/core/records/user';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatDate } from '@/i18n/format';
import { confirmAdminAction } from '../../data/confirmAdminAction';
import { AdminButton } from '../../kit/AdminButton';
import { AdminText } from '../../kit/AdminText';
import { ADMIN_TOKENS } from '../../kit/adminTokens';
import { RecordLine } from '../../kit/RecordLine';
import { RevealCard } from '../../kit/RevealCard';
import type { AdminThreadSummary } from '../../service/adminRecords';
import { adminService } from '../../service/adminService';
import { currentOperator, logByOperator } from '../../service/operator';
import type { RecordCommand } from './useReview';

interface Props {
  user: User;
  isBusy: boolean;
  command: RecordCommand;
}

const Loading = () => <ActivityIndicator aria-label="Chargement" color={ADMIN_TOKENS.muted} />;

/**
 * `onDeleted` reloads the list of the parent, because a thread that is gone can't refresh itself.
 */
interface ThreadProps extends Props {
  thread: AdminThreadSummary;
  onDeleted: () => Promise<void>;
}

function Messages({ thread, user, isBusy, command, onDeleted }: ThreadProps) {
  const source = useLatest(adminService.listThreadMessages, thread.id);
  // Without a loaded value this is undefined, not an empty list, so "Aucun message." doesn't
  // appear during loading or after a failed read.
  const messages = loadedValue(source);

  // The text of the message is the body of the question, so the operator sees which one is about
  // to go.
  const remove = (id: string, body: string) =>
    command(
      { settles: null, title: 'Supprimer ce message ?', body, destructive: true, done: 'Message supprimé' },
      async () => {
        // Looked up when the work runs, so the deletion is signed by whoever is the operator at
        // that moment and not when the button was drawn.
        const { uid, email } = currentOperator();
        await adminService.deleteMessageAdmin(id, uid, email, thread.id);
        await source.reload();
      },
    );
  const removeAll = () =>
    command(
      {
        title: 'Supprimer toute la conversation ?',
        body: `${thread.label}\nTous ses messages disparaissent pour tout le monde.`,
        destructive: true,
        done: 'Conversation supprimée',
      },
      async () => {
        const { uid, email } = currentOperator();
        await adminService.deleteMessageThreadAdmin(thread.id, uid, email, thread.label);
        // Once the reloaded list no longer has this thread, `Threads` stops drawing this
        // component. The messages therefore need no reload of their own here.
        await onDeleted();
      },
    );

  // Senders other than the open user are all shown as "Un autre membre"; the label of the thread
  // is the one place where more may be said about them.
  return (
    <>
      <RecordLine above={formatDate(thread.updated_at, 'dayTime')} title={thread.label}>
        <AdminButton variant="danger" label="Supprimer la conversation" disabled={isBusy} onPress={removeAll} />
      </RecordLine>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <Loading />}
      {messages?.length === 0 && <AdminText muted>Aucun message.</AdminText>}
      {messages?.map(({ id, sender_id, body, created_at }) => (
        <RecordLine
          key={id}
          above={`${sender_id === user.uid ? user.display_name : 'Un autre membre'} · ${formatDate(created_at, 'dayTime')}`}
          text={body}
        >
          <AdminButton
            variant="danger"
            label="Supprimer"
            accessibilityLabel={`Supprimer : ${body}`}
            disabled={isBusy}
            onPress={() => remove(id, body)}
          />
        </RecordLine>
      ))}
    </>
  );
}

function Threads(props: Props) {
  const source = useLatest(adminService.listThreadsOf, props.user.uid);
  const threads = loadedValue(source);
  // A single id, so opening a second conversation closes the first. It starts undefined, which
  // matches no thread.
  const [open, setOpen] = useState<string>();

  // Reading has its own confirmation and doesn't use `command`: it changes nothing in the account,
  // so there is no record to reload afterwards.
  const read = ({ id, label }: AdminThreadSummary) =>
    confirmAdminAction(
      {
        title: 'Lire cette conversation privée ?',
        body: `${label}\nSeulement pour répondre à un signalement. Votre lecture est notée dans le journal.`,
      },
      async () => {
        // Awaited before the thread opens. If the log entry is rejected, `setOpen` is not reached
        // and the messages are not loaded, so the order of these two steps must stay.
        await logByOperator({
          action: 'other',
          target_type: 'message_thread',
          target_id: id,
          summary: `Conversation lue · ${label}`,
        });
        setOpen(id);
      },
    );

  return (
    <>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <Loading />}
      {threads?.length === 0 && <AdminText muted>Aucune conversation.</AdminText>}
      {threads?.map(thread =>
        thread.id === open ? (
          <Messages key={thread.id} {...props} thread={thread} onDeleted={source.reload} />
        ) : (
          <RecordLine key={thread.id} above={formatDate(thread.updated_at, 'dayTime')} title={thread.label}>
            <AdminButton
              variant="soft"
              label="Lire"
              accessibilityLabel={`Lire : ${thread.label}`}
              onPress={() => read(thread)}
            />
          </RecordLine>
        ),
      )}
    </>
  );
}

/** For a complaint about a message. The log keeps who has read what. */
export const ConversationsCard = (props: Props) => (
  <RevealCard title="Messages" label="Voir les conversations">
    <Threads {...props} />
  </RevealCard>
);
