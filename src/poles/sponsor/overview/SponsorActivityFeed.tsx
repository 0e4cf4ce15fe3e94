/*
 * Renders a card with the first items of the activity list it is given, or a placeholder sentence
 * when that list is empty. Nothing is fetched, sorted or stored here: the caller decides content
 * and order, while each row picks its icon from the item's kind and turns its time into relative
 * text as it renders. The button under the placeholder appears only if the caller passes a handler
 * for it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';
import type { SponsorActivityItem, SponsorActivityKind } from '@/services/sponsors/sponsorFigures';
import { SponsorCard } from '../components/SponsorCard';
import { formatRelative } from '../components/sponsorFormats';

/**
 * The Record type keeps this table complete: a kind added to SponsorActivityKind does not compile
 * until it has an icon here.
 */
const ICONS: Record<SponsorActivityKind, IconName> = {
  offer_published: 'add',
  offer_view: 'search',
  lead: 'person',
  contribution: 'briefcase',
};

const ActivityRow = ({ item }: { item: SponsorActivityItem }) => (
  <View style={styles.row}>
    <View style={styles.badge}>
      <Icon name={ICONS[item.type]} size={16} color={SPONSOR_THEME.goldLight} />
    </View>
    <View style={styles.texts}>
      <KorvelText style={styles.title}>{item.title}</KorvelText>
      <KorvelText variant="caption" numberOfLines={2} style={styles.quiet}>
        {item.subtitle}
      </KorvelText>
    </View>
    <KorvelText variant="caption" style={styles.quiet}>
      {formatRelative(item.at)}
    </KorvelText>
  </View>
);

interface Props {
  /** The newest first. */
  items: readonly SponsorActivityItem[];
  /**
   * The list is cut from its front, so the order of `items` decides what survives: 10 items with
   * the default of 4 show the first four.
   */
  limit?: number;
  /** Leads to the offers, while nothing has happened yet. */
  onEmptyPress?: () => void;
}

/**
 * The placeholder depends on `items` itself, not on the cut list, so it means that nothing has
 * happened rather than that nothing fits.
 */
export const SponsorActivityFeed = ({ items, limit = 4, onEmptyPress }: Props) => (
  <SponsorCard>
    <KorvelText variant="section" accessibilityRole="header" style={styles.heading}>
      Activité récente
    </KorvelText>
    {items.slice(0, limit).map(item => (
      <ActivityRow key={item.id} item={item} />
    ))}
    {items.length === 0 && (
      <>
        <KorvelText style={styles.quiet}>
          Les vues d’offres, messages clubs et contributions apparaîtront ici.
        </KorvelText>
        {onEmptyPress && <KorvelButton size="sm" variant="ghost" label="Voir mes offres" onPress={onEmptyPress} />}
      </>
    )}
  </SponsorCard>
);

const styles = StyleSheet.create({
  heading: { color: SPONSOR_THEME.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xs },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: SPONSOR_THEME.text },
  quiet: { color: SPONSOR_THEME.textMuted },
});
