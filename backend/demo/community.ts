/**
 * The demonstration community: written once into an empty backend, then kept going, since every start adds the
 * trainings and matches of the weeks ahead.
 */
import { mailFor } from '../server/accounts/mails.ts';
import type { PlainRecord } from '../server/documents/records.ts';
import type { Backend } from '../server/index.ts';
import { demoAccounts, demoPassword } from './accounts.ts';
import { storeCard } from './cards.ts';
import { coachingDocuments } from './coaching.ts';
import { competitionDocuments } from './competition.ts';
import { conversationDocuments } from './conversations.ts';
import { cupDocuments } from './cupWeekend.ts';
import type { DemoDocument } from './document.ts';
import { equipmentDocuments } from './equipment.ts';
import { evaluationDocuments } from './evaluations.ts';
import { changedPlans, type Event, eventsOn } from './events.ts';
import { feedDocuments } from './feed.ts';
import { friendlyDocuments } from './friendlies.ts';
import { healthDocuments } from './health.ts';
import { invitationDocuments } from './invitations.ts';
import { journalDocuments } from './journal.ts';
import { ledgerDocuments } from './ledger.ts';
import { marketDocuments } from './market.ts';
import { offerDocuments } from './offers.ts';
import { addProof, operationDocuments } from './operations.ts';
import { organisationDocuments } from './organisation.ts';
import { uid } from './people.ts';
import { addPictures } from './pictures.ts';
import { addHighlight, reelDocuments } from './reels.ts';
import { rosterBoardDocuments } from './rosterBoard.ts';
import { scoutingDocuments } from './scouting.ts';
import { tacticsDocuments } from './tactics.ts';
import { addDays, dayOf } from './time.ts';
import { tournamentDocuments } from './tournaments.ts';
import { tripDocuments } from './trips.ts';
import { typeset } from './typeset.ts';
import { userDocuments } from './users.ts';
import { videoDocuments } from './videos.ts';

/** No access rule opens this document: it only remembers up to which day events have been written. */
const PROGRESS = 'demo/progress';
const DAYS_BACK = 21;
/**
 * Today is the first of these days, so the last one is 20 days from now.
 */
const DAYS_AHEAD = 21;

const configuration = (now: Date): DemoDocument => [
  'platform_config/main',
  {
    maintenance_mode: false,
    maintenance_message: 'Korvel est momentanément indisponible pour maintenance.',
    feature_flags: {
      registration_open: true,
      community_reels: true,
      mercato: true,
      stages: true,
      supporter: true,
      shop: true,
      sante_visio: false,
      club_video: true,
      coach_video: true,
    },
    updated_at: now,
    updated_by_uid: uid('Camille Roussel'),
  },
];

/**
 * Runs as long as no progress document exists. The uid is derived from the name, as in the
 * documents, so accounts and records refer to the same person.
 */
function createAccounts({ accounts, outbox, port }: Backend): void {
  for (const { name, email, unverified, operator } of demoAccounts) {
    if (accounts.find(email)) continue; // an earlier start was interrupted
    const id = accounts.create({
      uid: uid(name),
      email,
      password: demoPassword,
      displayName: name,
      emailVerified: !unverified,
    });
    if (operator) accounts.setClaims(id, { admin: true });
    // The outbox gets a message with a verification link for these accounts, whose address stays
    // unconfirmed until then.
    if (unverified)
      outbox.send(mailFor('verifyEmail', email, accounts.actionLink('verifyEmail', email, `http://localhost:${port}`)));
  }
}

/**
 * Written on the first start only. The order matters where two sources give the same field of one
 * document, because the later one wins when they are merged.
 */
const communityDocuments = (now: Date, events: Event[]): DemoDocument[] => [
  configuration(now),
  ...userDocuments(now),
  ...changedPlans(now),
  ...tripDocuments(now),
  ...operationDocuments(now),
  ...organisationDocuments(now),
  ...competitionDocuments(now, events),
  ...cupDocuments(now),
  ...tournamentDocuments(now),
  ...friendlyDocuments(now),
  ...healthDocuments(now),
  ...coachingDocuments(now),
  ...tacticsDocuments(now),
  ...evaluationDocuments(now),
  ...journalDocuments(now),
  ...conversationDocuments(now, events),
  ...feedDocuments(now),
  ...marketDocuments(now),
  ...scoutingDocuments(now),
  ...offerDocuments(now),
  ...rosterBoardDocuments(now),
  ...ledgerDocuments(now),
  ...equipmentDocuments(now),
  ...videoDocuments(now),
];

/**
 * Brings the records up to the last day of the window. The first start writes accounts, the
 * community and six weeks of events; a later one only adds invitations for the days not filled
 * yet, and a repeated one on the same day does nothing.
 */
function addDocuments(backend: Backend, now: Date): void {
  const { records } = backend;
  const progress = records.get(PROGRESS);
  const filledUntil = typeof progress?.filled_until === 'string' ? progress.filled_until : '';
  const today = dayOf(now);
  const lastDay = addDays(today, DAYS_AHEAD - 1);
  // Days are compared as text, which follows the calendar since they are written year first. A
  // start on 2026-03-04 fills up to 2026-03-24; one on 2026-03-11 reaches 2026-03-31 and adds the
  // seven days from the 25th.
  if (lastDay <= filledUntil) return;

  // Days of earlier starts are left alone, so that what somebody changed or deleted since then stays so.
  const events = Array.from({ length: DAYS_BACK + DAYS_AHEAD }, (_, index) => addDays(today, index - DAYS_BACK))
    .filter(day => day > filledUntil)
    .flatMap(eventsOn);
  if (!progress) createAccounts(backend);

  // Several files may contribute fields to one document; they are merged.
  const documents = new Map<string, PlainRecord>();
  // Invitations come first, so that later sources can add to an event or replace its fields. The
  // merge covers top-level fields only: a nested object is replaced as a whole.
  for (const [path, fields] of [
    ...events.flatMap(event => invitationDocuments(event, now)),
    ...(progress ? [] : [...communityDocuments(now, events), ...reelDocuments(now, backend.port)]),
  ])
    documents.set(path, { ...documents.get(path), ...fields });
  // Each path is written once, with the merged fields of all its sources.
  for (const [path, fields] of documents) records.set(path, typeset(fields));
  if (!progress) {
    addPictures(records, backend.port);
    addHighlight(records, backend.port);
    addProof(records, backend.port, now);
  }
  // Written last on purpose: if a start breaks off earlier, the next one finds no progress and
  // repeats the work, skipping the accounts that exist already.
  records.set(PROGRESS, { filled_until: lastDay });
}

/**
 * Gives a card to each user who has none and leaves existing cards as they are. Only an
 * email_verified of exactly false holds a card back; a user without that field gets one.
 */
function addMissingCards({ records }: Backend): void {
  // Operators are known from the account list, not from the user documents, so they are matched by
  // email.
  const operators = demoAccounts.filter(({ operator }) => operator).map(({ email }) => email);
  for (const { id, data } of records.list('users'))
    if (data.email_verified !== false && !records.get(`user_cards/${id}`))
      storeCard(records, id, { isOperator: operators.some(email => email === data.email) });
}

/**
 * Cards come second because they are built from the user documents. They are checked on every
 * start, even when there are no new days to add.
 */
export function fillCommunity(backend: Backend, now = new Date()): void {
  addDocuments(backend, now);
  addMissingCards(backend);
}
