/*
 * Fills the place of missing content with a framed message and, if there is something to do about
 * it, a button. The frame fades in upwards, and a gradient lies between it and the texts.
 */
import { StyleSheet } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace, presidentSurfaceSection } from '../look/presidentTokens';
import { PresidentBrandMark } from './PresidentBrandMark';
import { PresidentButton } from './PresidentButton';
import { PresidentText } from './PresidentText';

interface Props {
  title: string;
  body: string;
  /**
   * The button needs both this and `onAction`. With only one of them, or an empty label, none is
   * shown.
   */
  actionLabel?: string;
  onAction?: () => void;
}

export const PresidentEmptyState = ({ title, body, actionLabel, onAction }: Props) => (
  <AnimatedEntrance kind="fadeUp" style={styles.frame}>
    <KorvelGradient colors={[PRESIDENT_TOKENS.champagneSoft, 'rgba(232, 213, 168, 0)']} style={styles.box}>
      <PresidentBrandMark compact />
      <PresidentText variant="h2" style={styles.title}>
        {title}
      </PresidentText>
      <PresidentText muted>{body}</PresidentText>
      {actionLabel && onAction ? (
        <PresidentButton label={actionLabel} onPress={onAction} style={styles.action} />
      ) : null}
    </KorvelGradient>
  </AnimatedEntrance>
);

/**
 * The gradient ends fully transparent, so the frame's background shows through there. That colour
 * comes after the spread in order to win over one from the section style, and `overflow` keeps the
 * gradient inside the frame.
 */
const styles = StyleSheet.create({
  frame: { ...presidentSurfaceSection, overflow: 'hidden', backgroundColor: PRESIDENT_TOKENS.surfaceMuted },
  box: { alignItems: 'flex-start', gap: presidentSpace.md, padding: presidentSpace.xl },
  title: { fontWeight: '700' },
  action: { marginTop: presidentSpace.sm, borderRadius: presidentRadius.pill },
});
