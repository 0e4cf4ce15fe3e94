/*
 * Shows the reactions to one answer as chips with counts and lets the viewer toggle them. The
 * `reactions` prop maps a uid to a kind; the viewer's entry is taken out and replaced by what was
 * chosen here, if anything was, and the result feeds both the counts and the selected chip. A
 * press goes to the service, and the map it returns sets the local choice, so the counts follow
 * once the service has answered.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WEEKLY_REACTIONS, type WeeklyReaction, type WeeklyReactions } from '@/core/records/weeklyQuestion';
import { useCommand } from '@/core/useCommand';
import { Chip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { weeklyQuestionReactionsService } from '@/services/feed/weeklyQuestionReactionsService';
import { countReactions } from '@/services/feed/weeklyQuestionRules';
import type { FeedLook } from './feedLook';

/**
 * The `Record` type makes the compiler ask for an entry when a reaction kind is added.
 */
const CHIPS: Record<WeeklyReaction, { emoji: string; label: string }> = {
  like: { emoji: '👍', label: "J'aime" },
  fire: { emoji: '🔥', label: 'Feu' },
  clap: { emoji: '👏', label: 'Bravo' },
};

interface Props {
  questionId: string;
  responseUid: string;
  viewerUid: string;
  /** As the list has read them. */
  reactions: WeeklyReactions;
  look: FeedLook;
}

/** The three reactions to an answer: at most one for each viewer. */
export function WeeklyQuestionReactionBar({ questionId, responseUid, viewerUid, reactions, look }: Props) {
  const colors = useThemeColors();
  const { run, isBusy } = useCommand();
  // What the viewer has chosen here counts: a list that arrives afterwards may have been read before.
  const [own, setOwn] = useState<WeeklyReaction | 'none'>();
  // Taken out of the list first, so that an own choice of 'none' leaves no trace of what the list
  // still says.
  const { [viewerUid]: listed, ...others } = reactions;
  // `undefined` means nothing was chosen here yet, so the list decides. 'none' is a choice too and
  // must win: with `like` listed and 'none' chosen, the viewer isn't counted.
  const chosen = own ?? listed;
  const current: WeeklyReactions = chosen && chosen !== 'none' ? { ...others, [viewerUid]: chosen } : others;
  const counts = countReactions(current);
  const toggle = (kind: WeeklyReaction) =>
    run('Réaction impossible.', async () => {
      const to = await weeklyQuestionReactionsService.toggle(questionId, responseUid, viewerUid, kind);
      // A removed reaction has no entry in the returned map and is kept as 'none'; `undefined`
      // would let the old list bring it back.
      setOwn(to[viewerUid] ?? 'none');
    });
  return (
    <View style={styles.bar}>
      {WEEKLY_REACTIONS.map(kind => {
        const { emoji, label } = CHIPS[kind];
        const count = counts[kind];
        const isOwn = current[viewerUid] === kind;
        return (
          <Chip
            key={kind}
            role="checkbox"
            selected={isOwn}
            disabled={isBusy}
            accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
            onPress={() => toggle(kind)}
            pillStyle={[
              styles.pill,
              { backgroundColor: colors.surfaceMuted, borderColor: colors.borderMedium },
              isOwn && { backgroundColor: look.soft, borderColor: look.accent },
            ]}
          >
            <KorvelText emoji style={styles.emoji}>
              {emoji}
            </KorvelText>
            <KorvelText variant="caption" style={count > 0 && { fontWeight: '800', color: colors.text }}>
              {count > 0 ? count : label}
            </KorvelText>
          </Chip>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  pill: { flexDirection: 'row', gap: spacing.xs },
  emoji: { fontSize: 14, lineHeight: 20 },
});
