/*
 * Checks the club components by the text they show and by what they do when pressed, and checks
 * the title and scroll rules by their results. Tables hold the cases that differ only in input;
 * the tests with several steps render once and then change props or fire events on the same tree.
 */
import { act, fireEvent, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Animated, Image, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { clubFromFirestore } from '@/core/records/club';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { ClubThemeContext, DEFAULT_CLUB_THEME } from '../look/useClubTheme';
import { ClubActionRow } from './ClubActionRow';
import { ClubAvatar } from './ClubAvatar';
import { ClubBrandHeader } from './ClubBrandHeader';
import { ClubButton } from './ClubButton';
import { ClubEmptyState, ClubErrorState } from './ClubEmptyState';
import { ClubModalSurface } from './ClubModalSurface';
import { ClubPresenceBar } from './ClubPresenceBar';
import { ClubSegmentedControl } from './ClubSegmentedControl';
import { ClubSmartCard } from './ClubSmartCard';
import { sidesOf } from './matchCardRules';
import { useClubHeaderParallax } from './useClubHeaderParallax';

/**
 * Finds text that is hidden from accessibility too, and gives null rather than throwing, so it
 * also serves to check that a text is gone.
 */
const shownText = (text: string) => screen.queryByText(text, { includeHiddenElements: true });
/**
 * Replaces only the club in the default theme, so that a header finds a club of this name in its
 * context.
 */
const inClubNamed = (name: string, header: ReactElement) => (
  <ClubThemeContext value={{ ...DEFAULT_CLUB_THEME, club: clubFromFirestore('c', { name }) }}>
    {header}
  </ClubThemeContext>
);

// The letter is trimmed and capitalised, and an emoji counts as one letter although it takes two
// code units. A total of 0 must give 0%, not the result of a division by zero. For the header,
// `crestLabel` goes before the club's name, the subtitle serves where no club is provided, and an
// empty name ends in a question mark.
test.each<[string, () => ReactElement]>([
  ['É', () => <ClubAvatar label=" étoile" />],
  ['🦁', () => <ClubAvatar label="🦁 Lions" />],
  ['2/3 · 67%', () => <ClubPresenceBar present={2} total={3} />],
  ['2/0 · 0%', () => <ClubPresenceBar present={2} total={0} />],
  ['V', () => <ClubBrandHeader title="Matchs" subtitle="valserre" />],
  ['U', () => inClubNamed('Lyon', <ClubBrandHeader title="Matchs" crestLabel=" u13" />)],
  ['?', () => inClubNamed('', <ClubBrandHeader title="Matchs" />)],
])('"%s" is shown', (text, element) => {
  render(element());
  expect(shownText(text)).toBeTruthy();
});

test('the letter stands until the picture has arrived, and stays if it can’t be fetched', () => {
  const { rerender } = render(<ClubAvatar label="Lyon" uri="https://files.test/lyon.png" />);
  expect(shownText('L')).toBeTruthy();
  // The picture's events are called by hand, since the test fetches nothing.
  act(() => screen.UNSAFE_getByType(Image).props.onLoad());
  expect(shownText('L')).toBeNull();
  // The same avatar gets another address, so the first picture's success must not hide the letter
  // for the second.
  rerender(<ClubAvatar label="Lyon" uri="https://files.test/gone.png" />);
  act(() => screen.UNSAFE_getByType(Image).props.onError());
  expect(shownText('L')).toBeTruthy();
  expect(screen.UNSAFE_queryByType(Image)).toBeNull();
});

test.each<[string, (onPress?: () => void) => ReactElement]>([
  ['an empty state', onPress => <ClubEmptyState actionLabel="Créer" onAction={onPress} />],
  ['an error', onPress => <ClubErrorState onRetry={onPress} />],
  ['a row', onPress => <ClubActionRow label="Adhésions" onPress={onPress} />],
  ['a figure', onPress => <ClubSmartCard label="Équipes" value={0} onPress={onPress} />],
])('%s has a button only when it leads somewhere', (_, element) => {
  const onPress = jest.fn();
  render(element());
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(element(onPress));
  fireEvent.press(screen.getByRole('button'));
  // One call with no arguments: the press event must not be handed on to the callback.
  expect(onPress.mock.calls).toEqual([[]]);
});

// The segments have the role of tabs, so the only button found is the disabled one. Pressing the
// selected segment still reports its id.
test('a disabled button ignores a press, and a selected segment does not', async () => {
  const heard = jest.fn();
  const options = ['Jour', 'Mois'].map(label => ({ id: label.toLowerCase(), label }));
  render(
    <View>
      <ClubButton label="Créer" disabled onPress={heard} />
      <ClubSegmentedControl options={options} value="mois" onChange={heard} />
    </View>,
  );
  await userEvent.press(screen.getByRole('button'));
  await userEvent.press(screen.getByRole('tab', { selected: true }));
  expect(heard.mock.calls).toEqual([['mois']]);
});

// Pressing the backdrop only calls `onClose`; the sheet goes once its owner renders it with
// `visible` false.
test('the sheet asks to be closed from its backdrop, and goes when its owner says so', async () => {
  const onClose = jest.fn();
  const sheet = (visible: boolean) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <LocaleProvider>
        <ClubModalSurface title="Créer" visible={visible} onClose={onClose} />
      </LocaleProvider>
    </SafeAreaInsetsContext>
  );
  render(sheet(true));
  fireEvent.press(await screen.findByRole('button', { name: 'Fermer' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  await act(async () => screen.rerender(sheet(false)));
  expect(shownText('Créer')).toBeNull();
});

test.each([
  ['FC Nord VS. AS Sud', 'FC Nord', 'AS Sud'],
  ['A – B - U13', 'A', 'B'],
  ['Saint-Malo', 'Saint-Malo', 'Adversaire'],
])('"%s" is %s against %s', (title, home, away) => expect(sidesOf(title)).toEqual({ home, away }));

// At 40 points the scale and the shift are halfway along their 80 points: 1 - 0.12 / 2 = 0.94, and
// -3. Opacity runs over 100 points: 1 - 0.15 × 0.4 = 0.94. At 200 and at -30 the values are held
// at the ends.
test.each([
  [40, 0.94, -3, 0.94],
  [200, 0.88, -6, 0.85],
  [-30, 1, 0, 1],
])('scrolled %d points, the logo has the scale %d', (y, scale, translateY, opacity) => {
  const { scrollY, logoStyle } = renderHook(useClubHeaderParallax).result.current;
  scrollY.setValue(y);
  render(<Animated.View testID="logo" style={logoStyle} />);
  // Interpolation works in floating point, hence `closeTo`.
  expect(screen.getByTestId('logo').props.style).toMatchObject({
    opacity: expect.closeTo(opacity),
    transform: [{ translateY: expect.closeTo(translateY) }, { scale: expect.closeTo(scale) }],
  });
});
