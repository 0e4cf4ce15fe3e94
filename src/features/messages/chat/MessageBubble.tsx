/*
 * Draws one message with its time, its reactions and, on demand, a choice of emojis to react with.
 * The row tells whether a date, a name or extra space goes above, and comparing the sender with
 * the current user decides the side and the colours. The only state kept here is whether the
 * choice is open. A reaction leaves through onReact and shows once the message comes back with it.
 * The plain bubble also serves messages that are still on their way.
 */
import { useState } from 'react';
import { type PointerEvent, Pressable, StyleSheet, View } from 'react-native';
import { readableInk, withAlpha } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { READING_WIDTH } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { korvelHaptics } from '@/motion/haptics';
import type { ChatRow } from './chatRows';

/**
 * These are only the choices on offer. The badges come from the message's own reactions, so an
 * emoji that isn't listed here still shows once given.
 */
const EMOJIS = ['⚽', '🔥', '👏', '🎯', '💪'] as const;

interface BubbleProps {
  body: string;
  isOwn: boolean;
}

export function Bubble({ body, isOwn }: BubbleProps) {
  const { surface, border, text } = useThemeColors();
  // An own bubble is filled with the accent, so its ink is worked out from that colour. The
  // theme's text colour is meant for the surface behind other people's messages.
  const accent = useAccent();
  return (
    <View
      style={[
        styles.bubble,
        isOwn
          ? [styles.own, { backgroundColor: accent, borderColor: accent }]
          : [styles.others, { backgroundColor: surface, borderColor: border }],
      ]}
    >
      <KorvelText selectable style={{ maxWidth: READING_WIDTH, color: isOwn ? readableInk(accent) : text }}>
        {body}
      </KorvelText>
    </View>
  );
}

interface Props {
  row: ChatRow;
  currentUid: string;
  /** Above the first of an author's messages in a group. */
  author?: string;
  onReact: (messageId: string, emoji: string) => void;
}

/** The reactions to choose from show while a mouse is over the message, and after a press on it. */
function useChoosing() {
  const [isChoosing, setChoosing] = useState(false);
  // Touch and pen raise pointer events too. They are ignored here, so for them the choice opens by
  // a press and isn't closed when the finger leaves.
  const hover = (isOver: boolean) => (event: PointerEvent) =>
    event.nativeEvent.pointerType === 'mouse' && setChoosing(isOver);
  return {
    isChoosing,
    // Pressing the message again keeps the choice open. Without a mouse, it is picking an emoji
    // that closes it.
    open: () => setChoosing(true),
    close: () => setChoosing(false),
    hovered: { onPointerEnter: hover(true), onPointerLeave: hover(false) },
  };
}

