/** What a club may film with, as its video page and its president's present it. None is connected to an account yet. */
export const CLUB_VIDEO_PROVIDERS = [
  {
    id: 'veo',
    label: 'Veo',
    description: 'Caméra automatique, qui filme tout le terrain.',
    connected: false,
  },
  {
    id: 'xbotgo',
    label: 'XbotGo',
    description: 'Support qui suit le jeu tout seul.',
    connected: false,
  },
  {
    id: 'smartphone',
    label: 'Smartphone',
    description: 'Filmez depuis le téléphone du staff, sans autre matériel.',
    connected: false,
  },
  {
    id: 'other',
    label: 'Autre',
    description: 'Toute autre caméra.',
    connected: false,
  },
];
