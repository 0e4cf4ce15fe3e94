import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { isMinor } from './shared/people.ts';
import { isActive, missing, signedIn } from './shared/rights.ts';
import { text } from './shared/stored.ts';

const place = (city: string) => city.trim().toLowerCase();

/** Tells the adults of the offer's city about it; children get no advertising. */
export const notifySponsorOfferInCityCallable: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { backend } = context;
  const offer = backend.records.get(`sponsor_offers/${new Input(data).id('offerId')}`);
  if (!offer || offer.sponsor_uid !== uid) throw missing('Offre introuvable.');
  const city = place(text(offer.city));
  if (!city || offer.active === false) return {};
  const neighbours = backend.records
    .list('users')
    .filter(({ id, data: user }) => id !== uid && isActive(user) && place(text(user.city)) === city)
    .filter(({ data: user }) => !isMinor(user));
  notify(
    backend,
    neighbours.map(({ id }) => id),
    {
      title: `Nouvelle offre à ${text(offer.city)}`,
      body: `${text(offer.company_name)} : ${text(offer.value) || text(offer.description)}`,
      data: { type: 'sponsor_offer' },
    },
  );
  return {};
};
