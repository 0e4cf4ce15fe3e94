/** How a board is filled: line by line from the attack, with players who come from the bench or the rest of the squad. */
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { formationLinePositionGroup } from '@/core/tactics/pitchGeometry';
import { type JoueurPositionGroup, resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';
import { cellsByFormationLine } from '@/core/tactics/stadiumCells';

type LineGroup = Exclude<JoueurPositionGroup, 'unknown'>;

/** One line of the formation, to be filled in one go. */
export interface BoardStage {
  key: string;
  /** 0 is the goalkeeper's. */
  lineIndex: number;
  count: number;
  /** The first of its places. */
  startIdx: number;
  group: LineGroup;
  label: string;
  short: string;
}

export interface BoardPlayers {
  /** By place, from the goalkeeper to the attack. */
  places: readonly (TacticalSlot | null)[];
  bench: readonly TacticalSlot[];
  /** The rest of the squad. */
  pool: readonly TacticalSlot[];
}

const STAGE_TEXTS: Readonly<Record<LineGroup, { label: string; short: string }>> = {
  forward: { label: 'Attaquants', short: 'ATT' },
  midfielder: { label: 'Milieux', short: 'MIL' },
  defender: { label: 'Défenseurs', short: 'DEF' },
  goalkeeper: { label: 'Gardien', short: 'GB' },
};

/** For a player whose profile names no position. Each is read back as its own group. */
const POSITION_LABELS: Readonly<Record<LineGroup, string>> = {
  goalkeeper: 'Gardiens',
  defender: 'Défenseurs',
  midfielder: 'Milieux',
  forward: 'Attaquants',
};

function stageMeta(group: LineGroup, lineIndex: number, lineCount: number) {
  if (group === 'midfielder' && lineCount > 4) return { label: `Milieux · L${lineIndex}`, short: `M${lineIndex}` };
  return STAGE_TEXTS[group];
}

/** The attack first and the goalkeeper last. */
export const buildStages = (formation: string): BoardStage[] =>
  cellsByFormationLine([], formation)
    .map(({ lineIndex, startIdx, slots }, _, lines): BoardStage => {
      const group = formationLinePositionGroup(lineIndex, lines.length);
      const texts = stageMeta(group, lineIndex, lines.length);
      return { key: `L${lineIndex}`, lineIndex, count: slots.length, startIdx, group, ...texts };
    })
    .reverse();

const placesOf = ({ startIdx, count }: BoardStage, places: BoardPlayers['places']) =>
  places.slice(startIdx, startIdx + count);

export const filledIn = (stage: BoardStage, places: BoardPlayers['places']): number =>
  placesOf(stage, places).filter(Boolean).length;

/** The leftmost free place of a line. */
export function freePlaceOf(stage: BoardStage, places: BoardPlayers['places']): number | undefined {
  const free = placesOf(stage, places).indexOf(null);
  return free < 0 ? undefined : stage.startIdx + free;
}

type Card = Pick<SmartPlayerCardData, 'uid' | 'display_name' | 'position'>;

/** A player without a known position fits everywhere. */
export function groupMatchesSlot(player: TacticalSlot, { group }: BoardStage, card?: Card): boolean {
  const own = resolveJoueurPositionGroup(player.position_label || card?.position);
  return own === group || own === 'unknown';
}

export const takeFromLists = ({ places, bench, pool }: BoardPlayers, uid: string): TacticalSlot | undefined =>
  [...places, ...bench, ...pool].find(player => player?.uid === uid) ?? undefined;

const removeUidEverywhere = (uid: string, { places, bench, pool }: BoardPlayers): BoardPlayers => ({
  places: places.map(player => (player?.uid === uid ? null : player)),
  bench: bench.filter(player => player.uid !== uid),
  pool: pool.filter(player => player.uid !== uid),
});

const asSub = (player: TacticalSlot): TacticalSlot => ({ ...player, role: 'sub' });

/** Whoever stood there goes back to the squad. */
export function placeOnIndex(
  players: BoardPlayers,
  player: TacticalSlot,
  place: number,
  { group }: BoardStage,
  card?: Card,
): BoardPlayers {
  const rest = removeUidEverywhere(player.uid, players);
  const replaced = rest.places[place];
  const position_label = player.position_label || card?.position || POSITION_LABELS[group];
  const starter: TacticalSlot = { ...player, role: 'starter', position_label };
  return {
    ...rest,
    places: rest.places.map((other, index) => (index === place ? starter : other)),
    pool: replaced ? [...rest.pool, asSub(replaced)] : rest.pool,
  };
}

export function movePlayer(players: BoardPlayers, player: TacticalSlot, to: 'bench' | 'pool'): BoardPlayers {
  const rest = removeUidEverywhere(player.uid, players);
  return { ...rest, [to]: [...rest[to], asSub(player)] };
}

/** A new formation starts empty, with its players back in the squad. */
export const clearPitch = ({ places, bench, pool }: BoardPlayers, placeCount: number): BoardPlayers => ({
  places: Array.from({ length: placeCount }, () => null),
  bench,
  pool: [...pool, ...places.flatMap(player => (player ? asSub(player) : []))],
});

/** Whom to place next: those who fit the line come first. */
export function candidatesFor(
  { bench, pool }: Pick<BoardPlayers, 'bench' | 'pool'>,
  stage: BoardStage,
  cardOf: (uid: string) => Card | undefined,
): { player: TacticalSlot; fits: boolean }[] {
  const all = [...pool, ...bench].map(player => ({
    player,
    fits: groupMatchesSlot(player, stage, cardOf(player.uid)),
  }));
  return [...all.filter(({ fits }) => fits), ...all.filter(({ fits }) => !fits)];
}

/** The last name, which fits under a token. */
export const shortName = (name: string): string => name.trim().split(/\s+/).at(-1) || '—';
