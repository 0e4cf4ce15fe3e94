/*
 * Shows a person's activity feed as a row of pressable tiles in a card, with the number of items
 * beside the title. Order and length of the list are taken as given, so both have to be settled by
 * whoever builds the items. A tile finds its icon and label in a table by the item's kind, and a
 * press hands the whole item back to the parent, which decides where it leads.
 */
import { StyleSheet, View } from 'react-native';
import { GlassCard } from '@/design/GlassCard';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { HorizontalStrip } from '../components/HorizontalStrip';
import type { ActivityFeedItem, ActivityFeedKind } from './activityFeed';

/**
 * Keyed by the union of kinds, so a new kind in the feed doesn't compile until it has an icon and
 * a label here.
 */
const KINDS: Record<ActivityFeedKind, { icon: IconName; label: string }> = {
  match_played: { icon: 'football', label: 'Match' },
  rsvp_yes: { icon: 'checkmark-circle', label: 'Confirmé' },
  convocation: { icon: 'mail', label: 'Convocation' },
  carpool: { icon: 'car', label: 'Trajet' },
  application: { icon: 'briefcase', label: 'Mercato' },
  friendly_join: { icon: 'people', label: 'Amical' },
};

/**
 * The metric is drawn only if there is one: a convocation shows a title and a date line, a played
 * match a third line such as its goals.
 */
function Tile({ item, onPress }: { item: ActivityFeedItem; onPress: () => void }) {
  const { accentSoft, surfaceMuted, border } = useThemeColors();
  const { icon, label } = KINDS[item.kind];
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={onPress}
      style={[styles.tile, { backgroundColor: surfaceMuted, borderColor: border }]}
    >
      <View style={[styles.well, { backgroundColor: accentSoft }]}>
        <Icon name={icon} size={16} color={useAccentInk()} />
      </View>
      <KorvelText variant="caption" numberOfLines={2} style={styles.title}>
        {item.title}
      </KorvelText>
      <KorvelText variant="caption" muted style={styles.small}>
        {`${formatCalendarDate(item.at)} · ${label}`}
      </KorvelText>
      {item.metric ? (
        <KorvelText variant="caption" accent style={styles.small}>
          {item.metric}
        </KorvelText>
      ) : null}
    </PressableSpring>
  );
}

interface Props {
  items: readonly ActivityFeedItem[];
  onPressItem: (item: ActivityFeedItem) => void;
}

export function ActivityFeedStrip({ items, onPressItem }: Props) {
  const { t } = useTranslation();
  // An empty feed takes no room, not even for its title. This return has to stay below the hook,
  // since hooks must run in the same order on every render.
  if (items.length === 0) return null;
  return (
    <GlassCard>
      <View style={styles.card}>
        <HorizontalStrip
          title={t('home.activity.title')}
          beside={
            <KorvelText variant="caption" muted>
              {t('home.activity.count', { n: items.length })}
            </KorvelText>
          }
        >
          {items.map(item => (
            <Tile key={item.id} item={item} onPress={() => onPressItem(item)} />
          ))}
        </HorizontalStrip>
      </View>
    </GlassCard>
  );
}

/**
 * The fixed width keeps a long title from widening its tile; it wraps and is cut after two lines.
 */
const styles = StyleSheet.create({
  card: { padding: spacing.lg, paddingTop: spacing.sm },
  tile: { gap: spacing.xs, width: 148, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  well: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28, borderRadius: radius.sm },
  title: { flexGrow: 1, fontWeight: '700' },
  small: { fontSize: 12, lineHeight: 16 },
});
