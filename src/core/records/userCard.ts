/**
 * The public view of an account, `user_cards/{uid}`. Every member reads it, and no access rule
 * depends on it.
 */
import { type Stored, strictFlag } from './read';
import { isPlayerWithoutAge, type User, userFromFirestore } from './user';

/** Copied from the account as they are stored. `backend/rules/documents/cards.rules` holds the same lists. */
export const CARD_FIELDS = [
  'display_name',
  'avatar_url',
  'role',
  'city',
  'department',
  'app_space',
  'product_line',
  'player_level',
  'is_verified',
  'verification_status',
  'club_certification_verified',
  'is_active',
  'created_at',
] as const satisfies (keyof User)[];

/** Legacy names of some of these fields, still found in older accounts. */
export const FORMER_CARD_FIELDS = [
  'displayName',
  'avatarUrl',
  'isVerified',
  'verificationStatus',
  'isActive',
  'createdAt',
];

/** What strangers read of a child's profile. The child's family and the checked staff of the club read the account. */
export const MINORS_CARD_ENTRIES = [
  'position',
  'category',
  'level',
  'gender',
  'strong_foot',
  'jersey_number',
  'age',
  'availability',
  'season_stats',
  'club_id',
];

/** An allow-list, so that a new entry of `profile` stays private until it is added here. */
export const CARD_PROFILE_ENTRIES = [
  ...MINORS_CARD_ENTRIES,
  'height_cm',
  'weight_kg',
  'highlight_video_urls',
  'gallery_urls',
  'years_experience',
  'diploma',
  'job_title',
  'medical_specialty',
  'booking_enabled',
  'cal_com_username',
  'booking_url',
  'consultation_duration_min',
  'weekly_availability',
  'specialties',
  'experiences',
  'diplomas_list',
  'reviews',
  'rating',
  'bio',
  'cv_headline',
  'achievements',
];

/** A list shows fifty cards, so longer texts stay private. The access rules have the same limits. */
export const LONGEST_CARD_TEXTS: Readonly<Record<string, number>> = {
  display_name: 200,
  displayName: 200,
  city: 200,
  department: 200,
  position: 200,
  category: 200,
  level: 200,
  diploma: 1000,
  job_title: 1000,
  cv_headline: 1000,
  bio: 10_000,
};

/** `location` is rounded to about a kilometre, and a minor's card has none. */
export interface UserCard extends Pick<User, (typeof CARD_FIELDS)[number] | 'uid' | 'profile' | 'location'> {
  is_minor: boolean;
  /** Made for seeding, a demonstration or a load measurement: lists leave it out. */
  is_synthetic: boolean;
}

export function userCardFromFirestore(uid: string, data: Stored): UserCard {
  const user = userFromFirestore(uid, data);
  return {
    uid,
    display_name: user.display_name,
    avatar_url: user.avatar_url,
    role: user.role,
    city: user.city,
    department: user.department,
    location: user.location,
    app_space: user.app_space,
    product_line: user.product_line,
    player_level: user.player_level,
    is_verified: user.is_verified,
    verification_status: user.verification_status,
    club_certification_verified: user.club_certification_verified,
    is_active: user.is_active,
    created_at: user.created_at,
    profile: user.profile,
    // A card that its owner hasn't repaired yet may still show a player without an age as an adult.
    is_minor: strictFlag(data.is_minor) || isPlayerWithoutAge(user),
    is_synthetic: strictFlag(data.is_synthetic),
  };
}
