import { fireEvent, render, screen } from '@testing-library/react-native';
import { userOf } from '@tests/people';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { BottomTabBar } from './BottomTabBar';

const mockPlayer = userOf('player');
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockPlayer }));

const openMenu = () => fireEvent.press(screen.getByRole('button', { name: 'Plus d’onglets' }));

test('the bar marks the active tab, counts unread conversations and reports every press', () => {
  const onTabPress = jest.fn();
  render(<BottomTabBar activeTab="home" onTabPress={onTabPress} unreadCount={12} />, { wrapper: LocaleProvider });
  expect(screen.getAllByRole('tab')).toHaveLength(5);
  fireEvent.press(screen.getByRole('tab', { name: 'Accueil', selected: true }));

  openMenu();
  expect(screen.getAllByText('9+')).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: 'Messages, 12 conversations non lues' }));
  expect(onTabPress.mock.calls).toEqual([['home'], ['messages']]);
  expect(screen.queryByText('Messages')).toBeNull();
});

test('the sheet closes for good when the tab changes from elsewhere', () => {
  const { rerender } = render(<BottomTabBar activeTab="home" onTabPress={jest.fn()} />, { wrapper: LocaleProvider });
  openMenu();
  expect(screen.getByText('Shop')).toBeTruthy();
  rerender(<BottomTabBar activeTab="shop" onTabPress={jest.fn()} />);
  expect(screen.getByRole('button', { name: 'Plus d’onglets', selected: true })).toBeTruthy();
  rerender(<BottomTabBar activeTab="home" onTabPress={jest.fn()} />);
  expect(screen.queryByText('Shop')).toBeNull();
});
