/** No screen uses this yet. */
import { womanColorOverrides } from './themes';
import { type AppColors, colors } from './tokens';

/** The pink set, which no line chooses by itself: a woman's screens are blue. */
export const getThemedColors = (isWoman: boolean): AppColors => ({ ...colors, ...(isWoman && womanColorOverrides) });
