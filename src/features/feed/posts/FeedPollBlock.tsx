/*
 * Shows a poll's options with their share of the votes, and takes a vote from those whose role
 * allows it. `pollResults` turns the post and the viewer's uid into the results; `PollOption`
 * draws one of them, within a radio button for voters and a plain view for the others. A vote goes
 * to the service and then to `onVoted`. This block keeps no counts of its own, so new ones show
 * when the parent passes in the updated poll.
 */
import { StyleSheet, View } from 'react-native';
import type { FeedPost } from '@/core/records/feedPost';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { type PollResult, pollResults } from '@/services/feed/pollRules';
import type { FeedLook } from '../feedLook';

interface Props {
  poll: FeedPost;
  viewer: User;
  look: FeedLook;
  /** The poll has another vote. */
  onVoted: () => Promise<void>;
}

/** The options of a poll with their votes. Whoever may not vote sees the results. */
export function FeedPollBlock({ poll, viewer: { uid, role }, look, onVoted }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const { run, isBusy } = useCommand();
  const mayVote = platformFeedService.canVoteAgentPoll(role);
  // `option` is the position in `pollResults`, counted from 0, and goes to the service unchanged,
  // so that order has to match the poll's options. Awaiting `onVoted` inside `run` makes it part
  // of the same command; a failed vote skips it.
  const vote = (option: number) =>
    run('Vote impossible.', async () => {
      await platformFeedService.votePoll(poll, uid, role, option);
      await onVoted();
    });
  return (
    <View role={mayVote ? 'radiogroup' : undefined} aria-label={poll.title} style={styles.options}>
      {pollResults(poll, uid).map((result, option) => {
        const style = [
          styles.option,
          result.isOwn
            ? { backgroundColor: look.soft, borderColor: accentInk(look.accent, colors) }
            : { borderColor: colors.border },
        ];
        // The position is part of the key because two options may have the same text: 'Oui' twice
        // gives '0 Oui' and '1 Oui'.
        const key = `${option} ${result.text}`;
        // `accessible` makes the text, share and votes one element for a screen reader, with no
        // role that would promise a press.
        if (!mayVote)
          return (
            <View key={key} accessible style={style}>
              <PollOption result={result} look={look} />
            </View>
          );
        return (
          <PressableSpring
            key={key}
            {...choiceTraits('radio', result.isOwn, () => vote(option))}
            disabled={isBusy}
            haptic
            style={style}
          >
            <PollOption result={result} look={look} />
          </PressableSpring>
        );
      })}
      {!mayVote && (
        <KorvelText variant="caption" muted style={styles.hint}>
          {t('feed.poll.agentsOnly')}
        </KorvelText>
      )}
    </View>
  );
}

function PollOption({ result, look }: { result: PollResult; look: FeedLook }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // `percent` is used as it comes, both as text and as the width of the bar: 40 gives '40%' and
  // fills two fifths of the track. The singular wording covers 0 and 1 votes, as in French.
  const { text, votes, percent } = result;
  return (
    <>
      <View style={styles.line}>
        <KorvelText style={[styles.text, { color: colors.text }]}>{text}</KorvelText>
        <KorvelText variant="caption" muted>
          {`${percent}% · ${t(votes < 2 ? 'feed.poll.vote' : 'feed.poll.votes', { n: votes })}`}
        </KorvelText>
      </View>
      <View aria-hidden style={[styles.track, { backgroundColor: colors.surfaceMuted }]}>
        <View style={[styles.bar, { width: `${percent}%`, backgroundColor: accentInk(look.accent, colors) }]} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  options: { gap: spacing.sm },
  option: {
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
  text: { flex: 1, fontWeight: '600' },
  track: { overflow: 'hidden', height: 4, borderRadius: radius.pill },
  bar: { height: '100%' },
  hint: { fontStyle: 'italic' },
});
