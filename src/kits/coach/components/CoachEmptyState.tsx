/*
 * Fills an empty pane with a title, a line of explanation and at most one action.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { CoachButton } from './CoachButton';
import { CoachText } from './CoachText';

interface Props {
  title: string;
  body: string;
  cta?: string;
  onPress?: () => void;
}

/**
 * The button needs both `cta` and `onPress`; with one of them missing, the texts stand alone. The
 * title has the header role, so a screen reader can jump to it.
 */
export const CoachEmptyState = ({ title, body, cta, onPress }: Props) => (
  <View style={styles.block}>
    <CoachText variant="section" accessibilityRole="header" style={styles.title}>
      {title}
    </CoachText>
    <CoachText muted style={styles.body}>
      {body}
    </CoachText>
    {cta && onPress ? <CoachButton label={cta} onPress={onPress} style={styles.action} /> : null}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: spacing.sm, paddingVertical: spacing.xl },
  title: { fontSize: 22, lineHeight: 28, fontWeight: '800' },
  body: { fontSize: 16 },
  action: { alignSelf: 'flex-start', marginTop: spacing.sm },
});
