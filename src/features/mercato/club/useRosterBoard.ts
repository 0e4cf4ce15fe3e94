/*
 * Reads a club's roster board and offers the four actions its staff take on it: publish or edit a
 * need, close it, propose a player, and decide on a move. Each action writes through the roster
 * service inside `run`, which holds the failure text, and then reloads the whole board instead of
 * patching it locally. Callbacks from the caller run after the write and before the reload, so a
 * form can close without waiting for the read.
 */
import { readTeams } from '@/core/clubs/teamsService';
import { showDone } from '@/core/passingNotice';
import type { InternalMove, RosterNeed } from '@/core/records/rosterBoard';
import { shownTeams } from '@/core/records/team';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { confirm, showMessage } from '@/platform/dialog';
import { clubRosterBoardService, type RosterNeedDraft } from '@/services/recruitment/clubRosterBoardService';
import type { RosterCandidate } from '@/services/recruitment/rosterMatching';
import type { MoveStep } from '@/services/recruitment/rosterMoves';
import type { RosterAudience } from './rosterCopy';

async function readBoard(clubId: string) {
  // The five reads run side by side, and one failure fails the whole board. The names on the left
  // match the calls by position: `needs` are the internal ones, `published` the club's own
  // external ones, and `searches` come from `listExternalNeeds`.
  const [needs, published, searches, moves, teams] = await Promise.all([
    clubRosterBoardService.listNeedsForClub(clubId, 'internal'),
    clubRosterBoardService.listNeedsForClub(clubId, 'external'),
    clubRosterBoardService.listExternalNeeds(clubId),
    clubRosterBoardService.listMovesForClub(clubId),
    readTeams(clubId),
  ]);
  return { needs, published, searches, moves, teams: shownTeams(teams) };
}

/**
 * A club is sent on to validate the proposal itself, so it gets one text whether or not the player
 * was told. A coach's text claims that the player knows only when the service reports it.
 */
function proposalStored(audience: RosterAudience, isPlayerTold: boolean): string {
  if (audience === 'club') return 'Proposition enregistrée. Validez ensuite dans l’onglet Propositions.';
  return isPlayerTold ? 'Le club pourra valider. Le joueur (ou parent) est informé.' : 'Le club pourra valider.';
}

interface Input {
  clubId: string;
  profile: User;
  audience: RosterAudience;
}

/** A club's needs and moves, and what its staff do with them. */
export function useRosterBoard({ clubId, profile, audience }: Input) {
  const board = useLatest(readBoard, clubId);
  const { run, isBusy, isRowBusy } = useCommand();
  const { uid, display_name } = profile;

  /** A new one, or the terms of `need`. */
  const publishNeed = (
    draft: Omit<RosterNeedDraft, 'club_id' | 'created_by_uid' | 'created_by_name'>,
    onPublished: () => void,
    need?: RosterNeed,
  ) =>
    run('Impossible d’enregistrer le besoin.', async () => {
      // Editing sends the draft alone, without club or author, so whoever corrects a need isn't
      // sent as its creator. This path shows no "published" notice.
      if (need) {
        await clubRosterBoardService.updateNeed(need.id, draft);
        onPublished();
        return board.reload();
      }
      // Spread after the draft, so the club and author of this session win over anything of the
      // same name in it.
      const author = { club_id: clubId, created_by_uid: uid, created_by_name: display_name };
      await clubRosterBoardService.createNeed({ ...draft, ...author });
      onPublished();
      showDone(
        'Besoin publié',
        draft.scope === 'external'
          ? 'La recherche est visible par les autres clubs Korvel.'
          : 'Korvel cherchera d’abord dans le vivier du club (équipe B, réserve, catégorie voisine).',
      );
      await board.reload();
    });

  // Resolves without writing anything when the user declines. `onProposed` runs only after the
  // proposal is stored, so a caller can close its dialog there and keep it open on failure.
  async function propose(need: RosterNeed, candidate: RosterCandidate, onProposed: () => void): Promise<void> {
    const { player_uid, display_name: player_name, team_id, team_label, category } = candidate;
    // Asked before `run`, so the player's row isn't marked busy while the question is open.
    // `closeNeed` does it the other way round and asks inside the command.
    const isAgreed = await confirm({
      title: 'Proposer une intégration',
      message: `Proposer ${player_name} (depuis ${team_label}) vers ${need.team_label} ?`,
      confirm: 'Proposer',
    });
    if (!isAgreed) return;
    // The busy row is keyed by the player, not by the need, so a list of candidates can ask
    // `isRowBusy` with a player's uid.
    await run({ row: player_uid, fallback: 'Échec.' }, async () => {
      // The origin falls back from team id to category to 'unknown': a candidate with no team id
      // and category "U17" is sent as from "U17". `||` makes an empty string fall through too.
      const { isPlayerTold } = await clubRosterBoardService.proposeInternalMove({
        club_id: clubId,
        need_id: need.id,
        player_uid,
        player_name,
        from_team_id: team_id || category || 'unknown',
        from_team_label: team_label,
        to_team_id: need.team_id,
        to_team_label: need.team_label,
        proposed_by_uid: uid,
        proposed_by_name: display_name,
        match_score: candidate.score,
        match_reasons: candidate.reasons,
        message: 'Proposition interne depuis la bourse de recrutement.',
      });
      onProposed();
      showDone('Proposition envoyée', proposalStored(audience, isPlayerTold));
      await board.reload();
    });
  }

  const closeNeed = (need: RosterNeed) =>
    run({ row: need.id, fallback: 'Clôture impossible.' }, async () => {
      const isSure = await confirm({
        title: 'Clôturer ce besoin ?',
        message: `La recherche pour ${need.team_label} quitte la bourse.`,
        confirm: 'Clôturer',
      });
      // Returning here ends the command with nothing written and no reload.
      if (!isSure) return;
      await clubRosterBoardService.closeNeed(need.id);
      await board.reload();
    });

  // The step is passed as the action beside the row, so two buttons on one move can be told apart.
  const decide = (move: InternalMove, step: MoveStep) =>
    run({ row: move.id, action: step, fallback: 'Impossible de mettre à jour.' }, async () => {
      const { isPlayerTold } = await clubRosterBoardService.setMoveStatus(move.id, step, display_name);
      // The move is already stored at this point, so this is a warning and not a failure. The
      // message isn't awaited, which lets the board reload while it is still open.
      if (!isPlayerTold)
        void showMessage('Joueur non prévenu', `Le mouvement est enregistré. Prévenez ${move.player_name} vous-même.`);
      await board.reload();
    });

  return { board, isBusy, isRowBusy, publishNeed, closeNeed, propose, decide };
}

/**
 * Derived from the hook, so components that take the board as a prop follow its shape without a
 * second declaration.
 */
export type RosterBoard = ReturnType<typeof useRosterBoard>;
