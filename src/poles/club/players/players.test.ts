/*
 * Pins down the texts of the players' pane with fixed inputs: the name given to a waiting entry,
 * the subtitle, the short position and the shirt number. The records are built by the app's own
 * readers and not by hand, so the tested functions get the shape they meet in use.
 */
import { userOf } from '@tests/people';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import { type Membership, membershipFromFirestore } from '@/core/records/membership';
import { clubJerseyLabel, clubPositionShort } from './footballLabels';
import { listPendingMembershipPlayers, resolveClubPlayersSubtitle } from './playersList';

/**
 * The uid comes after the spread so that it replaces the one from the built user.
 */
const person = (uid: string, display_name: string) => ({
  ...sanitizePublicUser(userOf('player', { display_name })),
  uid,
});
/**
 * `over` is spread last and can replace any default, as the name test does with `player_name`.
 */
const membership = (id: string, player_uid: string, status: string, over = {}): Membership =>
  membershipFromFirestore(id, { player_uid, status, requested_at: new Date(2026, 0, 1), team_id: 'u15', ...over });

const players = [person('lea', 'Léa Martin'), person('tom', 'Tom Petit'), person('eva', 'Eva Roux')];
it('names whoever waits by the card, else by the request', () => {
  // Makes a single pending request from "tom"; only the known people and the name on the request
  // vary.
  const names = (known: ReadonlyMap<string, (typeof players)[0]>, name?: string) =>
    listPendingMembershipPlayers({
      memberships: [membership('m', 'tom', 'pending', { player_name: name })],
      playersByUid: known,
    }).map(entry => entry.name);
  // Both names are present, and the one on the person's record wins.
  expect(names(new Map(players.map(one => [one.uid, one])), 'Autre')).toEqual(['Tom Petit']);
  // With nobody known, the request's name is trimmed, and a blank one ends in the general word.
  expect([names(new Map(), ' Tom '), names(new Map(), ' ')]).toEqual([['Tom'], ['Joueur']]);
});

// The triples are visible, pending and active. The case 3, 1, 9 shows that a waiting request keeps
// the active count out of the line.
it.each([
  [[0, 2, 0], '0 profil · 2 adhésions en attente'],
  [[3, 1, 9], '3 profils · 1 adhésion en attente'],
  [[1, 0, 12], '12 actifs · 1 affiché'],
  [[2, 0, 0], '2 profils'],
  [[0, 0, 0], 'Effectif & adhésions'],
])('sums up %j as "%s"', ([visibleCount = 0, pendingCount = 0, activeCount = 0], expected) => {
  expect(resolveClubPlayersSubtitle({ visibleCount, pendingCount, activeCount })).toBe(expected);
});

// Several cases guard the order of the patterns: "Milieu défensif" also fits the plain midfield
// and defence patterns, so MDC has to be tried before both. "Libéro" fits none and keeps its first
// letters.
it.each([
  ['Défenseur central', 'DC'],
  ['Milieu défensif', 'MDC'],
  ['Latéral gauche', 'DG'],
  ['Arrière droit', 'DD'],
  ['Ailier gauche', 'AG'],
  ['Avant-centre', 'ST'],
  ['Meneur de jeu', 'MOC'],
  ['Gardien', 'GK'],
  ['Libéro', 'LIB'],
  ['  ', undefined],
])('shortens the position "%s" to %s', (position, code) => expect(clubPositionShort(position)).toBe(code));

// NaN has its own case because rounding and clamping would pass it through and print "NaN".
it.each([
  [7.9, '7'],
  [150, '99'],
  [-3, '0'],
  [Number.NaN, '—'],
  [undefined, '—'],
])('prints the shirt %s as "%s"', (number, label) => expect(clubJerseyLabel(number)).toBe(label));
