/*
 * Draws a button in the shape of a search field, with an icon, the placeholder and, where there is
 * one, the keyboard shortcut. The placeholder is also the accessible name, so changing it changes
 * what screen readers announce.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace } from '../look/presidentTokens';
import { useSearchKey } from '../useSearchKey';
import { PresidentText } from './PresidentText';

interface Props {
  placeholder?: string;
  /**
   * Called without arguments: the press event is dropped on the way.
   */
  onPress: () => void;
}

/** Looks like a search field and opens the search. It takes no text, so getting the focus back does nothing. */
export const PresidentSearchField = ({ placeholder = 'Rechercher…', onPress }: Props) => {
  // Undefined without a command key or in a window narrower than 920, and the shortcut is then
  // left out. The hook follows the window's width, so a resize can add or remove it.
  const searchKey = useSearchKey();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={placeholder}
      haptic
      onPress={() => onPress()}
      style={styles.field}
    >
      <Icon name="search" size={16} color={PRESIDENT_TOKENS.muted} />
      <PresidentText muted numberOfLines={1} style={styles.text}>
        {placeholder}
      </PresidentText>
      {searchKey && (
        <PresidentText variant="caption" champagne style={styles.keys}>
          {searchKey}
        </PresidentText>
      )}
    </PressableSpring>
  );
};

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: presidentSpace.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: presidentSpace.md,
    paddingVertical: presidentSpace.sm,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.borderStrong,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.surfaceGlass,
  },
  text: { flex: 1 },
  keys: { letterSpacing: 0.8 },
});
