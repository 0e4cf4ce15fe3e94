/*
 * Runs the catalog helpers together on one shared set of folders, checking what each combination
 * of features leaves visible, that results are copies, and how a list of ids is turned into items.
 */
import { itemsOf, type NavFolder, type NavItem, pickItems, resolveFolders, whileEnabled } from './navCatalog';

type Item = NavItem & { platformFlag?: 'shop' | 'mercato' };

/**
 * Without a flag the item is open whatever features are on.
 */
const item = (id: string, platformFlag?: Item['platformFlag']): Item => ({
  id,
  label: id,
  hint: '',
  icon: 'home',
  platformFlag,
});
const FOLDERS: NavFolder<Item>[] = [
  { id: 'sport', label: 'Sport', items: [item('teams'), item('recruitment', 'mercato'), item('video')] },
  { id: 'money', label: 'Argent', items: [item('shop', 'shop')] },
];
/**
 * Called with no arguments it turns every feature off, which leaves just 'teams' and 'video'.
 */
const resolvedWith = (...on: string[]) =>
  resolveFolders<Item, Item>(
    FOLDERS,
    whileEnabled((flag: string) => on.includes(flag)),
  );

// In the last case 'money' is absent rather than empty, because its only item is closed.
test.each([
  [['shop', 'mercato'], { sport: ['teams', 'recruitment', 'video'], money: ['shop'] }],
  [['shop'], { sport: ['teams', 'video'], money: ['shop'] }],
  [[], { sport: ['teams', 'video'] }],
])('with the features %j a person gets %j', (on, expected) => {
  const folders = resolvedWith(...on).map(folder => [folder.id, folder.items.map(({ id }) => id)]);
  expect(Object.fromEntries(folders)).toEqual(expected);
});

test('changing what was resolved leaves the catalog as it is', () => {
  for (const resolved of itemsOf(resolvedWith())) resolved.label = 'changed';
  expect(itemsOf(FOLDERS).map(({ label }) => label)).not.toContain('changed');
});

test('a list follows its ids, holds each once and skips what is closed', () => {
  // 'shop' is closed, the second 'video' is a repeat and 'unknown' has no item, so two of the five
  // ids remain.
  const picked = pickItems(itemsOf(resolvedWith()), ['video', 'shop', 'teams', 'video', 'unknown']);
  expect(picked.map(({ id }) => id)).toEqual(['video', 'teams']);
});
