/** A club's cameras and its filmed matches. What reaches a camera goes through its maker's provider. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { type CameraVendor, type ClubCamera, cameraFromDoc } from '@/core/records/clubCamera';
import {
  type ClubMatchVideo,
  type MatchVideoClip,
  type MatchVideoSource,
  videoFromDoc,
} from '@/core/records/clubMatchVideo';
import type { Stored } from '@/core/records/read';
import { getCameraProvider, resolveMatchVideoSource } from './cameraProviders';
import { computeClubVideoCenterStats, defaultModelForVendor, vendorLabel } from './videoVendors';

/**
 * The length of every list here. What filters a list afterwards, by event or by player, sees no
 * more than these newest records.
 */
const MOST = 40;
/** In megabytes: what the built-in providers assume of a match. */
const MATCH_SIZE = 450;

/**
 * These two serve writes and single reads; the lists go through `newestOf`, which names the same
 * collections and uses the same readers.
 */
const cameras = new RecordSet('club_cameras', cameraFromDoc);
const videos = new RecordSet('club_match_videos', videoFromDoc);

interface OfTeam {
  team_id?: string;
  team_label?: string;
}

export interface NewCamera extends OfTeam {
  club_id: string;
  vendor: CameraVendor;
  model?: string;
  external_device_id?: string;
  created_by_uid: string;
}

/**
 * Only the club, the title and the author are required. Without a vendor the video counts as
 * "generic", and without `share_with` only the coaches get it.
 */
export interface VideoImport extends OfTeam {
  club_id: string;
  camera_id?: string;
  vendor?: CameraVendor;
  source?: MatchVideoSource;
  event_id?: string;
  event_title?: string;
  title: string;
  storage_url?: string;
  player_uids?: string[];
  share_with?: string[];
  created_by_uid: string;
}

/**
 * The camera is passed whole, as listed: its vendor picks the provider, and its team stands in
 * where none is given.
 */
export interface RecordingStart extends OfTeam {
  club_id: string;
  camera: ClubCamera;
  event_title: string;
  event_id?: string;
  created_by_uid: string;
}

/**
 * Unlike a recording, a plan names its camera by id, and `scheduleCapture` loads it to check its
 * club.
 */
export interface PlannedCapture extends OfTeam {
  club_id: string;
  camera_id: string;
  event_title: string;
  opponent: string;
  scheduled_at: Date;
  event_id?: string;
  competition?: string;
  match_type?: string;
  venue?: string;
  created_by_uid: string;
}

/** A new record's id, and what to tell the person who made it. */
export interface Done {
  id: string;
  message: string;
}

/**
 * Without a database or a club the answer is an empty list, not an error. The simpler query only
 * filters by club, with neither order nor limit, so `order` and `max` are handed over to give the
 * same newest records.
 */
async function newestOf<Row extends { created_at: Date }>(
  name: string,
  clubId: string,
  read: (id: string, data: Stored) => Row,
): Promise<Row[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, name), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('created_at', 'desc'), limit(MOST)),
    simpler: ofClub,
    read,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max: MOST,
  });
}

const listCameras = (clubId: string): Promise<ClubCamera[]> => newestOf('club_cameras', clubId, cameraFromDoc);
const listMatchVideos = (clubId: string): Promise<ClubMatchVideo[]> =>
  newestOf('club_match_videos', clubId, videoFromDoc);

/**
 * A function, so that each record gets its own pair of markers. The server fills in the time, and
 * the device's clock plays no part.
 */
const stamped = () => ({ created_at: serverTimestamp(), updated_at: serverTimestamp() });

/**
 * Firestore's `update` fails where the document doesn't exist, so a change never creates half a
 * camera. `updated_at` comes after the spread and wins over one among the changes.
 */
const changeCamera = (id: string, changes: Stored): Promise<void> =>
  transact(async tx => void tx.update(cameras.at(id), { ...changes, updated_at: serverTimestamp() }));

/** The video is stored by now, and would be imported twice if this failed the command. */
const noteOnCamera = (cameraId: string, changes: Stored): Promise<void> =>
  bestEffort('[clubCameras] last match', () => changeCamera(cameraId, { ...changes, sync_status: 'ok' }));

/**
 * Lets a provider's answer through unchanged or throws its message, so that the steps after it run
 * only on consent.
 */
