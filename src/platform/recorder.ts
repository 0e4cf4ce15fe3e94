import type { AudioRecorder } from 'expo-audio';
import { Platform } from 'react-native';
import { setRecordingMode } from './audioMode';
import { type Permission, permissionOf } from './permission';
import { type Recording, recordingFailed, recordingOf } from './recorder.shared';

export type { Recording } from './recorder.shared';

const load = () => import('expo-audio');

export const askForMicrophone = async (): Promise<Permission> =>
  permissionOf(await (await load()).requestRecordingPermissionsAsync());

async function close(recorder?: AudioRecorder): Promise<void> {
  recorder?.release();
  // In recording mode, iOS plays everything at telephone quality through Bluetooth.
  await setRecordingMode(false).catch(console.warn);
}

async function stop(recorder: AudioRecorder): ReturnType<Recording['stop']> {
  try {
    await recorder.stop();
    return recorder.uri ? { uri: recorder.uri, mimeType: 'audio/m4a' } : undefined;
  } catch (failure) {
    throw recordingFailed(failure);
  } finally {
    await close(recorder);
  }
}

/** Records AAC in an m4a file of the cache folder. Ask for the microphone first. */
export async function startRecording(): Promise<Recording> {
  let recorder: AudioRecorder | undefined;
  try {
    const { AudioModule, RecordingPresets } = await load();
    await setRecordingMode(true);
    // The constructor wants the platform's options at the top level; only the package's hook moves them there.
    const { ios, android, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
    const started = new AudioModule.AudioRecorder({ ...common, ...(Platform.OS === 'ios' ? ios : android) });
    recorder = started;
    await started.prepareToRecordAsync();
    started.record();
    return recordingOf(() => stop(started));
  } catch (failure) {
    await close(recorder);
    throw recordingFailed(failure);
  }
}
