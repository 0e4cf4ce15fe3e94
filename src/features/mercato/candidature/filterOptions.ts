/*
 * Lists the levels and categories in the order of their constants, each list led by an 'all' entry
 * for no filter.
 */
import { PLAYER_CATEGORIES, PLAYER_LEVELS } from '@/core/spaces/footballCategories';
import { namedAsTheyAre, type Option } from '@/design/Choices';

export const POST_LEVEL_OPTIONS: readonly Option<string>[] = [
  { id: 'all', label: 'Tous niveaux' },
  ...namedAsTheyAre(PLAYER_LEVELS),
];
export const POST_CATEGORY_OPTIONS: readonly Option<string>[] = [
  { id: 'all', label: 'Toutes catégories' },
  ...namedAsTheyAre(PLAYER_CATEGORIES),
];
