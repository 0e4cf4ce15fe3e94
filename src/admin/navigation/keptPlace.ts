/** Where an operator left the console to preview the application, and comes back to. */
import type { AdminShownSection } from '../data/adminNav';

interface KeptPlace {
  /** Whose it is: a colleague may sign in on the same computer. */
  operatorUid: string | undefined;
  section: AdminShownSection;
  focusId?: string;
}

let kept: KeptPlace | undefined;

export const keepPlace = (place?: KeptPlace): void => {
  kept = place;
};

export const keptPlaceOf = (operatorUid: string | undefined): KeptPlace | undefined =>
  kept?.operatorUid === operatorUid ? kept : undefined;
