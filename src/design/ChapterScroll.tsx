import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { spacing } from './tokens';

/** The scrolling body of a pole's chapter, on whatever lies behind it. The pole gives it its insets. */
export const ChapterScroll = ({ style, contentContainerStyle, ...scroll }: ScrollViewProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    {...scroll}
    style={[styles.body, style]}
    contentContainerStyle={[styles.content, contentContainerStyle]}
  />
);

const styles = StyleSheet.create({ body: { flex: 1 }, content: { gap: spacing.md } });
