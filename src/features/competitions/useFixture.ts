/*
 * Drives the result panel of one fixture: it follows the record live, works out the viewer's
 * rights and offers the commands that change it. The rights need the season and both teams, which
 * are loaded apart from the fixture. The score fields show the stored result until somebody types,
 * and the typed text is dropped only after a command has succeeded. The commands go through the
 * services, and a changed fixture comes back in through the caller's prop.
 */
import { useState } from 'react';
import { parseCount } from '@/core/parse';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { competitionsService } from '@/services/competitions/competitionsService';
import { teamEventsService } from '@/services/events/teamEventsService';
import { fixtureRights } from './fixtureRights';

/**
 * Turns the listener object into the separate callbacks the service takes. It stands at module
 * level so that each render passes the same function.
 */
const followFixture = ({ onChange, onFailure }: Listener<CompetitionFixture | undefined>, id: string) =>
  competitionsService.followFixture(id, onChange, onFailure);

/** One fixture as it changes: both clubs and the organizer may have it open. */
export const useLiveFixture = (fixtureId: string) => useLive(followFixture, fixtureId);

async function readSides(seasonId: string, homeId: string, awayId: string) {
  const [season, teams] = await Promise.all([
    competitionsService.getSeason(seasonId),
    competitionsService.getTeamsOf(homeId, awayId),
  ]);
  return { season, teams };
}

/**
 * Stands in while the sides load or after they failed. With no season and no teams, fixtureRights
 * grants nothing except to an admin.
 */
const NO_SIDES = { season: null, teams: [] };

const readScore = (text: string) => parseCount(text.trim());
/**
 * Zero is a valid score, so the test is for undefined and not for a falsy value.
 */
const problemOf = (text: string) => (readScore(text) === undefined ? 'Indiquez un nombre de buts.' : undefined);

/** The result commands of a fixture. What is being typed stays when somebody else changes the fixture. */
export function useFixture(fixture: CompetitionFixture, profile: User) {
  const { isAdmin } = useAuth();
  const sides = useLatest(readSides, fixture.season_id, fixture.home_team_id, fixture.away_team_id);
  const rights = fixtureRights(fixture, loadedValue(sides) ?? NO_SIDES, profile, isAdmin);

  // A key is absent until its field is edited. An emptied field holds '' and stays empty, because
  // ?? passes over only null and undefined and so doesn't bring the stored score back.
  const [typed, setTyped] = useState<{ home?: string; away?: string }>({});
  const home = typed.home ?? fixture.home_score?.toString() ?? '';
  const away = typed.away ?? fixture.away_score?.toString() ?? '';
  const errors = useFieldErrors({ home: problemOf(home), away: problemOf(away) });

  const { run, isBusy } = useCommand();
  const command = { fixture_id: fixture.id, actor_uid: profile.uid };

  /** Undefined, with the error at its field, for a text that is no score. */
  function typedScore() {
    const home_score = readScore(home);
    const away_score = readScore(away);
    // The check comes first so that the errors show at their fields; the two comparisons then
    // narrow both scores to numbers for the command.
    if (!errors.check() || home_score === undefined || away_score === undefined) return undefined;
    return { ...command, home_score, away_score };
  }

  // If submitResult throws, setTyped is not reached and the text stays for another try. An invalid
  // score returns early and sends nothing.
  const submit = () =>
    run('Soumission impossible', async () => {
      const score = typedScore();
      if (!score) return;
      await competitionsService.submitResult(score);
      setTyped({});
    });

  // Awaiting validation and untouched, it only validates. Awaiting with an edited field, say 2
  // corrected to 3, it submits 3 with the other score as shown, then validates. A scheduled or
  // live fixture also submits first. A contested one goes to resolveContest alone.
  const validate = () =>
    run('Validation impossible', async () => {
      // What a club has submitted is validated as it stands, unless the organizer has corrected it.
      if (fixture.status !== 'awaiting_validation' || typed.home !== undefined || typed.away !== undefined) {
        const score = typedScore();
        if (!score) return;
        if (fixture.status === 'contested') await competitionsService.resolveContest(score);
        else await competitionsService.submitResult(score);
      }
      // Resolving a contest already settles the result, so a contested fixture skips this step.
      // For the others it has to follow submitResult, which stores the score being validated.
      if (fixture.status !== 'contested') await competitionsService.validateResult(command);
      setTyped({});
    });

  const contest = () =>
    run('Contestation impossible', () => competitionsService.contestResult({ ...command, reason: 'Score contesté' }));

  /** The event stays if its players can't be added: it has its own button for them. */
  async function convoke(uids: readonly string[], teamId?: string): Promise<string> {
    const { materializeFixtureTeamEvent } = await import('@/services/competitions/competitionMatchday.service');
    // The event must exist first, since its id is what the invitees are added to.
    const eventId = await materializeFixtureTeamEvent(fixture, profile, teamId);
    await teamEventsService.addInvitees(eventId, uids, { user: profile, isAdmin });
    return eventId;
  }

  const summarize = () =>
    run('Résumé impossible', async () => {
      const { competitionExclusivesService } = await import('@/services/competitions/competitionExclusives.service');
      await competitionExclusivesService.generateAndStoreFixtureSummary(fixture.id);
    });

  return {
    rights,
    rightsError: loadError(sides),
    retry: sides.reload,
    home,
    away,
    // The updater form builds on the latest state, so editing one field never loses what was typed
    // in the other.
    setHome: (text: string) => setTyped(others => ({ ...others, home: text })),
    setAway: (text: string) => setTyped(others => ({ ...others, away: text })),
    errors,
    isBusy,
    submit,
    validate,
    contest,
    convoke,
    summarize,
  };
}
