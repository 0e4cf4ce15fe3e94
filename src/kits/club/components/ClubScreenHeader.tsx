/** No screen uses this yet. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clubSpace } from '../look/clubDesignSystem';
import { ClubText } from './ClubText';

/**
 * An empty `subtitle` is left out with its gap. `title` is always rendered, as the screen's
 * heading for screen readers.
 */
interface Props {
  title?: string;
  subtitle?: string;
  right?: ReactNode;
}

export const ClubScreenHeader = ({ title, subtitle, right }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <ClubText variant="h1" accessibilityRole="header">
        {title}
      </ClubText>
      {subtitle ? (
        <ClubText variant="caption" muted>
          {subtitle}
        </ClubText>
      ) : null}
    </View>
    {right}
  </View>
);

/**
 * `texts` takes the width that `right` leaves, so a long title wraps and doesn't push `right` off
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: clubSpace.md },
  texts: { flex: 1, gap: clubSpace.xs },
});
