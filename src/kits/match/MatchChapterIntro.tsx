import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { MatchText } from './MatchText';

/** Below this width, a long word such as "Freundschaftsspiele" doesn't fit on a line in the hero's size. */
const NARROWEST_WITH_HERO = 360;

interface Props {
  kicker?: string;
  title: string;
  subtitle: string;
}

/** A low window keeps only the title, on the line of the browser's refresh button. */
export function MatchChapterIntro({ kicker = 'Centre Match', title, subtitle }: Props) {
  const titleVariant = useWindowDimensions().width < NARROWEST_WITH_HERO ? 'title' : 'hero';
  if (useIsLowWindow())
    return (
      <MatchText variant="section" accessibilityRole="header" numberOfLines={1} style={styles.oneLine}>
        {title}
      </MatchText>
    );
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

const styles = StyleSheet.create({
  intro: { gap: spacing.xs, marginBottom: spacing.xs },
  oneLine: { marginRight: TOUCH_TARGET },
});
