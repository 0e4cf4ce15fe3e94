/** The account document, `users/{uid}`. */
import type { GeoPoint } from '../geo';
import { type AppSpace, normalizeAppSpace } from '../lines/appSpaces';
import {
  canonicalizeUserProductLine,
  type LegacyProductLine,
  needsProductLineMigration,
  normalizeStoredProductLine,
  type ProductLine,
} from '../lines/productLines';
import type { UserRole } from '../roles';
import {
  anyOf,
  looseFlag,
  numericOnly,
  optionalDate,
  optionalText,
  optionalTextList,
  type Stored,
  storedMap,
  textOnly,
  toDate,
  toGeoPoint,
  toMap,
  toText,
  triState,
  trueUnlessFalse,
} from './read';
import { profileDetailsFromFirestore, type UserProfileDetails } from './userProfile';

export type PlayerLevel = 'amateur' | 'academy' | 'professional';
export type VerificationStatus = 'NOT_REQUIRED' | 'PENDING' | 'VERIFIED' | 'REJECTED';

export interface PlayerVerificationCheck {
  status: 'not_submitted' | 'pending' | 'verified' | 'rejected';
  /** The record below `documents` that answers the check. */
  document_id?: string;
  /** As stored: a server timestamp. */
  updated_at?: unknown;
  /** The operator's, for a document that was refused. */
  rejection_reason?: string;
}

export interface PlayerVerificationState {
  identity?: PlayerVerificationCheck;
  club_license?: PlayerVerificationCheck;
  /** Only minors have it. */
  parental_consent?: PlayerVerificationCheck;
}

export type ContactAudience = 'nobody' | 'me' | 'club_staff' | 'agents' | 'recruiters' | 'connections' | 'everyone';

/** Who may see each way of reaching a person; a missing list means the default one. */
export interface ContactPrivacy {
  phone?: ContactAudience[];
  email?: ContactAudience[];
  other?: ContactAudience[];
}

export type UnlockRequestStatus = 'pending' | 'approved' | 'denied';

/** What a guardian has decided of the settings that a minor may change too. */
export interface GuardianLimits {
  screen_time_enabled?: boolean;
  daily_limit_minutes?: number;
  active_days?: string[];
  /** The contacts that the guardian has left unapproved. */
  blocked_uids?: string[];
}

/** The supervision of a minor. */
export interface ParentalSettings {
  supervision_enabled?: boolean;
  contacts_filter_enabled?: boolean;
  screen_time_enabled?: boolean;
  messaging_restricted?: boolean;
  daily_limit_minutes?: number;
  /** "Lun", "Mar", … */
  active_days?: string[];
  /**
   * What the minor has replaced by a stricter choice. It goes on until this local day, so that no tap closes the
   * application at once.
   */
  earlier_limits?: { until: string } & Pick<
    ParentalSettings,
    'screen_time_enabled' | 'daily_limit_minutes' | 'active_days'
  >;
  /** One that isn't approved waits for the guardian, unless the guardian has blocked it. */
  approved_contacts?: { uid: string; name: string; role: string; approved: boolean; blocked?: boolean }[];
  emergency_contacts?: { id: string; name: string; phone: string; relation?: string }[];
  privacy?: { share_live_carpool?: boolean; parent_can_read_messages?: boolean; parent_can_access_medical?: boolean };
  is_minor?: boolean;
  guardian_email?: string;
  guardian_email_secondary?: string;
  guardian_name?: string;
  /** Ticked by the minor when signing up. */
  guardian_consent?: boolean;
  guardian_limits?: GuardianLimits;
  /**
   * Only in older records, where it grants nothing: the child's device moves it to `family_codes`.
   */
  guardian_invite_code?: string;
  parent_uid?: string;
  /** Extra minutes that count on this local day only. */
  screen_time_bonus_day?: string;
  screen_time_bonus_minutes?: number;
  /** The last grant that the bonus includes. */
  screen_time_bonus_id?: string;
  unlock_request?: { requested_at: string; minutes: number; status: UnlockRequestStatus };
  /** Newest first, at most 40. */
  activity_journal?: { id: string; at: string; type: string; label: string; section?: string; minutes?: number }[];
}

/** The minutes that a minor has used on this local day. */
export interface ParentalRuntime {
  date?: string;
  minutes_used?: number;
}

