/*
 * Checks the pure rules of the gear exchange: who may contact whom, how a typed price becomes
 * cents, what the filters keep and how a listing reads on one line. The contact cases lay a few
 * fields over one base request, so a row names only what matters to it.
 */
import { mapListing } from '@/core/records/equipmentListing';
import {
  FIRST_LISTING,
  filterEquipmentListings,
  listingLineOf,
  priceCentsOf,
  problemsOf,
  resolveMarketplaceContactPolicy,
} from './equipmentRules';

/**
 * Two different adults, neither of them staff. Unchanged, this request is the row that allows
 * contact without a guardian.
 */
const REQUEST = {
  listingAuthorUid: 'author',
  listingAuthorIsMinor: false,
  guardianUid: null,
  viewerUid: 'viewer',
  viewerIsMinor: false,
  viewerIsClubStaff: false,
};

// The two staff rows with a guardian show that the staff rule comes before the guardian rule: even
// a staff member who is the guardian is refused, with their own uid as the proxy. In the last row
// there is no guardian, so nobody is named to go through.
test.each([
  [{ viewerUid: 'author' }, false, null],
  [{ viewerIsMinor: true }, false, null],
  [{}, true, null],
  [{ listingAuthorIsMinor: true, viewerIsClubStaff: true, guardianUid: 'parent' }, false, 'parent'],
  [{ listingAuthorIsMinor: true, viewerIsClubStaff: true, guardianUid: 'viewer' }, false, 'viewer'],
  [{ listingAuthorIsMinor: true, guardianUid: 'viewer' }, true, null],
  [{ listingAuthorIsMinor: true, guardianUid: 'parent' }, false, 'parent'],
  [{ listingAuthorIsMinor: true, viewerIsClubStaff: true }, false, null],
])('with %j direct contact is %s, through %s', (over, allowDirectContact, contactProxyUid) => {
  // The reason isn't compared, so its wording can change without breaking the table.
  const decision = resolveMarketplaceContactPolicy({ ...REQUEST, ...over });
  expect(decision).toMatchObject({ allowDirectContact, contactProxyUid });
});

// Zero and an empty text both mean "no price" and give null, yet neither counts as a problem.
test.each([
  ['12,50', 1250],
  ['12.5', 1250],
  ['1 250 €', 125000],
  ['0', null],
  ['', null],
])('a price typed as "%s" is %s cents', (price, cents) => {
  // A title is needed because the one in FIRST_LISTING is empty, a problem in itself. toEqual
  // ignores keys that are undefined, so a result without problems equals {}.
  expect(problemsOf({ ...FIRST_LISTING, title: 'Sac', price })).toEqual({});
  expect(priceCentsOf({ ...FIRST_LISTING, price })).toBe(cents);
  expect(priceCentsOf({ ...FIRST_LISTING, price, kind: 'give' })).toBeNull();
});

test('a price that can’t be read is refused, and so is a listing without a title', () => {
  expect(problemsOf({ ...FIRST_LISTING, title: ' ', price: 'douze' })).toEqual({
    title: 'Titre requis',
    price: 'Prix invalide (ex. 12,50).',
  });
});

test('filters keep what has no price or no size, and a line shows the cents', () => {
  // Relies on mapListing for what is left out: 'b' has neither price nor size, and its kind reads
  // "Vendre".
  const listing = (id: string, over = {}) => mapListing(id, { category: 'sac', condition: 'good', ...over });
  const all = [listing('a', { price_cents: 1250, size: 'XL' }), listing('b'), listing('c', { category: 'ballon' })];
  const shown = (filter = {}) => filterEquipmentListings(all, filter).map(({ id }) => id);
  expect(shown({ category: 'sac', condition: 'good' })).toEqual(['a', 'b']);
  // A limit of 0 is a real limit: 'a' at 1250 cents drops out, while 'b' and 'c' stay for having
  // no price.
  expect(shown({ maxPriceCents: 0 })).toEqual(['b', 'c']);
  expect(shown({ size: 'xl' })).toEqual(['a', 'b', 'c']);
  expect(all.map(listingLineOf).slice(0, 2)).toEqual([
    'Vendre · Sac · Bon · XL · 12,50\u00A0€',
    'Vendre · Sac · Bon · taille — · Gratuit / à discuter',
  ]);
});
