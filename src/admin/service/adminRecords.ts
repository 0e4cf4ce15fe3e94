/** The records that only the console lists, as it reads them. */
import { type Club, clubFromFirestore } from '@/core/records/club';
import {
  numericOnly,
  optionalText,
  optionalTextList,
  type Stored,
  storedMap,
  strictFlag,
  textList,
  textOnly,
  timestampOnly,
  toMap,
  toNumber,
  toText,
  triState,
} from '@/core/records/read';
import { now } from '@/core/time';

const EPOCH = new Date(0);
/**
 * A missing date becomes 1970, which puts the record at the end of a list with the newest first
 * and gives the same value at each reading.
 */
const sinceEpoch = (value: unknown) => timestampOnly(value) ?? EPOCH;
/**
 * A missing date becomes the moment of reading, so the value moves from one reading to the next
 * and must not be taken for a stored one.
 */
const sinceNow = (value: unknown) => timestampOnly(value) ?? now();

/**
 * A club as the console needs it. The notes and tags aren't set by name in
 * `adminClubFromFirestore`; `withNotes` in the club lists passes the rows through
 * `clubAdminNotes`.
 */
export interface AdminClub extends Club {
  /** Operators' marks, which the rest of the application doesn't read. */
  suspended: boolean;
  archived: boolean;
  admin_note?: string;
  admin_tags?: string[];
  updated_at?: Date;
}

/**
 * The spread has to come first: the fields below it replace what `clubFromFirestore` gives,
 * `created_at` among them.
 */
export const adminClubFromFirestore = (id: string, data: Stored): AdminClub => ({
  ...clubFromFirestore(id, data),
  suspended: strictFlag(data.suspended),
  archived: strictFlag(data.archived),
  created_at: sinceNow(data.created_at),
  updated_at: timestampOnly(data.updated_at),
});

/** What a club asks of one member. */
export interface TeamPaymentRequest {
  id: string;
  club_id: string;
  label: string;
  amount_eur: number;
  /** Some requests have none. */
  due_at?: Date;
  member_uid: string;
  member_name: string;
  /** "pending", "paid", or whatever else was stored. */
  status: string;
  paid_at?: Date;
  created_by_uid: string;
  created_at: Date;
  updated_at: Date;
}

/**
 * Fills gaps so that a list can show an incomplete request. `|| 0` also catches NaN, which `??`
 * would let through into sums. A request without a status counts as pending, while `due_at` and
 * `paid_at` stay undefined if there is no timestamp.
 */
export const paymentRequestFromFirestore = (id: string, data: Stored): TeamPaymentRequest => ({
  id,
  club_id: toText(data.club_id),
  label: toText(data.label),
  amount_eur: toNumber(data.amount_eur) || 0,
  due_at: timestampOnly(data.due_at),
  member_uid: toText(data.member_uid),
  member_name: toText(data.member_name),
  status: toText(data.status, 'pending'),
  paid_at: timestampOnly(data.paid_at),
  created_by_uid: toText(data.created_by_uid),
  created_at: sinceNow(data.created_at),
  updated_at: sinceNow(data.updated_at),
});

export type BetaWaitlistStatus = 'pending' | 'approved' | 'rejected';

export interface BetaWaitlistEntry {
  id: string;
  email: string;
  name?: string;
  role?: string;
  role_label?: string;
  city?: string;
  status: BetaWaitlistStatus;
  access_token?: string;
  welcome_email_sent: boolean;
  approved_at?: Date;
  created_at: Date;
}

/**
 * The Record type makes the compiler ask for a label as soon as a status is added to
 * `BetaWaitlistStatus`.
 */
export const BETA_WAITLIST_STATUS_LABELS: Record<BetaWaitlistStatus, string> = {
  pending: 'En attente',
  approved: 'Approuvé',
  rejected: 'Refusé',
};

/** Older entries have no status: whoever got the welcome e-mail is in. */
export function resolveBetaWaitlistStatus(entry: {
  status?: unknown;
  welcome_email_sent?: unknown;
}): BetaWaitlistStatus {
  // A known status decides alone: `rejected` stays rejected even if the welcome e-mail went out.
  // An unknown value is treated like a missing one and falls through to the e-mail flag.
  const { status } = entry;
  if (status === 'approved' || status === 'pending' || status === 'rejected') return status;
  // Only the boolean `true` counts. An entry with neither field is pending, and so is one that
  // holds the text "true".
  return entry.welcome_email_sent === true ? 'approved' : 'pending';
}

