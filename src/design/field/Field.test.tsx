import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { noteWrite, typedTexts } from '@/core/typedTexts';
import { useCommand } from '@/core/useCommand';
import { fakeKeyboard } from '@/platform/keyboard.fake';
import { KorvelButton } from '../KorvelButton';
import { distanceToShow } from '../page/fieldScroller';
import { ModalSheet } from '../windows/ModalSheet';
import { Field } from './Field';
import { useFieldErrors } from './useFieldErrors';

afterEach(fakeKeyboard.reset);

function Form({ onSave }: { onSave: () => void }) {
  const [club, setClub] = useState('');
  const [city, setCity] = useState('');
  const errors = useFieldErrors({ club: club ? undefined : 'Club requis', city: city ? undefined : 'Ville requise' });
  return (
    <>
      <Field label="Club" value={club} onChangeText={setClub} {...errors.at('club')} />
      <Field label="Ville" value={city} onChangeText={setCity} {...errors.at('city')} />
      <KorvelButton label="Envoyer" onPress={() => errors.check() && onSave()} />
    </>
  );
}

const alerts = () => screen.queryAllByRole('alert').map(({ props }) => props.children);
const send = () => fireEvent.press(screen.getByRole('button'));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('each refused submit focuses the first wrong field, and typing never moves the focus', () => {
  const focus = jest.mocked(TextInput.prototype.focus);
  const focused = () => focus.mock.contexts.map(input => (input as TextInput).props.accessibilityLabel);
  const onSave = jest.fn();
  render(<Form onSave={onSave} />);
  expect(alerts()).toEqual([]);
  send();
  send();
  expect([alerts(), focused()]).toEqual([
    ['Club requis', 'Ville requise'],
    ['Club', 'Club'],
  ]);
  type('Club', 'OL');
  expect([alerts(), focused().length]).toEqual([['Ville requise'], 2]);
  send();
  expect([focused().at(-1), onSave.mock.calls.length]).toEqual(['Ville', 0]);

  type('Ville', 'Lyon');
  send();
  type('Ville', ''); // a form that empties itself after saving is not wrong yet
  expect([alerts(), onSave.mock.calls.length]).toEqual([[], 1]);
});

function Post() {
  const [text, setText] = useState('');
  const { run } = useCommand();
  return (
    <>
      <Field label="Texte" maxLength={10} value={text} onChangeText={setText} />
      <Field label="Recherche" kind="search" />
      <KorvelButton label="Copier" onPress={() => run('', async () => undefined)} />
      <KorvelButton label="Publier" onPress={() => run('', async () => noteWrite())} />
    </>
  );
}

test('a pasted text is cut with a word, and counts as typed until a command has stored it', async () => {
  render(<Post />);
  type('Recherche', 'Lyon');
  expect(typedTexts().size).toBe(0);
  type('Texte', 'Match amical samedi');
  expect(screen.getByLabelText('Texte').props.value).toBe('Match amic');
  screen.getByText('Texte trop long : la suite a été coupée (10 caractères au plus).');
  type('Texte', 'Match');
  expect(screen.queryByText(/trop long/)).toBeNull();

  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
  await press('Copier');
  expect([...typedTexts().values()]).toEqual(['Match']);
  await press('Publier');
  expect(typedTexts().size).toBe(0);
  type('Texte', 'Match à');
  screen.unmount();
  expect(typedTexts().size).toBe(0);
});

test.each([
  ['in sight', 200, 80, 0],
  ['above', 40, 80, -76],
  ['below', 380, 80, 76],
  ['taller than the viewport', 300, 500, 184],
])('a field %s is scrolled to', (_, top, height, distance) => {
  expect(distanceToShow({ top, height }, { top: 100, height: 300 })).toBe(distance);
});

test('a sheet ends above the keyboard, even one that was up before it opened', () => {
  fakeKeyboard.moveTo(500);
  render(
    <ModalSheet visible onClose={jest.fn()}>
      <Text>Filtres</Text>
    </ModalSheet>,
  );
  const root = screen.getByTestId('above-keyboard');
  const layOut = (height: number) => fireEvent(root, 'layout', { nativeEvent: { layout: { height } } });
  layOut(844);
  expect(root).toHaveStyle({ paddingBottom: 344 });
  layOut(500); // a system that resizes the window itself
  expect(root).toHaveStyle({ paddingBottom: 0 });
  layOut(844);
  act(() => fakeKeyboard.moveTo(undefined));
  expect(root).toHaveStyle({ paddingBottom: 0 });
});
