/*
 * Pins which role groups a sign-up offers for a product line and an optional preset role. Each
 * row's groups are flattened to text as id:roles, joined by spaces, so a row checks the order of
 * the groups and the roles left in them as well as their presence. An empty text means that
 * nothing is offered.
 */
import type { UserRole } from '../roles';
import type { ProductLine } from './productLines';
import { getSignupRoleGroups } from './signupGroups';

test.each<[ProductLine, UserRole | undefined, string]>([
  ['amateur', 'coach', 'player:player'],
  ['supporter', undefined, 'supporter:supporter'],
  ['pro_player', undefined, 'pro_player:player'],
  ['pro_club', undefined, 'structure:club'],
  ['pro_staff', undefined, 'coach:coach events:organizer'],
  ['sponsor', undefined, 'partner:sponsor'],
  ['pro', undefined, 'structure:club coach:coach pro_player:player events:organizer partner:sponsor'],
  ['homme', undefined, ''],
  ['parent', 'parent', ''],
  ['sante', undefined, ''],
  ['pro', 'player', 'pro_player:player'],
  ['pro', 'club', 'structure:club'],
  ['pro', 'sponsor', 'partner:sponsor'],
  ['pro', 'agent', ''],
  ['pro', 'parent', 'coach:coach events:organizer'],
  ['pro_staff', 'coach', 'coach:coach'],
  ['pro_staff', 'organizer', 'events:organizer'],
  ['pro_club', 'coach', ''],
  ['sponsor', 'player', ''],
  ['sponsor', 'coach', 'partner:sponsor'],
  ['sponsor', 'agent', 'partner:sponsor'],
])('a sign-up on %s with the preset %s offers "%s"', (line, preset, offered) => {
  // The preset can leave nothing: on pro_club the line leaves the club group, and a coach preset
  // then cuts that one away too.
  const groups = getSignupRoleGroups(line, preset);
  expect(groups.map(({ id, roles }) => `${id}:${roles.join()}`).join(' ')).toBe(offered);
});
