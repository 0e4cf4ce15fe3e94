/*
 * Renders a small form inside a pushed screen or one of three sheets, tries the ways of leaving
 * it, and checks whether a dialog asks before typed text is dropped. `Form` reports an added line
 * through `useTypedForm` and a save through `noteWrite`, while `Opened` holds the open state, so a
 * frame goes away only once its `onClose` has run. The dialog and the back button are fakes, on a
 * device that is reset before each test. The last test does without `Opened` and switches tabs
 * instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Modal, Text } from 'react-native';
import { noteWrite } from '@/core/typedTexts';
import { useCommand } from '@/core/useCommand';
import { useTypedForm } from '@/core/useTypedForm';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { ScreenHeader } from '@/design/ScreenHeader';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { SheetClose } from '@/design/windows/SheetClose';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeDialogs } from '@/platform/dialog.fake';
import { resetDevice } from '@/platform/fakes';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import type { MainTabKey } from '../mainTabs';
import { AnimatedTabContent } from './AnimatedTabContent';
import { ScreenStack } from './ScreenStack';

beforeEach(() => {
  resetDevice();
  fakeMotionPreference.set(true);
});

function Form({ onSaved }: { onSaved?: () => void }) {
  const [text, setText] = useState('Milieu');
  const [hasLine, addLine] = useState(false);
  // Adding a line changes no field, so the form has to report it here. The flag stays true after a
  // save, since nothing sets it back.
  useTypedForm(hasLine);
  const { run } = useCommand();
  const save = () =>
    run('', async () => {
      // Noted before `onSaved`, which may close the frame, so the write is already known by then.
      noteWrite();
      onSaved?.();
    });
  return (
    <>
      <Field label="Bio" value={text} onChangeText={setText} />
      <Field label="Recherche" kind="search" />
      <KorvelButton label="Ajouter une ligne" onPress={() => addLine(true)} />
      <KorvelButton label="Enregistrer" onPress={save} />
    </>
  );
}

interface FrameProps {
  isOpen: boolean;
  onClose: () => void;
  children: ReactNode;
}

const Pushed = ({ isOpen, onClose, children }: FrameProps) => {
  const page = (
    <>
      <ScreenHeader title="CV" onBack={onClose} />
      {children}
    </>
  );
  return (
    <ScreenStack onBack={onClose} pushed={isOpen ? page : undefined}>
      <Text>Profil</Text>
    </ScreenStack>
  );
};
const Sheet = ({ isOpen, ...sheet }: FrameProps) => <ModalSheet visible={isOpen} {...sheet} />;
const Shell = ({ isOpen, ...shell }: FrameProps) => (
  <AnimatedModalShell visible={isOpen} closeLabel="Fermer" {...shell} />
);

/**
 * The button gets `onClose` directly instead of through the sheet, so this frame shows that such a
 * button asks too.
 */
const OwnHeader = ({ children, ...sheet }: FrameProps) => (
  <Sheet {...sheet}>
    <SheetClose label="Fermer" ink="white" onClose={sheet.onClose} />
    {children}
  </Sheet>
);

/**
 * Shared by the tests of this file, so one that reads the count clears it first.
 */
const onClosed = jest.fn();

/** Saving closes it, unless it `stays`. */
function Opened({ Frame, stays = false }: { Frame: typeof Sheet; stays?: boolean }) {
  const [isOpen, setOpen] = useState(true);
  function close() {
    onClosed();
    setOpen(false);
  }
  return (
    <Frame isOpen={isOpen} onClose={close}>
      <Form onSaved={stays ? undefined : close} />
    </Frame>
  );
}

/**
 * The form is rendered only inside an open frame, so finding its "Bio" field means that the frame
 * is open.
 */
const isOpen = () => screen.queryByLabelText('Bio') !== null;
const type = (text: string, label = 'Bio') => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The async `act` lets whatever waits for the answer run before the test goes on.
 */
const answer = (label: string) => act(async () => fakeDialogs.press(label));
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const backButton = () => act(() => void fakeBackButton.press());
/** On a phone the back button, in a browser Escape. */
const leaveWindow = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
/**
 * More than one element can be named "Fermer", so `place` picks one: 0 is the first, -1 the last.
 */
