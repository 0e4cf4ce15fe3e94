import { MODULES_FR } from './fr/modules';
import { ROOT_FR } from './fr/root';
import { SECONDARY_FR } from './fr/secondary';
import { TERTIARY_FR } from './fr/tertiary';
import { UI_FR } from './fr/ui';

/** Its keys are the keys that screens may ask for, so a new text is written in French first. */
export const fr = { ...UI_FR, ...MODULES_FR, ...SECONDARY_FR, ...TERTIARY_FR, ...ROOT_FR };
