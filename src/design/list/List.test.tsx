/*
 * Runs `List` and `InlineList` through the same load states and tap shield cases, then checks what
 * is tested on `List` alone: sections, the pull and further pages. What is on screen is read as a
 * list of texts in tree order, so one comparison covers both content and position. Fake timers let
 * a test stop while the shield is up and then step past its end.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { RefreshControl, Text } from 'react-native';
import { loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { InlineList } from './InlineList';
import { List } from './List';
import type { ListSource } from './listParts';
import { SHIELD_MS, ShieldedCell } from './tapShield';

const READY = { loading: false, refresh: jest.fn() };
const FAILED = { ...READY, error: new Error('Pas de réseau') };
const PARTS = {
  keyOf: (name: string) => name,
  renderRow: (name: string) => <Text>{name}</Text>,
  loading: <Text>loading</Text>,
};
const EMPTY = <Text>empty</Text>;

/**
 * The empty `act` lets promises that are already settled, such as a first page, reach the screen
 * before the test looks at it.
 */
async function show(list: ReactElement) {
  render(list, { wrapper: LocaleProvider });
  await act(async () => {});
}

const texts = () => screen.queryAllByText(/\w/).map(({ props }) => props.children);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe.each([
  ['List', List],
  ['InlineList', InlineList],
])('%s', (_name, Shown) => {
  const list = (rows: string[], source: ListSource = READY) => (
    <Shown {...PARTS} source={source} rows={rows} empty={EMPTY} />
  );

  // A failed read without rows must not show "empty", since it doesn't tell whether there are any.
  // Rows that were already there stay, both below the banner and during a reload.
  test.each<[string, ListSource, string[], string[]]>([
    ['loading', { status: 'loading', reload: jest.fn() }, [], ['loading']],
    ['reloading', { ...READY, loading: true }, ['ana'], ['ana']],
    ['empty', READY, [], ['empty']],
    ['failed', FAILED, [], ['Erreur', 'Pas de réseau', 'Réessayer']],
    ['failed with rows', FAILED, ['ana'], ['Erreur', 'Pas de réseau', 'Réessayer', 'ana']],
  ])('%s', async (_state, source, rows, expected) => {
    await show(list(rows, source));
    expect(texts()).toEqual(expected);
  });

  // The header and footer are shielded cells too; those without text are left out here.
  const cells = () => screen.UNSAFE_getAllByType(ShieldedCell).filter(cell => within(cell).queryByText(/\w/));
  const covered = () =>
    cells()
      .filter(cell => within(cell).queryByTestId('tap-shield'))
      .map(cell => within(cell).getByText(/\w/).props.children);

  // When "bob" leaves, "eve" moves from index 1 + 1 to 1 and is covered, while "ana" stays at 0.
  // An inserted row is covered as well, because it lies where another one was. Appended rows take
  // free space, so a tap meant for something else can't hit them.
  test.each([
    ['a row leaves', ['ana', 'bob', 'eve'], ['ana', 'eve'], ['eve']],
    ['a row is inserted', ['ana', 'eve'], ['ana', 'bob', 'eve'], ['bob', 'eve']],
    ['rows are appended', ['ana'], ['ana', 'bob'], []],
    ['the first rows arrive', [], ['ana'], []],
  ])('covers what moves, for a moment, when %s', async (_change, before, after, expected) => {
    await show(list(before));
    screen.rerender(list(after));
    act(() => jest.advanceTimersByTime(250));
    expect(covered()).toEqual(expected);
    act(() => jest.advanceTimersByTime(SHIELD_MS));
    expect(covered()).toEqual([]);
  });

  // The first height, 200, has nothing to be compared with. Growing by 18 to 218 covers nothing;
  // shrinking by 58 to 160 pulls "eve" up under the finger.
  test('covers the rows below one that loses its buttons, but not below one that gains a line of text', async () => {
    await show(list(['ana', 'bob', 'eve']));
    const resize = (height: number) =>
      fireEvent(screen.getByText('bob'), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 300, height } } });
    resize(200);
    resize(218);
    expect(covered()).toEqual([]);
    resize(160);
    expect(covered()).toEqual(['eve']);
  });
});

// "U13" loses its heading along with its rows, while "U15" keeps its own because it has an
// `empty`. Three names in two columns also leave the last line half filled.
test('a section without rows is left out, unless it says what to show instead', async () => {
  const section = (key: string, rows: string[]) => ({ key, rows, heading: <Text>{key}</Text> });
  const sections = [section('U13', []), { ...section('U15', []), empty: EMPTY }, section('U17', ['ana', 'bob', 'eve'])];
  await show(<List {...PARTS} source={READY} sections={sections} columns={2} />);
  expect(texts()).toEqual(['U15', 'empty', 'U17', 'ana', 'bob', 'eve']);
});

test('a pull spins until the reload has ended', async () => {
  let end = () => {};
  const refresh = () => new Promise<void>(resolve => (end = resolve));
  await show(<List {...PARTS} source={{ loading: false, refresh }} rows={[]} empty={EMPTY} />);
  const pull = () => screen.UNSAFE_getByType(RefreshControl).props;
  // `void` keeps this `act` synchronous: given the promise, it would wait for a reload that ends
  // only when `end` is called.
  act(() => void pull().onRefresh());
  expect(pull().refreshing).toBe(true);
  await act(async () => end());
  expect(pull().refreshing).toBe(false);
});

/**
 * The only row of the first page is the club's name, so the texts show which inputs the pages
 * belong to.
 */
function Members({ club, next }: { club: string; next: RowPage<string>['next'] }) {
  const members = usePages(async (name: string) => ({ rows: [name], next }), club);
  return <List {...PARTS} source={members} rows={loadedValue(members)} empty={EMPTY} />;
}

test('a further page is read once, can be retried, and is dropped when the inputs change', async () => {
  // Replaced on each call that runs the mock's own implementation, so it answers the latest
  // pending read.
  let arrive = (_page: RowPage<string>) => {};
  const next = jest.fn((): Promise<RowPage<string>> => new Promise(resolve => (arrive = resolve)));
  const reachEnd = () => act(async () => fireEvent(screen.getByText(/lyon|paris/), 'endReached'));
  await show(<Members club="lyon" next={next} />);
  await screen.findByText('lyon');

  next.mockRejectedValueOnce(new Error('Pas de réseau'));
  await reachEnd();
  // The end is reached again after the failure, but a list with an error asks no more by itself.
  // The press then makes the second call, and the next `reachEnd` finds it still pending, so the
  // count stays at 2.
  await reachEnd();
  fireEvent.press(screen.getByText('Réessayer'));
  await reachEnd();
  expect(next).toHaveBeenCalledTimes(2);
  await act(async () => arrive({ rows: ['second'], next }));
  expect(texts()).toEqual(['lyon', 'second', 'Voir plus']);

  fireEvent.press(screen.getByText('Voir plus'));
  screen.rerender(<Members club="paris" next={next} />);
  // This answers the read begun for "lyon". If it were accepted, "third" would appear under
  // "paris", and "Voir plus" would go because this page has no `next`.
  await act(async () => arrive({ rows: ['third'] }));
  expect(texts()).toEqual(['paris', 'Voir plus']);
});
