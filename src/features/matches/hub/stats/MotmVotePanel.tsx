/*
 * Lets the user pick the best player from a radio group. hubNominees proposes the people,
 * useMvpVote turns them into candidates with votes and sends the choice, and Row draws one
 * candidate. The panel holds no state of its own: the selected row, the counts and the waiting
 * look all come from the hook.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventBox } from '@/kits/event/EventBox';
import { PressableSpring } from '@/motion/PressableSpring';
import { type Candidate, useMvpVote } from '../../centre/useMvpVote';
import { hubNominees } from './hubNominees';

/** Everybody who may open the match may vote for its best player, and change their mind. */
export function MotmVotePanel({ event, voterUid }: { event: TeamEvent; voterUid: string }) {
  const { t } = useTranslation();
  // The hook's third argument lists who came, then the rest of the line-up. A nominee's name may
  // be undefined there.
  const { candidates, isLoading, areVotesKnown, error, retry, isSending, vote } = useMvpVote(
    event,
    voterUid,
    hubNominees(event),
  );
  // This comes before the banner and the spinner, so without candidates neither of them shows.
  if (candidates.length === 0) return null;
  // Until the votes are known the count is an empty text rather than 0, which would read as a real
  // result. isSending disables all the rows together, so no second choice can be pressed while one
  // is on its way.
  return (
    <EventBox icon="trophy" title={t('pulse.motm.title')}>
      <KorvelText muted>{t('pulse.motm.subtitle')}</KorvelText>
      <ReadFailedBanner error={error} onRetry={retry} />
      {isLoading ? (
        <ActivityIndicator accessibilityLabel={t('common.loading')} />
      ) : (
        <View role="radiogroup" aria-label={t('pulse.motm.title')} style={styles.rows}>
          {candidates.map(candidate => (
            <Row
              key={candidate.uid}
              {...candidate}
              count={areVotesKnown ? `${candidate.votes} ${t('pulse.motm.votes')}` : ''}
              disabled={isSending}
              onPress={() => void vote(candidate)}
            />
          ))}
        </View>
      )}
    </EventBox>
  );
}

/**
 * Takes the candidate's fields spread as props, plus the count as a finished text.
 */
function Row(props: Candidate & { count: string; disabled: boolean; onPress: () => void }) {
  const { name, isMyVote, count, disabled, onPress } = props;
  const colors = useThemeColors();
  // Both looks set a border colour and the row has a border width of 1 either way, so choosing
  // changes the colours without moving the layout.
  const look = isMyVote
    ? { borderColor: colors.accent, backgroundColor: colors.accentSoft }
    : { borderColor: colors.border };
  // Filtering out an empty count keeps the spoken label to the name alone, without a trailing
  // comma.
  return (
    <PressableSpring
      {...choiceTraits('radio', isMyVote, onPress)}
      accessibilityLabel={[name, count].filter(Boolean).join(', ')}
      haptic
      disabled={disabled}
      style={[styles.row, look, disabled && styles.waiting]}
    >
      <KorvelText style={[styles.name, { color: colors.text }]}>{name}</KorvelText>
      <KorvelText variant="caption">{count}</KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm, marginTop: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  waiting: { opacity: 0.6 },
  name: { flex: 1, fontWeight: '700' },
});
