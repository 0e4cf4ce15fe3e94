/*
 * Draws one journal entry as a row: its type, day and length, the figures of a match or training,
 * a rating, links to its media, and the reactions to it. The wording comes from activityTexts, and
 * each press goes to the commands with the entry's id. The row keeps no state of its own: what is
 * busy is asked of the same commands, and counts are worked out from the entry on each render. A
 * change therefore shows once a new activity or new commands are passed in.
 */
import { StyleSheet, View } from 'react-native';
import { ACTIVITY_REACTIONS, type PlayerActivity } from '@/core/records/playerActivity';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatPulseRating } from '@/services/pulse/pulseRating';
import { ACTIVITY_TYPE_KEYS, activityDay, activityTypeIcon, matchLine, trainingLine } from '../activityTexts';
import type { ActivityCommands } from '../useActivityCommands';

/**
 * A kind added to ACTIVITY_REACTIONS needs an entry both here and in REACTION_NAMES, since
 * Reactions draws a button for each kind and looks up both.
 */
const EMOJIS: Record<(typeof ACTIVITY_REACTIONS)[number], string> = { like: '👍', fire: '🔥', clap: '👏', goat: '🐐' };
/**
 * Read out by screen readers in place of the emoji, together with the count.
 */
const REACTION_NAMES: typeof EMOJIS = { like: 'J’aime', fire: 'En feu', clap: 'Bravo', goat: 'Légende' };

interface Props {
  activity: PlayerActivity;
  /** Whose reaction is highlighted. */
  uid: string;
  /**
   * Asked with an action, isBusy concerns one link of the entry; asked with the id alone, as
   * Reactions does, it holds back all four reaction buttons.
   */
  commands: ActivityCommands;
  /**
   * The first row goes without the line that separates a row from the one above.
   */
  isFirst: boolean;
}

export function ActivityRow({ activity, uid, commands, isFirst }: Props) {
  const { t } = useTranslation();
  const { accent, accentSoft, border } = usePlayerThemeColors();
  // The rating is compared with undefined further down, so a 0 would be shown; the two addresses
  // are tested by truth, so an empty one gives no link.
  const { id, type, rating_pulse: rating, voice_reflection_url: voice, video_url: video } = activity;
  // Each of the two gives '' for a type that isn't its own, so at most one has something to say. A
  // recovery gets '' from both, and the line of details is left out.
  const details = matchLine(activity, t) || trainingLine(activity, t);
  // Without a video this is the falsy address itself rather than false, so it is used only as the
  // condition of a ternary. The links are drawn when there is a voice or a video, so an entry that
  // can be analyzed has that block around it.
  const canAnalyze = video && activity.analysis_status !== 'analyzed';
  return (
    <View style={[styles.row, !isFirst && [styles.ruled, { borderTopColor: border }]]}>
      <View style={styles.head}>
        <View style={[styles.badge, { backgroundColor: accentSoft }]}>
          <Icon name={activityTypeIcon(type)} size={18} color={accent} />
        </View>
        <View style={styles.texts}>
          <KorvelText variant="caption" accent style={styles.type}>
            {t(ACTIVITY_TYPE_KEYS[type])}
          </KorvelText>
          <KorvelText variant="caption" style={styles.title}>
            {`${activityDay(activity)} · ${activity.duration_min} min`}
          </KorvelText>
          {details ? <KorvelText variant="caption">{details}</KorvelText> : null}
        </View>
        {rating !== undefined && (
          <View style={[styles.rating, { borderColor: accent }]}>
            <KorvelText variant="caption" accent style={styles.ratingText}>
              {t('activity.feed.pulseLabel', { score: formatPulseRating(rating) })}
            </KorvelText>
          </View>
        )}
      </View>
      {activity.analysis_summary_fr ? <KorvelText variant="caption">{activity.analysis_summary_fr}</KorvelText> : null}
      {(voice || video) && (
        <View style={styles.links}>
          {voice ? (
            <RowLink
              icon="volume-high"
              label={t('activity.feed.voicePlay')}
              busy={commands.isBusy(id, 'listen')}
              onPress={() => commands.listen(id, voice)}
            />
          ) : null}
          {video ? (
            <RowLink icon="play" label={t('activity.feed.videoLink')} onPress={() => commands.watch(id, video)} />
          ) : null}
          {canAnalyze ? (
            <RowLink
              muted
              icon="stats-chart"
              label={t('activity.feed.analyze')}
              busy={commands.isBusy(id, 'analyze')}
              onPress={() => commands.analyze(id)}
            />
          ) : null}
        </View>
      )}
      <Reactions activity={activity} uid={uid} commands={commands} />
    </View>
  );
}

