/*
 * Renders the shared controls and checks what a user meets: the face and colour of a text, which
 * buttons exist, and what a press does. Handlers are mocks or push to a list, and vibrations are
 * recorded by `fakeHaptics`. The tests share that record, so one that reads it has to reset it
 * first.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { fakeHaptics } from '@/platform/haptics.fake';
import { FeatureDisabledPanel } from './FeatureDisabledPanel';
import { ImmersivePoleHero } from './ImmersivePoleHero';
import { KorvelButton } from './KorvelButton';
import { KorvelErrorBanner } from './KorvelErrorBanner';
import { KorvelText, type KorvelTextProps } from './KorvelText';
import { ListEmptyPanel } from './ListEmptyPanel';
import { SearchBar } from './SearchBar';
import { colors } from './tokens';

// Rows with conflicting props show which one wins: accent over muted, inverse over muted, and a
// colour in `style` over accent. The caller's Courier gives way to an Inter face, and an emoji
// text names no face, which leaves the font to the system.
it.each<[KorvelTextProps, string | undefined, string]>([
  [{}, 'Inter_400Regular', colors.textSecondary],
  [{ accent: true, muted: true, style: { fontWeight: '800' } }, 'Inter_800ExtraBold', colors.accent],
  [{ variant: 'title', accent: true, style: [{ fontWeight: 'normal' }, { color: 'red' }] }, 'Inter_400Regular', 'red'],
  [
    { variant: 'caption', style: { fontFamily: 'Courier', fontWeight: 'medium' } },
    'Inter_600SemiBold',
    colors.textMuted,
  ],
  [{ variant: 'brand', inverse: true, muted: true }, 'Syne_700Bold', colors.brandInverse],
  [{ variant: 'title', emoji: true }, undefined, colors.text],
])('a text with %j is drawn in %s', (props, face, color) => {
  render(<KorvelText {...props}>But</KorvelText>);
  const { style } = screen.getByText('But').props;
  // The face already carries the weight, so no fontWeight may be left beside it.
  expect([style.fontFamily, style.color, style.fontWeight]).toEqual([face, color, undefined]);
});

it.each([
  [{}, 1, 1],
  [{ disabled: true }, 0, 0.55],
  [{ loading: true }, 0, 0.55],
])('a button with %j answers a press %d times, at opacity %d', (props, presses, opacity) => {
  fakeHaptics.reset();
  const onPress = jest.fn();
  render(<KorvelButton label="Envoyer" onPress={onPress} {...props} />);
  const button = screen.getByRole('button', { name: 'Envoyer' });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  // One vibration for a press that counts, and none for one that is refused.
  expect(fakeHaptics.played).toHaveLength(presses);
  expect(button).toHaveStyle({ opacity });
});

test('a banner offers only the controls that do something', () => {
  const { rerender } = render(<KorvelErrorBanner message="Hors ligne" actionLabel="Réessayer" />);
  expect(screen.queryByRole('button')).toBeNull();
  const calls: string[] = [];
  rerender(
    <KorvelErrorBanner
      message="Hors ligne"
      actionLabel="Réessayer"
      onAction={() => calls.push('action')}
      onDismiss={() => calls.push('dismiss')}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Réessayer' }));
  fireEvent.press(screen.getByRole('button', { name: 'Fermer' }));
  expect(calls).toEqual(['action', 'dismiss']);
});

test('a closed feature keeps its message under another title, and drops it when compact', () => {
  const message = 'La boutique Korvel est temporairement fermée.';
  const { rerender } = render(<FeatureDisabledPanel flag="shop" titleOverride="Inventaire" />);
  // Without `exact: false` this text would have to be the whole content of the panel.
  expect(screen.getByRole('summary')).toHaveTextContent(`Inventaire${message}`, { exact: false });
  rerender(<FeatureDisabledPanel flag="shop" compact />);
  expect(screen.getByText('Boutique indisponible')).toBeTruthy();
  expect(screen.queryByText(message)).toBeNull();
});

const press = () => undefined;
/**
 * Fails if a button holds no text or more than one, since `getByText` wants exactly one match.
 * Without buttons the list is empty.
 */
const buttonNames = () => screen.queryAllByRole('button').map(button => within(button).getByText(/./).props.children);

// In the last two rows the main call lacks its handler or its label, and the complete second call
// disappears with it.
it.each([
  [{ primaryLabel: 'Créer', onPrimaryPress: press }, ['Créer', 'Agenda']],
  [{ primaryLabel: 'Créer' }, []],
  [{ onPrimaryPress: press }, []],
])('a hero has a second call only beside a whole main one (%#)', (main, names) => {
  render(<ImmersivePoleHero kicker="Club" title="Matchs" secondaryLabel="Agenda" onSecondaryPress={press} {...main} />);
  expect(buttonNames()).toEqual(names);
});

test('an empty list may offer its quiet action alone, which is felt before it runs', () => {
  fakeHaptics.reset();
  // Returns a copy of the vibrations at the time of the call. Had the vibration come after the
  // handler, the list would be empty.
  const onPress = jest.fn(() => [...fakeHaptics.played]);
  render(<ListEmptyPanel icon="search" title="Rien" subtitle="Ici" secondaryCta={{ label: 'Effacer', onPress }} />);
  expect(buttonNames()).toEqual(['Effacer']);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveLastReturnedWith(['light']);
});

test('a search field hands on what is typed, and takes from the theme what its palette lacks', () => {
  const onChangeText = jest.fn();
  // `text: undefined` must count as missing. Simply spreading the palette over the theme would let
  // it erase the theme's colour.
  render(<SearchBar value="" onChangeText={onChangeText} palette={{ border: 'transparent', text: undefined }} />);
  const field = screen.getByPlaceholderText('Rechercher…');
  fireEvent.changeText(field, ' Lyon ');
  expect(onChangeText).toHaveBeenCalledWith(' Lyon ');
  expect(field).toHaveStyle({ borderColor: 'transparent', color: colors.text, backgroundColor: colors.surface });
});
