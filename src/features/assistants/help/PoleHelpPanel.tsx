/*
 * Shows a pole's help in a modal with two tabs, a chat and a searchable list of questions. The
 * panel owns the messages and the chosen tab, while the list owns its search text and its open
 * categories. A question picked in either tab goes through `ask`, which appends it together with
 * its ready answer and brings the chat forward. No request is made: answers come from the entries
 * themselves. A destination in an answer closes the panel and then navigates.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { now } from '@/core/time';
import { Choices } from '@/design/Choices';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { SheetClose } from '@/design/windows/SheetClose';
import { LEGAL_CONTACT_EMAIL, WHOM_TO_WRITE } from '@/features/legal/legalMeta';
import { formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { ChatScroll } from '../chat/ChatScroll';
import { ChatSuggestions } from '../chat/ChatSuggestions';
import { CategoryAccordion } from './CategoryAccordion';
import { executePoleHelpNavigate } from './executePoleHelpNavigate';
import {
  getPoleHelpQuestionCount,
  getPoleHelpQuickSuggestions,
  groupPoleHelpEntriesByCategory,
  isOtherQuestionVisible,
  matchesHelpQuery,
  POLE_HELP_OTHER_QUESTION,
  type PoleHelpCategory,
  type PoleHelpContent,
  type PoleHelpEntry,
  type PoleHelpNavigate,
} from './helpQuestions';
import { type PoleHelpChatMessage, PoleHelpMessageBubble } from './PoleHelpMessageBubble';

interface Props {
  content: PoleHelpContent;
  usesBriefcaseIcon: boolean;
  onClose: () => void;
}

/**
 * `as const` keeps the ids as literals, from which Tab is derived; a tab added here extends that
 * type by itself.
 */
const TABS = [
  { id: 'chat', label: 'Chat' },
  { id: 'questions', label: 'Questions' },
] as const;
type Tab = (typeof TABS)[number]['id'];

/**
 * The default is evaluated on each call, so a call without an argument gives the current time.
 * `ask` passes its own date instead, so that the shown time and the message ids come from one
 * instant.
 */
export const formatChatTime = (date = now()): string => formatDate(date, 'time');

/** The help of a pole. Mounted when it opens, so that every opening starts afresh. */
export function PoleHelpPanel({ content, usesBriefcaseIcon, onClose }: Props) {
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  // A low window takes the tall variant of the modal, other windows the compact one.
  const isLow = useIsLowWindow();
  const actions = useTabNavigationActions();
  const [tab, setTab] = useState<Tab>('chat');
  // The initializer runs only on mount, so the welcome keeps its first text and time even if
  // `content` changes later. This first message is also what Conversation counts on to tell
  // whether something has been asked.
  const [messages, setMessages] = useState<PoleHelpChatMessage[]>(() => [
    { id: 'welcome', role: 'bot', text: content.welcome, time: formatChatTime() },
  ]);

  // Adds a question and its answer in one update, so the chat never shows one without the other.
  // Both tabs and the "other question" button use it.
  function ask(entry: PoleHelpEntry) {
    const at = now();
    const time = formatChatTime(at);
    // The time in milliseconds lets the same entry be asked again without a repeated key. An entry
    // 'x' asked at 1000 gives 'q-x-1000' for the question and 'a-x-1000' for the answer.
    const id = `${entry.id}-${at.getTime()}`;
    // A question picked in the list would otherwise be answered out of sight, in the other tab.
    setTab('chat');
    // The updater form builds on the latest messages, so two quick taps both keep their pair. Only
    // the answer gets `entry`, since its bubble is the one that offers the destination.
    setMessages(shown => [
      ...shown,
      { id: `q-${id}`, role: 'user', text: entry.question, time },
      { id: `a-${id}`, role: 'bot', text: entry.answer, entry, time },
    ]);
  }
  // Closes the panel first, so that it doesn't stay over the screen being opened. `actions` was
  // obtained during render and is still at hand after onClose.
  function navigate(to: PoleHelpNavigate) {
    onClose();
    executePoleHelpNavigate(to, actions);
  }

  // The foot keeps clear of the bottom inset but never has less padding than spacing.sm. It shows
  // the contact address, or whom to write to when there is none.
  return (
    <AnimatedModalShell
      visible
      onClose={onClose}
      variant={isLow ? 'tall' : 'compact'}
      handleOnly
      accessibilityLabel={content.title}
    >
      <View style={styles.head}>
        <View style={styles.fill}>
          <KorvelText variant="section" accessibilityRole="header">
            {content.title}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {getPoleHelpQuestionCount(content)} questions · réponses instantanées
          </KorvelText>
        </View>
        <SheetClose
          label="Fermer l’assistant"
          ink={colors.text}
          onClose={onClose}
          style={{ backgroundColor: colors.surface }}
        />
      </View>
      <View style={styles.tabs}>
        <Choices name="Aide" segmented options={TABS} chosen={tab} onChoose={setTab} />
      </View>
      {tab === 'chat' ? (
        <Conversation
          content={content}
          messages={messages}
          usesBriefcaseIcon={usesBriefcaseIcon}
          onAsk={ask}
          onNavigate={navigate}
        />
      ) : (
        <Questions content={content} onAsk={ask} />
      )}
      <KorvelText
        variant="caption"
        muted
        style={[styles.foot, { borderColor: colors.border, paddingBottom: Math.max(bottom, spacing.sm) }]}
      >
        Besoin d’aide ? {LEGAL_CONTACT_EMAIL || `Contactez ${WHOM_TO_WRITE}.`}
      </KorvelText>
    </AnimatedModalShell>
  );
}

