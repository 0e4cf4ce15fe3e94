/*
 * Checks which dashboard modules, hero texts, layout and access right come out for chosen pairs of
 * role and line. Each table row runs through the pure functions of `./dashboards`, so the cases
 * share no state and can run in any order. The module rows cover both stages of hiding, first by
 * role and then by line, and the choice of the full-width module. Stored roles that the tables
 * don't know are covered too.
 */
import { userOf } from '@tests/people';
import type { UserRole } from '../roles';
import {
  canAccessSponsorsModule,
  getDashboardFocusTabLabels,
  getDashboardLayoutKind,
  getDashboardMetaForLine,
  getDashboardQuickAccessLabel,
  getModulesForRoleAndLine,
  ROLE_DASHBOARD_META,
} from './dashboards';
import type { ProductLine } from './productLines';

// The coach loses sponsors to the line, the recruiter loses gestion to the role itself, and a
// player on pro_staff keeps all five because that line hides nothing from players. For a physio
// nothing remains, so there is no module to stretch.
test.each<[UserRole, ProductLine, string, string | undefined]>([
  ['player', 'amateur', 'recrutement matchs smart_tactics', 'recrutement'],
  ['player', 'pro_staff', 'recrutement matchs smart_tactics gestion sponsors', 'recrutement'],
  ['coach', 'pro_staff', 'smart_tactics gestion matchs recrutement', 'smart_tactics'],
  ['club', 'pro_club', 'recrutement smart_tactics gestion matchs', 'recrutement'],
  ['organizer', 'pro', 'matchs smart_tactics recrutement gestion', 'matchs'],
  ['recruiter', 'amateur', 'recrutement matchs smart_tactics sponsors', 'recrutement'],
  ['sponsor', 'sponsor', 'sponsors', 'sponsors'],
  ['sponsor', 'pro_club', 'sponsors recrutement matchs', 'sponsors'],
  ['supporter', 'supporter', 'matchs gestion', 'matchs'],
  ['parent', 'parent', 'gestion matchs', 'gestion'],
  ['physio', 'sante', '', undefined],
])('a %s on %s gets "%s" with %s across the width', (role, line, order, fullWidth) => {
  const modules = getModulesForRoleAndLine(role, line);
  expect([modules.order.join(' '), modules.fullWidthModuleId]).toEqual([order, fullWidth]);
});

// The hero texts fall back in two steps: a line without wording for the role leaves the role's own
// eyebrow, and a missing role takes the player's texts.
test.each<[UserRole | undefined, ProductLine, string, string]>([
  ['player', 'woman', 'COCKPIT JOUEUSE', 'Votre carrière en direct'],
  ['coach', 'amateur', 'BANC TECHNIQUE AMATEUR', 'Pilotez votre effectif'],
  ['club', 'amateur', 'QG CLUB', 'Votre structure sur Korvel'],
  ['organizer', 'pro_staff', 'ARÈNE PRO', 'Animez le territoire foot'],
  ['supporter', 'supporter', 'PÔLE SUPPORTER', 'KORVEL Supporter'],
  ['player', 'supporter', 'COCKPIT JOUEUR', 'Votre carrière en direct'],
  ['physio', 'sante', 'CABINET SANTÉ', 'Cabinet & rendez-vous'],
  [undefined, 'pro', 'COCKPIT JOUEUR', 'Votre carrière en direct'],
])('a %s on %s is greeted with %s', (role, line, eyebrow, title) =>
  expect(getDashboardMetaForLine(role, line)).toMatchObject({ eyebrow, title }),
);

test.each(['referee', 'constructor'])("the stored role %s gets the player's dashboard", stored => {
  const { role } = userOf('player', { role: stored });
  expect(getDashboardMetaForLine(role, 'amateur')).toEqual(ROLE_DASHBOARD_META.player);
  // The order is the player's full list of five, although a real player on amateur sees three: the
  // line's hidden modules are looked up under the stored role, which has no entry there.
  expect(getModulesForRoleAndLine(role, 'amateur').order).toEqual(ROLE_DASHBOARD_META.player.moduleOrder);
});

// The sponsor on supporter gets the player's words, since the layout is settled before the role's
// wording.
test.each<[ProductLine, UserRole, string, string, string, string]>([
  ['amateur', 'player', 'amateur_player', 'Mon jeu', 'Planning', 'Mon parcours'],
  ['supporter', 'sponsor', 'amateur_player', 'Mon jeu', 'Planning', 'Mon parcours'],
  ['pro_player', 'player', 'pro', 'Pilotage', 'Agenda', 'Outils métier'],
  ['sante', 'player', 'pro', 'Pilotage', 'Agenda', 'Outils métier'],
  ['sante', 'physio', 'pro', "Aujourd'hui", 'Agenda RDV', 'Pôle santé'],
  ['sponsor', 'sponsor', 'pro', 'Campagnes', 'Agenda', 'Sponsors'],
])('on %s a %s has the layout %s', (line, role, kind, priorities, calendar, quickAccess) => {
  expect(getDashboardLayoutKind(line, role)).toBe(kind);
  expect(getDashboardFocusTabLabels(line, role)).toEqual([
    { id: 'priorities', label: priorities },
    { id: 'calendar', label: calendar },
  ]);
  expect(getDashboardQuickAccessLabel(line, role)).toBe(quickAccess);
});

test.each<[ProductLine, UserRole, boolean]>([
  ['sponsor', 'sponsor', true],
  ['pro', 'sponsor', true],
  ['pro_staff', 'sponsor', true],
  ['pro_club', 'sponsor', false],
  ['sponsor', 'club', false],
])("on %s a %s opens the sponsors' module: %s", (line, role, opens) =>
  expect(canAccessSponsorsModule(line, role)).toBe(opens),
);
