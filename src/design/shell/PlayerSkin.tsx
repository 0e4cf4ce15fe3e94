/*
 * Gives a player's tab its dark backdrop and its header. The backdrop hands the page's identity
 * down through a provider, and the header takes the same kind of identity for its label and scene.
 * Both read the accent from the player's theme and their decorative components from a context, so
 * they must be rendered beneath whatever supplies those components.
 */
import { memo, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '../colour';
import { JoueurDecorContext } from '../joueurDecor';
import type { JoueurPageIdentity } from '../joueurIdentity';
import { useJoueurTheme } from '../joueurSession';
import { DOWNWARD, KorvelGradient } from '../KorvelGradient';
import { KorvelScreenCanvas } from '../KorvelScreenCanvas';
import { PAGE_COLUMN } from '../page/pageLayout';
import { PLAYER_DARK } from '../playerThemeColors';
import { spacing } from '../tokens';
import { type HeaderLook, HeaderRow, type HeaderTexts } from './HeaderRow';

/**
 * The tint fades from the top to black at 45% of the height, which is 360 points down an 800-point
 * tab, and the rest stays black.
 */
const WASH = {
  colors: [PLAYER_DARK.bgElevated, PLAYER_DARK.bg, PLAYER_DARK.bg],
  locations: [0, 0.45, 1],
  ...DOWNWARD,
} as const;

/** The dark background of a player's tab, with a bar of their accent down its left edge. */
export function PlayerSkin({ identity, children }: { identity: JoueurPageIdentity; children: ReactNode }) {
  const { JoueurIdentityProvider } = useContext(JoueurDecorContext);
  const { accent, shellBg } = useJoueurTheme();
  return (
    <KorvelScreenCanvas flat>
      <JoueurIdentityProvider identity={identity}>
        <View style={[styles.root, { backgroundColor: shellBg }]}>
          <KorvelGradient {...WASH} style={styles.wash} />
          <View style={[styles.accentBar, { backgroundColor: accent }]} />
          {children}
        </View>
      </JoueurIdentityProvider>
    </KorvelScreenCanvas>
  );
}

/**
 * The header's memo compares these by reference, so an element or identity built anew on each
 * render makes it render again.
 */
interface HeadProps extends HeaderTexts {
  identity: JoueurPageIdentity;
  caption: string;
  /** Above the plate. */
  back: ReactNode;
  right: ReactNode;
  footer?: ReactNode;
  showWorldScene: boolean;
  /** One line without the plate. */
  compact?: boolean;
}

/**
 * Called during a render and not at load, because it reads `styles`, which is defined further down
 * the module.
 */
const lookIn = (accent: string): HeaderLook => ({
  caption: { style: [styles.kicker, { color: accentInk(accent) }] },
  title: { style: styles.title },
  subtitle: { variant: 'caption', style: styles.subtitle },
});

/** Memoized: its tab renders it again with every switch, mostly to find that no back button is due. */
export const PlayerHead = memo((props: HeadProps) => {
  // What remains in `texts` is the title and the subtitle. The caption is taken out because the
  // plate rewrites it and the compact form drops it.
  const { identity, caption, back, right, footer, showWorldScene, compact, ...texts } = props;
  const { JoueurHudCorners, JoueurWorldScene } = useContext(JoueurDecorContext);
  const { accent } = useJoueurTheme();
  // Here the back button moves into the row's left slot, and the footer, scene and corners are
  // left out. The hooks above have already run, so switching forms doesn't change their order.
  if (compact)
    return (
      <View style={styles.compactHead}>
        <HeaderRow {...texts} left={back} right={right} look={lookIn(accent)} />
      </View>
    );

  // Must be falsy when there is neither a scene nor anything on the right: the row tests it, and
  // an empty fragment would still count as content and open an empty slot with its gap.
  const trailing = (showWorldScene || right) && (
    <>
      {showWorldScene && (
        <View style={styles.scene}>
          <JoueurWorldScene identity={identity} compact height={56} showBanner={false} />
        </View>
      )}
      {right}
    </>
  );
  return (
    <View style={styles.head}>
      {back ? <View style={styles.backRow}>{back}</View> : null}
      <View style={[styles.plate, { borderColor: accent }]}>
        <JoueurHudCorners color={accent} size={12} thickness={2} />
        <HeaderRow {...texts} caption={`▶ ${caption} · ${identity.hudLabel}`} right={trailing} look={lookIn(accent)} />
        {footer}
      </View>
    </View>
  );
});

/**
 * The head narrows its side padding and takes the same amount off its maximum width, so its
 * content stays in line with the page's on wide screens. With a limit of 700 and padding cut from
 * 20 to 12, it is 684 wide and still holds 660 of content. The wash and the accent bar ignore
 * touches, which reach what lies beneath them.
 */
const styles = StyleSheet.create({
  root: { flex: 1 },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  accentBar: { position: 'absolute', top: 0, bottom: 0, left: 0, zIndex: 3, width: 4, pointerEvents: 'none' },
  // With a page's margins, three chips wouldn't fit on a line of a phone 360 points wide.
  head: {
    ...PAGE_COLUMN,
    zIndex: 2,
    gap: spacing.sm,
    maxWidth: PAGE_COLUMN.maxWidth - 2 * (PAGE_COLUMN.paddingHorizontal - spacing.md),
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.md,
  },
  compactHead: { ...PAGE_COLUMN, zIndex: 2, paddingTop: spacing.sm, paddingBottom: spacing.xs },
  backRow: { flexDirection: 'row' },
  plate: {
    gap: spacing.md,
    padding: spacing.md,
    overflow: 'hidden',
    backgroundColor: PLAYER_DARK.surface,
    borderWidth: 1.5,
    borderRadius: 22,
  },
  kicker: { fontSize: 9, lineHeight: 14, fontWeight: '900', letterSpacing: 2 },
  title: { fontSize: 20, fontWeight: '900', letterSpacing: 0.4, textTransform: 'uppercase', color: PLAYER_DARK.text },
  subtitle: { lineHeight: 17, color: PLAYER_DARK.textMuted },
  scene: { width: 88, overflow: 'hidden' },
});
