/*
 * Draws a small, widely spaced section title in the ink derived from the player's accent. It has
 * the header role, so screen readers can jump from section to section.
 */
import { StyleSheet } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';

/** Above a section of the teenagers' and the adults' universes. */
export function UniverseHeading({ children }: { children: string }) {
  const { accent } = useJoueurTheme();
  return (
    <KorvelText variant="caption" accessibilityRole="header" style={[styles.heading, { color: accentInk(accent) }]}>
      {children}
    </KorvelText>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 11, fontWeight: '900', letterSpacing: 2 },
});
