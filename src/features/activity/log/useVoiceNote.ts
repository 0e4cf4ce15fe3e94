import { useCallback, useEffect, useRef, useState } from 'react';
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { showMessage } from '@/platform/dialog';
import type { PickedFile } from '@/platform/pickers.shared';
import { askForMicrophone, type Recording, startRecording } from '@/platform/recorder';

/** One spoken note. A recording that is under way is dropped as soon as `active` is off. */
export function useVoiceNote(active: boolean) {
  const { t } = useTranslation();
  const title = t('activity.log.voice');
  const { run, isBusy } = useCommand();
  const running = useRef<Recording>(undefined);
  const wanted = useRef(active);
  const [isRecording, setRecording] = useState(false);
  const [file, setFile] = useState<PickedFile>();

  useEffect(() => {
    wanted.current = active;
    return () => {
      wanted.current = false;
      void running.current?.stop().catch(() => undefined);
      running.current = undefined;
      setRecording(false);
    };
  }, [active]);

  async function start() {
    if ((await askForMicrophone()) !== 'granted') {
      void showMessage(title, t('activity.log.voicePermission'));
      return;
    }
    const recording = await startRecording();
    // The sheet may have closed while the microphone opened.
    if (!wanted.current) return void recording.stop().catch(() => undefined);
    running.current = recording;
    setRecording(true);
  }

  /** Ends a recording that is under way. Resolves to the note, if there is one. */
  const finish = useCallback(async (): Promise<PickedFile | undefined> => {
    const recording = running.current;
    if (!recording) return file;
    running.current = undefined;
    setRecording(false);
    const recorded = await recording.stop();
    setFile(recorded);
    return recorded;
  }, [file]);

  const toggle = () => run({ title, fallback: t('common.error') }, isRecording ? finish : start);
  return { file, isRecording, isBusy, toggle, finish, drop: () => setFile(undefined) };
}

export type VoiceNote = ReturnType<typeof useVoiceNote>;
