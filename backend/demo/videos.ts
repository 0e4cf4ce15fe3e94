/** The filmed matches of a club, with the sequences that were shared with its players. */
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

const clip = (id: string, label: string, from: number, to: number, ...players: string[]) => ({
  id,
  label,
  starts_at_sec: from,
  ends_at_sec: to,
  player_uids: players.map(uid),
});

export const videoDocuments = (now: Date): DemoDocument[] => [
  [
    'club_match_videos/valserre-rochebrune',
    {
      club_id: 'as-valserre',
      source: 'import',
      status: 'ready',
      title: 'AS Valserre – Olympique Rochebrune',
      clips: [
        clip('but-28', 'Passe décisive, 28e', 1684, 1702, 'Karim Benali', 'Théo Lemaire'),
        clip('pressing', 'Pressing haut, première période', 640, 671, 'Karim Benali'),
        clip('arret', 'Arrêt réflexe, 71e', 4266, 4280, 'Julien Perrot'),
      ],
      player_uids: [],
      share_with: ['players'],
      created_by_uid: uid('Nicolas Ferrand'),
      created_at: daysBefore(now, 6, '20:10'),
    },
  ],
  [
    'club_match_videos/valserre-u15',
    {
      club_id: 'as-valserre',
      source: 'import',
      status: 'ready',
      title: 'U15 : entraînement filmé',
      clips: [clip('pied-faible', 'Ton pied faible, regarde l’appui', 95, 121, 'Lucas Mercadier')],
      player_uids: [],
      share_with: ['players'],
      created_by_uid: uid('Olivier Brissac'),
      created_at: daysBefore(now, 9, '19:45'),
    },
  ],
];
