/** Paid one-to-one sessions: coaches' offers, and the sessions that players book. The access rules check each price. */
import { collection, limit, orderBy, query, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { readStanding } from '@/core/accounts/standing';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type CoachHourlyProfile,
  type CoachSessionBooking,
  type CoachSessionReport,
  type CoachSessionStatus,
  coachHourlyProfileFromFirestore,
  coachSessionBookingFromFirestore,
} from '@/core/records/coachingSession';
import { formatEuros } from '@/i18n/format';
import { proveContact } from '../messages/contactCheck';
import { tell } from '../notices/tell';
import { sessionAnswered, sessionProposed, sessionRequested } from '../notices/whoHears';
import { coachingCommissionService } from './coachingCommissionService';
import { sessionPrice, splitCoachingPayment } from './coachingPrice';
import { isSessionPast, PAST_SESSION, PROPOSED_BY_COACH } from './sessionStatus';

/**
 * Named on its own because `listOf` builds its queries on the collection directly, beside the
 * record set.
 */
const BOOKINGS = 'coach_session_bookings';
/**
 * One offer per coach, stored under the coach's uid.
 */
const offers = new RecordSet('coach_hourly_profiles', coachHourlyProfileFromFirestore);
const bookings = new RecordSet(BOOKINGS, coachSessionBookingFromFirestore);

const MAX_COACHES = 40;
/**
 * Applied after sorting by start, so the sessions that start earliest are the ones left out.
 */
const MAX_BOOKINGS = 40;

export interface SessionDraft {
  /**
   * The offer as it was on the screen. Its rate sets the price, and for a request it must still
   * equal the stored rate.
   */
  coach: CoachHourlyProfile;
  player_uid: string;
  player_name: string;
  starts_at: Date;
  duration_min: number;
  location_label?: string;
  notes?: string;
}

/** The stored offer. A player must not be charged another rate than the one on the screen. */
async function readOffer(tx: Transaction, seen: CoachHourlyProfile): Promise<CoachHourlyProfile> {
  // Read through the transaction, so that the rate compared here still holds when the booking is
  // committed.
  const offer = await offers.getIn(tx, seen.coach_uid);
  // A coach without an offer is treated like one whose offer is closed.
  if (!offer?.available) throw new Error('Ce coach a fermé ses créneaux. Choisis-en un autre.');
  // Any difference is refused, a lower rate included, since the price was already worked out from
  // the rate that was seen.
  if (offer.hourly_rate_eur !== seen.hourly_rate_eur)
    throw new Error(
      `Ce coach a changé son tarif : ${formatEuros(offer.hourly_rate_eur)}/h. Rouvre sa fiche avant de réserver.`,
    );
  return offer;
}

/**
 * Shared by requests and proposals. The date, the contact and the coach's standing are checked
 * before the transaction, so a refusal there stores nothing.
 */
async function book(
  draft: SessionDraft,
  status: 'requested' | 'accepted',
  bookerUid: string,
): Promise<CoachSessionBooking> {
  const { coach, player_uid, player_name, starts_at, duration_min, location_label, notes } = draft;
  if (isSessionPast(draft)) throw new Error(PAST_SESSION);
  // The contact is proved from the one who books towards the other: player to coach for a request,
  // coach to player for a proposal.
  const otherUid = bookerUid === player_uid ? coach.coach_uid : player_uid;
  const proof = await proveContact(bookerUid, otherUid);
  // This is about the coach whoever books, so a coach who isn't checked can't propose sessions
  // either.
  if (!(await readStanding(coach.coach_uid)).isCheckedStaff)
    throw new Error('Les séances se réservent seulement avec un coach vérifié (badge vert).');
  // Doesn't reject: if the configuration can't be read, the default shares apply to this booking.
  const commission = await coachingCommissionService.getConfig();
  const price_eur = sessionPrice(coach.hourly_rate_eur, duration_min);
  const session = { coach_uid: coach.coach_uid, player_uid, starts_at, duration_min, location_label, notes, status };
  return bookings.addWith(session, id =>
    transact(async tx => {
      // Comes before the write, as Firestore transactions require. When the booking is already
      // stored under this id, it is returned as it is and not written a second time.
      const known = await bookings.getIn(tx, id);
      if (known) return known; // a retry after a lost response
      // For a request, name and club come from the stored offer, not from the player's copy. A
      // proposal comes from the coach and uses the draft's own values.
      const { coach_uid, display_name, club_id } = status === 'requested' ? await readOffer(tx, coach) : coach;
      const fields = {
        coach_uid,
        coach_name: display_name,
        player_uid,
        player_name,
        club_id: club_id || null,
        starts_at,
        duration_min,
        price_eur,
        split: splitCoachingPayment(price_eur, commission, Boolean(club_id)),
        status,
        location_label: location_label || null,
        notes: notes ?? '',
        ...proof,
      };
      // The timestamps are added only here. `fields` is decoded again below to return the booking
      // without another read, and there they would be placeholders, not dates.
      tx.set(bookings.at(id), { ...fields, created_at: serverTimestamp(), updated_at: serverTimestamp() });
      return coachSessionBookingFromFirestore(id, fields);
    }),
  );
}

/** Returns the booking's id. The coach is told. */
async function requestSession(draft: SessionDraft): Promise<string> {
  const booking = await book(draft, 'requested', draft.player_uid);
  // Only after the booking is stored, so a refused request tells nobody.
  await tell(sessionRequested(booking));
  return booking.id;
}

