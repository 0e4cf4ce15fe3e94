/*
 * Lets a club's staff connect cameras, import videos and look through what is recorded, under four
 * tabs. The panel calls useClubCameras once and spreads the result into whichever tab is drawn, so
 * the tabs hold no state of their own. A draft typed in one tab therefore outlives a switch to
 * another, and the match title is shared by the import and camera tabs. Presses go to the hook's
 * commands, while its two reads come back through Records, which draws either list.
 */
import type { ReactNode } from 'react';
import type { ClubCamera } from '@/core/records/clubCamera';
import type { ClubMatchVideo, MatchVideoSource } from '@/core/records/clubMatchVideo';
import type { User } from '@/core/records/user';
import type { Latest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { InlineList } from '@/design/list/InlineList';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubStatusPill, type ClubStatusTone } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { listCameraProviders } from '@/services/clubMedia/cameraProviders';
import {
  CAMERA_STATUS_LABELS,
  formatStorageGb,
  matchVideoStatus,
  VIDEO_MODULE_PRINCIPLE,
  vendorLabel,
} from '@/services/clubMedia/videoVendors';
import { type CamerasTab, type ClubCameras, useClubCameras } from './useClubCameras';

/**
 * The ids are CamerasTab values, so each must match a branch in the panel below; an id without one
 * would show nothing under the control.
 */
const TABS: readonly { id: CamerasTab; label: string }[] = [
  { id: 'connect', label: '+ Connecter' },
  { id: 'import', label: 'Importer' },
  { id: 'cameras', label: 'Mes caméras' },
  { id: 'videos', label: 'Matchs vidéo' },
];

/**
 * As a full Record, this stops compiling when a source is added to the type without a label.
 * VideoCard still falls back on the raw value for a stored source the type doesn't know.
 */
const SOURCES: Record<MatchVideoSource, string> = {
  import: 'Import',
  device_capture: 'Filmé au téléphone',
  camera_api: 'Caméra',
};

/**
 * Keyed by the raw status of cameras and videos alike. A status without an entry gives undefined,
 * and the pill is then drawn without an explicit tone.
 */
const TONES: Partial<Record<string, ClubStatusTone>> = {
  connected: 'ok',
  ready: 'ok',
  recording: 'accent',
  error: 'alert',
  failed: 'alert',
};

/**
 * A video with five clips shows its first three, in stored order, and nothing tells of the other
 * two.
 */
const MOST_CLIPS = 3;

/** Where a club's staff record its cameras, and what they have filmed. */
export function ClubCamerasPanel({ profile, clubId }: { profile: User; clubId: string }) {
  // Called here rather than in the tabs, because a tab unmounts when another is chosen and would
  // take its drafts and reads with it.
  const club = useClubCameras(profile, clubId);
  const { tab, setTab } = club;
  return (
    <>
      <ClubText variant="h3" accessibilityRole="header">
        Caméras & Vidéo
      </ClubText>
      <ClubText muted>{VIDEO_MODULE_PRINCIPLE}</ClubText>
      <ClubSectionCard title="Comment ça marche">
        <ClubText variant="caption" muted>
          Ajoutez vos caméras, puis notez les matchs qu’elles ont filmés. Les vidéos elles-mêmes restent chez le
          fabricant ou sur l’appareil.
        </ClubText>
      </ClubSectionCard>
      <ClubSegmentedControl options={TABS} value={tab} onChange={setTab} />
      {tab === 'connect' && <ConnectForm {...club} />}
      {tab === 'import' && <ImportForm {...club} />}
      {tab === 'cameras' && <Cameras {...club} />}
      {tab === 'videos' && (
        <Records
          source={club.videos}
          empty="Aucun match vidéo."
          renderRow={video => <VideoCard video={video} isBusy={club.isBusy} onDelete={() => club.deleteVideo(video)} />}
        />
      )}
    </>
  );
}

/**
 * Renames vendor to id, the key the chips select by, so that a chosen chip can be stored as a
 * vendor without translation.
 */
const vendors = () => listCameraProviders().map(({ vendor, label }) => ({ id: vendor, label }));

/**
 * The team typed here is also attached to imports, since the hook keeps a single team draft and
 * the import form has no field for it. Both text fields may stay blank: the hook then sends
 * undefined.
 */
const ConnectForm = (club: ClubCameras) => (
  <ClubSectionCard>
    <ClubText variant="caption" muted>
      Veo, XbotGo, Spiideo, Pixellot, Trace, tablette, smartphone ou une autre caméra.
    </ClubText>
    <ClubChoiceChips label="Caméra" options={vendors()} value={club.connectVendor} onChange={club.setConnectVendor} />
    <Field label="Modèle (optionnel)" value={club.model} onChangeText={club.setModel} />
    <Field label="Équipe associée" value={club.team} onChangeText={club.setTeam} />
    <ClubButton label="Connecter une caméra" busy={club.isBusy} onPress={club.connect} />
  </ClubSectionCard>
);

