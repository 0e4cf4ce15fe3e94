import type { User } from '@/core/records/user';

interface Props {
  profile: User;
  onOpenFeed: () => void;
}

/** The question of the week on a home. None can be asked yet, so it shows nothing. */
export const WeeklyQuestionHomeCard = (_props: Props) => null;
