/**
 * What stands between the application and a camera: one provider for each maker. The built-in ones reach neither a
 * network nor a device; they say what the club must do by itself. A maker's connector replaces its own:
 *
 *   registerCameraProvider(veoConnector);
 */
import type { CameraVendor } from '@/core/records/clubCamera';
import type { MatchVideoClip, MatchVideoSource } from '@/core/records/clubMatchVideo';
import { now } from '@/core/time';
import { cameraConnectHonestMessage } from './videoNotices';
import { type CameraIntegration, VIDEO_VENDORS, vendorIntegration, vendorLabel } from './videoVendors';

export interface CameraCapabilities {
  connectApi: boolean;
  startRecording: boolean;
  importFile: boolean;
  autoHighlights: boolean;
  playerTracking: boolean;
}

/**
 * A refusal comes back as a value: `ok: false` with a message, and the promise still resolves. In
 * clubCamerasService.ts, `accepted` turns such an answer into a thrown error with that same
 * message, so the text must be fit to show.
 */
interface ProviderAnswer {
  ok: boolean;
  /** For the person who asked, in French. */
  message: string;
}

export interface CameraProvider {
  vendor: CameraVendor;
  label: string;
  capabilities: CameraCapabilities;
  connect(input: {
    clubId: string;
    externalDeviceId?: string;
  }): Promise<ProviderAnswer & { external_device_id?: string }>;
  startRecording(input: {
    clubId: string;
    externalDeviceId?: string;
    eventTitle: string;
  }): Promise<ProviderAnswer & { external_recording_id?: string }>;
  importVideo(input: { clubId: string; fileName?: string }): Promise<ProviderAnswer & { storage_hint?: string }>;
  generateHighlights(input: {
    matchVideoId: string;
    title: string;
  }): Promise<{ clips: MatchVideoClip[]; message: string }>;
}

/**
 * A native maker can be both connected and started from here. A device capture starts here but has
 * no account to connect, and a connector is the reverse: it connects, but somebody must press
 * record on the device.
 */
const baseCapabilities = (integration: CameraIntegration): CameraCapabilities => ({
  connectApi: integration !== 'device_capture',
  startRecording: integration !== 'connector',
  importFile: true,
  autoHighlights: true,
  playerTracking: integration === 'native',
});

/**
 * Milliseconds in base 36, short enough for an id. Two calls within the same millisecond give the
 * same stamp.
 */
const stamp = () => now().getTime().toString(36);

/**
 * Label and capabilities are worked out once, and the methods below read them from this closure.
 * Spreading a provider into a copy with other `capabilities` therefore changes what the copy
 * announces, not which branch its methods take.
 */
function makeProvider(vendor: string): CameraProvider {
  const label = vendorLabel(vendor);
  const capabilities = baseCapabilities(vendorIntegration(vendor));
  return {
    vendor,
    label,
    capabilities,
    // Both branches accept. An id given by the caller is kept only where the maker can be
    // connected; a device capture gets the fixed id `<vendor>-device`, whatever was passed.
    connect: async ({ externalDeviceId }) =>
      capabilities.connectApi
        ? {
            ok: true,
            external_device_id: externalDeviceId ?? `${vendor}-${stamp()}`,
            message: cameraConnectHonestMessage(label, true),
          }
        : {
            ok: true,
            external_device_id: `${vendor}-device`,
            message: cameraConnectHonestMessage(label, false),
          },
    // The refusal names the way round it: record on the device, then import the video.
    startRecording: async ({ eventTitle }) =>
      capabilities.startRecording
        ? {
            ok: true,
            external_recording_id: `rec-${stamp()}`,
            message: `Enregistrement démarré pour « ${eventTitle} ».`,
          }
        : { ok: false, message: `${label} : lancez l’enregistrement sur l’appareil, puis importez la vidéo.` },
    // The file name is handed back as `storage_hint`, which `importMatchVideo` stores as the
    // video's URL. Without a name the hint is undefined, and the message says that the match has
    // no file yet.
    importVideo: async ({ fileName }) => ({
      ok: true,
      storage_hint: fileName,
      message: fileName
        ? 'Vidéo prête à être associée au match.'
        : 'Le match est noté dans vos vidéos, encore sans fichier : la vidéo reste chez le fabricant ou sur l’appareil.',
    }),
    generateHighlights: async ({ title }) => ({
      clips: [],
      message: `Pas encore de temps forts pour « ${title} ».`,
    }),
  };
}

/**
 * Filled once when the module loads and shared by the whole application, so a registered connector
 * stays in place until another one is registered for that vendor.
 */
const providers = new Map(VIDEO_VENDORS.map(({ id }) => [id, makeProvider(id)]));

/**
 * An unknown vendor gets a provider built for this call and not kept, so two calls return
 * different objects.
 */
export const getCameraProvider = (vendor: string): CameraProvider => providers.get(vendor) ?? makeProvider(vendor);

/** In the order in which people choose. */
export const listCameraProviders = (): CameraProvider[] => VIDEO_VENDORS.map(({ id }) => getCameraProvider(id));

/**
 * The key is the provider's own `vendor`. `listCameraProviders` walks VIDEO_VENDORS, so a
 * connector for a vendor outside that list can be fetched but isn't listed.
 */
export const registerCameraProvider = (provider: CameraProvider): void => void providers.set(provider.vendor, provider);

/**
 * The Record type makes a new kind of integration fail to compile until it has a source here.
 */
const SOURCES: Record<CameraIntegration, MatchVideoSource> = {
  device_capture: 'device_capture',
  native: 'camera_api',
  connector: 'import',
};

export const resolveMatchVideoSource = (vendor: string): MatchVideoSource => SOURCES[vendorIntegration(vendor)];
