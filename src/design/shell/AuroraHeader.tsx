/*
 * Draws an accent bar across the top of a tab and, beneath it, the shared header row with an
 * optional footer. The tone picks one of two prepared looks for the texts and slightly fades the
 * bar at night; everything else passes straight through to the row.
 */
import { StyleSheet, type TextStyle, View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { AccentBar } from '../AccentBar';
import { PAGE_COLUMN } from '../page/pageLayout';
import type { TabHeaderProps } from '../page/shellHeader';
import { useHeaderInset } from '../statusBarInset';
import { spacing } from '../tokens';
import { type HeaderLook, HeaderRow } from './HeaderRow';

interface Props extends TabHeaderProps {
  /** "night" goes over a dark green scene. */
  tone?: 'default' | 'night';
}

/**
 * Spreading an undefined ink adds nothing, so the default look keeps the text component's own
 * colours.
 */
const lookIn = (ink?: TextStyle, quietInk?: TextStyle): HeaderLook => ({
  caption: { numberOfLines: 1, style: { fontSize: 10, letterSpacing: 1.2, ...quietInk } },
  title: { numberOfLines: 2, style: { fontWeight: '800', letterSpacing: -0.4, ...ink } },
  subtitle: { numberOfLines: 3, style: quietInk },
});

/**
 * Built once when the module loads, so a render just picks an object by tone.
 */
const LOOKS = { default: lookIn(), night: lookIn({ color: '#F7FBF8' }, { color: 'rgba(247,251,248,0.72)' }) };

/** The header of the tab screen shell's default skin. */
export function AuroraHeader({ eyebrow, footer, tone = 'default', ...row }: Props) {
  // The inset pads the content and not the whole header, which leaves the bar at the very top
  // edge.
  const paddingTop = useHeaderInset();
  return (
    <AnimatedEntrance kind="fadeDown" style={styles.header}>
      <AccentBar style={[styles.bar, tone === 'night' && styles.nightBar]} />
      <View style={[styles.content, { paddingTop }]}>
        <HeaderRow {...row} caption={eyebrow} look={LOOKS[tone]} />
        {footer}
      </View>
    </AnimatedEntrance>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 2 },
  bar: { height: 4 },
  nightBar: { opacity: 0.85 },
  content: { ...PAGE_COLUMN, gap: spacing.md, marginTop: spacing.xs, paddingBottom: spacing.md },
});
