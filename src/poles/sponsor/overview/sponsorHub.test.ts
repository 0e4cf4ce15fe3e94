/*
 * Runs the status line and the next actions on the same signals, one table row per situation, so
 * that the two are checked to agree on what comes first.
 */
import { buildSponsorNextActions, resolveSponsorHubSubtitle, type SponsorHubSignals } from './sponsorHub';

/**
 * The base under each row, which then lists only what differs. `{}` is thus an approved sponsor
 * with no activity at all.
 */
const NEW: SponsorHubSignals = {
  approved: true,
  activeOffers: 0,
  prospectCount: 0,
  unreadMessages: 0,
  clubsSupported: 0,
};

// The first row gives an unapproved sponsor a message count and an active offer, to show that
// neither matters before approval.
test.each<[Partial<SponsorHubSignals>, string, string[]]>([
  [
    { approved: false, unreadMessages: 2, activeOffers: 1 },
    'Validation en cours · préparez offres et prospects',
    ['Explorer les prospects: Clubs de votre zone à préparer'],
  ],
  [
    {},
    'Publiez une offre pour toucher les clubs de votre zone',
    [
      'Créer une offre: Visibilité, équipement ou financement (primary)',
      'Financer un club: Objectifs de saison à soutenir',
    ],
  ],
  [
    { unreadMessages: 1, activeOffers: 2, prospectCount: 3 },
    '1 message club non lu',
    [
      'Lire les messages clubs: 1 conversation en attente (primary)',
      'Piloter mes offres: 2 actives · campagnes & statut',
      'Contacter des clubs: 3 prospects à activer',
    ],
  ],
  [
    { activeOffers: 1, prospectCount: 2, clubsSupported: 1 },
    '2 clubs à contacter · 1 offre active',
    ['Piloter mes offres: 1 active · campagnes & statut (primary)', 'Contacter des clubs: 2 prospects à activer'],
  ],
  [
    { activeOffers: 2, clubsSupported: 4 },
    '4 clubs soutenus · pilotage campagne',
    ['Piloter mes offres: 2 actives · campagnes & statut (primary)'],
  ],
])('%o', (signals, status, actions) => {
  const now = { ...NEW, ...signals };
  expect(resolveSponsorHubSubtitle(now)).toBe(status);
  const shown = buildSponsorNextActions(now);
  // One string per action lets a single comparison cover order, number, texts and the primary
  // flag. Ids, icons and routes are not compared.
  expect(shown.map(({ title, hint, primary }) => `${title}: ${hint}${primary ? ' (primary)' : ''}`)).toEqual(actions);
});
