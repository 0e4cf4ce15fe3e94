/*
 * Checks the line-up on two sides: the pure functions that read, fill, swap and clear places, and
 * the round trip through the device store. Line-ups are compared as strings of eleven characters,
 * a letter for a player and a dot for an empty place, so a player in the wrong place shows at
 * once. Where nothing should change the tests use `toBe`, since the functions then hand back the
 * very object they were given.
 */
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import {
  assignUidToSlot,
  autofillCoachPitchLineup,
  benchUidsForLineup,
  changeCoachPitchFormation,
  clearPitchSlot,
  emptyCoachPitchLineup,
  normalizeCoachPitchLineup,
  swapPitchSlots,
} from './coachPitchLineup';
import { loadCoachPitchLineup, saveCoachPitchLineup } from './coachPitchStorage';

/**
 * Fourteen players, so that three are left for the bench once eleven stand on the pitch.
 */
const SQUAD = [...'abcdefghijklmn'];
const full = autofillCoachPitchLineup(emptyCoachPitchLineup(), SQUAD);
const placed = ({ starterUids }: { starterUids: (string | null)[] }) => starterUids.map(uid => uid ?? '.').join('');

test('what was stored is read as far as it still makes sense', () => {
  const read = (stored: unknown, squad = SQUAD) => {
    const lineup = normalizeCoachPitchLineup(stored, squad);
    return [lineup.formation, placed(lineup)];
  };
  expect(read({ formation: '5-4-1', starterUids: [...'abcdefghijkl'] })).toEqual(['4-3-3', 'abcdefghijk']);
  // 'x' is not in the squad, 3 is no string and the second 'a' repeats the one in place 2, so
  // their places stay empty. The others keep their index and do not move up.
  expect(read({ formation: '3-5-2', starterUids: ['x', null, 'a', 'b', 3, 'a'] })).toEqual(['3-5-2', '..ab.......']);
  expect(read(null)).toEqual(['4-3-3', '...........']);
});

test('the squad fills an empty pitch only', () => {
  const eight = SQUAD.slice(0, 8);
  expect(placed(autofillCoachPitchLineup(emptyCoachPitchLineup(), eight))).toBe('abcdefgh...');
  const one = assignUidToSlot(emptyCoachPitchLineup(), 'c', 5);
  expect(autofillCoachPitchLineup(one, SQUAD)).toBe(one);
  expect(benchUidsForLineup(full, SQUAD)).toEqual(['l', 'm', 'n']);
});

test('players fill an empty pitch where they play, and the others what is left', () => {
  const positions = new Map(Object.entries({ a: 'Attaquant', b: 'Défenseur', d: 'Gardien', f: 'Milieu' }));
  const fillWith = (squad: string[]) => placed(autofillCoachPitchLineup(emptyCoachPitchLineup(), squad, positions));
  expect(fillWith([...'abdf'])).toBe('db...f..a..');
  // 'c' and 'e' have no position, so they take the first free places, 2 and 3, after the four
  // others were placed by group.
  expect(fillWith([...'abcdef'])).toBe('dbce.f..a..');
});

test('players change places, and nobody stands in two', () => {
  expect(placed(assignUidToSlot(full, 'd', 7))).toBe('abchefgdijk');
  expect(placed(assignUidToSlot(full, 'n', 0))).toBe('nbcdefghijk');
  // Place 7 was emptied first, so the swap moves that null to place 3, where 'd' came from.
  expect(placed(assignUidToSlot(clearPitchSlot(full, 7), 'd', 7))).toBe('abc.efgdijk');
  expect(placed(changeCoachPitchFormation(full, '3-5-2'))).toBe('abcdefghijk');
  for (const unchanged of [
    clearPitchSlot(full, -1),
    clearPitchSlot(full, 11),
    swapPitchSlots(full, 2, 11),
    swapPitchSlots(full, 2, 2),
    changeCoachPitchFormation(full, '4-3-3'),
  ])
    expect(unchanged).toBe(full);
});

test('the line-up of each team is kept on the device', async () => {
  await saveCoachPitchLineup('u15', full);
  expect(await loadCoachPitchLineup('u15')).toEqual(full);
  for (const text of ['null', '12', '{']) {
    fakeDeviceStore.texts.set('korvel.coach.plenvista.lineup.v1:u17', text);
    expect(await loadCoachPitchLineup('u17')).toBeNull();
  }
});
