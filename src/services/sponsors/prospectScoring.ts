/** How well a club fits a sponsor's offers. */
import { round } from '@/core/numbers';
import type { Club } from '@/core/records/club';
import type { SponsorOffer } from '@/core/records/sponsoring';
import { DAY_MS, now } from '@/core/time';

export interface ProspectScore {
  /** From 0 to 100. */
  match_score: number;
  /**
   * The reasons of all merits that have one, the zone's first, joined by a middle dot.
   */
  reason: string;
  /**
   * The first matching category in the club's own spelling, else its first one, else `Club`.
   */
  category: string;
}

export interface SponsorProspect extends ProspectScore, Pick<Club, 'id' | 'owner_uid' | 'name' | 'city'> {}

interface ProspectFacts {
  club: Pick<Club, 'city' | 'categories' | 'verified' | 'created_at'>;
  sponsorOffers: readonly Pick<SponsorOffer, 'city' | 'target_categories'>[];
  hasActiveFundingGoal: boolean;
}

/**
 * A merit without a reason still adds its points, but the sponsor isn't told of it.
 */
interface Merit {
  points: number;
  reason?: string;
}

/**
 * A club gets just one of the three city merits, so the most it can reach is 35 + 35 for
 * categories + 15 + 10 + 5 = 100. Raising any of these breaks that limit, as the sum isn't capped.
 */
const MERITS = {
  sameCity: { points: 35, reason: 'Même ville que vos offres' },
  nearCity: { points: 22, reason: 'Zone compatible avec vos offres' },
  anyCity: { points: 12, reason: 'Aucune zone offre. Club visible' },
  verified: { points: 15, reason: 'Club vérifié' },
  funding: { points: 10, reason: 'Campagne de financement active' },
  recent: { points: 5, reason: 'Club récent sur Korvel' },
} satisfies Record<string, Merit>;

const MOST_CATEGORY_POINTS = 35;
/** When the offers or the club name no category, nothing speaks for or against. */
const UNKNOWN_CATEGORY_POINTS = 8;
const RECENT_MS = 90 * DAY_MS;
const PROSPECTS_SHOWN = 8;

const normalize = (text: string) => text.trim().toLowerCase();
const normalizeAll = (texts: readonly string[]) => texts.map(normalize).filter(Boolean);
/**
 * Every text contains the empty one, so blanks must be removed before this is called.
 */
const overlaps = (a: string, b: string) => a.includes(b) || b.includes(a);

/**
 * Expects offer cities that are already normalized: an empty list means that the sponsor names no
 * zone, while a list holding only blanks would not count as empty here.
 */
function zoneMerit(clubCity: string, offerCities: readonly string[]): Merit | undefined {
  const city = normalize(clubCity);
  if (!city) return undefined;
  if (offerCities.length === 0) return MERITS.anyCity;
  const cities = normalizeAll(offerCities);
  // Equal names also overlap, so the exact match has to be tried first.
  if (cities.includes(city)) return MERITS.sameCity;
  return cities.some(offered => overlaps(offered, city)) ? MERITS.nearCity : undefined;
}

export const clubPassesZoneFilter = (clubCity: string, offerCities: readonly string[]): boolean =>
  zoneMerit(clubCity, offerCities) !== undefined;

/**
 * Blank cities are left out, so a sponsor whose offers name no city gets an empty list, which lets
 * through any club that has a city.
 */
export const collectOfferCities = (
  offers: readonly Pick<SponsorOffer, 'sponsor_uid' | 'city'>[],
  sponsorUid: string,
): string[] => normalizeAll(offers.filter(offer => offer.sponsor_uid === sponsorUid).map(({ city }) => city));

function categoryReason(points: number): string | undefined {
  if (points >= 25) return 'Catégories alignées avec vos offres';
  return points >= 12 ? 'Catégories partiellement alignées' : undefined;
}

/**
 * Wanted categories are normalized and counted once, while the club's keep their spelling because
 * one of them becomes the label.
 */
function categoryMerit(offerCategories: string[], clubCategories: string[]): Merit & { label?: string } {
  const wanted = [...new Set(normalizeAll(offerCategories))];
  const played = clubCategories.filter(normalize);
  if (wanted.length === 0 || played.length === 0) return { points: UNKNOWN_CATEGORY_POINTS, label: played[0] };
  const matched = played.filter(category => wanted.some(each => overlaps(each, normalize(category))));
  // Dividing by the longer list lowers the share both when the club lacks wanted categories and
  // when it has many others. Neither list is empty here.
  const share = round((MOST_CATEGORY_POINTS * matched.length) / Math.max(wanted.length, played.length));
  // Any match earns 10 extra, so one of one gives 35 + 10, capped at 35.
  const points = Math.min(MOST_CATEGORY_POINTS, share + (matched.length > 0 ? 10 : 0));
  return { points, reason: categoryReason(points), label: matched[0] ?? played[0] };
}

/** Undefined for a club outside the zone of the offers. */
export function scoreSponsorProspect(facts: ProspectFacts, time = now()): ProspectScore | undefined {
  const { club, sponsorOffers, hasActiveFundingGoal } = facts;
  // Normalized here so that offers with only blank cities count as naming no zone.
  const zone = zoneMerit(club.city, normalizeAll(sponsorOffers.map(({ city }) => city)));
  if (!zone) return undefined;
  const offerCategories = sponsorOffers.flatMap(offer => offer.target_categories);
  const categories = categoryMerit(offerCategories, club.categories);
  // Negative for a creation date that lies ahead, which is why the check below also has a lower
  // bound.
  const age = time.getTime() - club.created_at.getTime();
  const merits = [zone, categories];
  if (club.verified) merits.push(MERITS.verified);
  if (hasActiveFundingGoal) merits.push(MERITS.funding);
  if (age >= 0 && age <= RECENT_MS) merits.push(MERITS.recent);
  return {
    match_score: merits.reduce((total, { points }) => total + points, 0),
    reason: merits.flatMap(({ reason }) => reason ?? []).join(' · '),
    category: categories.label ?? club.categories[0] ?? 'Club',
  };
}

/** The best first; clubs with the same score keep their order. */
export const rankSponsorProspects = (
  clubs: readonly Club[],
  sponsorOffers: readonly SponsorOffer[],
  clubsRaisingMoney: ReadonlySet<string>,
  max = PROSPECTS_SHOWN,
): SponsorProspect[] =>
  clubs
    .flatMap(club => {
      // A club outside the zone becomes an empty list and so drops out. `flatMap` makes a new
      // array, so the sort leaves the caller's clubs as they are.
      const { id, owner_uid, name, city } = club;
      const score = scoreSponsorProspect({ club, sponsorOffers, hasActiveFundingGoal: clubsRaisingMoney.has(id) });
      return score ? { id, owner_uid, name, city, ...score } : [];
    })
    .sort((a, b) => b.match_score - a.match_score)
    .slice(0, max);
