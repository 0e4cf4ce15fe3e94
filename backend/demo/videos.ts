/** A club's cameras and filmed matches, with the sequences that were shared with its players. */
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * Times are seconds from the start of the video: 1684 is 28:04, which fits a label saying 28e.
 * Players are given by name and stored as uids. Since uid is passed straight to map, it also
 * receives the index, so a second parameter added to it would be filled here.
 */
const clip = (id: string, label: string, from: number, to: number, ...players: string[]) => ({
  id,
  label,
  starts_at_sec: from,
  ends_at_sec: to,
  player_uids: players.map(uid),
});

/**
 * Holds what both cameras share. The last match, six days ago at 15:00, is the one whose video was
 * created that evening at 20:10, so the two dates have to move together.
 */
const camera = (now: Date, vendor: string, brand_label: string, model: string, team_label: string) => ({
  club_id: 'as-valserre',
  vendor,
  brand_label,
  model,
  status: 'connected',
  team_label,
  last_match_title: 'AS Valserre – Olympique Rochebrune',
  last_match_at: daysBefore(now, 6, '15:00'),
  storage_used_mb: 450,
  sync_status: 'ok',
  created_by_uid: uid('Bruno Salmon'),
  created_at: daysBefore(now, 40, '18:00'),
});

/**
 * The videos cover three situations: one still processing, without clips and shared with coaches;
 * one ready, with clips for several players; and one imported, which names no camera. A camera_id
 * is the last part of a club_cameras path, so renaming a camera means changing both. The players
 * concerned are named on each clip, while the video's own player_uids stays empty.
 */
export const videoDocuments = (now: Date): DemoDocument[] => [
  ['club_cameras/valserre-veo', camera(now, 'veo', 'Veo', 'Veo Cam', 'Seniors')],
  ['club_cameras/valserre-telephone', camera(now, 'smartphone', 'Smartphone', 'Téléphone du staff', 'U15')],
  [
    'club_match_videos/valserre-ormeaux',
    {
      club_id: 'as-valserre',
      camera_id: 'valserre-veo',
      vendor: 'veo',
      source: 'camera_api',
      status: 'processing',
      team_label: 'Seniors',
      title: 'FC Les Ormeaux – AS Valserre',
      opponent: 'FC Les Ormeaux',
      venue: 'Stade du Moulin',
      clips: [],
      player_uids: [],
      share_with: ['coaches'],
      created_by_uid: uid('Bruno Salmon'),
      created_at: daysBefore(now, 1, '18:40'),
    },
  ],
  [
    'club_match_videos/valserre-rochebrune',
    {
      club_id: 'as-valserre',
      camera_id: 'valserre-veo',
      vendor: 'veo',
      source: 'camera_api',
      status: 'ready',
      team_label: 'Seniors',
      highlights_ready: true,
      talk_ready: true,
      opponent: 'Olympique Rochebrune',
      venue: 'Stade des Tilleuls',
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
