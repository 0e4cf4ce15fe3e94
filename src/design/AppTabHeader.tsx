/** No screen uses this yet. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { AccentBar } from './AccentBar';
import { PAGE_COLUMN } from './page/pageLayout';
import { type HeaderLook, HeaderRow, type HeaderTexts } from './shell/HeaderRow';
import { useHeaderInset } from './statusBarInset';
import { spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

/**
 * Whatever the component doesn't take out by name travels on to HeaderRow in the rest props, so
 * `right` and the inherited texts arrive there untouched.
 */
interface Props extends HeaderTexts {
  right?: ReactNode;
  footer?: ReactNode;
  /** Starts below the status bar. */
  safeTop?: boolean;
}

/**
 * Built once, outside the component, so every render hands HeaderRow the same object. A long title
 * may take two lines and shrink to three quarters of its size before it is cut.
 */
const LOOK: HeaderLook = {
  caption: { numberOfLines: 1, style: { fontSize: 11, fontWeight: '700', letterSpacing: 0.5 } },
  title: {
    numberOfLines: 2,
    adjustsFontSizeToFit: true,
    minimumFontScale: 0.75,
    style: { fontWeight: '800', letterSpacing: -0.4 },
  },
  subtitle: { numberOfLines: 3, style: { fontSize: 14, lineHeight: 19 } },
};

/** The plain header of a tab that does without the shell. */
export function AppTabHeader({ footer, safeTop = true, ...row }: Props) {
  const { surface, border } = useThemeColors();
  // Read even when `safeTop` is false, because a hook can't be called conditionally. The inset
  // pads the content and not the header, so the surface colour and the accent bar still begin at
  // the very top.
  const inset = useHeaderInset();
  return (
    <AnimatedEntrance kind="fadeDown" style={[styles.header, { backgroundColor: surface, borderBottomColor: border }]}>
      <AccentBar />
      <View style={[styles.content, safeTop && { paddingTop: inset }]}>
        <HeaderRow {...row} look={LOOK} />
        {footer ? (
          <AnimatedEntrance kind="fadeUp" index={1} delayStep={80}>
            {footer}
          </AnimatedEntrance>
        ) : null}
      </View>
    </AnimatedEntrance>
  );
}

/**
 * PAGE_COLUMN is spread first, so the gap and bottom padding given here win over its own.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.xs, borderBottomWidth: StyleSheet.hairlineWidth },
  content: { ...PAGE_COLUMN, gap: spacing.md, paddingBottom: spacing.md },
});
