/*
 * Presents a generated session and offers to apply it to the plan or to close it. It keeps no
 * state of its own: the parent supplies the session and the busy flag, and carries out both
 * actions.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { Badge, SessionPhases } from '@/features/assistants/coachSession/SessionPhases';
import type { GeneratedSession } from '@/features/assistants/coachSession/sessionRequest';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachText } from '@/kits/coach/components/CoachText';

interface Props {
  session: GeneratedSession;
  /** What the coach typed. */
  prompt: string;
  /**
   * While this is true, the apply button shows as busy and the close button is disabled, so the
   * card can't be closed from here halfway through.
   */
  isApplying: boolean;
  onApply: () => void;
  onClose: () => void;
}

export function SessionResultCard({ session, prompt, isApplying, onApply, onClose }: Props) {
  // Decides the heading and the badge together, so they agree: 'local' gives 'Brouillon sans IA'
  // with 'HORS LIGNE', and another source gives 'Séance IA Korvel' with 'EN LIGNE'.
  const isLocal = session.source === 'local';
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <CoachText variant="section" accessibilityRole="header" style={styles.fill}>
          {isLocal ? 'Brouillon sans IA' : 'Séance IA Korvel'}
        </CoachText>
        <Badge text={isLocal ? 'HORS LIGNE' : 'EN LIGNE'} />
      </View>
      <SessionPhases session={session} prompt={prompt} />
      <CoachButton label="Appliquer au plan de séance" busy={isApplying} onPress={onApply} />
      <CoachButton secondary label="Fermer la vue" disabled={isApplying} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
});
