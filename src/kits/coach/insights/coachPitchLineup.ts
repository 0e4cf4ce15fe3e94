/** The eleven that a coach keeps on the device: who stands in each place of a formation. */
import { COACH_PITCH_FORMATIONS, isCoachPitchFormation, pitchSlotCount } from '@/core/tactics/pitchGeometry';
import { resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';
import { groupsByPlace } from '@/services/tactics/startingEleven';

export type CoachPitchFormation = (typeof COACH_PITCH_FORMATIONS)[number];

export interface CoachPitchLineup {
  formation: CoachPitchFormation;
  /** One entry for each place, the goalkeeper's first; null for an empty one. Nobody stands in two places. */
  starterUids: (string | null)[];
}

type Roster = readonly string[];

const [USUAL_FORMATION] = COACH_PITCH_FORMATIONS;

const fill = (
  formation: CoachPitchFormation,
  uidAt: (slot: number) => string | null | undefined,
): CoachPitchLineup => ({
  formation,
  starterUids: Array.from({ length: pitchSlotCount(formation) }, (_, slot) => uidAt(slot) ?? null),
});

export const emptyCoachPitchLineup = (formation: CoachPitchFormation = USUAL_FORMATION): CoachPitchLineup =>
  fill(formation, () => null);

/** Whatever was stored, as a line-up of players who are still in the squad. */
export function normalizeCoachPitchLineup(stored: unknown, roster: Roster): CoachPitchLineup {
  const { formation, starterUids }: { formation?: unknown; starterUids?: unknown } = Object(stored);
  const known = typeof formation === 'string' && isCoachPitchFormation(formation) ? formation : USUAL_FORMATION;
  const uids: unknown[] = Array.isArray(starterUids) ? starterUids : [];
  return fill(known, slot => {
    const uid = uids[slot];
    return typeof uid === 'string' && roster.includes(uid) && uids.indexOf(uid) === slot ? uid : null;
  });
}

export const startersPlacedCount = ({ starterUids }: CoachPitchLineup): number => starterUids.filter(Boolean).length;

/**
 * Where nobody has been placed yet: in each place somebody who plays there, by the positions of their profiles, and in
 * the places that are left the others in their order.
 */
export function autofillCoachPitchLineup(
  lineup: CoachPitchLineup,
  roster: Roster,
  positions: ReadonlyMap<string, string | undefined> = new Map(),
): CoachPitchLineup {
  if (startersPlacedCount(lineup) > 0 || roster.length === 0) return lineup;
  const left = new Set(roster);
  const take = (uid: string | undefined) => (uid !== undefined && left.delete(uid) ? uid : undefined);
  const suited = groupsByPlace(lineup.formation).map(group =>
    take([...left].find(uid => resolveJoueurPositionGroup(positions.get(uid)) === group)),
  );
  return fill(lineup.formation, slot => suited[slot] ?? take([...left][0]));
}

export const benchUidsForLineup = ({ starterUids }: CoachPitchLineup, roster: Roster): string[] =>
  roster.filter(uid => !starterUids.includes(uid));

const hasSlot = ({ starterUids }: CoachPitchLineup, slot: number) => slot in starterUids;

const place = (lineup: CoachPitchLineup, changes: ReadonlyMap<number, string | null>): CoachPitchLineup => ({
  ...lineup,
  starterUids: lineup.starterUids.map((uid, slot) => changes.get(slot) ?? (changes.has(slot) ? null : uid)),
});

export const clearPitchSlot = (lineup: CoachPitchLineup, slot: number): CoachPitchLineup =>
  hasSlot(lineup, slot) ? place(lineup, new Map([[slot, null]])) : lineup;

export function swapPitchSlots(lineup: CoachPitchLineup, a: number, b: number): CoachPitchLineup {
  if (a === b || !hasSlot(lineup, a) || !hasSlot(lineup, b)) return lineup;
  const [first = null, second = null] = [lineup.starterUids[a], lineup.starterUids[b]];
  return place(
    lineup,
    new Map([
      [a, second],
      [b, first],
    ]),
  );
}

/** Somebody who is on the pitch already changes places with whoever stands there. */
export function assignUidToSlot(lineup: CoachPitchLineup, uid: string, slot: number): CoachPitchLineup {
  const before = lineup.starterUids.indexOf(uid);
  if (before >= 0) return swapPitchSlots(lineup, before, slot);
  return hasSlot(lineup, slot) ? place(lineup, new Map([[slot, uid]])) : lineup;
}

export const changeCoachPitchFormation = (
  lineup: CoachPitchLineup,
  formation: CoachPitchFormation,
): CoachPitchLineup => (formation === lineup.formation ? lineup : fill(formation, slot => lineup.starterUids[slot]));
