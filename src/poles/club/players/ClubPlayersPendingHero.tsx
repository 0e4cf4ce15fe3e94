/*
 * Announces the requests that wait, with two buttons that hand over to the screen's callbacks.
 */
import { ClubTaskCard } from '../components/ClubTaskCard';
import { namesInShort } from '../components/namesInShort';

interface Props {
  count: number;
  previewNames: readonly string[];
  onReview: () => void;
  onFilterPending: () => void;
}

/**
 * The comparison yields false for a count of 0, which React skips; a bare `count &&` would leave
 * the number 0 to be rendered.
 */
export const ClubPlayersPendingHero = ({ count, previewNames, onReview, onFilterPending }: Props) =>
  count > 0 && (
    <ClubTaskCard
      icon="checkmark-circle"
      label="Adhésions"
      title={`${count} en attente`}
      text={namesInShort(previewNames, 'Demandes à traiter')}
      first={{ label: 'Voir', onPress: onFilterPending }}
      second={{ label: 'Traiter', onPress: onReview }}
    />
  );
