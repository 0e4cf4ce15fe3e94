import type { MatchChapterId } from '@/design/chapters/chapters';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';

/** Leads from the club's own events to what it plays with other clubs. */
export const CompetitionLinks = ({ onOpen }: { onOpen: (chapter: MatchChapterId) => void }) => (
  <ClubShortcuts
    shortcuts={[
      { label: 'Amicaux', icon: 'handshake', onPress: () => onOpen('amicaux') },
      { label: 'Championnats', icon: 'shield', onPress: () => onOpen('competitions') },
      { label: 'Tournois', icon: 'trophy', onPress: () => onOpen('tournois') },
    ]}
  />
);
