/*
 * Shows a team's answers to a training as wrapping chips, with nothing to tap. Each answer is
 * looked up by `uid` at render, and `rosterAnswers` turns it into the dot's colour and the spoken
 * label, so both match the full roster.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { TeamEvent } from '@/core/records/teamEvent';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { userRsvp } from '@/services/events/eventRules';
import { CoachText } from '../components/CoachText';
import { useCoachTokens } from '../look/useCoachTheme';
import { rsvpDotColor, rsvpLabel } from './rosterAnswers';

interface Props {
  /**
   * The answers are enough here, so a caller can pass less than a whole event; who was invited
   * isn't shown.
   */
  event: Pick<TeamEvent, 'rsvps'>;
  teamMembers: readonly Pick<PublicUser, 'uid' | 'display_name'>[];
}

/** A coach whose club has no teams would get a chip for each of its members. */
const MOST_CHIPS = 30;

/** A chip for each player of the team, with the colour of the answer. */
export function TrainingRosterPreview({ event, teamMembers }: Props) {
  const { t } = useTranslation();
  const tokens = useCoachTokens();
  // An empty team leaves nothing on the screen, not even an empty row that would take up a gap.
  if (teamMembers.length === 0) return null;
  // With 34 members, 30 chips are drawn and "+ 4" follows; with exactly 30 there is no count.
  return (
    <View style={styles.chips}>
      {teamMembers.slice(0, MOST_CHIPS).map(({ uid, display_name }) => {
        // On the screen only the dot's colour tells the answer, so the label puts it in words for
        // a screen reader.
        const answer = userRsvp(event, uid);
        return (
          <View
            key={uid}
            accessible
            accessibilityLabel={`${display_name} : ${rsvpLabel(answer, t)}`}
            style={[styles.chip, { borderColor: tokens.border }]}
          >
            <View style={[styles.dot, { backgroundColor: rsvpDotColor(answer, tokens) }]} />
            <CoachText variant="caption" numberOfLines={2} style={styles.name}>
              {display_name}
            </CoachText>
          </View>
        );
      })}
      {teamMembers.length > MOST_CHIPS && (
        <CoachText variant="caption" muted>{`+ ${teamMembers.length - MOST_CHIPS}`}</CoachText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    maxWidth: 160,
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flexShrink: 1, fontSize: 12 },
});