function accepted<Answer extends { ok: boolean; message: string }>(answer: Answer): Answer {
  if (!answer.ok) throw new Error(answer.message);
  return answer;
}

/**
 * The provider is asked first and the camera is stored only once it agrees, so a refused
 * connection leaves no record. `requireDb` comes before both: without a database no maker is
 * contacted.
 */
async function connectCamera(input: NewCamera): Promise<Done> {
  const { club_id, vendor, external_device_id, created_by_uid } = input;
  requireDb();
  const device = accepted(
    await getCameraProvider(vendor).connect({ clubId: club_id, externalDeviceId: external_device_id }),
  );
  // Missing values become null because Firestore, unless set to ignore them, rejects a document
  // that holds undefined.
  const { id } = await cameras.add({
    club_id,
    vendor,
    brand_label: vendorLabel(vendor),
    model: input.model?.trim() || defaultModelForVendor(vendor),
    status: 'connected',
    team_id: input.team_id ?? null,
    team_label: input.team_label ?? null,
    last_match_title: null,
    last_match_at: null,
    storage_used_mb: 0,
    storage_quota_mb: null,
    sync_status: 'ok',
    external_device_id: device.external_device_id ?? null,
    created_by_uid,
    ...stamped(),
  });
  return { id, message: device.message };
}

/**
 * Three steps in a fixed order: store the video, ask for its highlights, note the match on the
 * camera. Only the first may fail the command; the other two are best efforts, since by then the
 * video exists.
 */
async function importMatchVideo(input: VideoImport): Promise<Done> {
  const { club_id, camera_id, vendor = 'generic', title, storage_url, created_by_uid } = input;
  requireDb();
  const provider = getCameraProvider(vendor);
  // The URL goes in as the file name, and what is stored below is the hint that the provider
  // returns, so a connector may put another location in its place.
  const file = accepted(await provider.importVideo({ clubId: club_id, fileName: storage_url }));
  // Stored as "processing" before the highlights are asked for, because `generateHighlights` needs
  // the new record's id.
  const { id } = await videos.add({
    club_id,
    camera_id: camera_id ?? null,
    vendor,
    source: input.source || resolveMatchVideoSource(vendor),
    status: 'processing',
    team_id: input.team_id ?? null,
    team_label: input.team_label ?? null,
    event_id: input.event_id ?? null,
    event_title: input.event_title ?? null,
    title,
    storage_url: file.storage_hint ?? null,
    duration_sec: null,
    highlights_ready: false,
    clips: [],
    player_uids: input.player_uids ?? [],
    share_with: input.share_with ?? ['coaches'],
    created_by_uid,
    ...stamped(),
  });

  // Starts with the import's message; that of the highlights joins it only once they are stored.
  const messages = [file.message];
  // Without its highlights the video stays "processing"; importing it again would only double it.
  await bestEffort('[clubCameras] highlights', async () => {
    // Uses the same provider object as the import, so both answers come from one connector even if
    // another is registered meanwhile.
    const { clips, message } = await provider.generateHighlights({ matchVideoId: id, title });
    // "Prête" is promised only for what can be watched.
    const status = file.storage_hint || clips.length > 0 ? 'ready' : 'processing';
    // A video with a URL and no clips becomes "ready" while `highlights_ready` stays false; with
    // neither URL nor clips it remains "processing".
    const changes = { status, clips, highlights_ready: clips.length > 0, updated_at: serverTimestamp() };
    await transact(async tx => void tx.update(videos.at(id), changes));
    messages.push(message);
  });
  if (camera_id)
    await noteOnCamera(camera_id, {
      last_match_title: title,
      last_match_at: serverTimestamp(),
      storage_used_mb: MATCH_SIZE,
    });
  return { id, message: messages.join(' ') };
}

/**
 * The maker must agree to record before the match is noted, otherwise a refused start would leave
 * a video behind. The import gets no URL, as nothing has been filmed yet, so with a built-in
 * provider the video stays "processing".
 */
