/*
 * Pins down which tabs each pair of line and role shows, and in which order. The lists are joined
 * with spaces and compared as text, so a tab that has moved fails just like a missing one. The
 * last table tests the insertion of the feed on its own.
 */
import { userOf } from '@tests/people';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { ProductLine } from '../lines/productLines';
import type { UserRole } from '../roles';
import { getVisibleMainTabs, injectCommunityFeedTab } from './visibleTabs';

const OF_PLAYERS = 'home matchs feed profil plus progression recrutement reels messages covoiturage shop';

// Some neighbouring rows isolate the role: on `pro_staff` an organizer differs from a coach only
// by `feed`, and on `pro_club` a supporter differs from a parent in the same way.
test.each<[ProductLine, UserRole | undefined, string]>([
  ['sante', 'player', 'home profil'],
  ['pro_staff', 'agent', 'home profil'],
  ['amateur', undefined, OF_PLAYERS],
  ['amateur', 'club', 'home recrutement matchs messages profil feed covoiturage shop'],
  ['amateur', 'sponsor', 'home matchs feed messages profil covoiturage recrutement shop'],
  ['supporter', 'sponsor', 'home matchs feed plus reels profil'],
  ['sponsor', 'player', 'home matchs messages profil'],
  ['pro', 'sponsor', 'home matchs messages profil'],
  ['homme', 'player', OF_PLAYERS],
  ['pro_staff', 'organizer', 'home covoiturage matchs recrutement feed messages shop profil'],
  ['pro_staff', 'coach', 'home covoiturage matchs recrutement messages shop profil'],
  ['pro', 'club', 'home recrutement matchs messages profil covoiturage shop'],
  ['pro_club', 'supporter', 'home recrutement matchs feed messages profil'],
  ['pro_club', 'parent', 'home recrutement matchs messages profil'],
  ['parent', 'player', 'home recrutement matchs reels feed covoiturage messages profil'],
  ['woman', 'coach', 'home recrutement matchs reels feed messages profil'],
])('on %s a %s sees: %s', (line, role, tabs) => expect(getVisibleMainTabs(line, role).join(' ')).toBe(tabs));

test("a minor gets the family tab before the profile, on the players' lines only", () => {
  // The third argument carries the age. The table above leaves it out, so no family tab is
  // expected there.
  const minor = userOf('player', { profile: { age: 14 } });
  expect(getVisibleMainTabs('amateur', 'player', minor).join(' ')).toBe(OF_PLAYERS.replace('profil', 'famille profil'));
  expect(getVisibleMainTabs('supporter', 'player', minor)).not.toContain('famille');
  expect(getVisibleMainTabs('amateur', 'player', userOf('player'))).not.toContain('famille');
});

// The feed goes right after `reels`, else after `matchs`, else to the end. It is not added twice,
// nor for a sponsor or an unknown role. The input is frozen, so an insertion in place would throw
// instead of passing unnoticed.
test.each<[MainTabKey[], UserRole | undefined, string]>([
  [['reels', 'matchs', 'profil'], 'coach', 'reels feed matchs profil'],
  [['matchs', 'profil'], 'physio', 'matchs feed profil'],
  [['home', 'profil'], 'club', 'home profil feed'],
  [['feed', 'reels'], 'player', 'feed reels'],
  [['matchs'], 'sponsor', 'matchs'],
  [['matchs'], undefined, 'matchs'],
])('%j with the feed of a %s: %s', (tabs, role, expected) =>
  expect(injectCommunityFeedTab(Object.freeze(tabs), role).join(' ')).toBe(expected),
);
