/**
 * The catalog for one coach. Unavailable items stay visible, locked, so that the coach learns why.
 */

import {
  COACH_HOME_TOOLS,
  COACH_NAV_CATALOG,
  COACH_NAV_FOLDERS,
  COACH_SECONDARY_NAV_IDS,
  COACH_TOOL_GROUPS,
  type CoachNavFolder,
  type CoachNavItem,
  type CoachToolGroup,
} from '@/kits/coach/coachNavCatalog';
import { findItem, itemsOf, pickItems, resolveFolders, resolveItems } from '@/kits/shell/navCatalog';
import { coachVideoLockReason } from '@/services/clubMedia/videoNotices';

/**
 * Both rights are settled by the caller, so everything below is a pure function of this object and
 * the static catalog.
 */
export interface CoachNavAccess {
  canSmartTactics: boolean;
  canVideo: boolean;
}

/**
 * The reason is set together with locked: true, so a locked item can always say why it is closed.
 */
export interface ResolvedCoachNavItem extends CoachNavItem {
  locked: boolean;
  lockReason?: string;
}

/**
 * Video is checked first: an item that needs both rights and has neither gives the video reason.
 * Undefined means open.
 */
function lockReasonOf(item: CoachNavItem, { canSmartTactics, canVideo }: CoachNavAccess): string | undefined {
  if (item.requiresVideo && !canVideo) return coachVideoLockReason();
  return item.requiresSmartTactics && !canSmartTactics ? 'La tactique IA est réservée aux coachs.' : undefined;
}

/**
 * Takes the access first, so that one resolver serves items and folders alike. An item whose
 * lockMode is 'hide' resolves to undefined and is left out instead of being shown locked.
 */
const resolverFor =
  (access: CoachNavAccess) =>
  (item: CoachNavItem): ResolvedCoachNavItem | undefined => {
    const lockReason = lockReasonOf(item, access);
    if (!lockReason) return { ...item, locked: false };
    return item.lockMode === 'hide' ? undefined : { ...item, locked: true, lockReason };
  };

export const resolveCoachNavCatalog = (access: CoachNavAccess): ResolvedCoachNavItem[] =>
  resolveItems(COACH_NAV_CATALOG, resolverFor(access));

export const resolveCoachNavFolders = (access: CoachNavAccess): CoachNavFolder<ResolvedCoachNavItem>[] =>
  resolveFolders(COACH_NAV_FOLDERS, resolverFor(access));

/** The tools under the labels of their tiles. */
export function resolveCoachMenuItems(access: CoachNavAccess): ResolvedCoachNavItem[] {
  // Starts from the resolved catalog, so each tile inherits its item's lock. A tool whose item is
  // hidden finds nothing there and gives no tile.
  const catalog = resolveCoachNavCatalog(access);
  return resolveItems(COACH_HOME_TOOLS, ({ id, label }) => {
    const item = findItem(catalog, id);
    return item && { ...item, label, shortLabel: label };
  });
}

/**
 * Picks from the resolved list rather than the raw catalog, so these items carry their locks too.
 */
export const resolveCoachMoreItems = (access: CoachNavAccess): ResolvedCoachNavItem[] =>
  pickItems(resolveCoachNavCatalog(access), COACH_SECONDARY_NAV_IDS);

/**
 * A group is dropped only when no tile is left in it. Locked tiles count, so a coach without
 * tactics still sees that tile in its group.
 */
export function resolveCoachToolGroups(access: CoachNavAccess): (CoachToolGroup & { items: ResolvedCoachNavItem[] })[] {
  const tools = resolveCoachMenuItems(access);
  return COACH_TOOL_GROUPS.map(group => ({ ...group, items: pickItems(tools, group.toolIds) })).filter(
    group => group.items.length > 0,
  );
}

/** Of the sidebar: the tabs of the bar without a heading, then the groups of the menu. */
export const resolveCoachSidebarFolders = (access: CoachNavAccess): CoachNavFolder<ResolvedCoachNavItem>[] => [
  { id: 'tabs', label: '', items: itemsOf(resolveCoachNavFolders(access)) },
  ...resolveCoachToolGroups(access),
];
