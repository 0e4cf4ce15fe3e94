/*
 * Shows a labelled row of the fixed theme swatches and lays a check mark over the chosen one. It
 * keeps no state: a tap reports the colour through onChoose, and the mark moves when the parent
 * passes a new `chosen`.
 */
import { StyleSheet, View } from 'react-native';
import { ColourSwatch } from '@/design/ColourSwatch';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { PLAYER_THEME_SWATCHES } from '@/design/playerThemeColors';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';

interface Props {
  label: string;
  chosen: string;
  onChoose: (colour: string) => void;
}

/**
 * The mark depends on exact string equality. A chosen colour that is not among the swatches, or is
 * spelt in another case than its swatch, leaves all of them unmarked.
 */
export const ColourChoice = ({ label, chosen, onChoose }: Props) => (
  <View role="group" aria-label={label} style={styles.group}>
    <ClubText style={styles.label}>{label}</ClubText>
    <View style={styles.swatches}>
      {PLAYER_THEME_SWATCHES.map(colour => (
        <View key={colour}>
          <ColourSwatch
            colour={colour}
            size={30}
            ringSize={40}
            ringColour="#FFFFFF"
            marked={colour === chosen}
            onSelect={onChoose}
          />
          {colour === chosen && (
            <View style={styles.check}>
              <Icon name="checkmark-circle" size={18} color={readableInk(colour)} />
            </View>
          )}
        </View>
      ))}
    </View>
  </View>
);

/**
 * `check` covers the whole swatch, so it needs pointerEvents 'none' to let taps through to the
 * swatch below.
 */
const styles = StyleSheet.create({
  group: { gap: clubSpace.xs },
  label: { fontWeight: '700' },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.xs },
  check: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
