/**
 * A screen: a title bar over one centred column, inside the safe area, in the colours of the shell around it.
 *
 *   <Page title="Détails" onBack={onBack}>…sections and fields…</Page>
 *   <PageFrame title="Matchs" onBack={onBack}>…a list, a pager or a spinner…</PageFrame>
 *
 * `Page` scrolls its children. `PageFrame` is for a body that scrolls by itself. Neither needs anything for the
 * keyboard: the window ends above it (`AboveKeyboard`), and so does a `footer`. For a message, see `CentredPage`.
 */

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScreenHeader, type ScreenHeaderProps } from '../ScreenHeader';
import { spacing } from '../tokens';
import { BareFrame, type BareFrameProps } from './BareFrame';
import { PageScroll } from './PageScroll';
import { PAGE_COLUMN } from './pageLayout';

export interface PageFrameProps extends BareFrameProps, Pick<ScreenHeaderProps, 'label' | 'subtitle' | 'titleLines'> {
  title?: string;
  onBack?: () => void;
  /** At the right of the title. */
  action?: ReactNode;
}

export function PageFrame({ title, label, subtitle, titleLines, onBack, action, header, ...frame }: PageFrameProps) {
  const bar = title !== undefined && (
    <View style={styles.bar}>
      <ScreenHeader centered {...{ title, label, subtitle, titleLines, onBack }} rightAction={action} />
    </View>
  );
  return <BareFrame {...frame} header={header ?? bar} />;
}

export interface PageProps extends PageFrameProps {
  /** For a prescribed gap or padding. */
  contentStyle?: StyleProp<ViewStyle>;
}

export const Page = ({ contentStyle, children, ...frame }: PageProps) => (
  <PageFrame {...frame}>
    <PageScroll contentContainerStyle={[styles.sections, contentStyle]}>{children}</PageScroll>
  </PageFrame>
);

const styles = StyleSheet.create({
  bar: { ...PAGE_COLUMN, paddingHorizontal: 0 },
  sections: { gap: spacing.xl },
});
