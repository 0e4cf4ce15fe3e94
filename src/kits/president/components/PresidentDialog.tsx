/*
 * Fills the pole's panel window with a small brand mark, a heading and the caller's content.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { PresidentBrandMark } from './PresidentBrandMark';
import { PresidentPanelWindow } from './PresidentPanelWindow';
import { PresidentText } from './PresidentText';

interface Props {
  visible: boolean;
  /**
   * Used twice: as the window's label and as the visible heading.
   */
  title: string;
  /**
   * Only asks to close; the window follows `visible`, which the parent holds.
   */
  onClose: () => void;
}

/** A titled card in the middle of the page. */
export const PresidentDialog = ({ visible, title, onClose, children }: PropsWithChildren<Props>) => (
  <PresidentPanelWindow visible={visible} label={title} onClose={onClose}>
    <PresidentBrandMark compact />
    <PresidentText variant="h2" accessibilityRole="header" style={styles.title}>
      {title}
    </PresidentText>
    {children}
  </PresidentPanelWindow>
);

const styles = StyleSheet.create({ title: { fontWeight: '700' } });
