import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import type { MatchChapterId } from '@/navigation/chapters';
import { useHostedHeader } from '../chrome/useHostedHeader';

interface Props {
  title: string;
  subtitle: string;
  chapter: MatchChapterId;
}

/** The match area as a pane of the club's shell. */
export const ClubMatchArea = ({ title, subtitle, chapter }: Props) => (
  <LazyMatchArea embedded links="all" initialChapter={chapter} header={useHostedHeader(title, subtitle)} />
);
