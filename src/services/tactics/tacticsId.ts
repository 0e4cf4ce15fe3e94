import { randomBase36 } from '@/core/stampedId';
import { now } from '@/core/time';

/** An id for a record that isn't stored, or not yet: "st_mh2x1k9c_4f7d2a". It is no secret. */
export const tacticsId = (prefix: string, randomLength = 6): string =>
  `${prefix}_${now().getTime().toString(36)}_${randomBase36(randomLength)}`;
