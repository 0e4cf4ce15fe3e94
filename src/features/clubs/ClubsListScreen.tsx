import type { Club } from '@/core/records/club';

interface Props {
  onBack: () => void;
  /** Without it, there is no button to found a club. */
  onCreateClub?: () => void;
  /** Without it, the rows can't be pressed. */
  onSelectClub?: (club: Club) => void;
}

/** The directory of all clubs. */
export const ClubsListScreen = (_props: Props) => null;
