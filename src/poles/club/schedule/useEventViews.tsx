import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MatchChapterId } from '@/design/chapters/chapters';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { MatchEventHubScreen } from '@/features/matches/lateViews';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { type MatchsLink, usePendingLinks } from '@/navigation/tabNavigation';
import { ClubBackRow } from '../components/ClubBackRow';

type EventView =
  | { kind: 'hub'; eventId: string; chapter?: string }
  /** Friendlies, leagues and tournaments, which the club shares with other roles. */
  | { kind: 'area'; chapter?: MatchChapterId };

/** These chapters of the match area are what the pane itself shows. */
const isAboutEvents = ({ homeTab, view }: MatchsLink) =>
  !view && (!homeTab || homeTab === 'season' || homeTab === 'convocations');

/** A single one opens in the match area. */
const asksForInvitations = ({ homeTab, friendlyId }: MatchsLink) => homeTab === 'invitations' && !friendlyId;

/**
 * What opens from the club's matches or its calendar, also by a link: an `event`, which stands beside its list in a wide
 * window, or the match `area` over the pane. `title` names the pane, and `showInvitations` is for the one that lists
 * those between clubs.
 */
export function useEventViews(title: string, refresh: () => unknown, showInvitations?: () => void) {
  const [view, open] = useState<EventView>();
  const close = useCallback(() => {
    open(undefined);
    void refresh();
  }, [refresh]);

  const { pendingMatchsLink: link, clearPendingMatchs } = usePendingLinks();
  const isOnScreen = useIsOnScreen();
  // The match area takes its links itself.
  const isForPane = link !== undefined && isOnScreen && (view?.kind !== 'area' || asksForInvitations(link));
  useEffect(() => {
    if (!isForPane) return;
    const { eventId, hubChapter } = link;
    if (asksForInvitations(link)) {
      if (!showInvitations) return; // the shell is about to show the other pane
      showInvitations();
      clearPendingMatchs();
      return open(undefined);
    }
    if (!eventId && !isAboutEvents(link)) return open({ kind: 'area' });
    clearPendingMatchs();
    open(eventId ? { kind: 'hub', eventId, chapter: hubChapter } : undefined);
  }, [isForPane, link, clearPendingMatchs, showInvitations]);

  const screen = view && draw(view, title, close);
  return view?.kind === 'hub' ? { open, close, event: screen } : { open, close, area: screen };
}

function draw(view: EventView, title: string, onBack: () => void) {
  switch (view.kind) {
    case 'hub':
      return (
        <MatchEventHubScreen
          key={`${view.eventId} ${view.chapter}`}
          eventId={view.eventId}
          initialChapter={view.chapter}
          onBack={onBack}
        />
      );
    case 'area':
      return (
        <LazyMatchArea
          embedded
          links="all"
          initialChapter={view.chapter}
          header={
            <View style={styles.back}>
              <ClubBackRow label={title} onBack={onBack} />
            </View>
          }
        />
      );
  }
}

const styles = StyleSheet.create({ back: { paddingHorizontal: clubSpace.lg } });
