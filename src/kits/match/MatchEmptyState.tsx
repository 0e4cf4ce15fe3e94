/*
 * Tells that there is nothing to show, with a button only when both its label and its handler are
 * given.
 */
import { MatchActionRow } from './MatchActionRow';
import { MatchSectionCard } from './MatchSectionCard';

interface Props {
  title: string;
  body: string;
  cta?: string;
  onPress?: () => void;
}

export const MatchEmptyState = ({ title, body, cta, onPress }: Props) => (
  <MatchSectionCard title={title} body={body}>
    {cta && onPress ? <MatchActionRow primary={cta} onPrimary={onPress} /> : null}
  </MatchSectionCard>
);
