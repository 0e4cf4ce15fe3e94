/*
 * Lets staff pick one of the club's open needs and shows which of its own players fit it. The
 * choice is kept as an id, and the chosen need mounts a panel that reads the possible players,
 * filters them by the team's gender scope and has them scored. Proposing a player goes through the
 * board commands, with a callback that leads to the tab of moves. The same proposal can be made
 * from a row or from the player's card.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ROSTER_POSITION_LABELS, ROSTER_URGENCY_LABELS, type RosterNeed } from '@/core/records/rosterBoard';
import type { Team } from '@/core/records/team';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { readCandidates } from '@/services/recruitment/rosterCandidates';
import {
  matchPlayersToRosterNeed,
  playsInScope,
  type RosterCandidate,
  type RosterTier,
} from '@/services/recruitment/rosterMatching';
import { StatusPill } from '../mercatoParts';
import { NeedCommands } from './NeedCommands';
import { PlayerCardDialog } from './PlayerCardDialog';
import type { RosterTab } from './rosterCopy';
import type { RosterBoard } from './useRosterBoard';

/**
 * Passed on whole to the candidates panel, which adds the chosen need.
 */
interface Props {
  title: string;
  needs: readonly RosterNeed[];
  teams: readonly Team[];
  commands: RosterBoard;
  /**
   * Called with 'external' when no player fits, and with 'moves' from the callback of a proposal.
   */
  onOpenTab: (tab: RosterTab) => void;
  onEdit: (need: RosterNeed) => void;
}

/** What the club's teams lack, and who of its own players could help the chosen one. */
export function InternalNeeds(props: Props) {
  const { title, needs } = props;
  const accent = useAccent();
  // An id and not the need itself, so a reload of the board can't leave an outdated copy on the
  // screen.
  const [needId, setNeedId] = useState<string>();
  // Undefined before a choice and once the chosen need has left the list, for example after it was
  // closed; the candidates panel then disappears. That panel is keyed by this id, so choosing
  // another need mounts it anew, with its own read and no player card left open.
  const need = needs.find(({ id }) => id === needId);
  return (
    <>
      <KorvelText variant="section" accessibilityRole="header">
        {title}
      </KorvelText>
      {needs.length === 0 && (
        <KorvelText muted>
          Aucun besoin ouvert. Déclarez un poste manquant pour scanner le vivier (équipe B, réserve, catégorie voisine).
        </KorvelText>
      )}
      {needs.map(each => (
        <PressableSpring key={each.id} {...choiceTraits('radio', each.id === needId, () => setNeedId(each.id))} haptic>
          <KorvelSurface
            variant="module"
            style={[styles.card, each.id === needId && { borderColor: accent, borderWidth: 2 }]}
          >
            <View style={styles.line}>
              <KorvelText variant="section" style={styles.fill}>
                {each.team_label}
              </KorvelText>
              <StatusPill label="Manque" tone="warning" />
            </View>
            <KorvelText variant="caption">{summaryOf(each)}</KorvelText>
            {each.profile_notes ? <KorvelText numberOfLines={2}>{each.profile_notes}</KorvelText> : null}
          </KorvelSurface>
        </PressableSpring>
      ))}
      {need && <Candidates key={need.id} {...props} need={need} />}
    </>
  );
}

/**
 * A position or urgency without a label falls back to its stored value, so the line keeps its four
 * parts.
 */
const summaryOf = ({ category, position, players_needed, urgency }: RosterNeed): string =>
  [
    category,
    ROSTER_POSITION_LABELS[position] ?? position,
    formatCount(players_needed, 'joueur'),
    ROSTER_URGENCY_LABELS[urgency] ?? urgency,
  ].join(' · ');

/**
 * The candidates for one need. It relies on the key given by its parent: the read takes no
 * argument that changes with the need, so a new need has to come with a new mount.
 */