interface ConversationProps extends Pick<Props, 'content' | 'usesBriefcaseIcon'> {
  /**
   * Oldest first, starting with the welcome.
   */
  messages: readonly PoleHelpChatMessage[];
  onAsk: (entry: PoleHelpEntry) => void;
  onNavigate: (to: PoleHelpNavigate) => void;
}

/**
 * Draws the messages and, until the first question, a strip of suggestions. It holds no state of
 * its own, so leaving the tab and coming back loses no message.
 */
function Conversation({ content, messages, usesBriefcaseIcon, onAsk, onNavigate }: ConversationProps) {
  const colors = useThemeColors();
  // One set of colours for both the bubbles and the suggestions, so that they match.
  const look = {
    accent: colors.brand,
    accentInk: accentInk(colors.brand, colors),
    surface: colors.surface,
    border: withAlpha(colors.brand, 0.3),
    text: colors.text,
    textMuted: colors.textMuted,
  };
  // The welcome alone makes the length 1, and the first `ask` makes it 3. From then on the
  // suggestions are gone and the scroll is told to follow the end; before that the chat stays at
  // its start.
  const hasAsked = messages.length > 1;
  // ChatSuggestions is given only the question texts and hands one back, so onSelect finds the
  // entry again by comparing texts.
  const suggestions = getPoleHelpQuickSuggestions(content);
  return (
    <>
      <ChatScroll followsEnd={hasAsked}>
        {messages.map((msg, index) => (
          <PoleHelpMessageBubble
            key={msg.id}
            msg={msg}
            // Only the first messages wait for their turn: later ones answer a tap.
            index={Math.min(index, 1)}
            look={look}
            usesBriefcaseIcon={usesBriefcaseIcon}
            onNavigate={onNavigate}
          />
        ))}
      </ChatScroll>
      {!hasAsked && (
        <View style={styles.suggestions}>
          <KorvelText variant="eyebrow" style={styles.inset}>
            Suggestions rapides
          </KorvelText>
          <ChatSuggestions
            look={look}
            texts={suggestions.map(({ question }) => question)}
            onSelect={text => suggestions.filter(({ question }) => question === text).forEach(onAsk)}
          />
        </View>
      )}
    </>
  );
}

/**
 * The list tab: a search field, the matching questions by category, and a way to ask something
 * else. It is unmounted while the chat is shown, so picking a question also resets the search and
 * the open categories.
 */
function Questions({ content, onAsk }: Pick<ConversationProps, 'content' | 'onAsk'>) {
  const colors = useThemeColors();
  const [query, setQuery] = useState('');
  // The navigation category starts open and the others folded. The function spares building a new
  // Set on each render.
  const [open, setOpen] = useState<ReadonlySet<PoleHelpCategory>>(() => new Set(['navigation']));
  const toggle = (category: PoleHelpCategory) =>
    setOpen(shown => {
      // State is copied rather than changed in place: React skips the update when it gets the same
      // Set back.
      const next = new Set(shown);
      // `delete` returns true when the category was there, which folds it; false means it was
      // folded, so it is added and opens.
      if (!next.delete(category)) next.add(category);
      return next;
    });
  // Filtered before grouping, so the count on each category covers only the matches. Searching
  // doesn't touch `open`: a folded category with matches stays folded and shows only its count.
  const groups = groupPoleHelpEntriesByCategory({
    entries: content.entries.filter(entry => matchesHelpQuery(entry, query)),
  });
  // Decided from the query alone, apart from the matches. The "nothing found" line appears only
  // when there is neither a group nor this button, so the two never show together.
  const hasOther = isOtherQuestionVisible(query);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.fill}
      contentContainerStyle={styles.questions}
    >
      <View style={styles.search}>
        <SearchBar embedded placeholder="Rechercher une question…" value={query} onChangeText={setQuery} />
      </View>
      {groups.map(group => (
        <CategoryAccordion
          key={group.category}
          group={group}
          open={open.has(group.category)}
          onToggle={() => toggle(group.category)}
          onSelect={onAsk}
        />
      ))}
      {hasOther && (
        <PressableSpring
          accessibilityRole="button"
          haptic
          onPress={() => onAsk(POLE_HELP_OTHER_QUESTION)}
          style={[styles.other, { borderColor: withAlpha(colors.brand, 0.5) }]}
        >
          <Icon name="mail" size={18} color={accentInk(colors.brand, colors)} />
          <View style={styles.fill}>
            <KorvelText variant="caption" style={{ color: colors.text }}>
              {POLE_HELP_OTHER_QUESTION.question}
            </KorvelText>
            <KorvelText variant="caption" muted>
              Contacter {WHOM_TO_WRITE}
            </KorvelText>
          </View>
          <Icon name="chevron-forward" size={14} color={colors.textMuted} />
        </PressableSpring>
      )}
      {groups.length === 0 && !hasOther && (
        <KorvelText muted style={styles.nothing}>
          Aucune question ne contient ces mots.
        </KorvelText>
      )}
    </ScrollView>
  );
}

/**
 * The blocks built on PAGE_COLUMN share one column. The strip of suggestions drops that column's
 * side padding, so its heading takes `inset` to get a margin back.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  tabs: { ...PAGE_COLUMN, paddingTop: spacing.sm },
  // The strip scrolls to the edges of the column.
  suggestions: { ...PAGE_COLUMN, paddingHorizontal: 0, gap: spacing.xs, paddingBottom: spacing.sm },
  inset: { paddingHorizontal: spacing.lg },
  questions: { ...PAGE_COLUMN, gap: spacing.sm, paddingTop: spacing.sm, paddingBottom: spacing.lg },
  search: { minHeight: TOUCH_TARGET },
  other: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.md,
  },
  nothing: { paddingVertical: spacing.lg, textAlign: 'center' },
  foot: {
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    textAlign: 'center',
  },
});
