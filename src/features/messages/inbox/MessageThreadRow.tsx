/*
 * Draws one conversation of the inbox as a pressable row with its face, name, time, preview and
 * tags. The thread and the look come from the props, while the photos come through a context, so
 * that a late photo reaches the face without passing through the row. Theme colours are kept in
 * skinsFor and sizes in styles, and each element combines the two.
 */
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MessageThread } from '@/core/records/messaging';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { perTheme } from '@/design/perTheme';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { InitialAvatar } from '../InitialAvatar';
import type { MessagesVariant } from '../messagesLook';
import { formatThreadPreview, formatThreadTime } from './inboxRules';

/** The photos of the people, by user id. They arrive after the rows, which needn't be rendered again for them. */
export const FacesContext = createContext<ReadonlyMap<string, string | undefined>>(new Map());

/**
 * A component of its own because useContext renders again whichever component calls it. Were the
 * context read in the row, each new map of photos would redraw the whole row. An id that isn't in
 * the map gives an undefined photo, and the name is passed as well.
 */
function Face({ thread, isCoach }: { thread: MessageThread; isCoach: boolean }) {
  return (
    <InitialAvatar
      name={thread.participant_name}
      photoUrl={useContext(FacesContext).get(thread.other_user_id)}
      isGroup={thread.thread_kind === 'team_group'}
      filled={thread.unread}
      round={isCoach}
    />
  );
}

interface Props {
  /**
   * Its unread flag drives the border, stripe, weight, badge and dot together.
   */
  thread: MessageThread;
  /** A tag such as "Équipe". */
  kineLabel?: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Only "coach" changes this row. "joueur" looks the same as "default" here.
   */
  variant?: MessagesVariant;
}

export function MessageThreadRow({ thread, kineLabel, onPress, disabled, variant = 'default' }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const accent = useAccent();
  const ink = useAccentInk();
  const { unread } = thread;
  // The coach look has a round face, a preview of one line and a larger dot, and goes without the
  // stripe, the accent border and the chevron.
  const isCoach = variant === 'coach';
  const skin = skinsFor(colors);
  // Worked out from the clock at render, so a row left on screen keeps its label until it is drawn
  // again. A message from 23:00 seen at 09:05 the next day reads "Hier".
  const time = formatThreadTime(thread.updated_at);
  // A missing or blank message becomes "Nouvelle conversation", so neither the row nor its spoken
  // label has an empty preview.
  const preview = formatThreadPreview(thread.last_message);
  const pill = [styles.pill, skin.pill];
  // The spoken label joins the parts that exist, in reading order. A read thread without a tag
  // gives "Eva, 09:05, Bonjour", because the missing tag and the false unread flag are filtered
  // out.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={[thread.participant_name, kineLabel, unread && t('messages.inbox.unreadBadge'), time, preview]
        .filter(Boolean)
        .join(', ')}
      haptic
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.row, skin.row, unread && !isCoach && { borderWidth: 1.5, borderColor: accent }]}
    >
      {unread && !isCoach && <View style={[styles.stripe, { backgroundColor: accent }]} />}
      <Face thread={thread} isCoach={isCoach} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <KorvelText numberOfLines={3} style={[styles.name, skin.text, { fontWeight: unread ? '800' : '600' }]}>
            {thread.participant_name}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {time}
          </KorvelText>
        </View>
        <KorvelText
          numberOfLines={isCoach ? 1 : 2}
          muted={!unread}
          style={[styles.preview, unread && [skin.text, styles.strong]]}
        >
          {preview}
        </KorvelText>
        {(kineLabel || unread) && (
          <View style={styles.line}>
            {kineLabel && (
              <View style={pill}>
                <KorvelText style={[styles.tag, { color: ink }]}>{kineLabel}</KorvelText>
              </View>
            )}
            {unread && (
              <View style={pill}>
                <KorvelText style={[styles.tag, { color: ink }]}>{t('messages.inbox.unreadBadge')}</KorvelText>
              </View>
            )}
          </View>
        )}
      </View>
      {unread && <View style={[isCoach ? styles.largeDot : styles.dot, { backgroundColor: accent }]} />}
      {!isCoach && <Icon name="chevron-forward" size={16} color={colors.textMuted} />}
    </PressableSpring>
  );
}

/**
 * Declared below the row that uses it, which works because the row's body runs only once the
 * module has been loaded.
 */
const skinsFor = perTheme(colors => ({
  row: { backgroundColor: colors.surface, borderColor: colors.border },
  text: { color: colors.text },
  pill: { backgroundColor: colors.surfaceMuted },
}));

/**
 * The stripe is positioned absolutely so it takes no room in the row, and the row's hidden
 * overflow cuts it to the rounded corners. The zero minWidth lets long texts shrink instead of
 * pushing the dot and chevron out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  stripe: { position: 'absolute', top: 0, right: 0, left: 0, height: 3 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  preview: { fontSize: 14, lineHeight: 19 },
  strong: { fontWeight: '600' },
  pill: { marginTop: spacing.xs, paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
  tag: { fontSize: 11, lineHeight: 16, fontWeight: '700' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  largeDot: { width: 10, height: 10, borderRadius: 5 },
});
