/*
 * Draws one pitch scene per mood on a themed card, with the mood's name as caption, then the
 * atmosphere backdrop in a taller box of its own. It has no state; the theme supplies the card
 * colour.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { ImmersiveAtmosphere } from '@/design/pitch/ImmersiveAtmosphere';
import { ImmersivePitchScene } from '@/design/pitch/ImmersivePitchScene';
import type { ImmersiveMood } from '@/design/pitch/moods';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * The type checks each name but not that the list is complete, so a new mood has to be added here
 * to be seen.
 */
const MOODS: ImmersiveMood[] = ['warm_playful', 'dynamic_competitive', 'precise_performance', 'club', 'coach'];

export function PitchSection() {
  // Built once, outside the `map`, because it calls a hook: the number of hook calls must not
  // depend on the length of MOODS.
  const card = [styles.card, { backgroundColor: useThemeColors().surface }];
  return (
    <View style={styles.section}>
      {MOODS.map(mood => (
        <View key={mood} style={card}>
          <ImmersivePitchScene mood={mood} />
          <KorvelText variant="caption">{mood}</KorvelText>
        </View>
      ))}
      <View style={styles.screen}>
        <ImmersiveAtmosphere />
        <KorvelText variant="caption">ImmersiveAtmosphere</KorvelText>
      </View>
    </View>
  );
}

/**
 * The explicit heights give the scenes a known area, whatever the size of the caption inside.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.lg },
  card: { height: 176, padding: spacing.md, borderRadius: 20 },
  screen: { height: 280, padding: spacing.md },
});