/** A session that the coach offers and so has accepted. Returns the booking's id. The player is told. */
async function proposeSession({ notes = PROPOSED_BY_COACH, ...draft }: SessionDraft): Promise<string> {
  // The default note replaces only a missing one; an empty text stays empty.
  const booking = await book({ ...draft, notes }, 'accepted', draft.coach.coach_uid);
  await tell(sessionProposed(booking));
  return booking.id;
}

/** Latest start first. Rejects if the read fails. */
async function listOf(owner: 'player_uid' | 'coach_uid', uid: string, statuses?: readonly CoachSessionStatus[]) {
  const db = getDb();
  if (!db || !uid) return [];
  // Neither status nor order is part of this query, because it also serves as the simpler one
  // below.
  const own = query(collection(db, BOOKINGS), where(owner, '==', uid));
  const filtered = statuses ? query(own, where('status', 'in', statuses)) : own;
  return readList({
    indexed: query(filtered, orderBy('starts_at', 'desc'), limit(MAX_BOOKINGS)),
    simpler: own,
    read: coachSessionBookingFromFirestore,
    // Repeats the status filter in memory, and `order` repeats the sorting, for results of the
    // simpler query. Both must stay in step with the indexed query, or the two would list
    // different sessions.
    keep: ({ status }) => !statuses || statuses.includes(status),
    order: (a, b) => b.starts_at.getTime() - a.starts_at.getTime(),
    max: MAX_BOOKINGS,
  });
}

async function upsertHourlyProfile(profile: Omit<CoachHourlyProfile, 'sessions_completed' | 'rating_avg'>) {
  // Missing optional values are written as null or empty text. As the save merges, leaving a field
  // out would keep its old value, so a removed photo would come back.
  const fields = {
    coach_uid: profile.coach_uid,
    display_name: profile.display_name,
    photo_url: profile.photo_url ?? null,
    bio: profile.bio ?? '',
    specialties: profile.specialties,
    age_categories: profile.age_categories,
    positions_coached: profile.positions_coached,
    city: profile.city,
    radius_km: profile.radius_km ?? null,
    hourly_rate_eur: profile.hourly_rate_eur,
    club_id: profile.club_id || null,
    club_name: profile.club_name ?? null,
    available: profile.available,
    updated_at: serverTimestamp(),
  };
  await transact(async tx => {
    // Merging creates the offer when there is none, and otherwise leaves fields not named above,
    // such as sessions_completed and rating_avg, as they are.
    tx.set(offers.at(profile.coach_uid), fields, { merge: true });
  });
}

type SeenBooking = Pick<CoachSessionBooking, 'id' | 'status'>;

/** From the status that was seen: in the meantime the player may have paid, or the coach answered. */
async function changeBooking(seen: SeenBooking, status: CoachSessionStatus, more: object = {}): Promise<void> {
  // Lives outside the callback because a transaction can run its callback more than once, and a
  // later run must know that an earlier one reached the write.
  let isSent = false;
  const booking = await transact(async tx => {
    const stored = await bookings.getIn(tx, seen.id);
    // If 'accepted' was written but the response got lost, the next run finds 'accepted' instead
    // of 'requested' and must not report a conflict. Without `isSent`, the same change made by
    // somebody else would pass for this one.
    if (isSent && stored?.status === status) return stored; // a retry after a lost response
    // A booking that no longer exists has no status, so it fails here too.
    if (stored?.status !== seen.status)
      throw new Error('Cette séance a changé entre-temps. Vérifiez son statut avant de continuer.');
    // Only accepting depends on the date. A past session can still be declined, cancelled or
    // completed.
    if (status === 'accepted' && isSessionPast(stored)) throw new Error(PAST_SESSION);
    isSent = true;
    tx.update(bookings.at(seen.id), { status, ...more, updated_at: serverTimestamp() });
    return stored;
  });
  // The booking usually still carries its earlier status here, so the new one is passed
  // separately. The last argument tells whether the player made the change, which decides who is
  // told.
  const notice = sessionAnswered(booking, status, signedInAccount()?.uid === booking.player_uid);
  if (notice) await tell(notice);
}

export const coachingSessionsService = {
  /** Rejects if the read fails. */
  listAvailableCoaches: (max = MAX_COACHES): Promise<CoachHourlyProfile[]> =>
    offers.find(where('available', '==', true), limit(max)),
  requestSession,
  proposeSession,
  // Without a status filter, so declined and cancelled sessions are listed as well.
  listForPlayer: (playerUid: string): Promise<CoachSessionBooking[]> => listOf('player_uid', playerUid),
  /** Those that the coach still has something to do about. */
  listForCoach: (coachUid: string): Promise<CoachSessionBooking[]> =>
    listOf('coach_uid', coachUid, ['requested', 'accepted', 'paid']),
  setStatus: (seen: SeenBooking, status: CoachSessionStatus): Promise<void> => changeBooking(seen, status),
  // The report and the status 'completed' are written in one update, so neither is stored without
  // the other.
  submitReport: (seen: SeenBooking, report: Omit<CoachSessionReport, 'created_at'>): Promise<void> =>
    changeBooking(seen, 'completed', { report: { ...report, created_at: serverTimestamp() } }),
  /** Rejects if the read fails. */
  getHourlyProfile: async (coachUid: string): Promise<CoachHourlyProfile | null> =>
    (await offers.get(coachUid)) ?? null,
  upsertHourlyProfile,
};
