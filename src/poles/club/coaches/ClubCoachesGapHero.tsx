/*
 * Shows how many teams lack a coach, with a button to assign one and, if the caller gives
 * onSeeTeams, another to the teams.
 */
import { ClubTaskCard } from '../components/ClubTaskCard';
import { namesInShort } from '../components/namesInShort';

interface Props {
  count: number;
  teamNames: readonly string[];
  onAssign: () => void;
  onSeeTeams?: () => void;
}

/**
 * The explicit > 0 matters: `count && …` would yield the number 0, which React renders, whereas
 * false renders nothing.
 */
export const ClubCoachesGapHero = ({ count, teamNames, onAssign, onSeeTeams }: Props) =>
  count > 0 && (
    <ClubTaskCard
      icon="school"
      label="Affectation"
      title={`${count} sans coach`}
      text={namesInShort(teamNames, 'Catégories à couvrir')}
      first={{ label: 'Affecter', onPress: onAssign }}
      second={onSeeTeams && { label: 'Équipes', onPress: onSeeTeams }}
    />
  );
