import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { MatchText } from './MatchText';

/** Below this width, a long word such as "Freundschaftsspiele" doesn't fit on a line in the hero's size. */
const NARROWEST_WITH_HERO = 360;

interface Props {
  kicker?: string;
  title: string;
  subtitle: string;
}

/** A low window leaves it out: the rail above already names the chapter. */
export function MatchChapterIntro({ kicker = 'Centre Match', title, subtitle }: Props) {
  const titleVariant = useWindowDimensions().width < NARROWEST_WITH_HERO ? 'title' : 'hero';
  if (useIsLowWindow()) return null;
  return (
    <View style={styles.intro}>
      <MatchText variant="eyebrow" accent>
        {kicker}
      </MatchText>
      <MatchText variant={titleVariant} accessibilityRole="header">
        {title}
      </MatchText>
      <MatchText muted>{subtitle}</MatchText>
    </View>
  );
}

const styles = StyleSheet.create({ intro: { gap: spacing.xs, marginBottom: spacing.xs } });
