import type { Translation } from '../translate';

/** Korean has no texts of its own: whoever chooses it reads the English ones. */
export const ko = {} satisfies Translation;
