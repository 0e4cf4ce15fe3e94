import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { READING_WIDTH } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';

/** A pole's colours for its assistant's conversation. */
export interface ChatLook {
  /** Fills the person's own bubbles, and the button that sends. */
  accent: string;
  /** For the assistant's bubbles, and the box to type in. */
  surface: string;
  border: string;
  text: string;
  textMuted: string;
  /** The accent as a text. */
  accentInk: string;
}

interface Props {
  look: ChatLook;
  isOwn?: boolean;
  /** Who speaks, above the text. */
  badge?: string;
  text?: string;
  /** Below the text, inside the bubble. */
  children?: ReactNode;
}

/** One message: the person's at the right, the assistant's at the left. */
export function ChatBubble({ look, isOwn = false, badge, text, children }: Props) {
  const fill = isOwn
    ? { backgroundColor: look.accent, borderColor: look.accent }
    : { backgroundColor: look.surface, borderColor: look.border };
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.reply, fill]}>
      {badge && !isOwn ? (
        <KorvelText variant="caption" style={[styles.badge, { color: look.accentInk }]}>
          {badge}
        </KorvelText>
      ) : null}
      {text ? (
        <KorvelText selectable style={{ maxWidth: READING_WIDTH, color: isOwn ? readableInk(look.accent) : look.text }}>
          <Formatted text={text} ink={isOwn ? readableInk(look.accent) : look.text} />
        </KorvelText>
      ) : null}
      {children}
    </View>
  );
}

/** Assistants mark what matters with asterisks, and list with dashes. */
function Formatted({ text, ink }: { text: string; ink: string }) {
  const [before = '', strong, ...rest] = text.split('**');
  const plain = before.replace(/^\s*[-*]\s/gm, '• ').replace(/^\*([^*\n]+)\*$/gm, '$1');
  if (strong === undefined) return plain;
  return (
    <>
      {plain}
      <KorvelText style={[styles.strong, { color: ink }]}>{strong}</KorvelText>
      <Formatted text={rest.join('**')} ink={ink} />
    </>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '92%',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  own: { alignSelf: 'flex-end', borderBottomRightRadius: 4 },
  reply: { alignSelf: 'flex-start', borderBottomLeftRadius: 4 },
  strong: { fontWeight: '700' },
  badge: { fontSize: 11, lineHeight: 14, fontWeight: '800' },
});
