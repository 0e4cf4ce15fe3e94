/*
 * Wraps a list in the flat tab shell under the fixed caption "Mercato", with a back button on its
 * left. The title and subtitle reach the shell through the rest props, and the footer gets its own
 * padded view only when one is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { TabScreenShell } from '@/navigation/TabScreenShell';

interface Props {
  title: string;
  subtitle?: string;
  onBack: () => void;
  /** Stays in sight below the list. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of the mercato's own lists. */
export const MercatoListFrame = ({ onBack, footer, children, ...heading }: Props) => (
  <TabScreenShell flat caption="Mercato" {...heading} left={<ScreenBackButton onPress={onBack} />}>
    {children}
    {footer && <View style={styles.footer}>{footer}</View>}
  </TabScreenShell>
);

/**
 * PAGE_COLUMN is spread first, so the vertical padding set here wins if both define it.
 */
const styles = StyleSheet.create({ footer: { ...PAGE_COLUMN, paddingVertical: spacing.sm } });
