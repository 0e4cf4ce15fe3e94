/** A line-up while it is being arranged: who starts, who is on the bench, and who could still be chosen. */
import type { LineupSlot, TeamEventLineup } from '@/core/records/eventMatch';

const DEFAULT_FORMATION = '4-3-3';

export interface LineupDraft {
  formation: string;
  /** In the order of their places, from the goal to the attack. */
  starters: LineupSlot[];
  substitutes: LineupSlot[];
  available: LineupSlot[];
}

export type LineupList = Exclude<keyof LineupDraft, 'formation'>;

export const splitLineup = (slots: readonly LineupSlot[]): Pick<LineupDraft, 'starters' | 'substitutes'> => ({
  starters: slots.filter(({ role }) => role === 'starter'),
  substitutes: slots.filter(({ role }) => role === 'sub'),
});

/** A player who was chosen stays, even if they have taken their answer back since. */
export function draftOf(stored: TeamEventLineup | undefined, present: readonly LineupSlot[]): LineupDraft {
  const { formation, slots } = stored ?? { formation: DEFAULT_FORMATION, slots: [] };
  const available = present.filter(({ uid }) => !slots.some(slot => slot.uid === uid));
  return { formation, ...splitLineup(slots), available };
}

/** To the end of that list, and out of the others. */
export function movePlayer(draft: LineupDraft, player: LineupSlot, to: LineupList): LineupDraft {
  const moved: LineupSlot = { ...player, role: to === 'substitutes' ? 'sub' : 'starter' };
  const after = (list: LineupList) => [
    ...draft[list].filter(({ uid }) => uid !== player.uid),
    ...(list === to ? [moved] : []),
  ];
  return { ...draft, starters: after('starters'), substitutes: after('substitutes'), available: after('available') };
}

export const lineupOf = ({ formation, starters, substitutes }: LineupDraft): TeamEventLineup => ({
  formation,
  slots: [...starters, ...substitutes],
});
