/*
 * Draws the sections of a player's profile as foldable cards and, on an editable page, lets them
 * be moved up and down. One table gives the ids, titles, icons and starting order; two lists in
 * state hold the current order and the folded ids. The caller supplies each body through
 * renderBlock, so the cards know nothing of its content. Presses in a card go back up as callbacks
 * that change those lists, and the next render follows from them.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { toggled } from '@/core/toggled';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { moveBlock } from './blockOrder';

/**
 * The order of the keys is the order in which the blocks first appear. `satisfies` checks every
 * icon name without widening the keys, so the id type below can be derived from them.
 */
const BLOCKS = {
  identity: ['Identité & galerie', 'person'],
  stats: ['Stats saison', 'trophy'],
  bio: ['Bio', 'document'],
  availability: ['Disponibilité', 'calendar'],
  videos: ['Highlights', 'videocam'],
  season: ['Saison & niveau', 'football'],
} as const satisfies Record<string, readonly [title: string, icon: IconName]>;

export type PlayerProfileBlockId = keyof typeof BLOCKS;
/**
 * Object.keys is typed as string[], hence the cast. It holds because BLOCKS is a constant whose
 * keys are exactly the ids, and string keys like these keep their insertion order.
 */
const FIRST_ORDER = Object.keys(BLOCKS) as PlayerProfileBlockId[];

interface Props {
  player: PublicUser;
  /**
   * Called for folded blocks too; their result just isn't mounted.
   */
  renderBlock: (id: PlayerProfileBlockId) => ReactNode;
  omitted?: readonly PlayerProfileBlockId[];
  /** The player's own page: the blocks can be moved. */
  editable?: boolean;
}

/** The chapters of a profile, which fold up. Their order lasts as long as the page. */
export function PlayerProfileBlocks({ player, renderBlock, omitted = [], editable = false }: Props) {
  // Holds the omitted ids as well. They are filtered out at render, so a change of `omitted` needs
  // no change here.
  const [order, setOrder] = useState<readonly PlayerProfileBlockId[]>(FIRST_ORDER);
  // Lists the folded blocks rather than the open ones, so the empty start means that everything is
  // open.
  const [collapsed, setCollapsed] = useState<readonly PlayerProfileBlockId[]>([]);
  // Both callbacks use the updater form, so quick presses in a row each build on the latest list.
  // The closing hint goes away once a bio exists, and a minor's version leaves out the Mercato.
  return (
    <>
      {order
        .filter(id => !omitted.includes(id))
        .map(id => (
          <Block
            key={id}
            id={id}
            isOpen={!collapsed.includes(id)}
            onToggle={() => setCollapsed(before => toggled(before, id))}
            onMove={editable ? by => setOrder(before => moveBlock(before, id, by)) : undefined}
          >
            {renderBlock(id)}
          </Block>
        ))}
      {editable && !player.profile.bio && (
        <KorvelText variant="caption" style={styles.hint}>
          {player.is_minor
            ? 'Complétez chaque bloc pour garder votre fiche à jour.'
            : 'Complétez chaque bloc pour maximiser votre visibilité Mercato.'}
        </KorvelText>
      )}
    </>
  );
}

interface BlockProps {
  id: PlayerProfileBlockId;
  isOpen: boolean;
  onToggle: () => void;
  /**
   * -1 moves the block up and 1 moves it down. Left undefined, the two move buttons aren't drawn.
   */
  onMove?: (by: 1 | -1) => void;
  children: ReactNode;
}

/**
 * Folding unmounts the body, so any state kept inside the children starts afresh when the block is
 * opened again. The move buttons sit next to the toggle, not inside it, so that pressing one
 * doesn't fold the block.
 */
function Block({ id, isOpen, onToggle, onMove, children }: BlockProps) {
  const { accentSoft, textMuted } = useThemeColors();
  const ink = useAccentInk();
  const [title, icon] = BLOCKS[id];
  return (
    <KorvelSurface variant="module">
      <View style={styles.head}>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={title}
          aria-expanded={isOpen}
          onPress={onToggle}
          style={styles.toggle}
        >
          <View style={[styles.plate, { backgroundColor: accentSoft }]}>
            <Icon name={icon} size={18} color={ink} />
          </View>
          <KorvelText variant="section" style={styles.title}>
            {title}
          </KorvelText>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={textMuted} />
        </PressableSpring>
        {onMove && (
          <>
            <MoveButton label={`Monter ${title}`} icon="chevron-up" onPress={() => onMove(-1)} />
            <MoveButton label={`Descendre ${title}`} icon="chevron-down" onPress={() => onMove(1)} />
          </>
        )}
      </View>
      {isOpen && <View style={styles.body}>{children}</View>}
    </KorvelSurface>
  );
}

/**
 * The visible disc is 28 wide, but the pressable around it has the full TOUCH_TARGET size.
 */
function MoveButton({ label, icon, onPress }: { label: string; icon: IconName; onPress: () => void }) {
  const { surfaceMuted } = useThemeColors();
  return (
    <PressableSpring accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.move}>
      <View style={[styles.moveDisc, { backgroundColor: surfaceMuted }]}>
        <Icon name={icon} size={14} />
      </View>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.xs },
  toggle: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
  },
  plate: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  title: { flex: 1 },
  move: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  moveDisc: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28, borderRadius: radius.pill },
  body: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
  hint: { textAlign: 'center' },
});
