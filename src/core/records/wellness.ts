/** A document of `wellness_checkins`: how a member felt on one day. It is written once and never changed. */
import { dateOrOldest, looseFlag, numericOnly, optionalText, type Stored, toText } from './read';

/** Fatigue, recovery and wellness go from 1 to 10: 10 is the most tired, the best recovered, the best. */
export interface WellnessSignals {
  sleep_hours?: number;
  fatigue?: number;
  stress?: number;
  recovery?: number;
  wellness_score?: number;
  pain?: number;
  /** From 0 to 1. */
  training_attendance_rate?: number;
  minutes_last_7d?: number;
  recovery_hours_since_last?: number;
  injury_recency_days?: number | null;
  suspended?: boolean;
  injured?: boolean;
}

/** Signals by a member's id. */
export type WellnessByUid = Record<string, WellnessSignals>;

export interface WellnessCheckin extends WellnessSignals {
  id: string;
  uid: string;
  club_id?: string;
  /** The local day of the device, as in 2026-03-05. */
  date_key: string;
  created_at: Date;
}

/** Every signal is named, absent ones too, so that a check-in replaces all of a member's defaults. */
const signalsOf = (data: Stored): WellnessSignals => ({
  sleep_hours: numericOnly(data.sleep_hours),
  fatigue: numericOnly(data.fatigue),
  stress: numericOnly(data.stress),
  recovery: numericOnly(data.recovery),
  wellness_score: numericOnly(data.wellness_score),
  pain: numericOnly(data.pain),
  training_attendance_rate: numericOnly(data.training_attendance_rate),
  minutes_last_7d: numericOnly(data.minutes_last_7d),
  recovery_hours_since_last: numericOnly(data.recovery_hours_since_last),
  injury_recency_days: numericOnly(data.injury_recency_days) ?? null,
  suspended: looseFlag(data.suspended),
  injured: looseFlag(data.injured),
});

export const wellnessCheckinFromFirestore = (id: string, data: Stored): WellnessCheckin => ({
  id,
  uid: toText(data.uid),
  club_id: optionalText(data.club_id),
  date_key: toText(data.date_key),
  ...signalsOf(data),
  created_at: dateOrOldest(data.created_at),
});
