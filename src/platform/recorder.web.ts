import type { Permission } from './permission';
import { type Recording, recordingFailed, recordingOf } from './recorder.shared';

/** AAC first, which every phone plays; not every browser can record it. */
const TYPES = ['audio/mp4;codecs=mp4a.40.2', 'audio/webm', 'audio/mp4'];

const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true });

function closeMicrophone(stream?: MediaStream): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/** A browser asks only when the microphone is opened, so this opens it for a moment. */
export async function askForMicrophone(): Promise<Permission> {
  if (!navigator.mediaDevices || typeof MediaRecorder === 'undefined') return 'unavailable';
  try {
    closeMicrophone(await openMicrophone());
    return 'granted';
  } catch (failure) {
    return failure instanceof Error && failure.name === 'NotAllowedError' ? 'refused' : 'unavailable';
  }
}

function record(stream: MediaStream): Recording {
  const recorder = new MediaRecorder(stream, { mimeType: TYPES.find(type => MediaRecorder.isTypeSupported(type)) });
  const chunks: Blob[] = [];
  recorder.ondataavailable = ({ data }) => chunks.push(data);
  // It also stops by itself, when the microphone is unplugged.
  const stopped = new Promise(resolve => recorder.addEventListener('stop', resolve));
  recorder.start();
  return recordingOf(async () => {
    recorder.stop();
    await stopped;
    closeMicrophone(stream);
    const mimeType = chunks[0]?.type.split(';')[0];
    const file = new Blob(chunks, { type: mimeType });
    return file.size > 0 ? { uri: URL.createObjectURL(file), mimeType } : undefined;
  });
}

export async function startRecording(): Promise<Recording> {
  let stream: MediaStream | undefined;
  try {
    stream = await openMicrophone();
    return record(stream);
  } catch (failure) {
    closeMicrophone(stream);
    throw recordingFailed(failure);
  }
}
