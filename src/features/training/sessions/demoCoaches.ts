/*
 * Supplies two made-up coach profiles and the check that tells them from real ones by the prefix
 * of `coach_uid`.
 */
import type { CoachHourlyProfile } from '@/core/records/coachingSession';

/** Shown while no coach offers hours. Nothing can be booked from them. */
export const TRAIN_HUB_DEMO_COACHES: readonly CoachHourlyProfile[] = [
  {
    coach_uid: 'demo-coach-1',
    display_name: 'Karim B. (démo)',
    bio: 'Séances courtes et intenses pour gagner en vitesse et en finition.',
    specialties: ['Finition', 'Vitesse'],
    age_categories: ['U13', 'U15', 'U17'],
    positions_coached: [],
    city: 'Lyon',
    hourly_rate_eur: 30,
    club_id: 'demo-club',
    club_name: 'FC Démo',
    sessions_completed: 48,
    available: true,
  },
  {
    coach_uid: 'demo-coach-2',
    display_name: 'Sophie L. (démo)',
    bio: 'Technique individuelle et confiance balle au pied, à ton rythme.',
    specialties: ['Technique', 'Coordination'],
    age_categories: ['U9', 'U11', 'U13'],
    positions_coached: [],
    city: 'Villeurbanne',
    hourly_rate_eur: 28,
    sessions_completed: 31,
    available: true,
  },
];

/**
 * Only `coach_uid` counts, neither the club nor the name. A new example needs an id that begins
 * with `demo-`; otherwise `useBooking` would send a real request for it.
 */
export const isDemoCoach = ({ coach_uid }: CoachHourlyProfile): boolean => coach_uid.startsWith('demo-');
