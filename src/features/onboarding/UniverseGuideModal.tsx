/*
 * Offers a sheet that leads a person to one of the universes open to them. Both tabs draw the same
 * filtered entries as cards: in the quiz a tap stores the entry as `answer` and swaps the cards
 * for `Result`, while in the list a tap confirms at once. Either way ends in `confirm`, which
 * closes the sheet and hands the universe's id to the caller. The guide itself enters nothing;
 * what a selection leads to is up to `onSelectPole`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { PressableSpring } from '@/motion/PressableSpring';
import { UNIVERSE_GUIDE_ENTRIES, type UniverseGuideEntry } from './universeGuide';
import { BUTTON_YELLOW, type ShowcasePole, UNIVERSE_ACCENT } from './universes';

interface Props {
  /** Those that the person may enter: the guide leads to no other. */
  poles: readonly ShowcasePole[];
  /**
   * Hiding the sheet doesn't reset it: the tab and the answer last as long as the component stays
   * mounted.
   */
  visible: boolean;
  onClose: () => void;
  /** Called right after `onClose`. */
  onSelectPole: (pole: ShowcasePole) => void;
}

/**
 * The quiz is a single question, so one answer is all the state it needs beside the tab.
 */
type Tab = 'quiz' | 'list';

interface CardProps {
  entry: UniverseGuideEntry;
  /** In place of the chevron. */
  action?: string;
  onPress: () => void;
}

/**
 * One card for both tabs. With `action`, as in the list, it gets a border in the universe's accent
 * and the words at its end; without it, as in the quiz, it keeps the neutral border and shows a
 * chevron, because a tap there leads on to the result.
 */
function EntryCard({ entry, action, onPress }: CardProps) {
  // The entry's id doubles as the universe's key, so an entry needs an id that `UNIVERSE_ACCENT`
  // knows.
  const accent = UNIVERSE_ACCENT[entry.id];
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={onPress}
      style={[styles.card, action !== undefined && { borderColor: withAlpha(accent, 0.25) }]}
    >
      <View style={[styles.mark, { backgroundColor: withAlpha(accent, 0.13) }]}>
        <Icon name={entry.icon} size={20} color={accentInk(accent)} />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section" style={styles.white}>
          {entry.label}
        </KorvelText>
        <KorvelText variant="caption" style={styles.muted}>
          {entry.roleDescription}
        </KorvelText>
      </View>
      {action ? (
        <KorvelText variant="caption" style={{ color: accentInk(accent) }}>
          {action}
        </KorvelText>
      ) : (
        <Icon name="chevron-forward" size={18} color="#A3A3A3" />
      )}
    </PressableSpring>
  );
}

interface ResultProps {
  entry: UniverseGuideEntry;
  onConfirm: () => void;
  /**
   * Clears the answer, which brings the question back.
   */
  onAgain: () => void;
}

/**
 * Shows the entry that the person tapped in the quiz. Nothing is scored: the heading is fixed
 * text, and the reason and highlights come from the entry itself. Highlights serve as their own
 * React keys, so they must differ within one entry. The confirm button is filled with the accent,
 * hence `readableInk` for its label, while icons on the dark card use `accentInk`.
 */
function Result({ entry, onConfirm, onAgain }: ResultProps) {
  const accent = UNIVERSE_ACCENT[entry.id];
  return (
    <View style={styles.result}>
      <KorvelText variant="eyebrow" style={styles.gold}>
        ⭐ RECOMMANDÉ POUR VOUS (100% MATCH)
      </KorvelText>
      <View style={styles.row}>
        <View style={[styles.mark, { backgroundColor: withAlpha(accent, 0.15) }]}>
          <Icon name={entry.icon} size={24} color={accentInk(accent)} />
        </View>
        <View style={styles.texts}>
          <KorvelText variant="title" style={styles.white}>
            {entry.label}
          </KorvelText>
          <KorvelText variant="caption" style={styles.muted}>
            {entry.matchReason}
          </KorvelText>
        </View>
      </View>
      {entry.highlights.map(highlight => (
        <View key={highlight} style={styles.row}>
          <Icon name="checkmark-circle" size={18} color={accentInk(accent)} />
          <KorvelText variant="caption" style={[styles.texts, styles.white]}>
            {highlight}
          </KorvelText>
        </View>
      ))}
      <PressableSpring
        accessibilityRole="button"
        haptic
        scaleTo={0.97}
        onPress={onConfirm}
        style={[styles.confirm, { backgroundColor: accent }]}
      >
        <KorvelText variant="caption" style={[styles.strong, { color: readableInk(accent) }]}>
          {`Ouvrir l'espace ${entry.label} →`}
        </KorvelText>
      </PressableSpring>
      <PressableSpring accessibilityRole="button" onPress={onAgain} style={styles.again}>
        <KorvelText variant="caption" style={styles.muted}>
          ← Choisir un autre profil
        </KorvelText>
      </PressableSpring>
    </View>
  );
}

