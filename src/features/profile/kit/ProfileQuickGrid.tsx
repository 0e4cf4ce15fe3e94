/*
 * Hands the actions to the tile grid and, on a press, finds the pressed id in the same list and
 * runs its `onPress`; an action without one does nothing.
 */
import type { IconName } from '@/design/iconNames';
import { KorvelActionTiles } from '@/design/KorvelActionTiles';

export interface ProfileQuickAction {
  /** Unique within the grid. */
  id: string;
  label: string;
  icon: IconName;
  badge?: number;
  onPress?: () => void;
}

/** The shortcuts of a profile's home. */
export const ProfileQuickGrid = ({
  actions,
  compact,
}: {
  actions: readonly ProfileQuickAction[];
  compact?: boolean;
}) => (
  <KorvelActionTiles
    inset={false}
    compact={compact}
    items={actions}
    onPress={pressed => actions.find(({ id }) => id === pressed)?.onPress?.()}
  />
);
