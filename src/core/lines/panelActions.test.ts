/*
 * Checks the quick actions by role and line, mostly through the titles of the first three, which
 * show which texts a line or segment has replaced.
 */
import type { UserRole } from '../roles';
import { getRolePanelActions, getRolePanelActionsForLine } from './panelActions';
import type { PlayerSegment } from './playerSegment';
import type { ProductLine } from './productLines';

// The segment matters for players alone: a coach marked female gets the ordinary wording. A coach
// on pro_player keeps "Recrutement", since the professional titles belong to the other
// professional lines. Parents have no actions, so the joined text is empty.
test.each<[UserRole, ProductLine, PlayerSegment | undefined, string]>([
  ['player', 'woman', undefined, 'Mon CV joueuse, Mercato F, Pôle santé'],
  ['player', 'amateur', 'male', 'Mon CV en ligne, Mercato Amateur, Pôle santé'],
  ['player', 'pro_player', 'male', 'Mon CV en ligne, Candidater, Pôle santé'],
  ['player', 'pro_club', undefined, 'Mon CV en ligne, Candidater, Pôle santé'],
  ['coach', 'pro_staff', 'female', 'Calendrier équipe, Covoiturage, Mercato Pro'],
  ['coach', 'pro_player', undefined, 'Calendrier équipe, Covoiturage, Recrutement'],
  ['recruiter', 'pro', undefined, 'Mercato Pro, Scouting, Covoiturage'],
  ['parent', 'parent', undefined, ''],
])('the panel of a %s on %s (%s) begins with "%s"', (role, line, segment, titles) => {
  const actions = getRolePanelActionsForLine(role, line, segment).slice(0, 3);
  expect(actions.map(action => action.title).join(', ')).toBe(titles);
});

test("a woman's panel changes words only, and leaves everybody else's alone", () => {
  expect(getRolePanelActionsForLine('player', 'amateur', 'female').slice(0, 2)).toEqual([
    { icon: 'document', title: 'Mon CV joueuse', sub: 'Compléter et publier votre CV foot', accent: true },
    { icon: 'search', title: 'Mercato F', sub: 'Parcourir les annonces foot féminin' },
  ]);
  // Read after the women's panel was built, this shows that the rewording worked on copies and
  // left the shared table as it was.
  expect(getRolePanelActions('player')[0]?.title).toBe('Mon CV en ligne');
});
