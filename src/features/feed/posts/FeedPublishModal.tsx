/*
 * Opens the feed screen on its compose panel in a tall modal. Closing the shell and going back in
 * the screen both call `onClose`, while the profile and `onPublished` pass straight through.
 */
import type { User } from '@/core/records/user';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { FeedScreen } from './FeedScreen';

interface Props {
  visible: boolean;
  profile: User;
  onClose: () => void;
  onPublished: () => void;
}

/** Stays open after a post, for the next one. */
export const FeedPublishModal = ({ visible, onClose, ...composer }: Props) => (
  <AnimatedModalShell
    visible={visible}
    onClose={onClose}
    closeLabel="Fermer"
    variant="tall"
    accessibilityLabel="Publier sur le fil"
  >
    <FeedScreen panel="compose" onBack={onClose} {...composer} />
  </AnimatedModalShell>
);
