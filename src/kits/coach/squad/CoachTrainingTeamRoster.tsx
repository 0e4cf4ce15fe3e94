/*
 * Draws a training's roster, working out each answer and count from the `event` and `teamMembers`
 * props, with no copy kept in state. A tap or an invitation is written through
 * `teamEventsService`, then `onUpdated` asks the caller for a fresh event, whose props redraw the
 * rows. `useCommand` supplies the busy flags shown meanwhile. `canManage` decides whether the
 * answers can be tapped and whether the invitation is offered.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { userRsvp } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { CoachButton } from '../components/CoachButton';
import { CoachText } from '../components/CoachText';
import { useCoachTokens } from '../look/useCoachTheme';
import { jerseyOf } from './jersey';
import { countAttending, missingUids, nextStaffRsvp, rsvpDotColor, rsvpLabel } from './rosterAnswers';
import { SquadFace } from './SquadFace';

interface Props {
  event: TeamEvent;
  /**
   * Sent as the actor of each change. The rows come from `teamMembers` alone, so an invited guest
   * from outside the team has none.
   */
  profile: User;
  /** In the order shown. */
  teamMembers: readonly PublicUser[];
  teamName: string;
  canManage: boolean;
  /** After each change, so that the caller reads the event again. */
  onUpdated: () => void;
  /** At the end of each row, which wraps. */
  Beside?: ComponentType<{ player: PublicUser }>;
}

interface AnswerProps {
  name: string;
  answer: RsvpAnswer;
  /**
   * Disables the chip as well as dimming it, so a second tap can't send another change while the
   * first is under way.
   */
  isBusy: boolean;
  /** Without it, the answer is only shown. */
  onPress?: () => void;
}

function Answer({ name, answer, isBusy, onPress }: AnswerProps) {
  const { t } = useTranslation();
  const tokens = useCoachTokens();
  const color = rsvpDotColor(answer, tokens);
  const label = rsvpLabel(answer, t);
  const content = (
    <>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <CoachText variant="caption" muted={!onPress}>
        {label}
      </CoachText>
    </>
  );
  // Without a handler there is no button role or border, and the text is muted, so the answer
  // doesn't look as if it could be tapped.
  if (!onPress) return <View style={styles.answer}>{content}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Réponse de ${name} : ${label}`}
      aria-busy={isBusy}
      disabled={isBusy}
      haptic
      onPress={() => onPress()}
      style={[styles.answer, styles.chip, { borderColor: color }, isBusy && styles.busy]}
    >
      {content}
    </PressableSpring>
  );
}

/** The team's answers to a training, player by player. Staff change them with a tap, and invite whoever is missing. */
export function CoachTrainingTeamRoster({
  event,
  profile,
  teamMembers,
  teamName,
  canManage,
  onUpdated,
  Beside,
}: Props) {
  const { t } = useTranslation();
  const { border } = useCoachTokens();
  // Two commands, because their busy states are shown apart: `answers` by row, `sync` on the
  // invitation button.
  const answers = useCommand();
  const sync = useCommand();
  // Stays below the hooks: React needs the same hooks in the same order at every render, also when
  // an empty team gets its first player.
  if (teamMembers.length === 0) return <CoachText muted>{t('coach.portal.training.rosterEmpty')}</CoachText>;

  const actor = { user: profile };
  // With members a, b and c and only a invited, this is b and c. The button's count and the
  // invitation share the list, so they agree.
  const missing = missingUids(event, teamMembers);
  const change = (uid: string) =>
    answers.run({ row: uid, fallback: t('common.error') }, async () => {
      // The next answer follows from the `event` prop: a row shown as pending is sent as yes, and
      // a further tap sends no only once the caller has passed the event read again. A failed
      // write skips `onUpdated`.
      await teamEventsService.updateRsvpAsStaff(event.id, uid, nextStaffRsvp(userRsvp(event, uid)), actor);
      onUpdated();
    });
  const inviteMissing = () =>
    sync.run(t('common.error'), async () => {
      // Awaited, so that the caller doesn't read the event before the new invitees are written.
      await teamEventsService.addInvitees(event.id, missing, actor);
      onUpdated();
    });

  return (
    <View style={styles.roster}>
      <View style={styles.header}>
        <CoachText variant="caption" accent accessibilityRole="header" style={styles.title}>
          {t('coach.portal.training.roster', { team: teamName })}
        </CoachText>
        <CoachText variant="caption" muted>
          {t('coach.portal.training.rosterCount', {
            present: countAttending(event, teamMembers),
            total: teamMembers.length,
          })}
        </CoachText>
      </View>
      {teamMembers.map((member, index) => (
        <View key={member.uid} style={[styles.row, index > 0 && [styles.divided, { borderTopColor: border }]]}>
          <SquadFace player={member} jersey={jerseyOf(member, index)} />
          <View style={styles.names}>
            <CoachText numberOfLines={2}>{member.display_name}</CoachText>
            {!event.invitee_uids.includes(member.uid) && (
              <CoachText variant="caption" muted>
                {t('coach.portal.training.notInvited')}
              </CoachText>
            )}
          </View>
          <Answer
            name={member.display_name}
            answer={userRsvp(event, member.uid)}
            isBusy={answers.isRowBusy(member.uid)}
            onPress={canManage ? () => void change(member.uid) : undefined}
          />
          {Beside && <Beside player={member} />}
        </View>
      ))}
      {canManage && missing.length > 0 && (
        <CoachButton
          secondary
          busy={sync.isBusy}
          label={
            sync.isBusy
              ? t('coach.portal.training.syncRosterBusy')
              : t('coach.portal.training.syncRoster', { count: missing.length })
          }
          onPress={() => void inviteMissing()}
          style={styles.sync}
        />
      )}
    </View>
  );
}

/**
 * A row may wrap, so what `Beside` draws can drop below the name on a narrow screen, and
 * `minWidth: 0` lets a long name shrink instead of widening the row. Only `chip` has the height of
 * a touch target, since a plain answer isn't pressed.
 */
const styles = StyleSheet.create({
  roster: { gap: spacing.xs },
  header: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
  title: { flexShrink: 1, fontWeight: '700', textTransform: 'uppercase' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingVertical: spacing.xs,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  names: { flex: 1, minWidth: 0 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  chip: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  busy: { opacity: 0.5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  sync: { alignSelf: 'flex-start', marginTop: spacing.sm },
});
