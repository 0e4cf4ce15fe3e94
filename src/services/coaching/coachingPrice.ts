/** What a session costs, and who gets which part of it. */
import type { CoachingSplit } from '@/core/records/coachingSession';

export interface CoachingCommission {
  korvel_percent: number;
  /** Only for a coach who has a club. */
  club_percent: number;
  hourly_rate_min_eur: number;
  hourly_rate_max_eur: number;
}

export const DEFAULT_COACHING_COMMISSION: Readonly<CoachingCommission> = {
  korvel_percent: 10,
  club_percent: 7,
  hourly_rate_min_eur: 20,
  hourly_rate_max_eur: 60,
};

/** In plain floating point, as the payout counts: half of 67.5 euros' last cent goes down. */
const cents = (amount: number): number => Math.round(amount * 100) / 100;

export const sessionPrice = (hourlyRate: number, minutes: number): number => cents(hourlyRate * (minutes / 60));

export function splitCoachingPayment(
  price: number,
  { korvel_percent, club_percent }: Pick<CoachingCommission, 'korvel_percent' | 'club_percent'>,
  hasClub: boolean,
): CoachingSplit {
  const korvel_eur = cents((price * korvel_percent) / 100);
  const club_eur = hasClub ? cents((price * club_percent) / 100) : 0;
  return { korvel_eur, club_eur, coach_eur: cents(price - korvel_eur - club_eur) };
}
