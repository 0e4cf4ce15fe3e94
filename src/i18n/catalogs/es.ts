import type { Translation } from '../translate';

/** Spanish has no texts of its own: whoever chooses it reads the English ones. */
export const es = {} satisfies Translation;
