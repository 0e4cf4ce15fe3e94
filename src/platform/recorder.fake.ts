/*
 * Simulates the microphone through one shared object, whose fields decide what asking, starting
 * and stopping give. A start marks it as recording, and the stop clears that mark before it throws
 * or hands over the file.
 */
import type { Permission } from './permission';
import type { PickedFile } from './pickers.shared';
import { type Recording, recordingFailed, recordingOf } from './recorder.shared';

class FakeRecorder {
  permission: Permission = 'granted';
  /** What the next recording gives. */
  file: PickedFile | undefined = { uri: 'file:///cache/recording.m4a', mimeType: 'audio/m4a' };
  /** Set to make starting and stopping fail. */
  broken = false;
  isRecording = false;

  reset(): void {
    // Refills the same object, since importers hold on to it.
    Object.assign(this, new FakeRecorder());
  }
}

export const fakeRecorder = new FakeRecorder();

export const askForMicrophone = async (): Promise<Permission> => fakeRecorder.permission;

export async function startRecording(): Promise<Recording> {
  if (fakeRecorder.broken || fakeRecorder.permission !== 'granted') throw recordingFailed('No microphone');
  fakeRecorder.isRecording = true;
  return recordingOf(async () => {
    fakeRecorder.isRecording = false;
    // Read at the stop, so setting `broken` after a start fails only the stop.
    if (fakeRecorder.broken) throw recordingFailed('No microphone');
    return fakeRecorder.file;
  });
}
