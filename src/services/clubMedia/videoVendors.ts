/** The words and figures of a club's video centre. */
import type { CameraStatus, CameraVendor, ClubCamera } from '@/core/records/clubCamera';
import type { ClubMatchVideo, MatchVideoStatus } from '@/core/records/clubMatchVideo';
import { now as currentTime } from '@/core/time';

/**
 * `device_capture`: the phone or tablet films. `native`: the camera can be started from here and follows players.
 * `connector`: it is started by hand and its files are imported.
 */
export type CameraIntegration = 'device_capture' | 'native' | 'connector';

export interface VideoVendor {
  id: CameraVendor;
  label: string;
  integration: CameraIntegration;
}

/** In the order in which people choose. */
export const VIDEO_VENDORS: readonly VideoVendor[] = [
  { id: 'smartphone', label: 'Smartphone', integration: 'device_capture' },
  { id: 'tablet', label: 'Tablette', integration: 'device_capture' },
  { id: 'veo', label: 'Veo', integration: 'native' },
  { id: 'xbotgo', label: 'XbotGo', integration: 'connector' },
  { id: 'trace', label: 'Trace', integration: 'connector' },
  { id: 'pixellot', label: 'Pixellot', integration: 'connector' },
  { id: 'spiideo', label: 'Spiideo', integration: 'connector' },
  { id: 'generic', label: 'Autre caméra / import', integration: 'connector' },
];

/**
 * Takes any string, since a stored camera may name a maker that the list doesn't have; the callers
 * each supply their own fallback for `undefined`.
 */
const vendorNamed = (id: string) => VIDEO_VENDORS.find(vendor => vendor.id === id);

/** An unknown maker is named by its id. */
export const vendorLabel = (vendorId: string): string => vendorNamed(vendorId)?.label ?? vendorId;

/**
 * An unknown maker counts as a connector, the kind that promises least: no start from here, only
 * files to import.
 */
export const vendorIntegration = (vendorId: string): CameraIntegration =>
  vendorNamed(vendorId)?.integration ?? 'connector';

/**
 * 'generic' has no entry on purpose of the fallback below: it gets 'Import / compatible', as an
 * unknown maker does.
 */
const DEFAULT_MODELS = new Map<string, string>([
  ['veo', 'Veo Cam'],
  ['xbotgo', 'XbotGo Chameleon'],
  ['spiideo', 'Spiideo Arena'],
  ['pixellot', 'Pixellot S5'],
  ['trace', 'Trace Cam'],
  ['smartphone', 'Smartphone'],
  ['tablet', 'Tablette'],
]);

export const defaultModelForVendor = (vendorId: string): string =>
  DEFAULT_MODELS.get(vendorId) ?? 'Import / compatible';

/**
 * The `Record` type makes the compiler ask for a label as soon as a status is added to
 * `CameraStatus`.
 */
export const CAMERA_STATUS_LABELS: Record<CameraStatus, string> = {
  connected: 'Connectée',
  disconnected: 'Non connectée',
  pending: 'Connexion…',
  error: 'Erreur',
};

export const MATCH_VIDEO_STATUS_LABELS: Record<MatchVideoStatus, string> = {
  recording: 'Enregistrement',
  uploading: 'Import…',
  processing: 'Analyse…',
  ready: 'Prête',
  failed: 'Échec',
};

/** A status that only a newer version knows is shown as it is stored. */
export function matchVideoStatus({ status, storage_url, clips, scheduled_at }: ClubMatchVideo): string {
  // 'ready' and 'processing' both claim that there is something to play or analyse. Without a file
  // or a clip that claim isn't repeated, and the line below answers instead; other statuses, such
  // as 'failed', keep their label with or without a file.
  if (storage_url || clips.length > 0 || (status !== 'ready' && status !== 'processing'))
    return MATCH_VIDEO_STATUS_LABELS[status] ?? status;
  // A 'ready' video without a file whose match is tomorrow says 'Programmée'. Once that time has
  // passed, or if no time was set, it says 'Sans fichier'.
  return scheduled_at && scheduled_at > currentTime() ? 'Programmée' : 'Sans fichier';
}

export const VIDEO_MODULE_PRINCIPLE = 'Filmez vos matchs avec la caméra de votre choix, ou avec un simple téléphone.';

export interface ClubVideoCenterStats {
  matchesFilmedMonth: number;
  matchesAiAnalyzed: number;
  teamsEquipped: number;
  camerasConnected: number;
  storageUsedMb: number;
  videosSharedWithPlayers: number;
}

/**
 * `now` is a parameter so that a caller can fix the month that is counted. Empty lists give zeros
 * throughout.
 */
export function computeClubVideoCenterStats(
  cameras: readonly ClubCamera[],
  videos: readonly ClubMatchVideo[],
  now = currentTime(),
): ClubVideoCenterStats {
  // Midnight on the first of the month, in the device's own time zone.
  const monthStart = new Date(now.getFullYear(), now.getMonth(), 1);
  // A team counts as equipped through a camera or through a video. Absent ids stay in this list
  // until `filter(Boolean)` drops them, and the `Set` counts each team once: a camera with
  // `team_id` a and `team_ids` a and b, plus a video of b, gives 2.
  const teams = [
    ...cameras.flatMap(({ team_id, team_ids = [] }) => [team_id, ...team_ids]),
    ...videos.map(({ team_id }) => team_id),
  ];
  return {
    matchesFilmedMonth: videos.filter(({ created_at }) => created_at >= monthStart).length,
    matchesAiAnalyzed: videos.filter(({ ai_ready, highlights_ready }) => ai_ready || highlights_ready).length,
    teamsEquipped: new Set(teams.filter(Boolean)).size,
    camerasConnected: cameras.filter(({ status }) => status === 'connected').length,
    storageUsedMb: cameras.reduce((sum, { storage_used_mb }) => sum + (storage_used_mb || 0), 0),
    videosSharedWithPlayers: videos.filter(({ share_with }) => share_with.includes('players')).length,
  };
}

/** 512 Mo, 1.5 Go, 10 Go */
export function formatStorageGb(mb: number): string {
  if (mb < 1024) return `${Math.round(mb)} Mo`;
  const gigabytes = mb / 1024;
  // One decimal below 10 and none from there on: 2048 gives "2.0 Go", 20480 gives "20 Go".
  return `${gigabytes.toFixed(gigabytes < 10 ? 1 : 0)} Go`;
}
