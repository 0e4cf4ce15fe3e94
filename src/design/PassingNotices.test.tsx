/*
 * Checks how long a passing notice stays, what holds it back and which of several places shows it.
 * The tests send notices through `showDone`, as the application does, and move the held clock with
 * `advance`. Expected times follow from `readingTime`: 3000 ms plus 60 ms for each character.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { advance, withHeldAnimations } from '@tests/animations';
import { Text, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { OnScreenWhen } from '@/motion/OnScreenWhen';
import { fakeForeground } from '@/platform/foreground.fake';
import { PassingNotices } from './PassingNotices';
import { ModalSheet } from './windows/ModalSheet';

withHeldAnimations();

const tell = (title: string, message?: string) => act(() => showDone(title, message));
/**
 * The texts on screen in order, title before message. The close button has only an accessibility
 * label, so it isn't among them.
 */
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children);

test('a notice goes by itself, a long one later, and the next one takes its place', () => {
  render(<PassingNotices />, { wrapper: LocaleProvider });
  tell('Enregistré');
  tell('Publié', 'Annonce visible par tous les membres du club.');
  expect(shown()).toEqual(['Publié', 'Annonce visible par tous les membres du club.']);
  // Title and message have 6 + 45 characters, which gives 6060 ms: still there at 5000, gone at
  // 7000. The first notice's timer would have ended at 3600, so this also shows that replacing a
  // notice cancels its timer.
  advance(5000);
  expect(shown()).toHaveLength(2);
  advance(2000);
  expect(shown()).toEqual([]);

  tell('Enregistré');
  // 10 characters give 3600 ms.
  advance(4000);
  expect(shown()).toEqual([]);
});

test('it can be closed, and waits for whoever is away or holds the pointer over it', () => {
  render(<PassingNotices />, { wrapper: LocaleProvider });
  tell('Enregistré');
  act(() => fakeForeground.set(false));
  // No timer runs in the background; on return, the full reading time starts again.
  advance(60_000);
  act(() => fakeForeground.set(true));
  const close = screen.getByRole('button', { name: 'Fermer' });
  // Focus holds the notice through the same handler as a pointer that enters it.
  fireEvent(close, 'focus');
  advance(60_000);
  expect(shown()).toEqual(['Enregistré']);
  fireEvent.press(close);
  expect(shown()).toEqual([]);
});

test('only the place in front shows it: in an open sheet, then above the bar, never in a hidden tab', () => {
  const application = (isOpen: boolean) => (
    <View>
      <PassingNotices />
      <View testID="shell">
        <PassingNotices />
        <OnScreenWhen shown={false}>
          <PassingNotices />
        </OnScreenWhen>
      </View>
      <ModalSheet visible={isOpen} onClose={() => undefined}>
        <Text>Feuille</Text>
      </ModalSheet>
    </View>
  );
  const inShell = () => within(screen.getByTestId('shell')).queryAllByText('Enregistré').length;
  const { rerender } = render(application(true), { wrapper: LocaleProvider });
  tell('Enregistré');
  // The first number counts the whole tree, the second only the shell: the one notice is outside
  // the shell while the sheet is open.
  expect([screen.getAllByText('Enregistré').length, inShell()]).toEqual([1, 0]);
  rerender(application(false));
  // Less than the 3600 ms of reading time, so the notice can't have expired yet.
  advance(1000);
  expect([screen.getAllByText('Enregistré').length, inShell()]).toEqual([1, 1]);
});
