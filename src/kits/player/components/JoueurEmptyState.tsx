/*
 * Fills an empty slot with a section card under a fixed kicker, and passes `onPress` to a single
 * primary button when a label comes with it.
 */
import { JoueurActionRow } from './JoueurActionRow';
import { JoueurSectionCard } from './JoueurSectionCard';

interface Props {
  title: string;
  body?: string;
  /** Shown only with `onPress`. */
  cta?: string;
  onPress?: () => void;
}

export const JoueurEmptyState = ({ title, body, cta, onPress }: Props) => (
  <JoueurSectionCard kicker="EMPLACEMENT VIDE" title={title} body={body}>
    {cta && onPress ? <JoueurActionRow primary={cta} onPrimary={onPress} /> : null}
  </JoueurSectionCard>
);
