/** Internships and camps with limited places, and the requests for a place. */
import { limit, orderBy, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { isStaffVerificationPending } from '@/core/accounts/verification';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type StageApplication,
  type StageOffer,
  stageApplicationFromFirestore,
  stageOfferFromFirestore,
} from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { canPublishStages } from '@/core/roles';
import { startOfDay } from '@/core/time';
import { tell } from '../notices/tell';
import { stageAnswered, stageRequested } from '../notices/whoHears';
import { isStageOpen, placesLeft, validateStageApplicationMessage, validateStageOfferInput } from './stageRules';

/**
 * Leaves out what `createOffer` decides itself: a new stage is open, with no place taken, and gets
 * its id from the store.
 */
export type StageOfferDraft = Omit<StageOffer, 'id' | 'spots_taken' | 'status' | 'created_at'>;

/** What its organizer may still change. */
export type StageTerms = Omit<StageOfferDraft, 'author_uid' | 'club_id' | 'club_name' | 'target_space'>;

export interface StageRequest {
  stage_id: string;
  stage_author_uid: string;
  player_uid: string;
  player_name: string;
  message: string;
}

const offers = new RecordSet('stage_offers', stageOfferFromFirestore);
const applications = new RecordSet('stage_applications', stageApplicationFromFirestore);

const ALREADY_APPLIED = 'Vous avez déjà demandé une inscription.';

/** One for each stage and player, so that nobody takes two places. */
const applicationId = (stageId: string, playerUid: string) => `${stageId}__${playerUid}`;

/** Those that haven't ended, the earliest first. Fails when they can't be read. */
async function listOpenOffers(max = 30): Promise<StageOffer[]> {
  // Sorting by end_date goes with the range filter on that field. It also decides what `limit`
  // keeps: when there are more than `max` stages, those that end soonest.
  const found = await offers.find(
    where('status', '==', 'OPEN'),
    where('end_date', '>=', startOfDay()),
    orderBy('end_date'),
    limit(max),
  );
  // Sorts again by start, among the stages already chosen by their end.
  return found.sort((a, b) => a.start_date.getTime() - b.start_date.getTime());
}

/** Returns the new stage's id. */
async function createOffer(draft: StageOfferDraft, author?: User): Promise<string> {
  requireDb();
  // Both checks on the author are skipped when no author is given.
  if (author && !canPublishStages(author.role)) throw new Error('Votre profil ne peut pas publier de stages.');
  if (author && isStaffVerificationPending(author)) throw new Error('Vérification requise pour publier un stage.');
  const texts = validateStageOfferInput(draft);
  // The order of the spreads matters: the trimmed texts replace those of the draft, and the fixed
  // values after them can't be overridden by it. The price becomes null when missing, since
  // Firestore refuses undefined by default.
  const { id } = await offers.add({
    ...draft,
    ...texts,
    price_eur: draft.price_eur ?? null,
    spots_taken: 0,
    status: 'OPEN',
    created_at: serverTimestamp(),
  });
  return id;
}

/** Fails when it can't be read. Queries by field, since older requests have automatic ids. */
async function findApplication(stageId: string, playerUid: string): Promise<StageApplication | undefined> {
  const own = [where('stage_id', '==', stageId), where('player_uid', '==', playerUid)];
  return (await applications.find(...own, limit(1)))[0];
}

const hasPlayerApplied = async (stageId: string, playerUid: string): Promise<boolean> =>
  (await findApplication(stageId, playerUid)) !== undefined;

/** Takes a place in the same step. Returns the request's id, also when the same one is sent again. */
async function apply(request: StageRequest, applicant?: User): Promise<string> {
  requireDb();
  if (applicant && applicant.role !== 'player') throw new Error('Seuls les joueurs peuvent s’inscrire à un stage.');
  const { stage_id, player_uid } = request;
  // A query can't run inside a client transaction, so this lookup comes before it. It finds
  // requests under any id; the transaction then checks the fixed id again, in case the same player
  // has asked from elsewhere in the meantime.
  const known = await findApplication(stage_id, player_uid);
  // The same text counts as the same request sent twice: its id is returned, no place is taken and
  // nobody is notified again.
  if (known && known.message === request.message.trim()) return known.id;
  if (known) throw new Error(ALREADY_APPLIED);
  const id = applicationId(stage_id, player_uid);
  // Firestore runs this again when a document it has read changes before the commit. Of two
  // players after the last place, the slower one therefore reads the new count and is refused. All
  // reads have to come before the first write.
  await transact(async tx => {
    const earlier = await applications.getIn(tx, id);
    if (earlier?.message === request.message.trim()) return; // a retry after a lost response
    if (earlier) throw new Error(ALREADY_APPLIED);
    const offer = await offers.getIn(tx, stage_id);
    if (!offer || !isStageOpen(offer)) throw new Error("Ce stage n'accepte plus de candidatures.");
    if (placesLeft(offer) === 0) throw new Error('Plus de place disponible sur ce stage.');
    // Throws before anything is written, so a message that is too short takes no place. On a full
    // or closed stage, that error comes first.
    const message = validateStageApplicationMessage(request.message);
    tx.set(applications.at(id), { ...request, message, status: 'PENDING', created_at: serverTimestamp() });
    // Belongs to the same transaction as the request: either both are stored or neither is.
    tx.update(offers.at(stage_id), { spots_taken: offer.spots_taken + 1 });
  });
  // Reached only when the transaction has succeeded. It isn't awaited, so the player's request
  // doesn't wait for the notice.
  void tell(stageRequested({ ...request, id }));
  return id;
}

