/** The application's motion kit under the console's names. */
import { DetailTransition } from '@/motion/DetailTransition';
import { type NavDirection, navDirectionFromOrder } from '@/motion/KorvelMotionProvider';
import { ListRow } from '@/motion/ListRow';
import { PressableScale } from '@/motion/PressableScale';
import { korvelMotion } from '@/motion/tokens';
import { PaneTransition } from '@/navigation/screens/PaneTransition';

export const adminMotion = korvelMotion;
export const AdminPaneTransition = PaneTransition;
export const AdminDetailTransition = DetailTransition;
/**
 * The same component under a second name, not a wrapper: a change to `PressableScale` reaches
 * every console control built on this.
 */
export const AdminPressable = PressableScale;
export const AdminListRow = ListRow;

/** The dock's entries first, then the sections behind its menu. */
export const ADMIN_MOTION_SECTION_ORDER = [
  'accueil',
  'clubs',
  'menu',
  'ia',
  'plateforme',
  'utilisateurs',
  'finances',
  'produit',
  'support',
  'securite',
  'systeme',
];

/**
 * Leaving a section that is not in the order gives 1 without asking `navDirectionFromOrder`. From
 * 'clubs' to 'accueil', the start is listed, so the direction is worked out from places 1 and 0.
 */
export const adminNavDirection = (from: string, to: string): NavDirection =>
  ADMIN_MOTION_SECTION_ORDER.includes(from) ? navDirectionFromOrder(ADMIN_MOTION_SECTION_ORDER, from, to) : 1;
