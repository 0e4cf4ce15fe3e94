import { StyleSheet, View } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { MatchText } from './MatchText';

interface Props {
  kicker?: string;
  title: string;
  subtitle: string;
}

/** A low window leaves it out: the rail above already names the chapter. */
export const MatchChapterIntro = ({ kicker = 'Centre Match', title, subtitle }: Props) =>
  useIsLowWindow() ? null : (
    <View style={styles.intro}>
      <MatchText variant="eyebrow" accent>
        {kicker}
      </MatchText>
      <MatchText variant="hero" accessibilityRole="header">
        {title}
      </MatchText>
      <MatchText muted>{subtitle}</MatchText>
    </View>
  );

const styles = StyleSheet.create({ intro: { gap: spacing.xs, marginBottom: spacing.xs } });