/** Helps somebody find their universe, by one question or by the list. */
export function UniverseGuideModal({ poles, visible, onClose, onSelectPole }: Props) {
  // Keeps the order of `UNIVERSE_GUIDE_ENTRIES`, not that of `poles`, and a universe without an
  // entry gets no card. Everything below draws from this list, which is what keeps closed
  // universes out of both tabs.
  const entries = UNIVERSE_GUIDE_ENTRIES.filter(({ id }) => poles.includes(id));
  // Counts the filtered entries, so the number matches the cards in that tab: with three entries
  // left it reads "(3)".
  const tabs: Record<Tab, string> = { quiz: '🎯 Quiz Express', list: `📖 Tous les Pôles (${entries.length})` };
  const [tab, setTab] = useState<Tab>('quiz');
  // Undefined while the question is open. It holds the whole entry, so `Result` can be drawn
  // without another lookup.
  const [answer, setAnswer] = useState<UniverseGuideEntry>();
  // The sheet is told to close before the selection is reported, so a caller that moves to another
  // page on selection does so with the guide already dismissed. Used by the result's button and by
  // the cards of the list.
  const confirm = ({ id }: UniverseGuideEntry) => {
    onClose();
    onSelectPole(id);
  };
  return (
    <ModalSheet
      visible={visible}
      onClose={onClose}
      variant="sheet"
      accessibilityLabel="Quel pôle est fait pour vous ?"
      accessibilityCloseLabel="Fermer le guide"
    >
      <View style={styles.head}>
        <View style={styles.badge}>
          <KorvelText variant="eyebrow" style={styles.onGold}>
            ORIENTATION EXPRESS
          </KorvelText>
        </View>
        <KorvelText variant="title" role="heading" style={styles.white}>
          Quel pôle est fait pour vous ?
        </KorvelText>
        <KorvelText variant="caption" style={styles.muted}>
          Répondez en 1 clic pour être dirigé vers le bon univers
        </KorvelText>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel="Fermer le guide"
          onPress={onClose}
          style={styles.close}
        >
          <Icon name="close" size={20} color="#FFFFFF" />
        </PressableSpring>
      </View>
      <View role="tablist" style={styles.tabs}>
        {(['quiz', 'list'] as const).map(id => {
          const isActive = id === tab;
          return (
            <Chip
              key={id}
              role="tab"
              selected={isActive}
              onPress={() => {
                // A tap on the quiz tab starts the question afresh, even when that tab is already
                // active and `setTab` changes nothing. Moving to the list leaves the answer alone,
                // but the way back passes through here and clears it.
                setTab(id);
                if (id === 'quiz') setAnswer(undefined);
              }}
              style={styles.tab}
              pillStyle={isActive ? styles.activeTab : styles.idleTab}
            >
              <KorvelText variant="caption" numberOfLines={1} style={isActive ? styles.gold : styles.muted}>
                {tabs[id]}
              </KorvelText>
            </Chip>
          );
        })}
      </View>
      <FieldScroll showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.list}>
        {tab === 'quiz' && answer && (
          <Result entry={answer} onConfirm={() => confirm(answer)} onAgain={() => setAnswer(undefined)} />
        )}
        {tab === 'quiz' && !answer && (
          <>
            <KorvelText style={styles.white}>👉 Cliquez sur votre profil principal :</KorvelText>
            {entries.map(entry => (
              <EntryCard key={entry.id} entry={entry} onPress={() => setAnswer(entry)} />
            ))}
          </>
        )}
        {tab === 'list' &&
          entries.map(entry => (
            <EntryCard key={entry.id} entry={entry} action="Choisir →" onPress={() => confirm(entry)} />
          ))}
      </FieldScroll>
    </ModalSheet>
  );
}

/**
 * The head, the tabs and the list all spread `PAGE_COLUMN`, so that their edges line up; change
 * them together. The close button is positioned absolutely and takes no room in the head's column.
 * `scroll` may shrink, which lets a long list scroll inside the sheet while the head and the tabs
 * stay in view. `texts` has a `minWidth` of 0 so that long labels wrap beside the icon instead of
 * pushing the row wider.
 */
const styles = StyleSheet.create({
  head: { ...PAGE_COLUMN, gap: spacing.xs },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.pill,
    backgroundColor: BUTTON_YELLOW,
  },
  onGold: { color: '#000000' },
  gold: { color: BUTTON_YELLOW, fontWeight: '700' },
  white: { color: '#FFFFFF' },
  muted: { color: '#A9AFB8' },
  strong: { fontSize: 15, fontWeight: '800', textAlign: 'center' },
  close: {
    position: 'absolute',
    top: 0,
    right: spacing.md,
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  tabs: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm, paddingTop: spacing.md },
  tab: { flex: 1 },
  activeTab: { borderWidth: 1, borderColor: BUTTON_YELLOW, backgroundColor: withAlpha(BUTTON_YELLOW, 0.12) },
  idleTab: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.14)' },
  scroll: { flexShrink: 1 },
  list: { ...PAGE_COLUMN, gap: spacing.sm, paddingVertical: spacing.md },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.1)',
    borderRadius: radius.lg,
    backgroundColor: 'rgba(255,255,255,0.04)',
  },
  mark: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.pill },
  texts: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  result: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: withAlpha(BUTTON_YELLOW, 0.4),
    borderRadius: radius.xl,
    backgroundColor: 'rgba(255,255,255,0.04)',
  },
  confirm: { justifyContent: 'center', minHeight: 52, paddingHorizontal: spacing.lg, borderRadius: radius.pill },
  again: { alignItems: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET },
});
