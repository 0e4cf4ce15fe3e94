/** Submitting, validating, contesting and settling a result. The fixture and its claim are always written together. */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { requireFixture, requireSeason, updateFixture } from './competitionRecords';
import {
  type Contest,
  contestStep,
  type Resolution,
  type ResultClaimKind,
  type ResultCommand,
  type ResultStep,
  resolutionStep,
  type Submission,
  submissionStep,
  type Validation,
  validationStep,
} from './resultRules';
import { keepsTableOf, markTableOutdated, recomputeAndPersistStandings } from './seasonTable';

/** The application only ever checks whether a claim exists. */
const claims = new RecordSet('competition_result_claims', id => ({ id }));

function appendClaim(tx: Transaction, id: string, fixture: CompetitionFixture, actor_uid: string, step: ResultStep) {
  const { kind, home_score = null, away_score = null, note = null } = step.claim;
  tx.set(claims.at(id), {
    fixture_id: fixture.id,
    season_id: fixture.season_id,
    kind,
    actor_uid,
    home_score,
    away_score,
    note,
    created_at: serverTimestamp(),
  });
}

/** Returns the id of the fixture's season. */
const takeStep = (
  kind: ResultClaimKind,
  input: ResultCommand,
  decide: (fixture: CompetitionFixture, tx: Transaction) => ResultStep | Promise<ResultStep>,
): Promise<string> =>
  claims.addWith({ ...input, kind }, claimId =>
    transact(async tx => {
      const { fixture_id, actor_uid } = input;
      const [fixture, claim] = await Promise.all([requireFixture(tx, fixture_id), claims.getIn(tx, claimId)]);
      // If the claim exists, this is a retry after a lost response, and the step must not be refused
      // as a repeat.
      if (!claim) {
        const step = await decide(fixture, tx);
        updateFixture(tx, fixture_id, step.fields);
        appendClaim(tx, claimId, fixture, actor_uid, step);
        // Until the table is counted again, its readers take the fixtures.
        if (kind !== 'submit') markTableOutdated(tx, fixture);
      }
      return fixture.season_id;
    }),
  );

async function submitResult(input: Submission): Promise<void> {
  await takeStep('submit', input, fixture => submissionStep(fixture, input));
}

async function validateResult(input: Validation): Promise<void> {
  const seasonId = await takeStep('validate', input, fixture => validationStep(fixture, input));
  try {
    await recomputeAndPersistStandings(seasonId);
  } finally {
    // A result is validated only once, so the pipeline gets no later chance. Imported lazily,
    // because it pulls in the team events.
    await bestEffort('[competitions] matchday pipeline', async () =>
      (await import('./competitionMatchday.service')).onFixtureValidatedMatchdayPipeline(input.fixture_id),
    );
  }
}

async function contestResult(input: Contest): Promise<void> {
  let keepsTable = false;
  const seasonId = await takeStep('contest', input, async (fixture, tx) => {
    keepsTable = keepsTableOf(await requireSeason(tx, fixture.season_id));
    return contestStep(fixture, input);
  });
  if (keepsTable) await recomputeAndPersistStandings(seasonId);
}

async function resolveContest(input: Resolution): Promise<void> {
  await recomputeAndPersistStandings(
    await takeStep('resolve_contest', input, fixture => resolutionStep(fixture, input)),
  );
}

export const resultCommands = { submitResult, validateResult, contestResult, resolveContest };
