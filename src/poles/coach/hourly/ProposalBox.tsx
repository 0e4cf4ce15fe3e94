/*
 * Draws the form for a proposal: a length, a player, and the buttons to cancel or send. The
 * choices live in the useProposal result that is passed in, so the box can be unmounted without
 * losing them. The lengths stay usable while the players load, fail to load or turn out to be
 * none.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue } from '@/core/useLatest';
import { Chip } from '@/design/Chip';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SearchedChoices } from '@/design/SearchedChoices';
import { spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PROPOSAL_MINUTES } from './hourlyOffer';
import type { useProposal } from './useProposal';

interface Props {
  /**
   * Derived from the hook, so the box and the hook can't drift apart in what they expect.
   */
  proposal: ReturnType<typeof useProposal>;
  onClose: () => void;
}

/**
 * One radio button of a group. The parent supplies the radiogroup role and makes sure that a
 * single chip is chosen; the flag here sets the spoken state, the pill and the text alike.
 */
function CoachChip({ label, chosen, onPress }: { label: string; chosen: boolean; onPress: () => void }) {
  const tokens = useCoachTokens();
  return (
    <Chip role="radio" selected={chosen} onPress={onPress} pillStyle={coachChipContainerStyle(chosen, tokens)}>
      <CoachText variant="caption" numberOfLines={1} {...coachChipTextProps(chosen)}>
        {label}
      </CoachText>
    </Chip>
  );
}

/** Offers a player of the club a slot tomorrow evening. */
export function ProposalBox({ proposal, onClose }: Props) {
  const { players, player, setPlayer, minutes, setMinutes, propose, isBusy } = proposal;
  // Undefined as long as there is no list to show, so neither the empty state nor the search
  // appears before the players are there.
  const found = loadedValue(players);
  // The search deals in ids but the proposal needs the player's name too, so the chosen id is
  // looked up in the list again. "Proposer" waits for a player, while the rate is checked on the
  // press, with its message at the rate field above the box.
  return (
    <CoachSectionCard
      title="Proposer un créneau"
      body="Demain 18h · durée au choix · statut confirmé (le joueur peut payer)."
    >
      <View role="radiogroup" aria-label="Durée" style={styles.chips}>
        {PROPOSAL_MINUTES.map(option => (
          <CoachChip
            key={option}
            label={`${option} min`}
            chosen={option === minutes}
            onPress={() => setMinutes(option)}
          />
        ))}
      </View>
      <ReadFailedBanner error={loadError(players)} onRetry={players.reload} />
      {found?.length === 0 && (
        <CoachEmptyState
          title="Aucun joueur club"
          body="Rattachez un club avec des joueurs pour proposer un créneau, ou attendez la demande d’un joueur."
        />
      )}
      {found && (
        <SearchedChoices
          name="Joueur"
          options={found.map(({ uid, display_name }) => ({ id: uid, label: display_name }))}
          chosen={player?.uid}
          onChoose={chosen => setPlayer(found.find(({ uid }) => uid === chosen))}
        />
      )}
      <View style={styles.actions}>
        <CoachButton secondary label="Annuler" onPress={onClose} style={styles.action} />
        <CoachButton label="Proposer" disabled={!player} busy={isBusy} onPress={propose} style={styles.action} />
      </View>
    </CoachSectionCard>
  );
}

/**
 * Equal flex gives the two buttons the same width, and the chips wrap onto a new line where the
 * screen is narrow.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  actions: { flexDirection: 'row', gap: spacing.sm },
  action: { flex: 1 },
});