export function MessageBubble({ row, currentUid, author, onReact }: Props) {
  // A new day also starts a turn, so in a group the name is repeated below the date even if the
  // same person goes on writing.
  const { message, startsDay, startsTurn } = row;
  const { id, body, sender_id, reactions = {}, created_at } = message;
  const accent = useAccent();
  const ink = useAccentInk();
  const { border } = useThemeColors();
  const isOwn = sender_id === currentUid;
  // An emoji that nobody has used has no entry, which counts as not used by this user.
  const isUsed = (emoji: string) => reactions[emoji]?.includes(currentUid) ?? false;
  const tint = { backgroundColor: withAlpha(accent, 0.13) };
  const { isChoosing, open, close, hovered } = useChoosing();
  // An emoji with an empty list gets no badge. For example, 🔥 with two uids and 👏 with none give a
  // single badge, "🔥 2". With one uid the badge shows the emoji alone, while its label still reads
  // out the count.
  const given = Object.entries(reactions).filter(([, uids]) => uids.length > 0);

  // Placed before the emojis in an own message and after them in another person's, so the emojis
  // sit at the edge to which the bubble is aligned.
  const time = (
    <KorvelText variant="caption" muted style={styles.time}>
      {formatDate(created_at, 'time')}
    </KorvelText>
  );
  return (
    <View style={startsTurn && styles.turn}>
      {startsDay && (
        <KorvelText variant="caption" muted style={styles.day}>
          {formatDate(created_at, 'longWeekday')}
        </KorvelText>
      )}
      <View {...hovered} style={[styles.message, isOwn ? styles.atRight : styles.atLeft]}>
        {author && startsTurn && !isOwn && (
          <KorvelText variant="caption" style={{ color: ink }}>
            {author}
          </KorvelText>
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityHint="Propose des réactions"
          aria-expanded={isChoosing}
          onPress={open}
          onLongPress={open}
          style={styles.pressable}
        >
          <Bubble body={body} isOwn={isOwn} />
        </Pressable>
        {given.length > 0 && (
          <View style={styles.line}>
            {given.map(([emoji, uids]) => (
              <Pressable
                key={emoji}
                accessibilityRole="button"
                accessibilityLabel={`${emoji} ${uids.length}`}
                aria-pressed={isUsed(emoji)}
                onPress={() => onReact(id, emoji)}
                style={styles.badgeTarget}
              >
                <View style={[styles.badge, { borderColor: border }, isUsed(emoji) && [tint, { borderColor: accent }]]}>
                  <KorvelText emoji style={styles.badgeText}>
                    {uids.length > 1 ? `${emoji} ${uids.length}` : emoji}
                  </KorvelText>
                </View>
              </Pressable>
            ))}
          </View>
        )}
        <View style={styles.line}>
          {isOwn && time}
          {isChoosing &&
            EMOJIS.map(emoji => (
              <Pressable
                key={emoji}
                accessibilityRole="button"
                accessibilityLabel={`Réagir ${emoji}`}
                aria-pressed={isUsed(emoji)}
                onPress={() => {
                  // Felt at the press itself, without waiting for the write that onReact starts.
                  korvelHaptics.press();
                  onReact(id, emoji);
                  close();
                }}
                style={styles.emojiTarget}
              >
                <KorvelText emoji style={[styles.emoji, isUsed(emoji) && [tint, styles.used]]}>
                  {emoji}
                </KorvelText>
              </Pressable>
            ))}
          {!isOwn && time}
        </View>
      </View>
    </View>
  );
}

/**
 * The height that a line of time, badges or emojis takes in the layout. If the touch target were
 * 44, each vertical margin would be (28 - 44) / 2 = -8, and the target would still take only 44 -
 * 16 = 28.
 */
const SLIM = 28;
/** A full touch target that overlaps the lines above and below, which can't be pressed. */
const overlapping = {
  justifyContent: 'center',
  height: TOUCH_TARGET,
  marginVertical: (SLIM - TOUCH_TARGET) / 2,
} as const;

/**
 * A line is at least as high as the emojis' share of the layout, so opening the choice doesn't
 * move the messages around it, unless the emojis wrap onto a second line.
 */
const styles = StyleSheet.create({
  turn: { marginTop: spacing.sm },
  day: { marginVertical: spacing.sm, textAlign: 'center' },
  message: { marginBottom: spacing.xs },
  atRight: { alignItems: 'flex-end' },
  atLeft: { alignItems: 'flex-start' },
  pressable: { maxWidth: '80%', borderRadius: radius.lg },
  bubble: {
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  own: { borderBottomRightRadius: spacing.xs },
  others: { borderBottomLeftRadius: spacing.xs },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: SLIM },
  badgeTarget: { ...overlapping, minWidth: TOUCH_TARGET, alignItems: 'center' },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 1, borderWidth: 1, borderRadius: radius.pill },
  badgeText: { fontSize: 13, lineHeight: 20 },
  emojiTarget: { ...overlapping, alignItems: 'center', width: TOUCH_TARGET },
  emoji: { width: SLIM, borderRadius: radius.pill, fontSize: 13, lineHeight: SLIM, textAlign: 'center' },
  /** Without it, iOS leaves a text's background square. */
  used: { overflow: 'hidden' },
  time: { marginHorizontal: spacing.xs, fontSize: 11 },
});
