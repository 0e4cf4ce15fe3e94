/*
 * Draws one player of the squad as a card with two separate press targets: the face, name and
 * insights call onOpen, and the chat button beside them runs onMessage. The row keeps no state of
 * its own. What it says comes from its props, so it can be shown and pressed before the insights
 * are there; their panel then simply stays out. Colours come from the coach's theme, the layout
 * from the styles at the end.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { CoachCircleIconButton } from '@/kits/coach/chrome/CoachCircleIconButton';
import { CoachText } from '@/kits/coach/components/CoachText';
import type { CoachPlayerInput } from '@/kits/coach/insights/coachPlayerInsights';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { SquadFace } from '@/kits/coach/squad/SquadFace';
import { PressableSpring } from '@/motion/PressableSpring';
import { CoachPlayerAiPanel } from './CoachPlayerAiPanel';

interface Props {
  player: PublicUser;
  jersey: number;
  /**
   * Adds a small document icon after the name. The text of the note isn't passed in.
   */
  hasNote: boolean;
  /** Undefined until they are loaded. */
  insights: CoachPlayerInput | undefined;
  onOpen: () => void;
  /**
   * Asynchronous, so the button hands it to run instead of calling it directly.
   */
  onMessage: () => Promise<void>;
}

/** A player with what the records say in two lines. The row opens the coach's note. */
export function SquadPlayerRow({ player, jersey, hasNote, insights, onOpen, onMessage }: Props) {
  const { surface, accentInk } = useCoachTokens();
  // The row drops the promise that run returns, so it neither waits for the message nor handles
  // its result.
  const { run } = useCommand();
  return (
    <View style={[styles.row, { backgroundColor: surface }]}>
      <PressableSpring accessibilityRole="button" haptic onPress={() => onOpen()} style={styles.main}>
        <SquadFace player={player} jersey={jersey} />
        <View style={styles.texts}>
          <View style={styles.name}>
            <CoachText variant="section" numberOfLines={2} style={styles.shrinks}>
              {player.display_name}
            </CoachText>
            {hasNote && <Icon name="document" size={14} color={accentInk} />}
          </View>
          {insights && <CoachPlayerAiPanel {...insights} compact />}
        </View>
      </PressableSpring>
      <CoachCircleIconButton icon="chat" accessibilityLabel="Message" onPress={() => void run({}, onMessage)} />
    </View>
  );
}

/**
 * The name may shrink and wrap to two lines, which keeps the icon after it inside the row. On the
 * web, minWidth 0 lets the text column get narrower than its content, so that the message button
 * keeps its room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.sm, borderRadius: radius.lg },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.lg,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrinks: { flexShrink: 1 },
});
