/*
 * Lays a title and one or two buttons over the top of the page, with a scrim behind them for
 * contrast. The parent supplies the page's width, which sets the size of the title, and the
 * handlers; without `onPublish` the second button isn't drawn. Everything starts below the header
 * inset except the scrim, which runs from the very top.
 */
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { useHeaderInset } from '@/design/statusBarInset';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { ReelText, textShadow } from './ReelText';
import { REEL_TOP_SCRIM, reelsTheme } from './reelsTheme';

const { color, radius } = reelsTheme;
/**
 * Inclusive. Between 390 and 400 the compact look applies at full scale, so shrinking starts below
 * 390.
 */
const COMPACT_WIDTH = 400;

interface BarButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  testID?: string;
}

/**
 * The sides of 42 and a slop of 1 all round make 44 to touch. The icon has no text, so `label` is
 * what a screen reader says, and the handler is called without the press event.
 */
const BarButton = ({ icon, label, onPress, testID }: BarButtonProps) => (
  <PressableSpring
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic
    hitSlop={1}
    onPress={() => onPress()}
    style={styles.button}
  >
    <Icon name={icon} size={20} color={color.text} />
  </PressableSpring>
);

/** A browser doesn't shrink a text that is too wide. */
const compactLook = (width: number) => {
  // A page 360 wide gives 0.92, so a title of about 12.9. The floor of 0.84 is reached just under
  // 328 and keeps the title at 11.76 or more.
  const scale = clamp(width / 390, 0.84, 1);
  return { fontSize: 14 * scale, letterSpacing: 2.1 * scale };
};

interface Props {
  /** The page's. */
  width: number;
  onSelect: () => void;
  /** Undefined for those who can't publish. */
  onPublish?: () => void;
}

export function ReelsTopBar({ width, onSelect, onPublish }: Props) {
  const { t } = useTranslation();
  // Used twice: the bar is pushed down by it and the scrim grows by it, so an inset of 47 gives a
  // scrim 143 high that still reaches 96 below the inset.
  const top = useHeaderInset();
  return (
    <View style={styles.area}>
      <KorvelGradient {...DOWNWARD} colors={REEL_TOP_SCRIM} style={[styles.scrim, { height: top + 96 }]} />
      <View style={[styles.bar, { marginTop: top }]}>
        <ReelText
          type="masthead"
          accessibilityRole="header"
          numberOfLines={1}
          style={[styles.masthead, width <= COMPACT_WIDTH && compactLook(width)]}
        >
          {`KORVEL ${t('reels.title').toUpperCase()}`}
        </ReelText>
        <BarButton icon="tune" label={t('reels.collection.title')} onPress={onSelect} />
        {onPublish && (
          <BarButton testID="reels-upload-open" icon="add" label={t('reels.upload.title')} onPress={onPublish} />
        )}
      </View>
    </View>
  );
}

/**
 * The area lies over the pager, so it and the bar let touches through where they have no child to
 * take them, and the scrim takes none at all. The masthead's `flex` fills the row and pushes the
 * buttons to the right.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  scrim: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: 16, pointerEvents: 'box-none' },
  masthead: { flex: 1, ...textShadow(6, 0.5) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderWidth: 1,
    borderColor: color.hairlineStrong,
    borderRadius: radius.sm,
    backgroundColor: color.backdrop,
  },
});
