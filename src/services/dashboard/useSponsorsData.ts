import { createReadings } from '@/core/readings';
import type { FundingGoal, SponsorOffer } from '@/core/records/sponsoring';
import { useReading } from '@/core/useReading';
import { sponsorsService } from '../sponsors/sponsorsService';
import { NONE } from './none';

const sponsoring = createReadings<[SponsorOffer[], FundingGoal[]]>();
const load = () => Promise.all([sponsorsService.listOffers(), sponsorsService.listFundingGoals()]);

/** The active offers and the funding goals, which arrive together. */
export function useSponsorsData() {
  const { value: [offers, goals] = [NONE, NONE], ...state } = useReading(sponsoring([], load));
  return { offers, goals, ...state };
}
