/** What a sponsor chooses from. The French label is also what is stored and sent. */
export const SPONSOR_SECTORS = [
  'Équipementier sportif',
  'Alimentation & nutrition',
  'Finance & assurance',
  'Immobilier & construction',
  'Automobile & mobilité',
  'Tech & télécoms',
  'Santé & bien-être',
  'Média & communication',
  'Grande distribution',
  'Autre',
];

/**
 * These are texts without numeric limits beside them, and neighbours share a bound: 2 000 € stands
 * in both the second and the third. The last entry names no amount, so code can't count on finding
 * one.
 */
export const SPONSOR_BUDGET_RANGES = [
  'Moins de 500 € / mois',
  '500 à 2 000 € / mois',
  '2 000 à 10 000 € / mois',
  '10 000 à 50 000 € / mois',
  'Plus de 50 000 € / mois',
  'À définir ensemble',
];

export const SPONSOR_CAMPAIGN_GOALS = [
  'Notoriété locale',
  'Génération de leads B2B',
  'Financement de clubs',
  'Recrutement / RH',
  'Lancement produit',
  'Événementiel & tournois',
  'Fidélisation communauté',
];

export const SPONSOR_TARGET_AUDIENCES = [
  'Joueurs amateurs (18 à 35 ans)',
  'Coachs & staff encadrement',
  'Dirigeants & présidents de club',
  'Organisateurs de tournois',
  'Supporters & communauté',
  'Professionnels du sport',
];

/**
 * The last two entries are wider than a region, and nothing in the list sets them apart. The entry
 * for Provence has a straight apostrophe, which an exact comparison with a stored value depends
 * on.
 */
export const SPONSOR_REGIONS = [
  'Île-de-France',
  'Auvergne-Rhône-Alpes',
  "Provence-Alpes-Côte d'Azur",
  'Occitanie',
  'Nouvelle-Aquitaine',
  'Hauts-de-France',
  'Grand Est',
  'Bretagne',
  'Pays de la Loire',
  'Normandie',
  'Bourgogne-Franche-Comté',
  'Centre-Val de Loire',
  'Corse',
  'France entière',
  'International',
];

export const SPONSOR_SPORTS = [
  'Football amateur',
  'Football semi-pro / Régional',
  'Football féminin',
  'Futsal',
  'Football jeunes (U13 à U19)',
  'Tournois & événements',
  'Multi-sports',
];