const pressClose = (place: number) => () =>
  void fireEvent.press(screen.getAllByRole('button', { name: 'Fermer' }).at(place) ?? screen.root);
const headerBack = () => void fireEvent.press(screen.getByRole('button', { name: 'Retour' }));

const open = (Frame: typeof Sheet, stays?: boolean) =>
  render(<Opened Frame={Frame} stays={stays} />, { wrapper: LocaleProvider });

it.each([
  ['the back button', Pushed, backButton],
  ['the arrow of the header', Pushed, headerBack],
  ['the back button or Escape over a sheet', Sheet, leaveWindow],
  ['the backdrop of a sheet', Sheet, pressClose(-1)],
  ['the close button of a sheet', Shell, pressClose(0)],
  ['the close button of a sheet with a header of its own', OwnHeader, pressClose(0)],
])('%s asks before it drops what was typed, and only then', async (_, Frame, leave) => {
  // Leaving twice without an answer must show one dialog, not two, and keep the form open.
  // "Continuer" doesn't settle the matter for good: the next attempt asks again, and "Abandonner"
  // then closes.
  open(Frame);
  type('Lyon', 'Recherche');
  type('Gardien');
  leave();
  leave();
  expect([fakeDialogs.shown.length, isOpen()]).toEqual([1, true]);
  await answer('Continuer');
  expect(screen.getByLabelText('Bio').props.value).toBe('Gardien');
  leave();
  await answer('Abandonner');
  expect(isOpen()).toBe(false);
});

it.each([
  ['nothing was typed', async () => type('Lyon', 'Recherche')],
  [
    'the text is again what it was',
    async () => {
      // "Milieu" is the text `Form` starts with, so the second change brings the field back to its
      // first value.
      type('Gardien');
      type('Milieu');
    },
  ],
  [
    'the text was saved',
    async () => {
      type('Gardien');
      await press('Enregistrer');
    },
  ],
])('nobody is asked when %s', async (_, before) => {
  // Stays open after a save, so that it is the back button that closes it in all three cases.
  open(Pushed, true);
  await before();
  backButton();
  expect([fakeDialogs.shown, isOpen()]).toEqual([[], false]);
});

test('a save that closes the form asks nothing, and a line that was added counts as typed', async () => {
  open(Pushed);
  await press('Ajouter une ligne');
  backButton();
  await answer('Continuer');
  await press('Enregistrer');
  // The one dialog is that of the back button; the save closed the form without adding another.
  expect([fakeDialogs.shown.length, isOpen()]).toEqual([1, false]);
});

it.each([
  ['stays open', true],
  ['closes', false],
])('who is asked while a save runs leaves once, whether the saved form %s', async (_, stays) => {
  open(Pushed, stays);
  onClosed.mockClear();
  type('Gardien');
  backButton();
  await press('Enregistrer');
  await answer('Abandonner');
  // If the save closes the form, the answer to the dialog still showing must not close it a second
  // time. If the form stays, the answer is what closes it. Both ways end with one call.
  expect([onClosed.mock.calls.length, isOpen()]).toEqual([1, false]);
});

test('a tab keeps what was typed in it, however many others are opened and whatever is saved there', async () => {
  const tab = (key: MainTabKey) => (
    <AnimatedTabContent activeTab={key}>
      <Form />
    </AnimatedTabContent>
  );
  const { rerender } = render(tab('home'), { wrapper: LocaleProvider });
  type('Gardien');
  // These tabs each save a form of their own, which must not make the text left in "home" count as
  // saved.
  for (const key of ['feed', 'shop', 'profil'] as const) {
    rerender(tab(key));
    await press('Enregistrer');
  }
  rerender(tab('home'));
  expect(screen.getByLabelText('Bio').props.value).toBe('Gardien');
  // Once saved, the text is no longer kept: leaving and coming back gives a new form, which starts
  // from "Milieu".
  await press('Enregistrer');
  rerender(tab('feed'));
  rerender(tab('home'));
  expect(screen.getByLabelText('Bio').props.value).toBe('Milieu');
});