/**
 * The whole stored record goes to `resolveBetaWaitlistStatus`, as the status may have to be
 * derived from `welcome_email_sent`. Entries without a date get 1970 rather than today, so they
 * don't pass for new ones.
 */
export const betaEntryFromFirestore = (id: string, data: Stored): BetaWaitlistEntry => ({
  id,
  email: toText(data.email),
  name: optionalText(data.name),
  role: optionalText(data.role),
  role_label: optionalText(data.role_label),
  city: optionalText(data.city),
  status: resolveBetaWaitlistStatus(data),
  access_token: optionalText(data.access_token),
  welcome_email_sent: strictFlag(data.welcome_email_sent),
  approved_at: timestampOnly(data.approved_at),
  created_at: sinceEpoch(data.created_at),
});

/** The beta programme's page on the web site, which a token opens. */
export function buildBetaProgrammeUrl(origin: string, token?: string): string {
  // Takes one slash off the end of the origin, so that the path doesn't begin with two.
  const page = `${origin.replace(/\/$/, '')}/beta/programme`;
  // A token of nothing but spaces counts as none and gives the plain page. Any other is encoded,
  // since a `&` or `+` in it would change the query.
  const key = token?.trim();
  return key ? `${page}?token=${encodeURIComponent(key)}` : page;
}

export interface AdminTeamSummary {
  id: string;
  club_id: string;
  name: string;
  category?: string;
}

export const teamSummaryFromFirestore = (id: string, data: Stored): AdminTeamSummary => ({
  id,
  club_id: toText(data.club_id),
  name: toText(data.name),
  category: optionalText(data.category),
});

export interface AdminTournamentSummary {
  id: string;
  name: string;
  organizer_uid: string;
  city?: string;
  status?: string;
  created_at: Date;
}

/**
 * The name may be stored as `name` or as `title`; `name` wins, and a tournament with neither is
 * still listed under a general word.
 */
export const tournamentSummaryFromFirestore = (id: string, data: Stored): AdminTournamentSummary => ({
  id,
  name: optionalText(data.name) ?? optionalText(data.title) ?? 'Tournoi',
  organizer_uid: toText(data.organizer_uid),
  city: optionalText(data.city),
  status: optionalText(data.status),
  created_at: sinceEpoch(data.created_at),
});

export interface AdminCameraSummary {
  id: string;
  club_id: string;
  vendor: string;
  brand_label: string;
  model: string;
  status: string;
  team_id?: string;
  team_label?: string;
  last_match_title?: string;
  storage_used_mb: number;
  storage_quota_mb?: number;
  sync_status: string;
  external_device_id?: string;
  created_by_uid: string;
}

/**
 * Text defaults let a camera that has reported nothing appear as disconnected and idle. The quota
 * may stay undefined, unlike the space used, so a reader has to handle a camera without a known
 * limit before dividing by it.
 */
export const cameraSummaryFromFirestore = (id: string, data: Stored): AdminCameraSummary => ({
  id,
  club_id: toText(data.club_id),
  vendor: toText(data.vendor, 'generic'),
  brand_label: toText(data.brand_label),
  model: toText(data.model),
  status: toText(data.status, 'disconnected'),
  team_id: optionalText(data.team_id),
  team_label: optionalText(data.team_label),
  last_match_title: optionalText(data.last_match_title),
  storage_used_mb: toNumber(data.storage_used_mb),
  storage_quota_mb: numericOnly(data.storage_quota_mb),
  sync_status: toText(data.sync_status, 'idle'),
  external_device_id: optionalText(data.external_device_id),
  created_by_uid: toText(data.created_by_uid),
});

export interface ReelReport {
  id: string;
  bookmark_key: string;
  reporter_uid: string;
  reason: string;
  source_url: string;
  created_at: Date;
}

