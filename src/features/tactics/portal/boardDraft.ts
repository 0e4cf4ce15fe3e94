/** A coach's own composition. It outlives its screen, and what isn't saved outlives the application too. */
import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { TeamEventLineup } from '@/core/records/eventMatch';
import type { TacticalSlot } from '@/core/records/tactics';
import { createStore } from '@/core/store';
import { isPlaceholderSlot } from '@/core/tactics/boardSlots';
import { confirm } from '@/platform/dialog';
import { keepDeviceDraft, loadDeviceDraft } from './deviceDraft';

export interface BoardComposition {
  formation: string;
  /** By place, with placeholders for the free ones. */
  starters: readonly TacticalSlot[];
  bench: readonly TacticalSlot[];
  pool: readonly TacticalSlot[];
  /** The match that gets this line-up when it is saved. */
  eventId?: string;
  /** That match's line-up as the coach has seen it: a colleague's newer one isn't replaced without a question. */
  seen?: TeamEventLineup;
  /** How much of it has been saved: the plan alone, if the match refused its line-up. */
  stored?: 'plan' | 'all';
}

export interface BoardDraft {
  /** Undefined while the board shows a plan, a match's line-up or nobody. */
  value: BoardComposition | undefined;
  /** Changes the draft, or makes one of what is shown. */
  edit: (shown: BoardComposition, changes: Partial<BoardComposition>) => void;
  /** Does nothing if the coach has changed the composition since it was `before`. */
  replace: (before: BoardComposition | undefined, after: BoardComposition | undefined) => void;
  /** Asks first if players would be lost, and drops the draft. */
  giveUp: () => Promise<boolean>;
}

type Drafts = Readonly<Record<string, BoardComposition | undefined>>;

const drafts = createStore<Drafts>({});
/** The drafts that have been read from the device, or changed before that. */
const known = new Set<string>();

const put = (key: string, draft: BoardComposition | undefined) => {
  known.add(key);
  drafts.set({ ...drafts.get(), [key]: draft });
};

async function restore(key: string): Promise<void> {
  if (known.has(key)) return;
  const draft = await loadDeviceDraft(key);
  if (!known.has(key)) put(key, draft);
}

const isUnsaved = (draft: BoardComposition | undefined): boolean =>
  draft !== undefined && !draft.stored && draft.starters.some(starter => !isPlaceholderSlot(starter));

const confirmLoss = () =>
  confirm({
    title: 'Remplacer la composition ?',
    message: 'Les joueurs que vous avez placés ne sont pas enregistrés.',
    confirm: 'Remplacer',
    destructive: true,
  });

function draftAt(key: string): Omit<BoardDraft, 'value'> {
  const get = () => drafts.get()[key];
  const set = (draft: BoardComposition | undefined) => {
    put(key, draft);
    void keepDeviceDraft(key, isUnsaved(draft) ? draft : undefined);
  };
  return {
    edit: (shown, changes) => set({ ...(get() ?? shown), stored: undefined, ...changes }),
    replace: (before, after) => get() === before && set(after),
    async giveUp() {
      if (isUnsaved(get()) && !(await confirmLoss())) return false;
      set(undefined);
      return true;
    },
  };
}

/** Each account has its own draft for each club. */
export function useBoardDraft(uid: string, clubId = ''): BoardDraft {
  const key = `${uid} ${clubId}`;
  const value = useSyncExternalStore(drafts.subscribe, drafts.get)[key];
  const commands = useMemo(() => draftAt(key), [key]);
  useEffect(() => void restore(key), [key]);
  return useMemo(() => ({ value, ...commands }), [value, commands]);
}
