/** Where a viewer stopped, for each line, pole and theme. */
import type { ProductLine } from '@/core/lines/productLines';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';
import { ownKey } from './ownKey';
import type { ReelPole } from './reelSeeds';
import type { ReelThemeChoice } from './reelThemes';

export interface ReelResume {
  bookmarkKey: string;
  activeIndex: number;
  /** ISO 8601. */
  at: string;
}

const KEY = 'korvel:reel-resume';

const inTurn = turns();
const entryOf = (line: ProductLine, pole: ReelPole, theme: ReelThemeChoice) => [line, pole, theme].join(':');

/** Rejects when the store can't be read, so that nothing is saved over what it holds. */
async function readAll(key: string): Promise<Record<string, unknown>> {
  const text = await readStored(key);
  try {
    return { ...JSON.parse(text ?? '{}') };
  } catch {
    return {};
  }
}

const isResume = (value: unknown): value is ReelResume =>
  typeof value === 'object' && value !== null && 'bookmarkKey' in value && typeof value.bookmarkKey === 'string';

/** Undefined when there is none, or when it can't be read. */
export async function loadReelResume(
  line: ProductLine,
  pole: ReelPole,
  theme: ReelThemeChoice,
): Promise<ReelResume | undefined> {
  const stored = await ownKey(KEY)
    .then(readAll)
    .catch(() => ({}) as Record<string, unknown>);
  const resume = stored[entryOf(line, pole, theme)];
  return isResume(resume) ? resume : undefined;
}

/** Never fails: the next list then opens at its top. */
export async function saveReelResume(
  line: ProductLine,
  pole: ReelPole,
  theme: ReelThemeChoice,
  record: ReelResume,
): Promise<void> {
  const save = async () => {
    const key = await ownKey(KEY);
    await setStored({ [key]: JSON.stringify({ ...(await readAll(key)), [entryOf(line, pole, theme)]: record }) });
  };
  await inTurn(save).catch(() => undefined);
}
