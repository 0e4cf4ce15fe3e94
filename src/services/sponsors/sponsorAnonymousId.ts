import { randomBase36 } from '@/core/stampedId';
import { now } from '@/core/time';
import { getStored, setStored } from '@/platform/deviceStore';

const KEY = 'korvel:sponsor_anonymous_id';

async function readOrMakeId(): Promise<string> {
  const stored = (await getStored(KEY))?.trim();
  if (stored) return stored;
  const id = `anon_${now().getTime().toString(36)}_${randomBase36(10)}`;
  await setStored({ [KEY]: id }).catch(() => undefined); // then it serves for this call only
  return id;
}

let asking: Promise<string> | undefined;

/**
 * Identifies this installation in the sponsors' statistics. A list reports all its offers at once,
 * under one id.
 */
export function getSponsorAnonymousId(): Promise<string> {
  asking ??= readOrMakeId().finally(() => {
    asking = undefined;
  });
  return asking;
}