export const reelReportFromFirestore = (id: string, data: Stored): ReelReport => ({
  id,
  bookmark_key: toText(data.bookmark_key),
  reporter_uid: toText(data.reporter_uid),
  reason: toText(data.reason),
  source_url: toText(data.source_url),
  created_at: sinceEpoch(data.created_at),
});

export interface AdminThreadSummary {
  id: string;
  label: string;
  participant_ids: string[];
  last_message: string;
  updated_at: Date;
  thread_kind?: string;
}

/**
 * Names a conversation by its title, else by its people, else by its id. For the participants
 * `a1b2c3d4e5` and `zoe`, with a stored name "Zoé" for the second only, the label is "a1b2c3d4 ·
 * Zoé".
 */
function threadLabel(id: string, data: Stored): string {
  const names = toMap(data.participant_names);
  const people = textList(data.participant_ids).map(uid => optionalText(names[uid]) ?? uid.slice(0, 8));
  // `||` is needed for the inner choice: without participants `join` gives an empty string, which
  // `??` would keep, and the row would have no label.
  return optionalText(data.thread_title) ?? (people.join(' · ') || id);
}

export const threadSummaryFromFirestore = (id: string, data: Stored): AdminThreadSummary => ({
  id,
  label: threadLabel(id, data),
  participant_ids: textList(data.participant_ids),
  last_message: toText(data.last_message),
  updated_at: sinceEpoch(data.updated_at),
  thread_kind: optionalText(data.thread_kind),
});

export interface AdminFeedPost {
  id: string;
  type: string;
  audience: string;
  author_uid: string;
  author_name: string;
  author_role: string;
  title: string;
  body: string;
  image_url?: string;
  poll_options?: string[];
  poll_votes?: Stored;
  created_at: Date;
  updated_at?: Date;
}

/**
 * A post without a type, audience or author role is read as news for all from a club. The poll
 * fields stay undefined on posts without a poll, and `updated_at` on those without a stamp, so
 * neither can be taken for real data.
 */
export const feedPostFromFirestore = (id: string, data: Stored): AdminFeedPost => ({
  id,
  type: toText(data.type, 'news'),
  audience: toText(data.audience, 'all'),
  author_uid: toText(data.author_uid),
  author_name: toText(data.author_name),
  author_role: toText(data.author_role, 'club'),
  title: toText(data.title),
  body: toText(data.body),
  image_url: optionalText(data.image_url),
  poll_options: optionalTextList(data.poll_options),
  poll_votes: storedMap<Stored>(data.poll_votes),
  created_at: sinceEpoch(data.created_at),
  updated_at: timestampOnly(data.updated_at),
});

/** One of the proofs below an account. */
export interface AdminUserDocument {
  id: string;
  name: string;
  /** Its download address, or its path in the file storage. */
  url?: string;
  type: string;
  verification_check?: string;
  uploaded_at?: Date;
  ai_status?: string;
  ai_summary?: string;
  ai_confidence?: number;
  ai_approved?: boolean;
}

/**
 * Reads a proof whose fields may be stored under either of two names: `type` or `document_type`,
 * `name` or `file_name`, `storage_url` or `url`. The first of each pair wins.
 */
export function userDocumentFromFirestore(id: string, data: Stored): AdminUserDocument {
  // Settled before the rest because the name falls back on it: a proof with only `document_type:
  // 'diploma'` gets "diploma" as both type and name.
  const type = optionalText(data.type) ?? optionalText(data.document_type) ?? 'document';
  // Undefined when there is no map to read. Spreading undefined adds nothing, so the result then
  // has no `ai_` keys at all, instead of keys that look like an empty verdict.
  const ai = storedMap<Stored>(data.ai_verification);
  return {
    id,
    name: optionalText(data.name) ?? optionalText(data.file_name) ?? type,
    url: optionalText(data.storage_url) ?? optionalText(data.url),
    type,
    verification_check: textOnly(data.verification_check),
    uploaded_at: timestampOnly(data.uploaded_at),
    ...(ai && {
      ai_status: optionalText(ai.status),
      ai_summary: optionalText(ai.summary_fr),
      ai_confidence: toNumber(ai.confidence),
      ai_approved: triState(ai.approved),
    }),
  };
}
