/*
 * Renders the headings of a chapter and its blocks in whichever of the two looks is current. A
 * block hands its whole heading to the coach's card or lays it out itself above its children,
 * while the page header keeps one layout and switches only text variants, colours and weights.
 * Both take the same heading fields.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { SmartText } from './SmartText';
import { useSmartTacticsCoachSkin, useSmartTacticsTheme } from './smartTacticsTheme';

/**
 * `kicker` and `body` take no room when they are missing or empty, so the gap between lines
 * doesn't double; `title` is rendered in any case.
 */
interface HeadingProps {
  kicker?: string;
  title: string;
  body?: string;
}

/** A titled block of a chapter: a card in the coach's look, and unframed in the other. */
export function SmartTacticsSection({ children, ...heading }: HeadingProps & { children?: ReactNode }) {
  const { kicker, title, body } = heading;
  if (useSmartTacticsCoachSkin()) return <CoachSectionCard {...heading}>{children}</CoachSectionCard>;
  return (
    <View style={styles.section}>
      {kicker ? (
        <KorvelText variant="eyebrow" muted>
          {kicker}
        </KorvelText>
      ) : null}
      <KorvelText variant="section" accessibilityRole="header">
        {title}
      </KorvelText>
      {body ? (
        <KorvelText variant="caption" muted>
          {body}
        </KorvelText>
      ) : null}
      {children}
    </View>
  );
}

/** What a chapter is about. */
export function SmartTacticsPageHeader({ kicker, title, body }: HeadingProps) {
  // `accent` is meant for fills, so as the colour of a small kicker it first goes through `ink`.
  // The coach's look passes no colour of its own and relies on `muted`.
  const { coach, accent, ink } = useSmartTacticsTheme();
  return (
    <View style={styles.header}>
      {kicker ? (
        <SmartText
          variant={coach ? 'caption' : 'eyebrow'}
          muted={coach}
          style={coach ? styles.kicker : { color: ink(accent) }}
        >
          {kicker}
        </SmartText>
      ) : null}
      <SmartText variant="section" accessibilityRole="header" style={coach ? styles.coachTitle : styles.title}>
        {title}
      </SmartText>
      {body ? (
        <SmartText variant="caption" muted>
          {body}
        </SmartText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm, paddingTop: spacing.md },
  header: { gap: spacing.xs },
  kicker: { fontWeight: '600' },
  coachTitle: { fontWeight: '700', letterSpacing: -0.4 },
  title: { fontWeight: '900' },
});
