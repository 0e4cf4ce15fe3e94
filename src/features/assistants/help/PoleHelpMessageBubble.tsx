/*
 * Renders one message of the help chat: the bot's on the left beside a small avatar, the user's on
 * the right without one. The text goes into a ChatBubble and the time below it. When the message
 * carries an entry that has a destination, the bubble also holds a button, which passes that
 * destination to onNavigate; the navigation itself is left to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ChatBubble, type ChatLook } from '../chat/ChatBubble';
import type { PoleHelpEntry, PoleHelpNavigate } from './helpQuestions';
import { PoleHelpIcon } from './PoleHelpIcon';

export interface PoleHelpChatMessage {
  /**
   * Serves as the React key in the conversation, so it must be unique among the messages shown.
   */
  id: string;
  role: 'bot' | 'user';
  text: string;
  /** The question that the bot answers. */
  entry?: PoleHelpEntry;
  /** When it was sent, as it is shown. */
  time: string;
}

interface Props {
  msg: PoleHelpChatMessage;
  /**
   * Place in the entrance sequence, not necessarily in the conversation: the parent caps it so
   * that late messages don't wait.
   */
  index: number;
  /**
   * Colours for ChatBubble, built once by the parent and shared by the bubbles.
   */
  look: ChatLook;
  usesBriefcaseIcon: boolean;
  onNavigate: (to: PoleHelpNavigate) => void;
}

export function PoleHelpMessageBubble({ msg, index, look, usesBriefcaseIcon, onNavigate }: Props) {
  const colors = useThemeColors();
  const ink = accentInk(colors.brand, colors);
  const isOwn = msg.role === 'user';
  // Undefined for the welcome, for the user's own questions and for answers without a destination,
  // and then no button is drawn. An entry with a destination but no navigateLabel gets the label
  // 'Y aller'.
  const to = msg.entry?.navigate;
  return (
    <AnimatedEntrance kind="fadeUp" index={index} delayStep={40} style={isOwn ? styles.own : styles.bot}>
      {!isOwn && (
        <View style={[styles.avatar, { backgroundColor: colors.brandSoft }]}>
          <PoleHelpIcon usesBriefcaseIcon={usesBriefcaseIcon} size={12} color={ink} />
        </View>
      )}
      <View style={styles.message}>
        <ChatBubble look={look} isOwn={isOwn} text={msg.text}>
          {to && (
            <PressableSpring accessibilityRole="button" haptic onPress={() => onNavigate(to)} style={styles.target}>
              <View style={[styles.go, { backgroundColor: colors.brandSoft }]}>
                <KorvelText variant="caption" style={{ color: ink }}>
                  {msg.entry?.navigateLabel ?? 'Y aller'}
                </KorvelText>
                <Icon name="chevron-forward" size={14} color={ink} />
              </View>
            </PressableSpring>
          )}
        </ChatBubble>
        <KorvelText variant="caption" muted style={[styles.time, isOwn && styles.ownTime]}>
          {msg.time}
        </KorvelText>
      </View>
    </AnimatedEntrance>
  );
}

/**
 * The message may shrink, so that long text wraps beside the avatar instead of pushing past the
 * edge. The button's visible pill is 34 high at least, while the pressable around it keeps the
 * full touch height.
 */
const styles = StyleSheet.create({
  bot: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  own: { flexDirection: 'row', justifyContent: 'flex-end' },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 24, height: 24, marginTop: 6, borderRadius: 12 },
  message: { flexShrink: 1, gap: 2 },
  time: { fontSize: 11, lineHeight: 14 },
  ownTime: { textAlign: 'right' },
  target: { justifyContent: 'center', alignSelf: 'flex-start', minHeight: TOUCH_TARGET },
  go: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
});
