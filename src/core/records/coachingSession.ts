/** Paid one-to-one coaching: a coach's offer, and the sessions that players book. */
import {
  anyOf,
  isMap,
  looseFlag,
  optionalDate,
  optionalNumber,
  optionalText,
  type Stored,
  textList,
  toDate,
  toMap,
  toNumber,
  toText,
} from './read';

/** A document of `coach_hourly_profiles`, under the coach's id. */
export interface CoachHourlyProfile {
  /**
   * The document's id stands in when the field is missing, as profiles are stored under the
   * coach's id.
   */
  coach_uid: string;
  display_name: string;
  photo_url?: string;
  bio?: string;
  specialties: string[];
  age_categories: string[];
  positions_coached: string[];
  city: string;
  radius_km?: number;
  /** In euros. */
  hourly_rate_eur: number;
  /** An independent coach has none. */
  club_id?: string;
  club_name?: string;
  sessions_completed: number;
  rating_avg?: number;
  /** Listed among the coaches that players can book. */
  available: boolean;
}

export type CoachSessionStatus = 'requested' | 'accepted' | 'declined' | 'paid' | 'cancelled' | 'completed';

/** In euros; together they make the price. */
export interface CoachingSplit {
  /**
   * Whoever writes a booking has to keep the sum of the three equal to its `price_eur`; reading
   * doesn't compare them.
   */
  coach_eur: number;
  korvel_eur: number;
  club_eur: number;
}

/**
 * What the coach writes down about a session. It is stored inside the booking and has no id of its
 * own.
 */
export interface CoachSessionReport {
  exercises_done: string;
  strengths: string;
  improvements: string;
  homework: string;
  homework_equipment: string[];
  next_goals: string;
  created_at: Date;
}

/** A document of `coach_session_bookings`. */
export interface CoachSessionBooking {
  id: string;
  coach_uid: string;
  coach_name: string;
  player_uid: string;
  player_name: string;
  /** The coach's club. */
  club_id?: string;
  starts_at: Date;
  duration_min: number;
  price_eur: number;
  split: CoachingSplit;
  status: CoachSessionStatus;
  location_label?: string;
  notes?: string;
  /**
   * Undefined as long as the booking holds no report, so its presence tells whether there is one.
   */
  report?: CoachSessionReport;
  created_at: Date;
  updated_at?: Date;
}

/**
 * A profile without a usable rate is read with 30 euros an hour. The radius and the average rating
 * have no such fallback: they stay undefined, so that an unknown value isn't mistaken for a real
 * one.
 */
export const coachHourlyProfileFromFirestore = (id: string, data: Stored): CoachHourlyProfile => ({
  coach_uid: toText(data.coach_uid, id),
  display_name: toText(data.display_name),
  photo_url: optionalText(data.photo_url),
  bio: optionalText(data.bio),
  specialties: textList(data.specialties),
  age_categories: textList(data.age_categories),
  positions_coached: textList(data.positions_coached),
  city: toText(data.city),
  radius_km: optionalNumber(data.radius_km),
  hourly_rate_eur: toNumber(data.hourly_rate_eur, 30),
  club_id: optionalText(data.club_id),
  club_name: optionalText(data.club_name),
  sessions_completed: toNumber(data.sessions_completed),
  rating_avg: optionalNumber(data.rating_avg),
  available: looseFlag(data.available),
});

/**
 * Goes through `toMap` first, so a booking without a split still gets an object with three
 * amounts, and callers can read them without a check.
 */
function splitOf(value: unknown): CoachingSplit {
  const split = toMap(value);
  return {
    coach_eur: toNumber(split.coach_eur),
    korvel_eur: toNumber(split.korvel_eur),
    club_eur: toNumber(split.club_eur),
  };
}

/**
 * Expects a map; the booking's reader tests for one before it calls this.
 */
const reportOf = (report: Stored): CoachSessionReport => ({
  exercises_done: toText(report.exercises_done),
  strengths: toText(report.strengths),
  improvements: toText(report.improvements),
  homework: toText(report.homework),
  homework_equipment: textList(report.homework_equipment),
  next_goals: toText(report.next_goals),
  created_at: toDate(report.created_at),
});

/**
 * A booking without a status counts as "requested", so a gap in the document never makes it look
 * accepted or paid. One without a duration lasts 60 minutes. A missing split and a missing report
 * are treated differently: the split is filled in, while the report stays undefined, because an
 * empty one would look as if the coach had written it. The id comes from the caller and not from
 * the document's fields.
 */
export const coachSessionBookingFromFirestore = (id: string, data: Stored): CoachSessionBooking => ({
  id,
  coach_uid: toText(data.coach_uid),
  coach_name: toText(data.coach_name),
  player_uid: toText(data.player_uid),
  player_name: toText(data.player_name),
  club_id: optionalText(data.club_id),
  starts_at: toDate(data.starts_at),
  duration_min: toNumber(data.duration_min, 60),
  price_eur: toNumber(data.price_eur),
  split: splitOf(data.split),
  status: anyOf<CoachSessionStatus>(data.status) ?? 'requested',
  location_label: optionalText(data.location_label),
  notes: optionalText(data.notes),
  report: isMap(data.report) ? reportOf(data.report) : undefined,
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
