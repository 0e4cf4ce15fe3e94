/**
 * The commands on a friendly, with their confirmations and results. Each resolves to whether
 * it was done.
 */
import { isMinorUser } from '@/core/accounts/minors';
import { clubsService } from '@/core/clubs/clubsService';
import { getErrorMessage } from '@/core/errors';
import { showDone } from '@/core/passingNotice';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { confirm, showMessage } from '@/platform/dialog';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { minorsLeftOutText } from '@/services/events/childSafety';
import { type CounterProposalDraft, friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import {
  type ActingClub,
  actsForOwnClub,
  canCancel,
  concernsClub,
  isRequester,
} from '@/services/friendlies/friendlyRules';
import { type ConvocationOutcome, convokeBothClubs, convokeOwnClub } from './friendlyConvocations';

/** The club in whose name a user acts. */
export type ClubIdentity = ActingClub;

/**
 * What the form supplies. `counter` adds the match and the club itself, so a caller can't answer
 * in another club's name.
 */
export type CounterProposalTerms = Pick<CounterProposalDraft, 'date' | 'time_label' | 'city' | 'message'>;

/**
 * The id comes from `clubIdOf`, even when no club record is found. The name falls back to the
 * user's own when there is no club, no record or an empty name, which is why it uses `||` and not
 * `??`.
 */
export async function readClubIdentity(user: User): Promise<ClubIdentity> {
  const club = user.profile.club_id ? await clubsService.getById(user.profile.club_id) : undefined;
  return { id: clubIdOf(user), name: club?.name || user.display_name };
}

/**
 * Returns false so that a command can refuse and end in one expression. The message isn't awaited:
 * the command resolves while the dialog is still open.
 */
function refuse(reason: string, title = 'Action refusée'): false {
  void showMessage(title, reason);
  return false;
}

/** The access rules would refuse too, but can't say why. */
const mayAct = (user: User): boolean =>
  actsForOwnClub(user) ||
  refuse(
    isMinorUser(user)
      ? 'Les matchs amicaux s’organisent entre adultes. Parles-en à ton coach.'
      : 'Seul le staff du club peut gérer ses matchs amicaux.',
  );

/**
 * Turns one club's outcome into the sentence the user has to read, or undefined when there is
 * none. The state goes first; minors left out are mentioned when the club was neither "left" nor
 * "failed", and a count of 0 says nothing.
 */
function shortfallOf({ clubName, state, minorsLeftOut, failure }: ConvocationOutcome): string | undefined {
  if (state === 'left')
    return `${clubName} doit convoquer lui-même ses joueurs : seul un staff vérifié peut le faire à sa place.`;
  if (state === 'failed') return `La convocation de ${clubName} n’a pas pu être créée. ${getErrorMessage(failure)}`;
  return minorsLeftOut ? minorsLeftOutText(minorsLeftOut) : undefined;
}

const ANSWERABLE = 'Vos joueurs peuvent y répondre.';
const CONVOKED = 'Le match est créé dans les calendriers des deux clubs. Les joueurs peuvent recevoir la convocation.';

/** What is still to be done must be read. */
function showDoneExcept(shortfalls: readonly string[], title: string, whole: string, partly: string): void {
  // Without shortfalls a passing notice will do. Otherwise a dialog shows `partly` and then each
  // shortfall, with blank lines between them.
  if (shortfalls.length === 0) showDone(title, whole);
  else void showMessage(title, [partly, ...shortfalls].join('\n\n'));
}

export async function accept(user: User, match: FriendlyMatch): Promise<boolean> {
  if (!mayAct(user)) return false;
  // A requester can accept after a counter-proposal, when the status is COUNTERED. While it is
  // still OPEN or INVITED, they would be accepting their own request.
  if (isRequester(match, clubIdOf(user)) && match.status !== 'COUNTERED')
    return refuse('Vous ne pouvez pas accepter votre propre proposition.', 'Info');
  // Read before anything is written: if this fails, the match is still unaccepted.
  const club = await readClubIdentity(user);
  // Must succeed before anybody is convoked, or players would be called to a match that wasn't
  // agreed. `match` keeps its earlier terms afterwards, which is what `convokeBothClubs` expects.
  await friendlyMatchesService.acceptMatch(match.id, club.id, club.name);
  // The match stays accepted even if its convocations failed.
  const shortfalls = (await convokeBothClubs(match, club, user)).map(shortfallOf).filter(text => text !== undefined);
  showDoneExcept(shortfalls, 'Match confirmé', CONVOKED, 'Le match est accepté.');
  return true;
}

export async function decline(user: User, match: FriendlyMatch): Promise<boolean> {
  const question = { title: 'Refuser', message: 'Refuser cette proposition de match ?', confirm: 'Refuser' };
  // The right to act is checked first, so nobody is asked to confirm what would then be refused.
  // Saying no resolves to false and writes nothing.
  if (!mayAct(user) || !(await confirm({ ...question, destructive: true }))) return false;
  await friendlyMatchesService.declineMatch(match.id, clubIdOf(user));
  return true;
}

export async function counter(user: User, match: FriendlyMatch, terms: CounterProposalTerms): Promise<boolean> {
  if (!mayAct(user)) return false;
  const club = await readClubIdentity(user);
  // `terms` is spread first, so the ids and the name set here win over anything it might carry.
  await friendlyMatchesService.counterPropose({ ...terms, matchId: match.id, clubId: club.id, clubName: club.name });
  showDone('Contre-proposition envoyée', 'Le club adverse pourra accepter ou refuser votre nouvelle proposition.');
  return true;
}

export async function cancel(user: User, match: FriendlyMatch): Promise<boolean> {
  const clubId = clubIdOf(user);
  // Tells the other club why it can't cancel before any question is asked.
  if (!canCancel(match, clubId)) return refuse('Seul le club demandeur peut annuler.');
  // Once a match is accepted, players of both clubs may have been convoked, so the question says
  // who will be told. Before that there is nobody to mention.
  const isConfirmed = match.status === 'ACCEPTED';
  const follows = 'L’autre club et les joueurs convoqués des deux clubs sont prévenus.';
  const question = {
    title: 'Annuler le match',
    message: isConfirmed ? `Confirmer l’annulation ? ${follows}` : 'Confirmer l’annulation ?',
    cancel: 'Non',
    confirm: 'Oui',
  };
  if (!mayAct(user) || !(await confirm({ ...question, destructive: true }))) return false;
  await friendlyMatchesService.cancelMatch(match, clubId);
  return true;
}

/**
 * Convokes the players of the user's own club, with the user as organizer. Failures aren't caught
 * as they are for `accept`, so they reach the caller.
 */
export async function convokePlayers(user: User, match: FriendlyMatch): Promise<boolean> {
  if (!mayAct(user)) return false;
  const { state, minorsLeftOut = 0 } = await convokeOwnClub(match, await readClubIdentity(user), user);
  // Nothing was created, so this is reported as an error and not as a result. The text names the
  // category if the match has one, because the club may have players in others.
  if (state === 'empty')
    throw new Error(`Aucun joueur à convoquer ${match.category ? `en ${match.category}` : 'dans le club'}.`);
  // With 2 minors left out, the dialog says that players can answer and then names the shortfall.
  // With 0, the same sentence appears as a passing notice.
  const shortfall = minorsLeftOut > 0 ? [minorsLeftOutText(minorsLeftOut)] : [];
  showDoneExcept(shortfall, 'Convocation créée', ANSWERABLE, ANSWERABLE);
  return true;
}

export async function markAsPlayed(user: User, match: FriendlyMatch, onOpenProfile?: () => void): Promise<boolean> {
  // Either club may do this, whichever made the request.
  if (!concernsClub(match, clubIdOf(user))) return refuse('Seuls les deux clubs du match peuvent le marquer joué.');
  const question = { title: 'Match joué', message: 'Confirmer que ce match amical a bien eu lieu ?' };
  if (!mayAct(user) || !(await confirm({ ...question, confirm: 'Confirmer' }))) return false;
  await friendlyMatchesService.markPlayed(match.id);
  // The match is already stored, so this second question isn't awaited and its answer doesn't
  // change the result. The profile opens if the user agrees and the caller gave a way to open it.
  void confirm({
    title: 'Match enregistré',
    message: 'Pensez à mettre à jour vos stats saison sur votre profil pour booster votre Visibilité.',
    cancel: 'Plus tard',
    confirm: 'Mon profil',
  }).then(agreed => agreed && onOpenProfile?.());
  return true;
}
