/*
 * Draws the line above a pane's title: the team's badge and name, a messages button with its
 * unread count, and a profile button. Team facts and navigation come from `useCoachTeamRow`; the
 * one piece of state kept here is whether the list of teams is open. Both buttons go through
 * `openNav`, which does nothing without a shell.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ChapterBadge } from '@/design/chapters/ChapterBadge';
import { readableOn } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { PictureOr } from '@/design/PictureOr';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { coachCalendarInitials } from '../coachCalendar';
import { CoachText } from '../components/CoachText';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachRoundButton } from './CoachCircleIconButton';
import { CoachTeamSwitcher } from './CoachTeamSwitcher';
import { useCoachTeamRow } from './useCoachTeamRow';

/** Dark enough for white digits. */
const UNREAD_RED = readableOn('#FF3B30', '#FFFFFF');

/**
 * Hidden from screen readers, because the name or button label around it already says what the
 * letters stand for. Font scaling is off since the circle has a fixed size of 36 and larger text
 * would not fit.
 */
function InitialsBadge({ initials }: { initials: string }) {
  const { elevated, accent } = useCoachTokens();
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: elevated, borderColor: accent }]}>
      <CoachText variant="caption" allowFontScaling={false} style={styles.initials}>
        {initials}
      </CoachText>
    </View>
  );
}

/** The active team, with buttons for the other teams, the messages and the profile. */
export function CoachTeamRow({ unreadMessages }: { unreadMessages: number }) {
  // With two or more teams the name becomes a toggle. Its label then describes the action instead
  // of the text inside, so the hint carries the team's name.
  const { t } = useTranslation();
  const { foreground, muted, accent } = useCoachTokens();
  // `teamName` is never blank here: the hook trims it and falls back to a translated text, which
  // also feeds the initials.
  const { teamName, coachTeams, displayName, profile, openNav } = useCoachTeamRow();
  // Changed by the toggle alone, so choosing a team leaves the list open. Should the coach drop to
  // one team meanwhile, the toggle goes and the switcher renders nothing by itself.
  const [expanded, setExpanded] = useState(false);

  // Shared by both branches below, so the name looks the same as a toggle and as plain text.
  const name = (
    <CoachText variant="section" numberOfLines={1} style={styles.name}>
      {teamName}
    </CoachText>
  );
  // Also the start of the button's spoken label: 3 unread messages add ", 3", and zero adds
  // nothing.
  const messages = t('messages.title');
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.team}>
          <InitialsBadge initials={coachCalendarInitials(teamName)} />
          {coachTeams.length > 1 ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('coach.portal.team.switchLabel')}
              accessibilityHint={teamName}
              aria-expanded={expanded}
              onPress={() => setExpanded(!expanded)}
              style={styles.toggle}
            >
              {name}
              <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={16} color={muted} />
            </Pressable>
          ) : (
            name
          )}
        </View>
        <CoachRoundButton
          accessibilityLabel={unreadMessages > 0 ? `${messages}, ${unreadMessages}` : messages}
          onPress={() => openNav('messages')}
        >
          <Icon name="chat" size={22} color={foreground} />
          <View style={styles.unread}>
            <ChapterBadge count={unreadMessages} size="rail" fill={UNREAD_RED} ink="#FFFFFF" />
          </View>
        </CoachRoundButton>
        <CoachRoundButton accessibilityLabel={t('coach.calendar.profile')} onPress={() => openNav('profil')}>
          <PictureOr
            uri={profile?.avatar_url}
            style={[styles.badge, { borderColor: accent }]}
            fallback={<InitialsBadge initials={coachCalendarInitials(displayName, 'CO')} />}
          />
        </CoachRoundButton>
      </View>
      {expanded && <CoachTeamSwitcher showLabel={false} />}
    </View>
  );
}

/**
 * `badge` shapes both the initials and the profile picture, so the circle keeps its size when the
 * picture is replaced by its fallback. `unread` is absolute, so the count lies over the icon
 * without shifting it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  team: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderWidth: 2,
    borderRadius: radius.pill,
  },
  initials: { fontWeight: '800' },
  toggle: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
  },
  name: { flexShrink: 1, fontSize: 17, fontWeight: '700' },
  unread: { position: 'absolute', top: 2, right: 0 },
});
