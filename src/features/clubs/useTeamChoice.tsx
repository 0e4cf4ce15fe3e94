/*
 * Lets a caller await the choice of a team as a promise, while the screen renders the dialog that
 * settles it. Both choosers read the club's teams, then `ask` puts the question and its promise's
 * resolver into state and opens the dialog. `close` hides it and resolves with the chosen id, or
 * with undefined on a cancel. The returned dialog has to be rendered, or a question that was asked
 * never gets its answer.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { cards } from '@/core/accounts/accountRecords';
import { proposeTeam } from '@/core/clubs/teamProposal';
import { readTeams } from '@/core/clubs/teamsService';
import { type Membership, UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import { isGeneralSquad, type Team } from '@/core/records/team';
import { Choices } from '@/design/Choices';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';

interface Question {
  title: string;
  text: string;
  confirm: string;
  teams: readonly Team[];
  /** Offers to leave the player without a team for now. */
  allowsNone?: boolean;
}

/**
 * The question as it is held in state, with the resolver of the promise that waits for it.
 */
interface Asked extends Question {
  answer: (teamId: string | undefined) => void;
}

interface TeamChoice {
  /**
   * For whoever lets a player in: the team that fits is chosen already. `teamId` is undefined where there is nothing to
   * choose, and the whole answer when the question was cancelled.
   */
  chooseFirstTeam: (membership: Membership) => Promise<{ teamId?: string } | undefined>;
  /** Undefined when the question was cancelled. */
  chooseOtherTeam: (membership: Membership) => Promise<Team | undefined>;
  /** Goes into the screen. */
  dialog: ReactElement;
}

/**
 * Leaves out the general squad, so it is neither offered nor counted when a club has a single
 * other team.
 */
const readOwnTeams = async (clubId: string) => (await readTeams(clubId)).filter(team => !isGeneralSquad(team));

/** Asks in which of the club's teams somebody plays. */
export function useTeamChoice(): TeamChoice {
  // Stays set after an answer, so the dialog keeps its title and teams while it goes away.
  // `isOpen` alone decides whether it is visible.
  const [asked, setAsked] = useState<Asked>();
  const [isOpen, setIsOpen] = useState(false);
  const [chosen, choose] = useState<string>();

  // `proposed` is marked when the dialog opens; with undefined, the confirm button stays disabled
  // until a team is chosen. State holds one question, so an answer should arrive before the next
  // one is asked.
  const ask = (question: Question, proposed: string | undefined) =>
    new Promise<string | undefined>(resolve => {
      setAsked({ ...question, answer: resolve });
      choose(proposed);
      setIsOpen(true);
    });
  // The cancel button, the confirm button and the shell's own closing all end here. A second call
  // does no harm to the answer, since a settled promise ignores another resolve.
  function close(teamId?: string) {
    setIsOpen(false);
    asked?.answer(teamId);
  }

  // The defaults serve the renders before the first question, when the dialog exists but is
  // hidden.
  const { title = '', text = '', confirm = '', teams = [], allowsNone } = asked ?? {};
  const options = teams.map(({ id, name }) => ({ id, label: name }));
  return {
    async chooseFirstTeam({ club_id, player_uid, player_name }) {
      // Neither read needs the other, so they run side by side.
      const [teams, player] = await Promise.all([readOwnTeams(club_id), cards.get(player_uid)]);
      // The club chooses a coach's teams on the coach's page.
      if (teams.length === 0 || (player && player.role !== 'player')) return {};
      // Without a card for the player there is no proposal, and the question opens with nothing
      // marked.
      const fitting = player && proposeTeam(teams, player);
      // A single team that fits is taken without asking. If the club has two teams, or its only
      // one wasn't proposed, the question is put.
      if (teams.length === 1 && fitting) return { teamId: fitting.id };
      const question = {
        title: `Équipe de ${player_name}`,
        text: 'Dans quelle équipe ?',
        confirm: 'Valider',
      };
      // 'Sans équipe' answers with UNASSIGNED_TEAM_ID, which is a string like any other id. That
      // keeps it distinct from a cancel, which answers undefined.
      const teamId = await ask({ ...question, teams, allowsNone: true }, fitting?.id);
      return teamId === undefined ? undefined : { teamId };
    },
    async chooseOtherTeam({ club_id, player_name, team_id }) {
      const teams = await readOwnTeams(club_id);
      const teamId = await ask(
        {
          title: 'Changer d’équipe',
          text: `Les convocations à venir de l’ancienne équipe ne concerneront plus ${player_name}, qui rejoint celles de la nouvelle.`,
          confirm: 'Changer',
          teams,
        },
        team_id,
      );
      // Also undefined when the id isn't in the list, for example when a `team_id` from outside it
      // was confirmed unchanged. The caller then sees the same result as for a cancel.
      return teams.find(({ id }) => id === teamId);
    },
    dialog: (
      <AnimatedDialogShell visible={isOpen} onClose={() => close()} accessibilityLabel={title}>
        <KorvelSurface variant="elevated" style={styles.card}>
          <KorvelText variant="title" accessibilityRole="header">
            {title}
          </KorvelText>
          <KorvelText>{text}</KorvelText>
          <Choices
            name="Équipe"
            options={allowsNone ? [...options, { id: UNASSIGNED_TEAM_ID, label: 'Sans équipe' }] : options}
            chosen={chosen}
            onChoose={choose}
          />
          <View style={styles.buttons}>
            <KorvelButton variant="secondary" label="Annuler" onPress={() => close()} style={styles.half} />
            <KorvelButton label={confirm} disabled={!chosen} onPress={() => close(chosen)} style={styles.half} />
          </View>
        </KorvelSurface>
      </AnimatedDialogShell>
    ),
  };
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  half: { flexGrow: 1, flexBasis: '40%' },
});