export interface User {
  uid: string;
  display_name: string;
  email: string;
  phone?: string;
  /** A free line, such as a messaging handle. */
  other_contact?: string;
  avatar_url?: string;
  role: UserRole;
  email_verified: boolean;
  onboarding_documents_submitted: boolean;
  is_verified: boolean;
  verification_status: VerificationStatus;
  verification_date?: Date;
  /** The operator's, for the last document that was refused. */
  rejection_reason?: string;
  location?: GeoPoint;
  city?: string;
  department?: string;
  profile: UserProfileDetails;
  /** Always empty: verification documents are records of their own, below the account. */
  documents: never[];
  created_at: Date;
  updated_at: Date;
  last_active_at?: Date;
  is_active: boolean;
  admin_note?: string;
  admin_tags?: string[];
  fcm_token?: string;
  notification_radius_km?: number;
  notification_preferences?: Stored;
  parental_settings?: ParentalSettings;
  parental_runtime?: ParentalRuntime;
  app_space?: AppSpace;
  product_line?: ProductLine;
  /**
   * The stored line, if it is a legacy one: `woman` carries a gender that `pro_player` doesn't.
   * Never written.
   */
  legacy_product_line?: LegacyProductLine;
  player_verification?: PlayerVerificationState;
  player_level?: PlayerLevel;
  club_certification_verified?: boolean;
  contact_privacy?: ContactPrivacy;
  parent_of?: string[];
  sponsor_approved?: boolean;
  referral_code?: string;
  referred_by_uid?: string;
  referred_by_code?: string;
}

function contactPrivacyOf(value: unknown): ContactPrivacy | undefined {
  const stored = storedMap<Stored>(value);
  const audiences = (list: unknown) => optionalTextList(list)?.flatMap(word => anyOf<ContactAudience>(word) ?? []);
  return stored && { phone: audiences(stored.phone), email: audiences(stored.email), other: audiences(stored.other) };
}

/** New accounts tell their birth date. Older ones may not, and the application asks those players when it opens. */
export const isPlayerWithoutAge = ({ role, profile }: Pick<User, 'role' | 'profile'>): boolean =>
  role === 'player' && !(profile.age !== undefined && profile.age > 0);

/** The only record for which some documents still have camelCase field names. */
export function userFromFirestore(uid: string, data: Stored): User {
  const role = anyOf<UserRole>(data.role) ?? 'player';
  const storedLine = normalizeStoredProductLine(toText(data.product_line));
  return {
    uid,
    display_name: toText(data.display_name ?? data.displayName),
    email: toText(data.email),
    phone: textOnly(data.phone),
    other_contact: textOnly(data.other_contact),
    avatar_url: textOnly(data.avatar_url ?? data.avatarUrl),
    role,
    email_verified: looseFlag(data.email_verified ?? data.emailVerified),
    onboarding_documents_submitted: looseFlag(data.onboarding_documents_submitted ?? data.onboardingDocumentsSubmitted),
    is_verified: looseFlag(data.is_verified ?? data.isVerified),
    verification_status:
      anyOf<VerificationStatus>(data.verification_status ?? data.verificationStatus) ?? 'NOT_REQUIRED',
    verification_date: optionalDate(data.verification_date),
    rejection_reason: optionalText(data.rejection_reason),
    location: toGeoPoint(data.location),
    city: textOnly(data.city),
    department: textOnly(data.department),
    profile: profileDetailsFromFirestore(toMap(data.profile)),
    documents: [],
    created_at: toDate(data.created_at ?? data.createdAt),
    updated_at: toDate(data.updated_at ?? data.updatedAt),
    last_active_at: optionalDate(data.last_active_at),
    is_active: trueUnlessFalse(data.is_active) && trueUnlessFalse(data.isActive),
    admin_note: optionalText(data.admin_note),
    admin_tags: optionalTextList(data.admin_tags),
    fcm_token: textOnly(data.fcm_token),
    notification_radius_km: numericOnly(data.notification_radius_km),
    notification_preferences: storedMap<Stored>(data.notification_preferences),
    parental_settings: storedMap<ParentalSettings>(data.parental_settings),
    parental_runtime: storedMap<ParentalRuntime>(data.parental_runtime),
    app_space: data.app_space ? normalizeAppSpace(data.app_space) : undefined,
    product_line: storedLine && canonicalizeUserProductLine(storedLine, role),
    legacy_product_line: needsProductLineMigration(storedLine) ? storedLine : undefined,
    player_verification: storedMap<PlayerVerificationState>(data.player_verification),
    player_level: anyOf<PlayerLevel>(data.player_level),
    club_certification_verified: triState(data.club_certification_verified),
    contact_privacy: contactPrivacyOf(data.contact_privacy),
    parent_of: optionalTextList(data.parent_of)?.filter(Boolean),
    sponsor_approved: triState(data.sponsor_approved),
    referral_code: optionalText(data.referral_code),
    referred_by_uid: optionalText(data.referred_by_uid),
    referred_by_code: optionalText(data.referred_by_code),
  };
}
