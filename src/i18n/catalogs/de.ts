import type { Translation } from '../translate';

/** German has no texts of its own: whoever chooses it reads the English ones. */
export const de = {} satisfies Translation;
