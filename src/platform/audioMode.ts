/** Phones have one audio mode for the whole application, which sounds and the recorder share. */
let current: Promise<void> | undefined;

async function apply(allowsRecording: boolean): Promise<void> {
  const { setAudioModeAsync } = await import('expo-audio');
  await setAudioModeAsync({
    allowsRecording,
    playsInSilentMode: true,
    interruptionMode: 'mixWithOthers',
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  });
}

export function setRecordingMode(isRecording: boolean): Promise<void> {
  current = apply(isRecording);
  return current;
}

/** Sets the mode unless it has been set: on iOS, setting it again would end a recording. A refusal is ignored. */
export function prepareToPlay(): Promise<void> {
  current ??= apply(false);
  return current.catch(() => {});
}
