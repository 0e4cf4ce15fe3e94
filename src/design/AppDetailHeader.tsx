/*
 * Draws a card that fades up with a row of header texts and, if given, a footer below them. It
 * adds only the frame and the look; the texts go unchanged to `HeaderRow`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { KorvelSurface } from './KorvelSurface';
import { type HeaderLook, HeaderRow, type HeaderTexts } from './shell/HeaderRow';
import { spacing } from './tokens';

interface Props extends HeaderTexts {
  /**
   * Handed to the row as its `left` content.
   */
  leading?: ReactNode;
  footer?: ReactNode;
}

/**
 * Kept outside the component, so that every render passes the same object.
 */
const LOOK: HeaderLook = {
  caption: { style: { fontSize: 11, fontWeight: '700', letterSpacing: 0.4 } },
  title: { numberOfLines: 3 },
  subtitle: { style: { lineHeight: 20 } },
};

/** The card at the top of a detail screen's scrolling content. */
export function AppDetailHeader({ leading, footer, ...texts }: Props) {
  // Without a footer no wrapper is rendered, so the card's `gap` adds no empty space under the
  // row.
  return (
    <AnimatedEntrance kind="fadeUp">
      <KorvelSurface variant="module" style={styles.card}>
        <HeaderRow {...texts} left={leading} look={LOOK} />
        {footer ? (
          <AnimatedEntrance kind="fade" index={1} delayStep={90}>
            {footer}
          </AnimatedEntrance>
        ) : null}
      </KorvelSurface>
    </AnimatedEntrance>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md, marginBottom: spacing.md, padding: spacing.lg } });
