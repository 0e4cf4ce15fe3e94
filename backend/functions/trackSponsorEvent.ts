import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { isMinor } from './shared/people.ts';
import { missing } from './shared/rights.ts';
import { number } from './shared/stored.ts';

const COUNTERS = { offer_view: 'views_count', offer_click: 'clicks_count', offer_lead: 'leads_count' } as const;

/** Guests count too: offers and sponsors' pages can be seen without an account. */
export const trackSponsorEvent: ServerFunction = (data, { auth, backend }) => {
  const { records, now } = backend;
  const input = new Input(data);
  const event = input.choice('event', ['profile_view', 'offer_view', 'offer_click', 'offer_lead']);

  if (event === 'profile_view') {
    const sponsorUid = input.id('sponsor_uid');
    const anonymousId = input.id('anonymous_id');
    if (records.get(`users/${sponsorUid}`)?.role !== 'sponsor') throw missing('Sponsor introuvable.');
    if (auth?.uid === sponsorUid) return {};
    // A sponsor isn't told which child has looked.
    const viewer = auth && records.get(`users/${auth.uid}`);
    const viewerUid = viewer && !isMinor(viewer) ? auth.uid : undefined;
    // One document for each viewer: the statistics count viewers, however often they come back.
    records.set(`sponsor_profile_views/${sponsorUid}_${viewerUid ?? anonymousId}`, {
      sponsor_uid: sponsorUid,
      viewer_uid: viewerUid ?? null,
      viewer_anonymous_id: anonymousId,
      created_at: now(),
    });
    return {};
  }

  const path = `sponsor_offers/${input.id('offer_id')}`;
  const offer = records.get(path);
  if (!offer) throw missing('Offre introuvable.');
  const counter = COUNTERS[event];
  records.update(path, { [counter]: number(offer[counter]) + 1 });
  return {};
};
