/*
 * Shows one roster candidate's player card in a dialog, with a button to propose the player and
 * another to close. The parent owns the state: the dialog opens only once both the candidate and
 * the matching public profile are present, and every way out goes through `onClose`. The roster
 * data supplies the team label and score, while the profile supplies the rating card.
 */
import { StyleSheet } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { KorvelRatingCard } from '@/kits/player/card/KorvelRatingCard';
import type { RosterCandidate } from '@/services/recruitment/rosterMatching';

const TITLE = 'Carte Joueur Korvel';

interface Props {
  /** The dialog is open while there is one. */
  candidate?: RosterCandidate;
  member?: PublicUser;
  onClose: () => void;
  onPropose: (candidate: RosterCandidate) => void;
}

export function PlayerCardDialog({ candidate, member, onClose, onPropose }: Props) {
  // The shell stays mounted and only its `visible` flag changes. The content repeats the test for
  // both values because either may be undefined while the dialog is closed.
  return (
    <AnimatedDialogShell
      visible={candidate !== undefined && member !== undefined}
      onClose={onClose}
      accessibilityLabel={TITLE}
    >
      {candidate && member && (
        <KorvelSurface variant="elevated" style={styles.card}>
          <KorvelText variant="title" accessibilityRole="header">
            {TITLE}
          </KorvelText>
          <KorvelText muted>{`Depuis ${candidate.team_label} · ${candidate.score} % (indicatif)`}</KorvelText>
          <KorvelRatingCard card={userToKorvelCard(member)} width={180} />
          <KorvelButton
            label="Proposer à mon équipe"
            style={styles.button}
            onPress={() => {
              // Close first, then propose, so this dialog is told to go before the parent starts
              // its next step. `candidate` is the value captured by this render, so it is still
              // there if closing clears the parent's state.
              onClose();
              onPropose(candidate);
            }}
          />
          <KorvelButton variant="secondary" label="Fermer" onPress={onClose} style={styles.button} />
        </KorvelSurface>
      )}
    </AnimatedDialogShell>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  button: { alignSelf: 'stretch' },
});