/** A refusal or a withdrawal gives the place back in the same step. */
function freePlace(tx: Transaction, offer: StageOffer | undefined, { player_uid }: StageApplication): void {
  // Undefined when the caller has no place to give back, or when the stage no longer exists.
  if (!offer) return;
  tx.update(offers.at(offer.id), { spots_taken: offer.spots_taken - 1, last_freed_uid: player_uid });
}

/** The player hears of it. Refused when a colleague has answered, or the player has withdrawn. */
async function answer({ id }: StageApplication, isAccepted: boolean): Promise<void> {
  // Takes only the id from the caller and reads the status afresh, since the request on screen may
  // be out of date.
  const answered = await transact(async tx => {
    const request = await applications.getIn(tx, id);
    // Also catches a request that has been deleted, whose status is undefined.
    if (request?.status !== 'PENDING') throw new Error('Cette demande n’attend plus de réponse.');
    // Has to stand before the update, as reads come first. An accepted request keeps the place it
    // took when it was made, so the stage isn't needed then.
    const offer = isAccepted ? undefined : await offers.getIn(tx, request.stage_id);
    tx.update(applications.at(id), { status: isAccepted ? 'ACCEPTED' : 'REJECTED' });
    freePlace(tx, offer, request);
    return request;
  });
  void tell(stageAnswered(answered, isAccepted));
}

const withdraw = (stageId: string, playerUid: string): Promise<void> =>
  transact(async tx => {
    const id = applicationId(stageId, playerUid);
    const request = await applications.getIn(tx, id);
    if (!request) return; // a retry after a lost response
    // A refused request has already given its place back; freeing it again would lower the count
    // twice for one player.
    const offer = request.status === 'REJECTED' ? undefined : await offers.getIn(tx, stageId);
    // Deleting the request leaves its id free, so a later `apply` finds no earlier one and can
    // take a place anew.
    tx.delete(applications.at(id));
    freePlace(tx, offer, request);
  });

/** Whoever has a place keeps it. */
async function updateOffer(stageId: string, draft: StageTerms): Promise<void> {
  const texts = validateStageOfferInput(draft);
  const { start_date, end_date, price_eur = null, spots_total } = draft;
  await transact(async tx => {
    const offer = await offers.getIn(tx, stageId);
    if (!offer) throw new Error('Ce stage n’existe plus.');
    // As many places as are taken is still allowed: with 8 taken, 8 passes and leaves none, while
    // 7 throws. The count is read in the transaction, so a request arriving at the same moment is
    // included.
    if (spots_total < offer.spots_taken) throw new Error(`${offer.spots_taken} places sont déjà prises.`);
    // Names each field it writes, so the author, the club, the status and the places taken stay as
    // they are.
    tx.update(offers.at(stageId), { ...texts, start_date, end_date, price_eur, spots_total });
  });
}

/**
 * Changes the status alone. Requests keep their places, and those still pending can be answered,
 * since `answer` doesn't look at the stage's status.
 */
const closeOffer = (stageId: string): Promise<void> =>
  transact(async tx => void tx.update(offers.at(stageId), { status: 'CLOSED' }));

const listMyApplications = (playerUid: string): Promise<StageApplication[]> =>
  applications.find(where('player_uid', '==', playerUid), orderBy('created_at', 'desc'), limit(40));

/** For those who run the stage. */
const listApplicationsForStage = (stageId: string): Promise<StageApplication[]> =>
  applications.find(where('stage_id', '==', stageId), orderBy('created_at', 'desc'));

export const stagesService = {
  listOpenOffers,
  getOfferById: (id: string): Promise<StageOffer | undefined> => offers.get(id),
  createOffer,
  updateOffer,
  closeOffer,
  hasPlayerApplied,
  // Reads one document under the id that `apply` gives, without a query.
  getApplicationOf: (stageId: string, playerUid: string): Promise<StageApplication | undefined> =>
    applications.get(applicationId(stageId, playerUid)),
  apply,
  answer,
  withdraw,
  listMyApplications,
  listApplicationsForStage,
};
