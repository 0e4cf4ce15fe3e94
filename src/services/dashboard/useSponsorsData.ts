/*
 * Joins three independent reads into one state for a screen: paged offers, paged goals and a
 * single total. Each keeps its own status, so one part can be shown while another still loads or
 * has failed. The lists fall back to the shared empty list, and one `refresh` reloads all three
 * together.
 */
import { useCallback } from 'react';
import type { FundingGoal, SponsorOffer } from '@/core/records/sponsoring';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { sponsorsService } from '../sponsors/sponsorsService';
import { NONE } from './none';

/**
 * These loaders stand outside the hook so that they stay the same functions from render to render.
 */
const readOffers = (city: string | undefined): Promise<RowPage<SponsorOffer>> => sponsorsService.readOffers(city);
const readGoals = (): Promise<RowPage<FundingGoal>> => sponsorsService.readOpenGoals();
const readTotal = () => sponsorsService.readRaisedTotal();

/** The active offers, those of this city first, and the goals that are still open. Both come in pages. */
export function useSponsorsData(city?: string) {
  const offers = usePages(readOffers, city);
  const goals = usePages(readGoals);
  const total = useLatest(readTotal);
  // Taken out of their states so that `refresh` depends on the three functions alone, not on
  // objects that may change with each load.
  const { reload: reloadOffers } = offers;
  const { reload: reloadGoals } = goals;
  const { reload: reloadTotal } = total;
  return {
    offers: loadedValue(offers) ?? NONE,
    moreOffers: offers.status === 'ready' ? offers.more : undefined,
    goals: loadedValue(goals) ?? NONE,
    more: goals.status === 'ready' ? goals.more : undefined,
    /** By all clubs together, in euros. */
    raised: loadedValue(total),
    loading: offers.status === 'loading' || goals.status === 'loading',
    error: loadError(offers) ?? loadError(goals) ?? loadError(total),
    refresh: useCallback(
      async () => void (await Promise.all([reloadOffers(), reloadGoals(), reloadTotal()])),
      [reloadOffers, reloadGoals, reloadTotal],
    ),
  };
}