async function startRecordingForMatch(input: RecordingStart): Promise<Done> {
  const { club_id, camera, event_title, event_id, created_by_uid } = input;
  const { vendor } = camera;
  accepted(
    await getCameraProvider(vendor).startRecording({
      clubId: club_id,
      externalDeviceId: camera.external_device_id,
      eventTitle: event_title,
    }),
  );
  return importMatchVideo({
    club_id,
    camera_id: camera.id,
    vendor,
    source: resolveMatchVideoSource(vendor),
    team_id: input.team_id ?? camera.team_id,
    team_label: input.team_label ?? camera.team_label,
    event_id,
    event_title,
    title: event_title,
    created_by_uid,
    share_with: ['coaches', 'players'],
  });
}

/**
 * Only notes the plan: no provider is called, and nothing starts by itself at `scheduled_at`. The
 * camera is loaded first because its club must match; a missing one has no club and fails the same
 * test.
 */
async function scheduleCapture(input: PlannedCapture): Promise<Done> {
  const { club_id, camera_id, opponent, scheduled_at, created_by_uid } = input;
  requireDb();
  const camera = await cameras.get(camera_id);
  if (camera?.club_id !== club_id) throw new Error('Caméra introuvable');
  // A title of spaces counts as none. With the label "U15" and the opponent "Nice" the result is
  // "U15 vs Nice"; without a label, "Équipe vs Nice". An empty opponent leaves "Équipe vs",
  // without the trailing space.
  const title = input.event_title.trim() || `${input.team_label || 'Équipe'} vs ${opponent}`.trim();
  const { id } = await videos.add({
    club_id,
    camera_id,
    vendor: camera.vendor,
    source: resolveMatchVideoSource(camera.vendor),
    status: 'processing',
    team_id: input.team_id ?? camera.team_id ?? null,
    team_label: input.team_label ?? camera.team_label ?? null,
    event_id: input.event_id ?? null,
    event_title: title,
    title,
    opponent,
    competition: input.competition ?? null,
    match_type: input.match_type ?? null,
    venue: input.venue ?? null,
    scheduled_at,
    storage_url: null,
    duration_sec: null,
    highlights_ready: false,
    ai_ready: false,
    talk_ready: false,
    clips: [],
    player_uids: [],
    share_with: ['coaches'],
    created_by_uid,
    ...stamped(),
  });
  // The date noted here is the planned one, so a camera's last match may lie in the future.
  await noteOnCamera(camera_id, { last_match_title: title, last_match_at: scheduled_at });
  return { id, message: `Captation programmée · ${camera.display_name ?? camera.model}` };
}

export const clubCamerasService = {
  /** The newest first. */
  listCameras,
  /** The newest first. */
  listMatchVideos,
  connectCamera,

  // Leaving a field out clears it: the id and the label are both written each time, as null where
  // absent.
  setCameraTeam: (cameraId: string, { team_id, team_label }: OfTeam): Promise<void> =>
    changeCamera(cameraId, { team_id: team_id ?? null, team_label: team_label ?? null }),

  // The first team is also copied into the single `team_id` and `team_label`, so both lists must
  // be in the same order. Empty lists set the single fields to null.
  setCameraTeams: (cameraId: string, teams: { team_ids: string[]; team_labels: string[] }): Promise<void> =>
    changeCamera(cameraId, { ...teams, team_id: teams.team_ids[0] ?? null, team_label: teams.team_labels[0] ?? null }),

  importMatchVideo,
  /** Fails with the maker's own advice where a camera can only be started by hand. */
  startRecordingForMatch,
  scheduleCapture,

  // Removes the video's record only; what was noted on its camera stays.
  deleteMatchVideo: (id: string): Promise<void> => transact(async tx => void tx.delete(videos.at(id))),

  // Filters the list already loaded for the club, so it keeps that order, newest first.
  listVideosForEvent: async (clubId: string, eventId: string): Promise<ClubMatchVideo[]> =>
    (await listMatchVideos(clubId)).filter(({ event_id }) => event_id === eventId),

  /** The sequences that concern a player, those of the newest video first. */
  async listClipsForPlayer(clubId: string, playerUid: string): Promise<MatchVideoClip[]> {
    const ofClub = await listMatchVideos(clubId);
    // A player named on the video gets all its clips; otherwise only the clips that name them.
    // `flatMap` keeps the order of the videos, and one without a match adds nothing.
    return ofClub.flatMap(({ clips, player_uids }) =>
      player_uids.includes(playerUid) ? clips : clips.filter(clip => clip.player_uids.includes(playerUid)),
    );
  },

  computeCenterStats: computeClubVideoCenterStats,
};
