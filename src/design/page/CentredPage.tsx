import { StyleSheet } from 'react-native';
import { spacing } from '../tokens';
import { BareFrame, type BareFrameProps } from './BareFrame';
import { PageScroll } from './PageScroll';

/** A narrow column in the middle of the window, for a message or a few controls. `gap` separates the children. */
export const CentredPage = ({ gap, children, ...frame }: BareFrameProps & { gap?: number }) => (
  <BareFrame {...frame}>
    <PageScroll contentContainerStyle={[styles.centred, gap !== undefined && { gap }]}>{children}</PageScroll>
  </BareFrame>
);

const styles = StyleSheet.create({
  centred: {
    flexGrow: 1,
    justifyContent: 'center',
    maxWidth: 420 + 2 * spacing.xl,
    paddingHorizontal: spacing.xl,
    paddingTop: spacing.xl,
    paddingBottom: spacing.xl,
  },
});
