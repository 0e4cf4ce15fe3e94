/*
 * Checks which screen the tab resolver picks, by component name, over a table of tabs, roles and
 * lines. Two further tests give `lazyScreens` a loader whose first call rejects, and follow the
 * recovery by a press on the retry button and by a second prefetch.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { resolveMainTabScreen } from './resolveMainTabScreen';

// The rows pin the order of the decisions: a supporter on `sante` gets `RetiredRoleScreen` even
// for `messages`, while no role at all on the same line still gives `HomeScreen`.
test.each<[...Parameters<typeof resolveMainTabScreen>, string]>([
  ['home', undefined, 'sante', 'HomeScreen'],
  ['progression', undefined, 'amateur', 'RetiredRoleScreen'],
  ['home', 'agent', 'amateur', 'RetiredRoleScreen'],
  ['messages', 'supporter', 'sante', 'RetiredRoleScreen'],
  ['plus', 'supporter', 'supporter', 'SupporterClubsScreen'],
  ['messages', 'supporter', 'supporter', 'MessagesScreen'],
  ['profil', 'parent', 'supporter', 'SupporterProfileScreen'],
  ['profil', 'parent', 'parent', 'ProfilTabScreen'],
  ['recrutement', 'player', 'pro_player', 'ProPlayerSquadScreen'],
  ['feed', 'player', 'pro_club', 'PlayerSaisonScreen'],
  ['recrutement', 'player', 'woman', 'AmateurClubScreen'],
  ['recrutement', 'player', 'sponsor', 'MercatoScreen'],
  ['home', 'organizer', 'pro_staff', 'CoachPortalScreen'],
  ['feed', 'coach', 'amateur', 'SmartTacticsPortalScreen'],
  ['matchs', 'organizer', 'pro_staff', 'MatchsScreen'],
])('%s for %s on %s: %s', (tab, role, line, name) => {
  const Screen = resolveMainTabScreen(tab, role, line);
  expect(Screen.displayName ?? Screen.name).toBe(name);
});

const screens = { First: () => <Text>premier</Text>, Second: () => <Text>second</Text> };

test('screens that could not be fetched are tried again, and then all appear without a wait', async () => {
  const load = jest.fn(async () => screens).mockRejectedValueOnce(new Error('offline'));
  const { First, Second } = lazyScreens(load);

  render(<First />);
  fireEvent.press(await screen.findByText('Réessayer'));
  await screen.findByText('premier');
  render(<Second />);
  expect(screen.getByText('second')).toBeTruthy();
  // The rejected call and the retry make two; `Second` adds none, because both screens share one
  // loader.
  expect(load).toHaveBeenCalledTimes(2);
});

test('a screen that was fetched ahead appears without a wait, and a failure then is nobody’s concern', async () => {
  const load = jest.fn(async () => screens).mockRejectedValueOnce(new Error('offline'));
  const { First } = lazyScreens(load);
  // This call takes the rejection and must still resolve, or the test would stop here.
  await prefetchScreens([First]);
  // `Text` doesn't come from `lazyScreens`, so the list must tolerate ordinary components too.
  await prefetchScreens([Text, First]);
  render(<First />);
  expect(screen.getByText('premier')).toBeTruthy();
});
