/*
 * Offers up to three sources for a clip: the library, the camera and, where allowed, a bundled
 * demo. Each one is a picker wrapped by `takeFrom`, which runs it in the single command of this
 * stage and gives the resulting file to `onVideo`. As they share that command, `isBusy` disables
 * all of them together, while the close button stays usable. The stage keeps no file and shows no
 * live picture: the viewfinder is only an icon with a hint, and filming happens in what
 * `recordReelVideo` opens.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { REEL_STAGE_ATMOSPHERE, reelsTheme } from '../reelsTheme';
import { pickDemoReelVideo } from './pickDemoReelVideo';
import { pickReelVideo, type ReelVideoFile, recordReelVideo } from './pickReelVideo';
import { StageButton } from './StageButton';

const { color, space } = reelsTheme;
/**
 * Colours both the disc and the spinner that replaces it, so the shutter keeps its red while busy.
 */
const RECORD_RED = '#FF3B5C';
/**
 * Width of a side action and of the empty view that stands in for the demo. Equal sides keep the
 * shutter in the middle: in a row 360 wide, 64 + 84 + 64 leaves 148, or four gaps of 37, and the
 * shutter's centre falls at 37 + 64 + 37 + 42 = 180.
 */
const SIDE_ACTION = 64;

interface Props {
  /**
   * When false, an empty view of the same width takes the place of the demo button.
   */
  allowDemoVideo: boolean;
  /**
   * Gets a file that was really obtained; a picker that ends with undefined doesn't reach it.
   */
  onVideo: (file: ReelVideoFile) => void;
  onClose: () => void;
}

/** Where the video comes from. */
export function ReelCameraStage({ allowDemoVideo, onVideo, onClose }: Props) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const { run, isBusy } = useCommand();
  // Works in two steps: calling it during render only builds a press handler, and `pick` starts
  // when that handler is pressed. The picker and `onVideo` both run inside the command, so a
  // failure in either goes to `run`.
  const takeFrom = (pick: () => Promise<ReelVideoFile | undefined>) => () =>
    run('Vidéo indisponible.', async () => {
      // Undefined means that the person changed their mind or that permission was refused, which
      // `pickReelVideo` and `recordReelVideo` have already told them. It is no error, and the
      // stage simply stays.
      const file = await pick();
      if (file) onVideo(file);
    });
  // The haptic comes before the wait for permission and camera, so that the press is felt at once.
  const record = takeFrom(async () => {
    korvelHaptics.press();
    return recordReelVideo();
  });
  // The empty `buttonPlace` balances the close button and keeps the length centred. That "1:00" is
  // fixed text and has to agree with `maxSeconds: 60` in `pickReelVideo`. At the bottom the larger
  // of inset and spacing counts, not their sum.
  return (
    <KorvelGradient testID="reels-upload-camera" colors={REEL_STAGE_ATMOSPHERE} {...DOWNWARD} style={styles.stage}>
      <View style={[styles.bar, { paddingTop: top + 8 }]}>
        <StageButton testID="reels-upload-close" icon="close" label={t('common.close')} onPress={onClose} />
        <View style={styles.length}>
          <KorvelText variant="caption" style={styles.lengthText}>
            1:00
          </KorvelText>
        </View>
        <View style={styles.buttonPlace} />
      </View>
      <View style={styles.viewfinder}>
        <Icon name="videocam" size={48} color={color.textDim} />
        <KorvelText muted style={styles.hint}>
          {t('reels.upload.recordHint')}
        </KorvelText>
      </View>
      <View style={[styles.actions, { paddingBottom: Math.max(bottom, space.md) }]}>
        <SideAction
          testID="reels-upload-pick-video"
          icon="image"
          label={t('reels.upload.gallery')}
          disabled={isBusy}
          onPress={takeFrom(pickReelVideo)}
        />
        <PressableSpring
          testID="reels-upload-shutter"
          accessibilityRole="button"
          accessibilityLabel={t('reels.upload.startRecord')}
          aria-busy={isBusy}
          disabled={isBusy}
          onPress={record}
          style={styles.shutter}
        >
          {isBusy ? <ActivityIndicator color={RECORD_RED} /> : <View style={styles.shutterDisc} />}
        </PressableSpring>
        {allowDemoVideo ? (
          <SideAction
            testID="reels-upload-demo-video"
            icon="play"
            label="Demo"
            disabled={isBusy}
            onPress={takeFrom(pickDemoReelVideo)}
          />
        ) : (
          <View style={styles.side} />
        )}
      </View>
    </KorvelGradient>
  );
}

interface SideActionProps {
  testID: string;
  icon: IconName;
  label: string;
  /**
   * Blocks the press and also fades the button.
   */
  disabled: boolean;
  onPress: () => void;
}

/**
 * It has no accessibility label of its own, so the visible text names it. That text is cut after
 * one line, because the button is only `SIDE_ACTION` wide.
 */
const SideAction = ({ testID, icon, label, disabled, onPress }: SideActionProps) => (
  <PressableSpring
    testID={testID}
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.side, disabled && styles.faded]}
  >
    <View style={styles.sideIcon}>
      <Icon name={icon} size={22} color={color.text} />
    </View>
    <KorvelText variant="caption" numberOfLines={1} style={styles.sideLabel}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/**
 * The shutter's ring follows from its sizes: 84 less a border of 4 on each side leaves 76, and the
 * disc of 66 leaves a gap of 5 all round. Each radius is half its width, so change them together.
 */
const styles = StyleSheet.create({
  stage: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space.sm },
  buttonPlace: { width: TOUCH_TARGET },
  length: {
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: 999,
    backgroundColor: color.backdrop,
  },
  lengthText: { color: color.text },
  viewfinder: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    marginHorizontal: 24,
    marginVertical: space.sm,
    padding: space.sm,
    borderWidth: 1,
    borderColor: color.hairlineStrong,
    borderRadius: 28,
  },
  hint: { textAlign: 'center' },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    paddingTop: space.xxs,
  },
  side: { alignItems: 'center', gap: space.xxs, width: SIDE_ACTION },
  sideIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderWidth: 1,
    borderColor: color.hairlineStrong,
    borderRadius: reelsTheme.radius.sm,
    backgroundColor: color.surfaceRaised,
  },
  sideLabel: { color: color.text, fontSize: 12 },
  faded: { opacity: 0.45 },
  shutter: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 84,
    height: 84,
    borderWidth: 4,
    borderColor: color.text,
    borderRadius: 42,
  },
  shutterDisc: { width: 66, height: 66, borderRadius: 33, backgroundColor: RECORD_RED },
});
