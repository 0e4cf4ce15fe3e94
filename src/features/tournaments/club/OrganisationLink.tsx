/*
 * Draws a back link as a button in the page's column, at least as high as a touch target although
 * its text is small.
 */
import { StyleSheet } from 'react-native';
import { useLeave } from '@/core/typedArea';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

/** Leads from a tournament back to the club's events. */
export function OrganisationLink({ onPress }: { onPress: () => void }) {
  // The link doesn't call `onPress` itself. It hands it to `leave`, which decides when the way
  // back is taken.
  const leave = useLeave();
  return (
    <PressableSpring accessibilityRole="button" onPress={() => leave(onPress)} style={styles.link}>
      <KorvelText variant="caption" accent>
        ← Organisation des événements
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  link: { ...PAGE_COLUMN, justifyContent: 'center', minHeight: TOUCH_TARGET },
});
