/*
 * Lays out the whole inbox as one list whose header holds the search, the filters, the pending
 * requests and the verification notice, so these scroll together with the rows. The data, filters
 * and actions come in through the props, and the page itself only looks up the photos, which it
 * hands to the rows through FacesContext. When no row is left, the full list of threads tells an
 * empty inbox from a search or filter without results.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFaces } from '@/core/accounts/useFaces';
import type { MessageThread } from '@/core/records/messaging';
import type { MorePages } from '@/core/usePages';
import type { LoadState } from '@/core/useReading';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachList } from '@/kits/coach/components/CoachList';
import { MessagesEmptyState } from '../MessagesEmptyState';
import type { MessagesVariant } from '../messagesLook';
import { MessageRequestsPanel } from './MessageRequestsPanel';
import { MessagesInboxHeader } from './MessagesInboxHeader';
import { FacesContext, MessageThreadRow } from './MessageThreadRow';
import type { ThreadFilter } from './threadFilters';

export interface InboxPageProps {
  source: LoadState & { more?: MorePages };
  /**
   * Before the search and the filter. It decides which empty state is shown and whose photos are
   * looked up.
   */
  threads: readonly MessageThread[];
  /**
   * The rows shown, in this order. Their number is also the count in the header.
   */
  filteredThreads: readonly MessageThread[];
  pendingRequestThreads: readonly MessageThread[];
  currentUid: string;
  search: string;
  onSearchChange: (text: string) => void;
  threadFilter: ThreadFilter;
  onThreadFilterChange: (id: ThreadFilter) => void;
  unreadCount: number;
  /** Staff who have still to prove their diploma read, and write nothing. */
  mustVerify: boolean;
  isWoman: boolean;
  isRequestBusy: (threadId: string) => boolean;
  onAcceptRequest: (threadId: string) => void;
  onRefuseRequest: (threadId: string) => void;
  onOpenThread: (threadId: string) => void;
  onResetFilters: () => void;
  onOpenMercato: () => void;
  /**
   * Should stay the same function between renders, for instance through useCallback, since a new
   * one makes renderRow new as well.
   */
  kineLabelFor: (thread: MessageThread) => string | undefined;
  variant: MessagesVariant;
}

/**
 * Kept outside the component so that the list gets the same function at each render.
 */
const idOf = ({ id }: MessageThread) => id;

/**
 * Stands in for the rows when there are none, with a button that leads out of the situation.
 */
function Empty(props: InboxPageProps) {
  const { threads, threadFilter, isWoman, variant, onOpenMercato, onResetFilters } = props;
  const { t } = useTranslation();
  // Tested on the unfiltered threads: resetting the filters would bring nothing back here, so the
  // button opens the mercato instead.
  if (threads.length === 0)
    return (
      <MessagesEmptyState
        variant={variant}
        icon="chat"
        title={t('messages.inbox.empty.title')}
        body={t(isWoman ? 'messages.inbox.empty.subtitle.woman' : 'messages.inbox.empty.subtitle.default')}
        cta={t('messages.inbox.empty.cta')}
        onPress={onOpenMercato}
      />
    );
  const isUnread = threadFilter === 'unread';
  return (
    <MessagesEmptyState
      variant={variant}
      icon={isUnread ? 'checkmark-circle' : 'search'}
      title={t(isUnread ? 'messages.inbox.empty.unread.title' : 'messages.inbox.noResults.title')}
      body={t(isUnread ? 'messages.inbox.empty.unread.subtitle' : 'messages.inbox.noResults.subtitle')}
      cta={t('messages.inbox.noResults.reset')}
      onPress={onResetFilters}
    />
  );
}

export function MessagesInboxPage(props: InboxPageProps) {
  const { source, threads, filteredThreads, mustVerify, variant, onOpenThread, kineLabelFor } = props;
  const { t } = useTranslation();
  // Asks for all the threads rather than the filtered ones, so typing a search doesn't change
  // whose photos are wanted.
  const faces = useFaces(threads.map(({ other_user_id }) => other_user_id));
  // The faces are left out of the dependencies on purpose: they reach the rows by context, so
  // photos that arrive later don't give the list a new renderRow.
  const renderRow = useCallback(
    (thread: MessageThread) => (
      <MessageThreadRow
        thread={thread}
        kineLabel={kineLabelFor(thread)}
        disabled={mustVerify}
        variant={variant}
        onPress={() => onOpenThread(thread.id)}
      />
    ),
    [kineLabelFor, mustVerify, variant, onOpenThread],
  );
  // Both lists take the same props, so the choice is made once here. "joueur" gets the ordinary
  // list.
  const Rows = variant === 'coach' ? CoachList : List;
  // In the header, loading and resultCount come after the spread props and so win over them. The
  // requests take their own list, so a search or a filter doesn't hide them by itself.
  return (
    <FacesContext value={faces}>
      <Rows
        source={source}
        rows={filteredThreads}
        keyOf={idOf}
        renderRow={renderRow}
        gap={spacing.sm}
        loading={
          <View style={styles.loading}>
            <SkeletonList count={5} />
          </View>
        }
        header={
          <View style={styles.header}>
            <MessagesInboxHeader {...props} loading={source.loading} resultCount={filteredThreads.length} />
            <MessageRequestsPanel
              pendingThreads={props.pendingRequestThreads}
              currentUid={props.currentUid}
              isBusy={props.isRequestBusy}
              onAccept={props.onAcceptRequest}
              onRefuse={props.onRefuseRequest}
              onOpen={onOpenThread}
            />
            {mustVerify && (
              <KorvelErrorBanner variant="warning" message={t('messages.inbox.verifyBanner')} style={styles.banner} />
            )}
          </View>
        }
        empty={<Empty {...props} />}
      />
    </FacesContext>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  banner: { marginBottom: 0 },
  // The list has its own column.
  loading: { marginHorizontal: -spacing.lg },
});
