import type { PlainRecord } from '../server/documents/records.ts';
import type { Backend, ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { isMinor } from './shared/people.ts';
import { isActive, missing, signedIn } from './shared/rights.ts';
import { record, text } from './shared/stored.ts';

const place = (city: string) => city.trim().toLowerCase();

/** Where the club is at home, or its account while there is no club. */
function cityOf({ records }: Backend, account: PlainRecord): string {
  const clubId = text(record(account.profile).club_id);
  const club = clubId ? records.get(`clubs/${clubId}`) : undefined;
  return place(text(club?.city) || text(account.city));
}

/** Tells the clubs of the offer's city about it, which alone can open it. Once: switching it off and on is no news. */
export const notifySponsorOfferInCityCallable: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { backend } = context;
  const { records } = backend;
  const path = `sponsor_offers/${new Input(data).id('offerId')}`;
  const offer = records.get(path);
  if (!offer || offer.sponsor_uid !== uid) throw missing('Offre introuvable.');
  const city = place(text(offer.city));
  const isPublished = offer.active !== false && records.get(`users/${uid}`)?.sponsor_approved === true;
  if (!city || !isPublished || offer.announced_at) return {};
  const clubs = records
    .list('users', [['role', '==', 'club']])
    .filter(({ data: account }) => isActive(account) && !isMinor(account) && cityOf(backend, account) === city);
  records.update(path, { announced_at: backend.now() });
  notify(
    backend,
    clubs.map(({ id }) => id),
    {
      title: `Nouvelle offre à ${text(offer.city)}`,
      body: `${text(offer.company_name)} : ${text(offer.value) || text(offer.description)}`,
      data: { type: 'sponsor_offer' },
    },
  );
  return {};
};
