/** The sporting and professional profile inside an account. */
import {
  anyOf,
  isMap,
  numericOnly,
  oneOf,
  optionalListOf,
  optionalNumber,
  optionalTextList,
  type Stored,
  storedMap,
  strictFlag,
  textOnly,
  toNumber,
  toText,
  triState,
} from './read';

/**
 * One list serves two purposes: `toProfileGender` checks stored values against it at run time, and
 * the type is derived from it, so a value added here is accepted and typed in one step.
 */
const PROFILE_GENDERS = ['men', 'women', 'minor'] as const;
export type ProfileGender = (typeof PROFILE_GENDERS)[number];
export type StrongFoot = 'right' | 'left' | 'both';

/**
 * The type demands a label for each foot, but the stored foot is read with `anyOf`, which doesn't
 * validate. A lookup with an odd stored value can therefore find no label.
 */
export const STRONG_FOOT_LABELS: Readonly<Record<StrongFoot, string>> = {
  left: 'Pied gauche',
  right: 'Pied droit',
  both: 'Ambidextre',
};

/**
 * Not validated when read: an unexpected stored word is kept, and it then matches none of the
 * choices in a filter.
 */
export type PlayerAvailability = 'available' | 'negotiating' | 'unavailable';

export interface SeasonStats {
  matches: number;
  goals: number;
  assists: number;
}

export interface UserProfileDetails {
  position?: string;
  /** The age category, such as "U15" or "Seniors". */
  category?: string;
  level?: string;
  gender?: ProfileGender;
  strong_foot?: StrongFoot;
  jersey_number?: number;
  height_cm?: number;
  weight_kg?: number;
  highlight_video_urls?: string[];
  gallery_urls?: string[];
  /** As in 2011-04-18. */
  birth_date?: string;
  /**
   * Stored beside `birth_date` and not worked out from it here. For a player, a missing age or one
   * of 0 or less makes `isPlayerWithoutAge` true, and the card then counts as a minor's.
   */
  age?: number;
  years_experience?: number;
  availability?: PlayerAvailability;
  season_stats?: SeasonStats;
  diploma?: string;
  /**
   * Absent from `CARD_PROFILE_ENTRIES`, as are `birth_date` and `cv_objectives`, so the allow-list
   * keeps all three off the public card.
   */
  license_number?: string;
  job_title?: string;
  medical_specialty?: string;
  booking_enabled?: boolean;
  /** A practitioner's name at the outside booking service. */
  cal_com_username?: string;
  booking_url?: string;
  consultation_duration_min?: number;
  /**
   * Kept as the stored map: nothing inside it is checked here, so whoever reads it must check its
   * entries.
   */
  weekly_availability?: Stored;
  specialties?: string[];
  experiences?: { id: string; title: string; organization: string; period: string }[];
  diplomas_list?: { id: string; name: string; institution: string; verified: boolean }[];
  reviews?: { id: string; author_name: string; rating: number; comment: string }[];
  /**
   * Read from its own stored field: the mapper doesn't compute it from `reviews`.
   */
  rating?: number;
  bio?: string;
  /** The line that opens a player's CV. */
  cv_headline?: string;
  cv_objectives?: string;
  club_id?: string;
  achievements?: string[];
}

/**
 * Lower-cased before the comparison, so a stored "Women" is read as "women". Unlike the foot and
 * the availability, the result is checked against the list.
 */
const toProfileGender = (value: unknown) => oneOf(textOnly(value)?.toLowerCase(), PROFILE_GENDERS);

/**
 * Anything but a map gives undefined, which keeps "no statistics" apart from a season of zeros. A
 * map always gives all three numbers, even if it lacks some of them.
 */
export const seasonStatsOf = (value: unknown): SeasonStats | undefined =>
  isMap(value)
    ? { matches: toNumber(value.matches), goals: toNumber(value.goals), assists: toNumber(value.assists) }
    : undefined;

/**
 * Builds the profile field by field, so a stored entry that isn't named here is dropped: a new one
 * needs a line here as well as in the interface. A birth date made of spaces is trimmed to an
 * empty text and becomes undefined.
 */
export const profileDetailsFromFirestore = (data: Stored): UserProfileDetails => ({
  position: textOnly(data.position),
  category: textOnly(data.category),
  level: textOnly(data.level),
  gender: toProfileGender(data.gender),
  strong_foot: anyOf<StrongFoot>(data.strong_foot),
  jersey_number: optionalNumber(data.jersey_number),
  height_cm: numericOnly(data.height_cm),
  weight_kg: numericOnly(data.weight_kg),
  highlight_video_urls: optionalTextList(data.highlight_video_urls),
  gallery_urls: optionalTextList(data.gallery_urls),
  birth_date: textOnly(data.birth_date)?.trim() || undefined,
  age: numericOnly(data.age),
  years_experience: numericOnly(data.years_experience),
  availability: anyOf<PlayerAvailability>(data.availability),
  season_stats: seasonStatsOf(data.season_stats),
  diploma: textOnly(data.diploma),
  license_number: textOnly(data.license_number),
  job_title: textOnly(data.job_title),
  medical_specialty: textOnly(data.medical_specialty),
  booking_enabled: triState(data.booking_enabled),
  cal_com_username: textOnly(data.cal_com_username),
  booking_url: textOnly(data.booking_url),
  consultation_duration_min: numericOnly(data.consultation_duration_min),
  weekly_availability: storedMap<Stored>(data.weekly_availability),
  specialties: optionalTextList(data.specialties),
  experiences: optionalListOf(data.experiences, entry => ({
    id: toText(entry.id),
    title: toText(entry.title),
    organization: toText(entry.organization),
    period: toText(entry.period),
  })),
  diplomas_list: optionalListOf(data.diplomas_list, entry => ({
    id: toText(entry.id),
    name: toText(entry.name),
    institution: toText(entry.institution),
    verified: strictFlag(entry.verified),
  })),
  reviews: optionalListOf(data.reviews, entry => ({
    id: toText(entry.id),
    author_name: toText(entry.author_name),
    rating: toNumber(entry.rating),
    comment: toText(entry.comment),
  })),
  rating: numericOnly(data.rating),
  bio: textOnly(data.bio),
  cv_headline: textOnly(data.cv_headline),
  cv_objectives: textOnly(data.cv_objectives),
  club_id: textOnly(data.club_id),
  achievements: optionalTextList(data.achievements),
});
