/** The two buttons that float over the pane of a phone. */
import { memo, type PropsWithChildren } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { flatten, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { clubChrome, clubRadius, clubShadow, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';

const CREATE_SIDE = 56;
const COPILOT_SIDE = 40;
/**
 * Leaves a gap of 14 above the create button's top edge. It follows from CREATE_SIDE, so a change
 * of that size moves this button and CLUB_FABS_HEIGHT too.
 */
const COPILOT_BOTTOM = clubChrome.createFabBottom + CREATE_SIDE + 14;
/** Browsers have no `hitSlop`, so the smaller button gets a pressable margin. */
const RIM = (TOUCH_TARGET - COPILOT_SIDE) / 2;

/** How high above the pane's bottom edge the two reach. */
export const CLUB_FABS_HEIGHT = COPILOT_BOTTOM + COPILOT_SIDE;

interface Props {
  onPress: () => void;
}

/**
 * A button brings its own style and accessibility texts; the role, press feedback and distance
 * from the right edge are set in Fab for both.
 */
type FabProps = PropsWithChildren<
  Props & Pick<PressableProps, 'accessibilityLabel' | 'accessibilityHint'> & { style: StyleProp<ViewStyle> }
>;

function Fab({ onPress, style, ...button }: FabProps) {
  // The safe-area inset is added so that the button stays clear of a cutout on the right when the
  // phone is held sideways.
  const right = useSafeAreaInsets().right + clubSpace.md;
  // At their usual height they would stand in the middle of a low window.
  const drop = useIsLowWindow() && { marginBottom: clubSpace.md - clubChrome.createFabBottom };
  // The style array ends with right and drop, so they win over the button's own style. In a low
  // window the create button's bottom offset and this negative margin add up to clubSpace.md. The
  // press event is not passed on to onPress.
  return (
    <PressableSpring
      {...button}
      accessibilityRole="button"
      scaleTo={0.92}
      haptic
      hitSlop={8}
      onPress={() => onPress()}
      style={[style, { right }, drop]}
    />
  );
}

/**
 * With memo the button skips a render when onPress is the same function, so a caller gains from
 * this only if it keeps that function stable between renders.
 */
export const ClubCreateFab = memo(function ClubCreateFab({ onPress }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <Fab accessibilityLabel="Créer — actions" onPress={onPress} style={styles.create}>
      <KorvelGradient colors={[tokens.accent, tokens.accentDeep]} style={styles.createFace}>
        <Icon name="add" size={28} color={tokens.onAccent} />
      </KorvelGradient>
    </Fab>
  );
});

/**
 * The pressable is larger than the disc that is seen: the outer view carries the rim and the inner
 * one the face, with its border, shadow and background.
 */
export const ClubCopilotFab = memo(function ClubCopilotFab({ onPress }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <Fab
      accessibilityLabel="Ouvrir le copilote Club"
      accessibilityHint="Dialogue IA — confirmation avant chaque action"
      onPress={onPress}
      style={styles.copilot}
    >
      <View style={styles.copilotFace}>
        <Icon name="chat" size={17} color={tokens.pitch} />
      </View>
    </Fab>
  );
});

/**
 * A radius of half the side makes the square a circle: 56 gives 28, and 40 gives 20.
 */
const disc = (side: number): ViewStyle => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: side,
  height: side,
  borderWidth: StyleSheet.hairlineWidth,
  borderRadius: side / 2,
});

/**
 * In copilot, the negative margin cancels the equal padding: the area that takes a press grows by
 * RIM on each side, while the face stays where the offsets put it. Change both together, or the
 * disc shifts from its place.
 */
const stylesOf = clubStyles(tokens => ({
  create: {
    position: 'absolute',
    bottom: clubChrome.createFabBottom,
    borderRadius: clubRadius.pill,
    ...clubShadow.accent(tokens),
  },
  createFace: { ...disc(CREATE_SIDE), borderColor: withAlpha('#FFFFFF', 0.14) },
  copilot: {
    position: 'absolute',
    bottom: COPILOT_BOTTOM,
    zIndex: 1,
    margin: -RIM,
    padding: RIM,
    borderRadius: clubRadius.pill,
  },
  copilotFace: {
    ...disc(COPILOT_SIDE),
    ...clubShadow.soft,
    borderColor: tokens.borderStrong,
    backgroundColor: flatten(tokens.pitchSoft, tokens.bg), // opaque: text scrolls under it
  },
}));
