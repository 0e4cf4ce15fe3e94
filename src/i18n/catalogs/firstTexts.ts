import { MODULES_ENTRANCE_FR } from './fr/modules/entrance';
import { ROOT_FR } from './fr/root';
import { UI_ENTRANCE_FR } from './fr/ui/entrance';

/** The French that comes with the first script: a guest's first screen, the tab bar and the sign-in form. Keep it small. */
export const FIRST_TEXTS = { ...UI_ENTRANCE_FR, ...MODULES_ENTRANCE_FR, ...ROOT_FR };
