/** Tells the server what people look at, for the sponsors' statistics. Nothing here ever fails. */
import { signedInAccount } from '@/core/auth/signedInAccount';
import { backendClient, isFirebaseConfigured } from '@/core/backend/app';
import { callFunction } from '@/core/backend/functions';
import { getSponsorAnonymousId } from './sponsorAnonymousId';

export type SponsorTrackEventKind = 'profile_view' | 'offer_view' | 'offer_click' | 'offer_lead';

type Subject = { offer_id: string } | { sponsor_uid: string };

/** The views that this run of the application has reported. */
const getReported = backendClient(() => ({ offers: new Set<string>(), sponsors: new Set<string>() }));

async function send(event: SponsorTrackEventKind, subject: Subject): Promise<void> {
  if (!isFirebaseConfigured()) return;
  const anonymous_id = await getSponsorAnonymousId();
  // Not even logged: offline, a list would fill the log with one line for each offer.
  await callFunction('trackSponsorEvent', { event, ...subject, anonymous_id }).catch(() => undefined);
}

function isFirstView(kind: 'offers' | 'sponsors', id: string): boolean {
  const reported = getReported()?.[kind];
  if (!reported || reported.has(id)) return false;
  reported.add(id);
  return true;
}

export const sponsorTracking = {
  async trackOfferView(offerId: string): Promise<void> {
    if (isFirstView('offers', offerId)) await send('offer_view', { offer_id: offerId });
  },
  trackOfferClick: (offerId: string): Promise<void> => send('offer_click', { offer_id: offerId }),
  trackOfferLead: (offerId: string): Promise<void> => send('offer_lead', { offer_id: offerId }),
  async trackSponsorProfileView(sponsorUid?: string): Promise<void> {
    if (!sponsorUid || signedInAccount()?.uid === sponsorUid) return;
    if (isFirstView('sponsors', sponsorUid)) await send('profile_view', { sponsor_uid: sponsorUid });
  },
};