function Candidates({ need, teams, commands, onOpenTab, onEdit }: Props & { need: RosterNeed }) {
  // The player whose card is open. The dialog also gets the full member record, looked up by the
  // same uid among the players read.
  const [shown, setShown] = useState<RosterCandidate>();
  const read = useLatest(() => readCandidates(need));
  const found = loadedValue(read);
  // Scores again only when the need, the players read or the teams change, not when a card opens
  // or a button turns busy.
  const candidates = useMemo(() => {
    // Also covers loading and a failed read. The message that nobody fits therefore checks found
    // too, or it would appear before there is an answer.
    if (!found) return [];
    // Undefined if the need's team isn't among the teams, and then playsInScope decides without a
    // scope.
    const scope = teams.find(({ id }) => id === need.team_id)?.gender_scope;
    // Filtered before the matching, so a player outside the team's scope gets no score and isn't
    // counted in the caption.
    const players = found.players.filter(({ profile }) => playsInScope(scope, profile));
    // The map turns team ids into names for the matching, with teamOf from the same read as the
    // players.
    return matchPlayersToRosterNeed(need, players, new Map(teams.map(({ id, name }) => [id, name])), found.teamOf);
  }, [need, found, teams]);
  // Shared by the row button and the dialog. The tab changes when commands.propose calls back, so
  // this list stays in view until then. The row's spinner is asked for by player uid, not by need.
  const propose = (candidate: RosterCandidate) => void commands.propose(need, candidate, () => onOpenTab('moves'));
  return (
    <KorvelSurface variant="accent" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">{`Vivier interne, ${need.team_label}`}</KorvelText>
      <NeedCommands need={need} commands={commands} onEdit={onEdit} />
      <KorvelText variant="caption">
        {`Correspondances dans le club (${candidates.length}). Score indicatif Correspondance Korvel, jamais une vérité absolue.`}
      </KorvelText>
      {read.status === 'loading' && <ListSpinner />}
      <ReadFailedBanner error={loadError(read)} onRetry={read.reload} />
      {found && candidates.length === 0 && (
        <>
          <KorvelText>Aucun profil interne fort. Passez à l’onglet Entre clubs, puis au Mercato.</KorvelText>
          <KorvelButton variant="ghost" size="sm" label="Voir Entre clubs" onPress={() => onOpenTab('external')} />
        </>
      )}
      {candidates.map(candidate => (
        <View key={candidate.player_uid} style={styles.candidate}>
          <View style={[styles.line, styles.wrapping]}>
            <PressableSpring accessibilityRole="button" onPress={() => setShown(candidate)} style={styles.person}>
              <TierDot tier={candidate.tier} />
              <View style={styles.fill}>
                <KorvelText variant="section">{candidate.display_name}</KorvelText>
                <KorvelText variant="caption">{`Depuis ${candidate.team_label}`}</KorvelText>
              </View>
            </PressableSpring>
            <KorvelButton
              size="sm"
              label="Proposer"
              loading={commands.isRowBusy(candidate.player_uid)}
              onPress={() => propose(candidate)}
            />
          </View>
          <KorvelText variant="caption" accent>{`${candidate.score} % de correspondance (indicatif)`}</KorvelText>
          <KorvelText variant="caption">{candidate.reasons.map(reason => `✓ ${reason}`).join(' · ')}</KorvelText>
        </View>
      ))}
      <PlayerCardDialog
        candidate={shown}
        member={found?.players.find(({ uid }) => uid === shown?.player_uid)}
        onClose={() => setShown(undefined)}
        onPropose={propose}
      />
    </KorvelSurface>
  );
}

/**
 * The colour repeats the tier for the eye: 'strong' takes the success colour, 'good' the accent
 * and 'possible' the muted text colour. It has no text of its own, so it is hidden from screen
 * readers. A new tier needs a colour here.
 */
function TierDot({ tier }: { tier: RosterTier }) {
  const { success, accent, textMuted } = useThemeColors();
  const backgroundColor = { strong: success, good: accent, possible: textMuted }[tier];
  return <View aria-hidden style={[styles.dot, { backgroundColor }]} />;
}

/**
 * In a candidate's row the name starts from a width of 150 and takes the space left over; where
 * the button no longer fits beside it, the row wraps. A radius of 5 on a square of 10 makes the
 * dot round.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  candidate: { gap: 2, paddingVertical: spacing.sm },
  wrapping: { flexWrap: 'wrap' },
  person: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 150,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
