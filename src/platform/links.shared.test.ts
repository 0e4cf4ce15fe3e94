/*
 * Checks the exact text of the addresses built for mail, phone and map links, above all how
 * characters that have a meaning in a link are escaped.
 */
import { mailAddress, mapAddress, phoneAddress } from './links.shared';

// In the second phone number "(0)" goes first as a whole, then all but digits, "+", "*" and "#";
// otherwise its zero would stay. A label of blanks is trimmed to nothing, so the coordinates take
// its place.
it.each([
  [mailAddress({ to: 'club@korvel.fr' }), 'mailto:club@korvel.fr'],
  [
    mailAddress({ to: 'club@korvel.fr', subject: 'Précommande & taille', body: 'Bonjour,\nun maillot' }),
    'mailto:club@korvel.fr?subject=Pr%C3%A9commande%20%26%20taille&body=Bonjour%2C%0Aun%20maillot',
  ],
  // An address from a form must not bring recipients or texts of its own.
  [mailAddress({ to: 'a@b.fr?cc=c@d.fr' }), 'mailto:a@b.fr%3Fcc%3Dc@d.fr'],
  [phoneAddress('06 12 34 56 78'), 'tel:0612345678'],
  [phoneAddress('+33 (0)6 12.34.56.78'), 'tel:+33612345678'],
  [
    mapAddress({ latitude: 45.764, longitude: 4.8357 }, ' Stade & parking '),
    'geo:45.764,4.8357?q=45.764,4.8357(Stade%20%26%20parking)',
  ],
  [mapAddress({ latitude: 45.764, longitude: 4.8357 }, ' '), 'geo:45.764,4.8357?q=45.764,4.8357(45.764,4.8357)'],
])('%s', (address, expected) => {
  expect(address).toBe(expected);
});
