import { withAlpha } from './colour';
import type { shadows } from './tokens';

type Shadow = Omit<typeof shadows.card, 'elevation'>;

/** A shadow preset in the one form that every platform draws alike, also around a view that clips its content. */
export const boxShadow = ({ shadowColor, shadowOffset, shadowOpacity, shadowRadius }: Shadow) => ({
  boxShadow: `${shadowOffset.width}px ${shadowOffset.height}px ${shadowRadius}px ${withAlpha(shadowColor, shadowOpacity)}`,
});
