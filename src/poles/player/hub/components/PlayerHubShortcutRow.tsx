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
  items: readonly PlayerHubShortcut[];
  accent: string;
}

export const PlayerHubShortcutRow = memo(({ items, accent }: Props) => (
  <View style={styles.row}>
    {items.map(({ id, label, icon, onPress }) => (
      <PressableSpring
        key={id}
        accessibilityRole="button"
        accessibilityLabel={label}
        haptic
        scaleTo={0.97}
        onPress={() => onPress()}
        style={styles.shortcut}
      >
        <Icon name={icon} size={18} color={accentInk(accent)} />
        <KorvelText variant="caption" numberOfLines={1} style={styles.label}>
          {label}
        </KorvelText>
      </PressableSpring>
    ))}
  </View>
));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  shortcut: {
    flexGrow: 1,
    flexBasis: '22%',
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
  label: { fontSize: 11, fontWeight: '800', color: PLAYER_DARK.text },
});
