/*
 * Joins the network page and its sheet to the data of useNetwork and to navigation. Pressing a
 * card stores that suggestion in the hook, which opens the sheet and starts the read of the
 * person; the chosen action then comes back to act. Messages and profiles are handed to the
 * parent, and the other destinations go through the tab commands.
 */
import { useCallback } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useTabCommands } from '@/navigation/tabNavigation';
import { MessagesNetworkPage } from './MessagesNetworkPage';
import { MessagesNetworkSheet, type NetworkSheetAction } from './MessagesNetworkSheet';
import { useNetwork } from './useNetwork';

interface Props {
  user: User;
  onContact: (target: PublicUser, displayName: string) => void;
  onOpenProfile: (target: PublicUser) => void;
}

/** The people and clubs to get in touch with, and what can be done about each. */
export function NetworkChapter({ user, onContact, onOpenProfile }: Props) {
  const { setActiveTab, openMatchs, openMercato } = useTabCommands();
  const network = useNetwork(user);
  const { suggestion, target, favorites, close } = network;

  // The first match wins: a suggestion with both a matchId and another actionTab opens the
  // matches, not the tab. Without either, the sheet just closes.
  const explore = () => {
    if (suggestion?.actionTab === 'recrutement') openMercato('home');
    else if (suggestion?.matchId) openMatchs({ homeTab: 'matches' });
    else if (suggestion?.actionTab) setActiveTab(suggestion.actionTab);
  };
  const act = (action: NetworkSheetAction) => {
    if (!suggestion) return;
    const { id, displayName, targetUid, targetRole } = suggestion;
    if (action === 'favorite') {
      // Returns before close(), so the sheet stays open and can show the new state. The role that
      // was read takes precedence over the one in the suggestion.
      if (targetUid) void network.toggleFavorite(targetUid, target.user?.role ?? targetRole);
      return;
    }
    // Closing first is fine for the steps below: suggestion and target are constants of this
    // render and keep their values after the state is cleared.
    close();
    if (action === 'profile' && target.user) onOpenProfile(target.user);
    if (action === 'message' && target.user) onContact(target.user, displayName);
    if (action === 'explore') explore();
    if (action === 'dismiss') void network.dismiss(id);
  };

  const { ids } = favorites;
  // The useCallback among the props is a hook, so no early return may be put above it.
  return (
    <>
      <MessagesNetworkPage
        source={network.source}
        suggestions={network.suggestions}
        savedCount={ids.size}
        isSaved={useCallback((uid?: string) => uid !== undefined && ids.has(uid), [ids])}
        hiddenCount={network.hiddenCount}
        onRestoreHidden={network.restoreHidden}
        onPressSuggestion={network.open}
        onOpenMercato={() => openMercato('home')}
      />
      <MessagesNetworkSheet
        suggestion={suggestion}
        targetUser={target.user}
        loadingTarget={target.isLoading}
        targetError={target.error}
        onRetry={target.retry}
        isFavorite={suggestion?.targetUid !== undefined && ids.has(suggestion.targetUid)}
        favoriteBusy={network.isFavoriteBusy}
        canMessage={target.canMessage}
        messageBlockedReason={target.blockedReason}
        onClose={close}
        onAction={act}
      />
    </>
  );
}
