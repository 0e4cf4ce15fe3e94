/*
 * Drives the language setting through its real provider and picker, with a fake device store in
 * place of storage. The tests open the picker from the card form, then check the search, the notes
 * on partial translations, and a full switch of language.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { LanguageSettingControl } from './LanguageSettingControl';

/**
 * Queries instead of getting, so a closed picker gives an empty list and no error.
 */
const listed = (state = {}) => screen.queryAllByRole('radio', state).map(row => row.props.accessibilityLabel);
/**
 * The async `act` lets the promises behind a press settle, such as the fetch of the picker before
 * it opens.
 */
const press = (role: string, name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));
const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Rechercher une langue…'), text);

async function open() {
  render(<LanguageSettingControl variant="card" />, { wrapper: LocaleProvider });
  await press('button', /Langue de l’app/);
}

// Clears the stored language, which the next test would otherwise start in.
afterEach(() => fakeDeviceStore.reset());

test.each([
  ['  ', ['Français', 'English', 'Español', 'Deutsch', '한국어']],
  [' EN ', ['Français', 'English']],
  ['한국', ['한국어']],
  ['breton', []],
])('the search %j finds %j', async (text, names) => {
  await open();
  search(text);
  expect(listed()).toEqual(names);
});

test('every language but French is said to be partial', async () => {
  await open();
  expect(listed()).toHaveLength(5);
  expect(screen.getAllByText(/^Traduction partielle/)).toHaveLength(4);
  expect(screen.getByRole('radio', { name: 'Français' })).not.toHaveTextContent(/partielle/);
});

test('a choice switches the texts and is kept, and the search is still there afterwards', async () => {
  await open();
  expect(listed({ checked: true })).toEqual(['Français']);
  search('en');
  await press('radio', 'English');
  // No radios left means that the picker has closed.
  expect(listed()).toEqual([]);
  await screen.findByText('Interface and menus');
  expect(fakeDeviceStore.texts.get('korvel_locale_v1')).toBe('en');

  // The button now has to be found by its English name.
  await press('button', /App language/);
  expect([listed(), listed({ checked: true })]).toEqual([['Français', 'English'], ['English']]);
});
