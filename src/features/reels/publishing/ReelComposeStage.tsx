/*
 * Shows the chosen clip with a caption field, a choice of theme and the publish button over it. It
 * holds no state of its own: caption, theme and `uploading` come from the caller, and each edit
 * goes out through a callback and returns as a prop. `ReelUploadSheet` therefore checks the
 * caption when publishing is pressed, and this stage disables the button only during an upload.
 * The way back calls `onRetake` directly, while closing passes through `leave`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLeave } from '@/core/typedArea';
import { choiceTraits } from '@/design/choiceTraits';
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { DeviceVideo } from '@/platform/video';
import { REEL_THEME_CHIPS, type ReelTheme } from '@/services/reels/reelThemes';
import { reelsTheme } from '../reelsTheme';
import { StageButton } from './StageButton';

const { color, space, radius } = reelsTheme;
/**
 * Limits the text as typed, spaces included; `ReelUploadSheet` trims it only when it publishes.
 */
const MAX_CAPTION = 220;

/**
 * The first chip is dropped by its position and not by its id, so "all" has to stay first in
 * `REEL_THEME_CHIPS`. If another chip came first, that theme couldn't be chosen here and "all"
 * would be offered.
 */
const [, ...THEMES] = REEL_THEME_CHIPS; // a clip has one theme, so not "all"

interface Props {
  videoUri: string;
  /**
   * `ReelUploadSheet` passes false once it is closing, so the clip doesn't play on while the sheet
   * slides away.
   */
  isPlaying: boolean;
  caption: string;
  onCaptionChange: (caption: string) => void;
  /**
   * Always one theme, since there is no way to choose none.
   */
  theme: ReelTheme;
  onThemeChange: (theme: ReelTheme) => void;
  /**
   * Disables publishing, swaps its label for a spinner and marks the caption as kept. The caption,
   * the themes and the two buttons of the bar stay usable meanwhile.
   */
  uploading: boolean;
  onPublish: () => void;
  onRetake: () => void;
  onClose: () => void;
}

/** The clip in a loop, with what is published beside it. */
export function ReelComposeStage(props: Props) {
  const { videoUri, isPlaying, caption, onCaptionChange, uploading, onPublish, onRetake, onClose } = props;
  const { t } = useTranslation();
  // Closing is handed to `leave` as a callback and not called beside it, so that hook decides
  // whether and when `onClose` runs.
  const leave = useLeave();
  const { top, bottom } = useSafeAreaInsets();
  // The video comes first so that the bar and the panel are drawn above it. The publish button
  // needs its accessibility label because its text disappears during an upload. The panel's bottom
  // padding is the larger of two values: an inset of 34 gives 34, and an inset of 0 gives 16.
  return (
    <View testID="reels-upload-compose" style={styles.stage}>
      <DeviceVideo source={{ uri: videoUri }} playing={isPlaying} loop />
      <View style={[styles.bar, { paddingTop: top + 8 }]}>
        <StageButton testID="reels-upload-retake" icon="arrow-back" label={t('common.back')} onPress={onRetake} />
        <KorvelText variant="section" accessibilityRole="header" style={styles.title}>
          {t('reels.upload.title').toUpperCase()}
        </KorvelText>
        <StageButton
          testID="reels-upload-close"
          icon="close"
          label={t('common.close')}
          onPress={() => leave(onClose)}
        />
      </View>
      <FieldScroll
        style={styles.panel}
        contentContainerStyle={[styles.panelContent, { paddingBottom: Math.max(bottom, 16) }]}
      >
        <Field
          testID="reels-upload-caption"
          isKept={uploading} // it is published even if the sheet closes
          label="Légende"
          placeholder={t('reels.upload.captionPlaceholder')}
          multiline
          maxLength={MAX_CAPTION}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          value={caption}
          onChangeText={onCaptionChange}
        />
        <View role="radiogroup" aria-label={t('reels.collection.theme')} style={styles.themes}>
          {THEMES.map(({ id, label }) => (
            <ThemeChip key={id} id={id} label={label} isChosen={id === props.theme} onChoose={props.onThemeChange} />
          ))}
        </View>
        <PressableSpring
          testID="reels-upload-submit"
          accessibilityRole="button"
          accessibilityLabel={t('reels.upload.submit')}
          aria-busy={uploading}
          disabled={uploading}
          onPress={() => onPublish()}
          style={[styles.publish, uploading && styles.sending]}
        >
          {uploading ? (
            <ActivityIndicator color={color.onAmber} />
          ) : (
            <KorvelText style={styles.publishLabel}>{t('reels.upload.submit').toUpperCase()}</KorvelText>
          )}
        </PressableSpring>
      </FieldScroll>
    </View>
  );
}

interface ChipProps {
  id: ReelTheme;
  label: string;
  /**
   * Worked out by comparing ids with the one theme of the caller, so two chips can't be chosen
   * together.
   */
  isChosen: boolean;
  onChoose: (theme: ReelTheme) => void;
}

/**
 * The pressable is at least `TOUCH_TARGET` high, while the visible pill inside it starts at 34:
 * the chip looks slim and is still easy to hit. It reports its own id and leaves it to the caller
 * to mark it as chosen.
 */
const ThemeChip = ({ id, label, isChosen, onChoose }: ChipProps) => (
  <PressableSpring
    testID={`reels-upload-theme-${id}`}
    {...choiceTraits('radio', isChosen, () => onChoose(id))}
    scaleTo={0.96}
    style={styles.theme}
  >
    <View style={[styles.pill, isChosen && styles.chosenPill]}>
      <KorvelText variant="caption" style={isChosen ? styles.chosenLabel : styles.themeLabel}>
        {label}
      </KorvelText>
    </View>
  </PressableSpring>
);

/**
 * `flexGrow: 0` on the panel matters: a scroll view grows by default and would cover the clip,
 * whereas now it is only as high as its content. The themes have just a `columnGap`, because the
 * height that their touch targets add to the pills already separates wrapped rows. The title's
 * shadow keeps it readable over a bright video.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'space-between' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: space.sm },
  title: {
    flex: 1,
    color: color.text,
    fontSize: 14,
    letterSpacing: 1.4,
    textAlign: 'center',
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowRadius: 4,
  },
  panel: {
    flexGrow: 0,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 680,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: color.surface,
  },
  panelContent: { gap: space.sm, paddingTop: space.md, paddingHorizontal: space.md },
  themes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
  theme: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  pill: {
    justifyContent: 'center',
    minHeight: 34,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: color.hairlineStrong,
    borderRadius: 999,
  },
  chosenPill: { borderColor: color.amberLine, backgroundColor: color.amberSoft },
  themeLabel: { color: color.textDim },
  chosenLabel: { color: color.amber, fontWeight: '700' },
  publish: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: radius.md,
    backgroundColor: color.amber,
  },
  sending: { opacity: 0.7 },
  publishLabel: { color: color.onAmber, fontSize: 13, fontWeight: '700', letterSpacing: 1.4 },
});
