/*
 * Shows a player's activities in a panel and opens the screen that logs another. The list itself
 * belongs to the parent: after a save, a retry or a row's command, this component only asks for a
 * new read through `onActivityLogged`. Its own state is just whether the logging screen is open.
 * Everything that screen needs to know about the player passes through as `logger`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlayerActivity } from '@/core/records/playerActivity';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PanelNotice } from '@/kits/player/components/PanelNotice';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { PressableSpring } from '@/motion/PressableSpring';
import { ActivityRow } from './components/ActivityRow';
import { LogActivityScreen, type Logger } from './log/LogActivityScreen';
import { useActivityCommands } from './useActivityCommands';

/**
 * With 20 activities the short form shows the first 8, which are the latest because the list
 * arrives newest first.
 */
const SHOWN = 8;

interface Props extends Logger {
  /** Newest first. */
  activities: readonly PlayerActivity[];
  loading?: boolean;
  /** Why the journal couldn't be read. */
  error?: unknown;
  /** Otherwise the latest only. */
  isWhole?: boolean;
  /** Asks the owner to read the activities again. */
  onActivityLogged?: () => unknown;
}

/** The player's journal: the latest sessions, and the sheet that adds one. */
export function PlayerActivityFeed({
  activities,
  loading = false,
  error,
  isWhole,
  onActivityLogged,
  ...logger
}: Props) {
  const { t } = useTranslation();
  const [isLogging, setLogging] = useState(false);
  // Does nothing without a handler. `void` drops whatever the handler returns, so nobody here
  // waits for the new read.
  const reload = () => void onActivityLogged?.();
  // The rows share this one set of commands, which gets the same `reload` as the banner and the
  // logging screen.
  const commands = useActivityCommands(logger.uid, reload);
  // A failed read isn't an empty journal: the banner stands alone then. Activities that are
  // present stay listed beside an error.
  const isEmpty = !loading && !error && activities.length === 0;
  return (
    <PlayerPanel
      title={isWhole ? formatCount(activities.length, 'activité') : t('activity.feed.title')}
      beside={<AddButton onPress={() => setLogging(true)} />}
    >
      {loading && <KorvelText variant="caption">{t('common.loading')}</KorvelText>}
      <ReadFailedBanner error={error} onRetry={reload} />
      {isEmpty && <PanelNotice icon="football" text={t('activity.feed.empty')} />}
      {!loading && activities.length > 0 && (
        <View>
          {activities.slice(0, isWhole ? undefined : SHOWN).map((activity, index) => (
            <ActivityRow
              key={activity.id}
              activity={activity}
              uid={logger.uid}
              commands={commands}
              isFirst={index === 0}
            />
          ))}
        </View>
      )}
      <LogActivityScreen
        {...logger}
        visible={isLogging}
        onClose={() => setLogging(false)}
        onSaved={() => {
          // Closes at once instead of waiting for the reload; the new entry appears when the
          // parent passes the new list.
          setLogging(false);
          reload();
        }}
      />
    </PlayerPanel>
  );
}

/**
 * Stands beside the panel's title and is there in every state, so a session can be logged while
 * the list loads or after it failed.
 */
function AddButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { accentSoft } = usePlayerThemeColors();
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole="button"
      scaleTo={0.96}
      haptic
      onPress={onPress}
      style={[styles.add, { backgroundColor: accentSoft }]}
    >
      <Icon name="add" size={18} color={ink} />
      <KorvelText variant="caption" accent style={styles.addLabel}>
        {t('activity.feed.add')}
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  addLabel: { fontWeight: '800' },
});
