/** The static catalog of a pole's destinations, and its filtering for one user. */
import type { IconName } from '@/design/iconNames';
import type { MainTabKey } from '@/navigation/mainTabs';

export interface NavItem {
  id: string;
  label: string;
  /** Under the icon of the tab bar, which otherwise shows the label. */
  shortLabel?: string;
  hint: string;
  icon: IconName;
  /** The main tab on which it lives. */
  tab?: MainTabKey;
  aiBadge?: boolean;
}

export interface NavFolder<Item = NavItem> {
  id: string;
  label: string;
  items: readonly Item[];
}

/** Returns the item as this user sees it, or undefined if they have no access. */
export type ItemResolver<Item, Resolved = Item> = (item: Item) => Resolved | undefined;

/**
 * Drops the items of disabled features. The others are copied, so that no caller can change the
 * catalog.
 */
export const whileEnabled =
  <Flag>(isEnabled: (flag: Flag) => boolean) =>
  <Item extends NavItem & { platformFlag?: Flag }>(item: Item): Item | undefined =>
    item.platformFlag === undefined || isEnabled(item.platformFlag) ? { ...item } : undefined;

export const resolveItems = <Item, Resolved>(items: readonly Item[], resolve: ItemResolver<Item, Resolved>) =>
  items.map(item => resolve(item)).filter(item => item !== undefined);

/** A folder with no items left is dropped. */
export const resolveFolders = <Item, Resolved>(
  folders: readonly NavFolder<Item>[],
  resolve: ItemResolver<Item, Resolved>,
): NavFolder<Resolved>[] =>
  folders
    .map(folder => ({ ...folder, items: resolveItems(folder.items, resolve) }))
    .filter(folder => folder.items.length > 0);

export const itemsOf = <Item>(folders: readonly NavFolder<Item>[]): Item[] => folders.flatMap(folder => folder.items);

export const findItem = <Item extends { id: string }>(items: readonly Item[], id: string): Item | undefined =>
  items.find(item => item.id === id);

/** The items with these ids in the ids' order, each once; an id without an item is skipped. */
export const pickItems = <Item extends { id: string }>(items: readonly Item[], ids: readonly string[]): Item[] =>
  resolveItems([...new Set(ids)], id => findItem(items, id));
