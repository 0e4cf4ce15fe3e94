import type { AppColors } from '../tokens';

/** The row of names above the pages, in either of its looks. */
export interface ChapterRowProps {
  chapters: readonly { id: string; label: string; count: number }[];
  activeIndex: number;
  colors: AppColors;
  onPick: (id: string) => void;
}

/** Screen readers hear the whole count, where the badge stops at "9+". */
export const tabTraits = (label: string, count: number, isActive: boolean) =>
  ({
    accessibilityRole: 'tab',
    accessibilityLabel: count > 0 ? `${label}, ${count}` : label,
    'aria-selected': isActive,
  }) as const;
