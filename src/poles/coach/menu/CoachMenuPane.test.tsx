/*
 * Checks which headings the coach's menu shows for a short list of tools and for none.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { showInTab } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { resolveCoachMenuItems } from '../coachNavAccess';
import { CoachMenuPane } from './CoachMenuPane';

startKit();

const headers = () => screen.getAllByRole('header').map(header => header.props.children);

test('a group without tools is left out with its title', async () => {
  const items = resolveCoachMenuItems({ canSmartTactics: true, canVideo: true });
  await showInTab(<CoachMenuPane items={items.filter(({ id }) => id === 'forme' || id === 'match_center')} />);
  // Only the first group is drawn at once, so the headings of later groups have to be waited for.
  await waitFor(() => expect(headers()).toEqual(['Menu', 'Match', 'Performance']));
});

test('without any tool the menu says so, and keeps the account', async () => {
  await showInTab(<CoachMenuPane />);
  // Read without waiting: the empty state doesn't depend on the deferred part, while the account's
  // button below does.
  expect(headers()).toEqual(['Menu', 'Aucun outil']);
  expect(await screen.findByRole('button', { name: 'Profil' })).toBeTruthy();
});
