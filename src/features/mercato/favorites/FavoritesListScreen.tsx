import type { PublicUser } from '@/core/accounts/publicUser';

interface Props {
  onBack: () => void;
  onSelectUser: (user: PublicUser) => void;
}

export const FavoritesListScreen = (_props: Props) => null;
