/*
 * Draws a title bar whose title takes the free width and pushes a row of round controls to the
 * right edge. Each control goes through Action, which supplies the button role, the spoken label,
 * the press feedback and the larger touch area, while the child draws only what is seen. Colours
 * and the crest come from the club's theme, and the top padding from the header inset. The bar
 * holds no state: presses go straight to the callbacks of the caller.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { useHeaderInset } from '@/design/statusBarInset';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubAvatar } from '../components/ClubAvatar';
import { ClubText } from '../components/ClubText';
import { clubChrome, clubRadius, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTheme, useClubTokens } from '../look/useClubTheme';

/** The touch target is larger than the visible control. */
function Action({ label, onPress, children }: PropsWithChildren<{ label: string; onPress?: () => void }>) {
  // The wrapper around `onPress` calls the handler without the press event, and lets it be
  // undefined. The tokens hook sits inside the style prop but still runs on each render, so the
  // order of hooks holds.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      scaleTo={0.96}
      haptic
      onPress={() => onPress?.()}
      style={stylesOf(useClubTokens()).action}
    >
      {children}
    </PressableSpring>
  );
}

/**
 * Only `onOpenCopilot` decides whether its control exists. The other three controls are drawn with
 * or without a handler.
 */
interface Props {
  title: string;
  visible?: boolean;
  /**
   * Never shown in full: ClubAvatar takes its initial from it when there is no crest to show.
   */
  clubName?: string;
  onNotifications?: () => void;
  onSearch?: () => void;
  onProfile?: () => void;
  onOpenCopilot?: () => void;
}

/** The title bar above the pane of a wide window. */
export function ClubPageChrome({
  title,
  visible = true,
  clubName = 'Club',
  onNotifications,
  onSearch,
  onProfile,
  onOpenCopilot,
}: Props) {
  const { tokens, logoUrl } = useClubTheme();
  const styles = stylesOf(tokens);
  const paddingTop = useHeaderInset();
  // This return has to stay below the hooks. React needs the same hooks on each render, and
  // `visible` may change while the bar is mounted.
  if (!visible) return null;
  return (
    <View testID="club-page-chrome" style={[styles.bar, { paddingTop }]}>
      <View style={styles.column}>
        <ClubText accessibilityRole="header" variant="h3" numberOfLines={1} style={styles.title}>
          {title}
        </ClubText>
        {onOpenCopilot && (
          <Action label="Demander au copilote" onPress={onOpenCopilot}>
            <View style={[styles.face, styles.chip]}>
              <Icon name="chat" size={16} color={tokens.accentInk} />
              <ClubText variant="nav" style={styles.chipWord}>
                Copilote
              </ClubText>
            </View>
          </Action>
        )}
        <Action label="Rechercher" onPress={onSearch}>
          <View style={styles.face}>
            <Icon name="search" size={18} color={tokens.muted} />
          </View>
        </Action>
        <Action label="Notifications" onPress={onNotifications}>
          <View style={styles.face}>
            <Icon name="notifications" size={18} color={tokens.muted} />
          </View>
        </Action>
        <Action label="Profil club" onPress={onProfile}>
          <ClubAvatar isCrest label={clubName} uri={logoUrl} size={32} />
        </Action>
      </View>
    </View>
  );
}

/**
 * The height of a visible control and its least width: a lone icon gets a circle of 36, while the
 * copilot chip grows sideways with its word.
 */
const FACE = 36;
/**
 * Shared by the touch area and the face inside it. Without `as const`, 'center' would widen to
 * string, which the style types reject.
 */
const centred = { alignItems: 'center', justifyContent: 'center', borderRadius: clubRadius.pill } as const;

const stylesOf = clubStyles(tokens => ({
  bar: {
    justifyContent: 'center',
    minHeight: clubChrome.headerHeight,
    paddingBottom: clubSpace.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.border,
    backgroundColor: tokens.elevated,
  },
  column: {
    ...PAGE_COLUMN,
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.xs,
  },
  title: { flex: 1, fontSize: 18, lineHeight: 24 },
  action: { ...centred, minWidth: TOUCH_TARGET, height: TOUCH_TARGET },
  face: { ...centred, minWidth: FACE, height: FACE, borderWidth: StyleSheet.hairlineWidth, borderColor: tokens.border },
  chip: {
    flexDirection: 'row',
    gap: 6,
    marginRight: clubSpace.xs,
    paddingHorizontal: clubSpace.md,
    backgroundColor: tokens.accentSoft,
  },
  chipWord: { color: tokens.accentInk },
}));