/**
 * One draft under two tabs: an import refuses a blank title, whereas a recording makes one up from
 * the camera's brand.
 */
const MatchTitle = ({ match, setMatch }: ClubCameras) => (
  <Field label="Titre du match" maxLength={200} value={match} onChangeText={setMatch} />
);

const ImportForm = (club: ClubCameras) => (
  <ClubSectionCard>
    <ClubChoiceChips label="Caméra" options={vendors()} value={club.importVendor} onChange={club.setImportVendor} />
    <MatchTitle {...club} />
    <ClubButton label="Importer une vidéo" busy={club.isBusy} onPress={club.importVideo} />
  </ClubSectionCard>
);

/**
 * The title field appears only once there is a camera to use it with. While the list is loading,
 * failed or empty, Records stands alone and shows that state.
 */
function Cameras(club: ClubCameras) {
  const { cameras, isBusy, recordWithCamera } = club;
  return (
    <>
      {cameras.status === 'ready' && cameras.value.length > 0 && <MatchTitle {...club} />}
      <Records
        source={cameras}
        empty="Aucune caméra connectée."
        renderRow={camera => (
          <CameraCard camera={camera}>
            <ClubButton
              variant="secondary"
              label="Lancer / associer un match"
              disabled={isBusy}
              onPress={() => recordWithCamera(camera)}
            />
          </CameraCard>
        )}
      />
    </>
  );
}

/**
 * Row is inferred from the source, so renderRow gets whole cameras or whole videos without a cast.
 */
interface RecordsProps<Row> {
  source: Latest<Row[]>;
  empty: string;
  renderRow: (row: Row) => ReactNode;
}

/**
 * Rows stay undefined until the read is ready, which keeps "not known yet" apart from a club that
 * truly has none. The ids serve as keys, so they must be unique within a list.
 */
const Records = <Row extends { id: string }>({ source, empty, renderRow }: RecordsProps<Row>) => (
  <InlineList
    source={source}
    rows={source.status === 'ready' ? source.value : undefined}
    keyOf={({ id }) => id}
    empty={<ClubText muted>{empty}</ClubText>}
    renderRow={row => renderRow(row)}
  />
);

/**
 * Drops undefined and empty parts before joining, so no separator is left dangling: 'Veo' with a
 * missing model gives 'Veo', and with 'Cam 3' gives 'Veo · Cam 3'.
 */
const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' · ');

/**
 * The action comes in as children, which keeps the card free of commands. A status without a label
 * is shown as stored, and a camera with no last match shows a dash.
 */
function CameraCard({ camera, children }: { camera: ClubCamera; children: ReactNode }) {
  const { brand_label, model, status, team_label, last_match_title, storage_used_mb } = camera;
  return (
    <ClubSectionCard>
      <ClubText variant="h3">{joined(brand_label, model)}</ClubText>
      <ClubStatusPill label={joined(CAMERA_STATUS_LABELS[status] ?? status, team_label)} tone={TONES[status]} />
      <ClubText variant="caption" muted>
        {`Dernier match : ${last_match_title ?? '—'} · Stockage ${formatStorageGb(storage_used_mb)}`}
      </ClubText>
      {children}
    </ClubSectionCard>
  );
}

interface VideoCardProps {
  video: ClubMatchVideo;
  isBusy: boolean;
  onDelete: () => void;
}

/**
 * The label is worked out from the whole video but the tone from its status alone, so 'failed' is
 * toned 'alert' whatever the label says. A video without a vendor simply loses that part of the
 * caption.
 */
function VideoCard({ video, isBusy, onDelete }: VideoCardProps) {
  const { title, status, team_label, vendor, source, clips } = video;
  return (
    <ClubSectionCard>
      <ClubText variant="h3">{title}</ClubText>
      <ClubStatusPill label={matchVideoStatus(video)} tone={TONES[status]} />
      <ClubText variant="caption" muted>
        {joined(team_label, vendor && vendorLabel(vendor), SOURCES[source] ?? source)}
      </ClubText>
      {clips.slice(0, MOST_CLIPS).map(({ id, label }) => (
        <ClubText key={id} variant="caption">{`· ${label}`}</ClubText>
      ))}
      <ClubButton variant="secondary" label="Supprimer" disabled={isBusy} onPress={onDelete} />
    </ClubSectionCard>
  );
}
