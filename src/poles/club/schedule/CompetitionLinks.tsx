import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import type { MatchChapterId } from '@/navigation/chapters';

/** Leads from the club's own events to what it plays with other clubs. */
export const CompetitionLinks = ({ onOpen }: { onOpen: (chapter: MatchChapterId) => void }) => (
  <ClubSectionCard title="Avec les autres clubs">
    <ClubActionRow
      icon="handshake"
      label="Matchs amicaux"
      hint="Propositions, réponses et recherche d’adversaires"
      onPress={() => onOpen('amicaux')}
    />
    <ClubActionRow
      icon="shield"
      label="Championnats"
      hint="Calendriers, résultats et classements"
      onPress={() => onOpen('competitions')}
    />
    <ClubActionRow
      icon="trophy"
      label="Tournois"
      hint="Tournois ouverts et inscriptions"
      onPress={() => onOpen('tournois')}
    />
  </ClubSectionCard>
);
