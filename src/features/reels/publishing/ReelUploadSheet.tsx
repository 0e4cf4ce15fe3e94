/*
 * Leads from a source of video to a finished publication in a modal sheet. The outer component
 * counts openings and uses the count as the key of `Upload`, which holds the stage, the caption
 * and the theme. The video itself belongs to the caller: a picked file goes out by `onVideoReady`
 * and comes back as `videoUri`, and only then does the compose stage appear. Closing always clears
 * that video first.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { colors } from '@/design/tokens';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { showMessage } from '@/platform/dialog';
import type { ReelTheme } from '@/services/reels/reelThemes';
import { reelsTheme } from '../reelsTheme';
import type { ReelVideoFile } from './pickReelVideo';
import { ReelCameraStage } from './ReelCameraStage';
import { ReelComposeStage } from './ReelComposeStage';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Rejects with a message in French. */
  onSubmit: (caption: string, theme: ReelTheme) => Promise<void>;
  /**
   * The caller has to answer with a new `videoUri`, or the camera stage stays.
   */
  onVideoReady: (file: ReelVideoFile) => void;
  onClearVideo: () => void;
  /** The video that the caller holds. */
  videoUri: string | null;
  uploading: boolean;
  allowDemoVideo?: boolean;
}

/** Where players, coaches and clubs film or choose a clip, and publish it. Each opening starts afresh. */
export function ReelUploadSheet({ visible, onClose, onClearVideo, ...upload }: Props) {
  const { t } = useTranslation();
  // Goes up on opening only. A sheet that starts hidden has 0, its first opening gives 1, closing
  // leaves 1 so that the form stays intact while it slides away, and the next opening gives 2 and
  // with it an empty form.
  const [opening, setOpening] = useState({ visible, count: 0 });
  // Setting state during render makes React render again before the children do; the comparison
  // keeps this from looping.
  if (opening.visible !== visible) setOpening({ visible, count: opening.count + (visible ? 1 : 0) });
  const close = () => {
    onClearVideo();
    onClose();
  };
  return (
    <ModalSheet
      visible={visible}
      onClose={close}
      gestureClose={false}
      backgroundColor={reelsTheme.color.stage}
      accessibilityLabel={t('reels.upload.title')}
      accessibilityCloseLabel={t('common.close')}
    >
      <ShellColorsContext value={colors}>
        <View style={styles.stage}>
          <Upload key={opening.count} {...upload} isOpen={visible} onClose={close} onClearVideo={onClearVideo} />
        </View>
      </ShellColorsContext>
    </ModalSheet>
  );
}

function Upload(props: Omit<Props, 'visible'> & { isOpen: boolean }) {
  const { isOpen, onClose, onSubmit, onVideoReady, onClearVideo, videoUri, uploading, allowDemoVideo = false } = props;
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  const [isComposing, setComposing] = useState(false);
  const [caption, setCaption] = useState('');
  const [theme, setTheme] = useState<ReelTheme>('skills');
  // The caller forgets the video when it closes the sheet, which still has to slide away.
  const [shownUri, setShownUri] = useState(videoUri);
  // Null is passed over, so the last address stays on show.
  if (videoUri && videoUri !== shownUri) setShownUri(videoUri);

  // An upload that ends late closes only its own sheet.
  const isCurrent = useRef(true);
  // Becomes false when the sheet closes and, through the cleanup, when a new key replaces this
  // form.
  useEffect(() => {
    isCurrent.current = isOpen;
    return () => {
      isCurrent.current = false;
    };
  }, [isOpen]);

  const take = (file: ReelVideoFile) => {
    // A picker may answer after the sheet was closed; its file is then dropped.
    if (!isCurrent.current) return;
    onVideoReady(file);
    setComposing(true);
    korvelHaptics.confirm();
  };
  // The chosen theme is kept for the next clip.
  const retake = () => {
    onClearVideo();
    setCaption('');
    setComposing(false);
  };
  const publish = () =>
    run({ title: t('common.error'), fallback: t('common.error') }, async () => {
      if (!videoUri) return void showMessage(t('reels.upload.videoRequired'));
      if (!caption.trim()) return void showMessage(t('reels.upload.captionRequired'));
      // A rejection skips the two steps below, so the sheet stays open with its caption. After a
      // success the notice appears even if the sheet was closed meanwhile.
      await onSubmit(caption.trim(), theme);
      if (isCurrent.current) onClose();
      showDone(t('reels.upload.sent.title'), t('reels.upload.sent.body'));
    });

  // Both are needed: `isComposing` falls on a retake, though `shownUri` still holds the old
  // address.
  if (!isComposing || !shownUri)
    return <ReelCameraStage allowDemoVideo={allowDemoVideo} onVideo={take} onClose={onClose} />;
  return (
    <ReelComposeStage
      videoUri={shownUri}
      isPlaying={isOpen}
      caption={caption}
      onCaptionChange={setCaption}
      theme={theme}
      onThemeChange={setTheme}
      uploading={uploading || isBusy}
      onPublish={publish}
      onRetake={retake}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  // As upright as the video: a wide window would show only a strip of it.
  stage: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 480 },
});
