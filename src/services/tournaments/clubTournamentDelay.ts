import type { ClubTournamentFixture, PlannedFixture } from '@/core/records/clubTournament';
import { formatCount } from '@/i18n/format';
import { MINUTE_MS } from '../../core/time';

type Fixture = PlannedFixture & Partial<Pick<ClubTournamentFixture, 'status'>>;

export interface RescheduleProposal<Row extends Fixture> {
  /** The whole list, with its new times. */
  updated: Row[];
  confirmationRequired: true;
  summary: string;
}

const sharesTeam = (a: Fixture, b: Fixture): boolean =>
  [a.homeTeamId, a.awayTeamId].some(id => id !== '' && (id === b.homeTeamId || id === b.awayTeamId));

/** The first moment from `wanted` on at which the pitch and both teams are free, and the pools over for a knockout match. */
function firstFreeTime(fixture: Fixture, wanted: number, settled: readonly Fixture[]): number {
  const length = fixture.endsAt.getTime() - fixture.startsAt.getTime();
  let start = wanted;
  for (;;) {
    const inTheWay = settled.find(other => {
      const isBefore = fixture.phase === 'knockout' && other.phase === 'pool';
      if (!isBefore && other.pitchIndex !== fixture.pitchIndex && !sharesTeam(fixture, other)) return false;
      return other.endsAt.getTime() > start && (isBefore || other.startsAt.getTime() < start + length);
    });
    if (!inTheWay) return start;
    start = inTheWay.endsAt.getTime();
  }
}

/**
 * What a delay does to the rest of the day: the later matches of that pitch move by as much, and others only where a
 * team would have to play twice at once or the knockout would begin before the pools are over.
 */
export function proposeTournamentReschedule<Row extends Fixture>(
  fixtures: readonly Row[],
  fixtureId: string,
  delayMinutes: number,
): RescheduleProposal<Row> {
  const place = fixtures.findIndex(({ id }) => id === fixtureId);
  const delayed = fixtures[place];
  if (!delayed)
    return {
      updated: [...fixtures],
      confirmationRequired: true,
      summary: 'Match introuvable — aucune modification proposée.',
    };
  const shift = Math.max(0, delayMinutes) * MINUTE_MS;
  const isOver = ({ status }: Fixture) => status === 'done';
  const updated = fixtures.slice(0, place);
  let moved = 0;
  for (const fixture of fixtures.slice(place)) {
    const before = fixture.startsAt.getTime();
    const wanted = fixture.pitchIndex === delayed.pitchIndex ? before + shift : before;
    const stays = isOver(fixture) || fixture.status === 'live';
    const start = stays
      ? before
      : firstFreeTime(
          fixture,
          wanted,
          updated.filter(other => !isOver(other)),
        );
    if (start === before) {
      updated.push(fixture);
      continue;
    }
    moved += 1;
    const endsAt = new Date(fixture.endsAt.getTime() + start - before);
    updated.push({ ...fixture, startsAt: new Date(start), endsAt });
  }
  return {
    updated,
    confirmationRequired: true,
    summary: `Retard ${delayMinutes} min sur terrain ${delayed.pitchIndex} : ${formatCount(moved, 'match')} à décaler. Confirmation requise.`,
  };
}
