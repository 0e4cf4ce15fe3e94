/*
 * Lays out the hub's shortcuts as buttons with an icon above a label. The items are cut into two
 * halves, each a flex row of its own inside a wrapping row, so a lack of width breaks the line
 * between the halves and not inside one. The accent colours the icons, while the labels keep a
 * fixed text colour. The row is memoised, so it renders again when the items array or the accent
 * changes identity.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { JOUEUR_SURFACES } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

export interface PlayerHubShortcut {
  id: string;
  label: string;
  icon: IconName;
  onPress: () => void;
}

interface Props {
  /**
   * A caller that builds a new array on each render undoes the memo. The ids must be unique, since
   * they serve as keys, the first of each half also for the half itself.
   */
  items: readonly PlayerHubShortcut[];
  accent: string;
}

const Shortcut = ({ label, icon, onPress, accent }: PlayerHubShortcut & Pick<Props, 'accent'>) => (
  <PressableSpring
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic
    scaleTo={0.97}
    onPress={() => onPress()}
    style={styles.shortcut}
  >
    <Icon name={icon} size={18} color={accentInk(accent)} />
    <KorvelText variant="caption" style={styles.label}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/** One row. Where large text needs more room, the second half moves below the first. */
export const PlayerHubShortcutRow = memo(({ items, accent }: Props) => {
  // Rounded up, so an odd count puts the extra item in the first half: five items give three and
  // two.
  const middle = Math.ceil(items.length / 2);
  return (
    <View style={styles.row}>
      {[items.slice(0, middle), items.slice(middle)].map(half => (
        <View key={half[0]?.id} style={styles.half}>
          {half.map(item => (
            <Shortcut key={item.id} {...item} accent={accent} />
          ))}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  half: { flexGrow: 1, flexDirection: 'row', gap: spacing.sm },
  shortcut: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: TOUCH_TARGET + spacing.md,
    paddingHorizontal: 2,
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.md,
  },
  // As wide as the longest, so that all are alike.
  label: { minWidth: 56, fontSize: 11, fontWeight: '800', textAlign: 'center', color: PLAYER_DARK.text },
});
