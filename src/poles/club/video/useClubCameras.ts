/*
 * Holds the state behind the club's camera tabs: the drafts, the chosen tab, and the reads of
 * cameras and videos. Connecting, importing, recording and deleting all go through one useCommand,
 * so they share a single busy flag. The first three end in finish, which reports the result,
 * changes tab and reads both lists again.
 */
import { useState } from 'react';
import type { CameraVendor, ClubCamera } from '@/core/records/clubCamera';
import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { confirm, showMessage } from '@/platform/dialog';
import { clubCamerasService } from '@/services/clubMedia/clubCamerasService';

export type CamerasTab = 'connect' | 'import' | 'cameras' | 'videos';

/** The club's cameras and videos, and what its staff do with them. One command runs at a time. */
export function useClubCameras({ uid }: User, clubId: string) {
  const [tab, setTab] = useState<CamerasTab>('cameras');
  const [connectVendor, setConnectVendor] = useState<CameraVendor>('veo');
  const [importVendor, setImportVendor] = useState<CameraVendor>('generic');
  const [model, setModel] = useState('');
  const [team, setTeam] = useState('');
  const [match, setMatch] = useState('');
  const cameras = useLatest(clubCamerasService.listCameras, clubId);
  const videos = useLatest(clubCamerasService.listMatchVideos, clubId);
  const { run, isBusy } = useCommand();
  // Spread into each new record, so that it carries its club and its author.
  const common = { club_id: clubId, created_by_uid: uid };
  // Blank counts as no team: '  ' becomes undefined and ' U15 ' becomes 'U15'.
  const team_label = team.trim() || undefined;

  /** What is done is said at once, whatever becomes of the next read. */
  function finish(title: string, message: string, next: CamerasTab): void {
    // The dialog isn't awaited, so the tab changes and both reads start while it is still open.
    void showMessage(title, message);
    setTab(next);
    void cameras.reload();
    void videos.reload();
  }

  const connect = () =>
    run('Connexion impossible.', async () => {
      // The service is awaited before finish is entered. If it throws, the tab and the drafts stay
      // as they were.
      const camera = { ...common, vendor: connectVendor, model: model.trim() || undefined, team_label };
      finish('Caméra', (await clubCamerasService.connectCamera(camera)).message, 'cameras');
    });

  const importVideo = () =>
    run('Import impossible.', async () => {
      // A title of spaces alone is turned away before anything is sent.
      const title = match.trim();
      if (!title) return void showMessage('Match', 'Indiquez le titre du match.');
      const { message } = await clubCamerasService.importMatchVideo({
        ...common,
        vendor: importVendor,
        source: 'import',
        title,
        event_title: title,
        team_label,
        share_with: ['coaches', 'players'],
      });
      // Cleared only after the service has succeeded, so a failed import keeps the title for
      // another try.
      setMatch('');
      finish('Vidéo', message, 'videos');
    });

  const recordWithCamera = (camera: ClubCamera) =>
    run('Échec.', async () => {
      // With no title typed, a camera branded 'Veo' records under 'Match · Veo'.
      const event_title = match.trim() || `Match · ${camera.brand_label}`;
      const { message } = await clubCamerasService.startRecordingForMatch({ ...common, camera, event_title });
      setMatch('');
      finish('Enregistrement', message, 'videos');
    });

  const deleteVideo = ({ id, title }: ClubMatchVideo) =>
    run('Suppression impossible.', async () => {
      const question = { title: `Supprimer « ${title} » ?`, message: 'Le match disparaît des vidéos du club.' };
      // Asked within the command, which therefore counts as running until the question is
      // answered. Declining ends it with nothing deleted.
      if (!(await confirm({ ...question, confirm: 'Supprimer', destructive: true }))) return;
      await clubCamerasService.deleteMatchVideo(id);
      // Awaited, unlike in finish, so the command lasts until the list has been read without the
      // video.
      await videos.reload();
    });

  return {
    tab,
    setTab,
    connectVendor,
    setConnectVendor,
    importVendor,
    setImportVendor,
    model,
    setModel,
    team,
    setTeam,
    match,
    setMatch,
    cameras,
    videos,
    isBusy,
    connect,
    importVideo,
    recordWithCamera,
    deleteVideo,
  };
}

/**
 * Derived from the hook, so the tabs' props follow whatever it returns.
 */
export type ClubCameras = ReturnType<typeof useClubCameras>;
