/*
 * Drives the whole sheet by its test ids, with `Holder` in the part of the screen that owns the
 * video. The pickers are fakes whose answers each test sets, `submit` is a mock that resolves,
 * rejects or waits, and messages are read from the kit's dialogs. Together the tests follow a clip
 * from picking to publishing, and the ways in which that can go wrong.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { told } from '@tests/session';
import { useState } from 'react';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakePickers } from '@/platform/pickers.fake';
import { ReelUploadSheet } from './ReelUploadSheet';

const kit = startKit();
const press = (id: string) => fireEvent.press(screen.getByTestId(`reels-upload-${id}`));

/**
 * Made anew before each test, so that calls don't carry over.
 */
let submit: jest.Mock<Promise<void>, [caption: string, theme: string]>;
/**
 * Set when `Holder` renders, so it can be used only after `render`. It lets a test open the sheet
 * again.
 */
let setVisible: (visible: boolean) => void;

/** As the reels hold it: closing forgets the video. */
function Holder() {
  const [visible, show] = useState(true);
  const [video, setVideo] = useState<string>();
  setVisible = show;
  // `uploading` stays false here, so protection against a second press has to come from the
  // sheet's own command.
  return (
    <ReelUploadSheet
      visible={visible}
      onClose={() => show(false)}
      onSubmit={submit}
      onVideoReady={({ uri }) => setVideo(uri)}
      onClearVideo={() => setVideo(undefined)}
      videoUri={video ?? null}
      uploading={false}
    />
  );
}

/**
 * The file must be set before the press, as the picker answers with it. Picking is asynchronous,
 * hence the wait for the caption field.
 */
async function pickAndDescribe(uri: string, caption: string) {
  fakePickers.file = { uri };
  press('pick-video');
  fireEvent.changeText(await screen.findByTestId('reels-upload-caption'), caption);
}

beforeEach(() => {
  submit = jest.fn().mockResolvedValue(undefined);
});

test('a clip is published with its caption and theme, and the sheet closes', async () => {
  render(<Holder />, { wrapper: LocaleProvider });
  // Two spaces are a typed text but an empty caption once trimmed.
  await pickAndDescribe('file:///a.mp4', '  ');
  press('submit');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Ajoutez une courte description.'));
  expect(submit).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByTestId('reels-upload-caption'), ' Lucarne ');
  press('theme-motivation');
  // Two presses in a row must lead to a single call.
  press('submit');
  press('submit');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Envoyé pour validation'));
  expect(submit.mock.calls).toEqual([['Lucarne', 'motivation']]);
  expect(screen.queryByTestId('reels-upload-compose')).toBeNull();
});

test('after a failure everything is still there', async () => {
  submit.mockRejectedValue(new Error('Pas de connexion.'));
  render(<Holder />, { wrapper: LocaleProvider });
  await pickAndDescribe('file:///a.mp4', 'Lucarne');
  press('submit');
  await told('Erreur', 'Pas de connexion.');
  expect(screen.getByTestId('reels-upload-caption').props.value).toBe('Lucarne');
});

test('an upload that ends late leaves the next one alone', async () => {
  // Lets the test decide when the first upload ends.
  let finish = () => {};
  submit.mockReturnValue(
    new Promise(resolve => {
      finish = resolve;
    }),
  );
  render(<Holder />, { wrapper: LocaleProvider });
  await pickAndDescribe('file:///first.mp4', 'Première');
  press('submit');
  press('close');
  // The sheet has to be seen closed before it opens again, since only that change starts a fresh
  // form.
  await waitFor(() => expect(screen.queryByTestId('reels-upload-compose')).not.toBeOnTheScreen());
  act(() => setVisible(true));
  await pickAndDescribe('file:///second.mp4', 'Deuxième');
  await act(async () => finish());
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Envoyé pour validation'));
  expect(screen.getByTestId('reels-upload-caption').props.value).toBe('Deuxième');
});

test('without the right to the camera nothing is filmed', async () => {
  fakePickers.camera = 'refused';
  render(<Holder />, { wrapper: LocaleProvider });
  press('shutter');
  await told('Permission requise', 'Autorisez la caméra pour filmer votre réel.');
  // After the refusal no picker may have been opened.
  expect(fakePickers.opened).toEqual([]);
});
