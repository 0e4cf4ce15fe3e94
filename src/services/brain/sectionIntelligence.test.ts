/*
 * Checks which advice leads a tab, which pieces follow in what order, and that headline, summary
 * and action all come from the first piece.
 */
import { buildSectionIntelligence, type SectionIntelligenceInput } from './sectionIntelligence';

// The injury risk hides the open matches, and the home row loses its nearby match to the limit of
// four.
test.each<[SectionIntelligenceInput, string, string]>([
  [
    { tab: 'matchs', healthState: 'INJURY_RISK', pendingConvocations: 2, openMatches: 3, nearbyMatches: 1 },
    'Récupération',
    'health-rest convoc',
  ],
  [{ tab: 'recrutement', staffMode: true, mercatoPosts: 4 }, 'Vos annonces', 'mercato scouting'],
  [{ tab: 'recrutement', mercatoPosts: 4, nearbyMatches: 1 }, 'Mercato', 'mercato geo-match visibility'],
  [
    { tab: 'home', pendingAppointments: 1, todayAppointments: 1, sponsorLeads: 1, activeOffers: 1, nearbyMatches: 1 },
    'Cabinet',
    'physio-pending physio-today sponsor-leads sponsor-offers',
  ],
  [{ tab: 'progression' }, 'Progression', ''],
])('%j leads with "%s"', (input, headline, ids) => {
  const { insights, primaryAction, ...card } = buildSectionIntelligence(input);
  expect([card.headline, insights.map(({ id }) => id).join(' ')]).toEqual([headline, ids]);
  // Holds without any advice too, as both sides are then undefined.
  expect(primaryAction?.insightId).toBe(insights[0]?.id);
  expect(card.summary).toBe(insights[0]?.detail ?? 'Cette page s’adapte à votre activité.');
});
