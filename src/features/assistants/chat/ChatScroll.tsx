import { type ReactNode, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { useReducedMotion } from '@/motion/useReducedMotion';

interface Props {
  /** Once somebody has asked something; before that, the greeting stays in sight. */
  followsEnd: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A conversation that lives only as long as its screen. It scrolls to the newest message. */
export function ChatScroll({ followsEnd, style, contentStyle, children }: Props) {
  const scroll = useRef<ScrollView>(null);
  const reduced = useReducedMotion();
  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onContentSizeChange={() => followsEnd && scroll.current?.scrollToEnd({ animated: !reduced })}
      style={[styles.fill, style]}
      contentContainerStyle={[styles.column, contentStyle]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { ...PAGE_COLUMN, gap: spacing.sm, paddingVertical: spacing.md },
});