interface LinkProps {
  icon: IconName;
  label: string;
  /**
   * While true, the link can't be pressed and its label gives way to the loading text. The link to
   * the video doesn't pass it and so stays pressable.
   */
  busy?: boolean;
  /**
   * Takes the accent off both icon and label, which sets the analysis apart from the links that
   * open media.
   */
  muted?: boolean;
  onPress: () => void;
}

function RowLink({ icon, label, busy, muted, onPress }: LinkProps) {
  const { t } = useTranslation();
  const { textMuted } = usePlayerThemeColors();
  const accentInk = useAccentInk();
  return (
    <PressableSpring accessibilityRole="button" disabled={busy} onPress={onPress} style={styles.link}>
      <Icon name={icon} size={16} color={muted ? textMuted : accentInk} />
      <KorvelText variant="caption" accent={!muted} style={styles.linkLabel}>
        {busy ? t('common.loading') : label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * Reactions are kept as a map from a user's id to one kind, so a user counts once at most. An
 * entry without the map is treated as an empty one and still shows every button, so that a first
 * reaction can be given.
 */
function Reactions({ activity: { id, reactions = {} }, uid, commands }: Omit<Props, 'isFirst'>) {
  const { accent, accentSoft, border } = usePlayerThemeColors();
  // The ids no longer matter for counting: { a: 'fire', b: 'fire', c: 'clap' } becomes two fire
  // and one clap, while like and goat count 0 and show their emoji without a number.
  const given = Object.values(reactions);
  return (
    <View style={styles.reactions}>
      {ACTIVITY_REACTIONS.map(kind => {
        const count = given.filter(other => other === kind).length;
        // For a user who hasn't reacted the lookup gives undefined, which equals no kind, so
        // nothing is highlighted.
        const isOwn = reactions[uid] === kind;
        return (
          <PressableSpring
            key={kind}
            accessibilityRole="button"
            accessibilityLabel={`${REACTION_NAMES[kind]}, ${count}`}
            aria-pressed={isOwn}
            disabled={commands.isBusy(id)}
            scaleTo={0.97}
            haptic
            onPress={() => commands.react(id, kind)}
            style={styles.reactionTarget}
          >
            <View
              style={[
                styles.reaction,
                isOwn ? { borderColor: accent, backgroundColor: accentSoft } : { borderColor: border },
              ]}
            >
              <KorvelText emoji style={styles.emoji}>
                {EMOJIS[kind]}
              </KorvelText>
              {count > 0 && (
                <KorvelText variant="caption" style={styles.count}>
                  {count}
                </KorvelText>
              )}
            </View>
          </PressableSpring>
        );
      })}
    </View>
  );
}

/**
 * The visible pill of a reaction is at least 32 high, but the pressable around it is at least
 * TOUCH_TARGET both ways; shrinking reactionTarget to fit the pill would make it harder to hit.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.sm, paddingVertical: spacing.md },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  badge: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
  texts: { flex: 1 },
  type: { fontWeight: '800' },
  title: { fontSize: 14, fontWeight: '700', color: '#FFFFFF' },
  rating: { paddingHorizontal: spacing.sm, paddingVertical: spacing.xs, borderWidth: 1, borderRadius: radius.pill },
  ratingText: { fontWeight: '900' },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: TOUCH_TARGET },
  linkLabel: { fontWeight: '700' },
  reactions: { flexDirection: 'row', gap: spacing.xs },
  reactionTarget: { justifyContent: 'center', minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET },
  reaction: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: 32,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  emoji: { fontSize: 14, lineHeight: 20 },
  count: { fontWeight: '900', color: '#FFFFFF' },
});
