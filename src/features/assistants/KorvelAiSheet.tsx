/*
 * Shows the general AI coach in a tall sheet, in fixed dark player colours whatever theme is
 * active. `useAssistantChat` keeps the turns and calls `askKorvelAi` for each reply; the messages,
 * suggestions and input all work on that one chat object. While the conversation is empty, a
 * welcome block with ready-made prompts fills the scroll, and the first message replaces it. The
 * parent owns `visible`, so closing the sheet doesn't clear the chat.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { SheetClose } from '@/design/windows/SheetClose';
import { LivePulseDot } from '@/motion/LivePulseDot';
import type { ChatLook } from './chat/ChatBubble';
import { ChatInput } from './chat/ChatInput';
import { ChatMessages } from './chat/ChatMessages';
import { ChatScroll } from './chat/ChatScroll';
import { ChatSuggestions } from './chat/ChatSuggestions';
import { useAssistantChat } from './chat/useAssistantChat';
import { korvelAiChatHonestyHint } from './honestyCopy';
import { askKorvelAi } from './korvelAi';

const TITLE = 'Coach & Stratégie';

/**
 * Each prompt must begin with an emoji and one space, because the tap handler cuts off the first
 * run of non-space characters and the space after it. '⚽ Exercices pour progresser…' is sent as
 * 'Exercices pour progresser…', whereas a prompt without an emoji would lose its first word.
 */
const PROMPTS = [
  '💡 Comment améliorer ma VMA et mon explosivité ?',
  '📋 Conseils tactiques pour jouer contre un bloc bas',
  '🥗 Quelle routine de récupération après match ?',
  '⚽ Exercices pour progresser sur mon pied faible',
];

/**
 * Built once at module level, since it depends on constants and not on a hook. The styles below
 * read the same palette, so a change of palette has to cover both.
 */
const LOOK: ChatLook = {
  accent: PLAYER_DARK.accent,
  accentInk: accentInk(PLAYER_DARK.accent),
  surface: PLAYER_DARK.surface,
  border: PLAYER_DARK.border,
  text: PLAYER_DARK.text,
  textMuted: PLAYER_DARK.textMuted,
};

/** Mounted while it is closed too, so that the conversation and a late answer are there when it opens again. */
export function KorvelAiSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // The whole list of turns is sent, which lets the reply take account of what was said before;
  // the separate question argument isn't used. There is no catch here, so a failed request rejects
  // into `useAssistantChat`.
  const chat = useAssistantChat(async (_question, turns) => (await askKorvelAi(turns)).reply);
  // Decides two things at once: whether the welcome block is drawn, and whether the scroll follows
  // its end. With no messages the scroll doesn't follow, so the welcome reads from the top.
  const isEmpty = chat.messages.length === 0;
  return (
    <AnimatedModalShell
      visible={visible}
      onClose={onClose}
      variant="tall"
      handleOnly
      sheetBackgroundColor={PLAYER_DARK.bg}
      accessibilityLabel={TITLE}
    >
      <View style={styles.head}>
        <View style={styles.mark}>
          <Icon name="star-four-points" size={20} color={readableInk(LOOK.accent)} />
        </View>
        <View style={styles.fill}>
          <View style={styles.kicker}>
            <KorvelText variant="eyebrow" style={{ color: LOOK.accentInk }}>
              COPILOTE KORVEL
            </KorvelText>
            <LivePulseDot active size={6} color={LOOK.accent} />
          </View>
          <KorvelText variant="section" accessibilityRole="header" style={{ color: LOOK.text }}>
            {TITLE}
          </KorvelText>
        </View>
        <SheetClose label="Fermer l’assistant" ink={LOOK.text} onClose={onClose} style={styles.close} />
      </View>
      <KorvelText variant="caption" style={[styles.hint, { color: LOOK.textMuted }]}>
        {korvelAiChatHonestyHint()}
      </KorvelText>
      <ChatScroll followsEnd={!isEmpty}>
        {isEmpty && (
          <>
            <View style={[styles.mark, styles.greeting]}>
              <Icon name="chat" size={20} color={LOOK.accentInk} />
            </View>
            <KorvelText variant="section" style={{ color: LOOK.text }}>
              Comment puis-je t'aider aujourd'hui ?
            </KorvelText>
            <KorvelText style={{ color: LOOK.textMuted }}>
              Pose une question sur ton entraînement, ta tactique, ton équipe ou ta nutrition.
            </KorvelText>
            <ChatSuggestions
              stacked
              look={LOOK}
              texts={PROMPTS}
              // Without the emoji.
              onSelect={text => void chat.send(text.replace(/^\S+\s/, ''))}
            />
          </>
        )}
        <ChatMessages chat={chat} look={LOOK} badge="COACH IA" waiting="Analyse tactique en cours..." />
      </ChatScroll>
      <View style={{ paddingBottom: bottom }}>
        <ChatInput isKept chat={chat} look={LOOK} label="Pose ta question au coach IA..." />
      </View>
    </AnimatedModalShell>
  );
}

/**
 * `greeting` is applied after `mark` and relies on that order: it keeps the 40-point circle and
 * replaces only the background and the glow. The radius of 20 is half the width, which makes the
 * mark round.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: PLAYER_DARK.accent,
    boxShadow: `0 0 16px ${PLAYER_DARK.accentGlow}`,
  },
  greeting: { backgroundColor: PLAYER_DARK.surface, boxShadow: 'none' },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  hint: { ...PAGE_COLUMN, paddingTop: spacing.xs },
  close: { backgroundColor: PLAYER_DARK.surface },
});
