/** What a club may film with, as its video page and its president's present it. None is connected to an account yet. */
export const CLUB_VIDEO_PROVIDERS = [
  {
    id: 'veo',
    label: 'Veo',
    description: 'Caméra automatique — fiche club / import. OAuth fabricant hors app tant que non livré.',
    connected: false,
  },
  {
    id: 'xbotgo',
    label: 'XbotGo',
    description: 'Tracking autonome — option libre, jamais imposée.',
    connected: false,
  },
  {
    id: 'smartphone',
    label: 'Smartphone',
    description: 'Filmez depuis le téléphone du staff — zéro matériel dédié.',
    connected: false,
  },
  {
    id: 'other',
    label: 'Autre',
    description: 'Toute autre solution de captation compatible fichiers / lien.',
    connected: false,
  },
];
