export interface ReelChoice<Id extends string> {
  id: Id;
  label: string;
}

interface Props<Pole extends string, Theme extends string> {
  visible: boolean;
  onClose: () => void;
  poleOptions: readonly ReelChoice<Pole>[];
  pole: Pole;
  onPoleChange: (pole: Pole) => void;
  themeOptions: readonly ReelChoice<Theme>[];
  theme: Theme;
  onThemeChange: (theme: Theme) => void;
  favoritesCount: number;
  onOpenFavorites: () => void;
  canPublish: boolean;
  onPublish?: () => void;
}

export const ReelCollectionSheet = <Pole extends string, Theme extends string>(_props: Props<Pole, Theme>) => null;
