/*
 * Provides the blocks that panes are laid out with: cards, metrics, a header and an empty state.
 * They keep no state and draw what they are handed; a numeric metric leaves its motion to
 * AdminAnimatedNumber. Optional texts are tested with a ternary because && would leave an empty
 * string as a bare child of a View, where React Native wants text inside a Text.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { formatNumber } from '@/i18n/format';
import { AdminAnimatedNumber } from './AdminAnimatedNumber';
import { AdminBrandMark } from './AdminBrandMark';
import { AdminText } from './AdminText';
import {
  ADMIN_TOKENS,
  adminLayout,
  adminRadius,
  adminShadow,
  adminSpace,
  adminSurfaceCard,
  adminSurfaceHero,
} from './adminTokens';

interface CardProps {
  /**
   * Without a title the whole line is left out, and aside with it.
   */
  title?: string;
  /** At the end of the title's line. */
  aside?: ReactNode;
  hero?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The caller's style comes last, so it can override both the surface and the padding.
 */
export const AdminCard = ({ title, aside, hero, style, children }: CardProps) => (
  <View style={[hero ? adminSurfaceHero() : adminSurfaceCard(), styles.card, style]}>
    {title ? (
      <View style={styles.head}>
        <AdminText variant="h2" accessibilityRole="header" style={styles.cardTitle}>
          {title}
        </AdminText>
        {aside}
      </View>
    ) : null}
    {children}
  </View>
);

/**
 * The keys are also the tones that AdminMetric accepts, so a colour added here becomes a valid
 * tone at once.
 */
const VALUE_INKS = { success: ADMIN_TOKENS.success, warn: ADMIN_TOKENS.warn, danger: ADMIN_TOKENS.danger };

/**
 * Called for each step of a running count as well, so it gets fractions such as 12.37 and not just
 * the final number.
 */
const inThousands = (value: number) => formatNumber(value, 0);

interface MetricProps {
  label: string;
  value: number | string;
  hint?: string;
  tone?: keyof typeof VALUE_INKS | 'default';
}

/**
 * The type of the value picks the behaviour: a number is formatted and counts towards its next
 * value, while a string is shown as it stands.
 */
export function AdminMetric({ label, value, hint, tone = 'default' }: MetricProps) {
  const ink = tone === 'default' ? ADMIN_TOKENS.champagneBright : VALUE_INKS[tone];
  return (
    <View style={[adminSurfaceCard(), styles.metric]}>
      <AdminText variant="label" muted>
        {label}
      </AdminText>
      {typeof value === 'number' ? (
        <AdminAnimatedNumber value={value} color={ink} format={inThousands} />
      ) : (
        <AdminText variant="statSm" color={ink} style={styles.value}>
          {value}
        </AdminText>
      )}
      {hint ? (
        <AdminText variant="caption" muted numberOfLines={1}>
          {hint}
        </AdminText>
      ) : null}
    </View>
  );
}

/** Metrics side by side, which wrap in a narrow window. */
export const AdminMetricRow = ({ children }: { children: ReactNode }) => <View style={styles.metrics}>{children}</View>;

interface HeaderProps {
  title: string;
  subtitle?: string;
  right?: ReactNode;
}

export const AdminPaneHeader = ({ title, subtitle, right }: HeaderProps) => (
  <View style={styles.header}>
    <View style={styles.titles}>
      <AdminText variant="h1" numberOfLines={1} accessibilityRole="header" style={styles.title}>
        {title}
      </AdminText>
      {subtitle ? (
        <AdminText variant="caption" muted numberOfLines={2}>
          {subtitle}
        </AdminText>
      ) : null}
    </View>
    {right}
  </View>
);

/**
 * The gradient is positioned absolutely and comes first, so it lies behind the texts without
 * taking room. The box's hidden overflow clips it to the rounded corners.
 */
export const AdminEmptyState = ({ title, body }: { title: string; body?: string }) => (
  <View style={styles.empty}>
    <KorvelGradient colors={[ADMIN_TOKENS.champagneSoft, 'transparent']} style={styles.wash} />
    <AdminBrandMark compact />
    <AdminText variant="h2" style={styles.title}>
      {title}
    </AdminText>
    {body ? <AdminText muted>{body}</AdminText> : null}
  </View>
);

/**
 * A minWidth of 0 lets the header's titles shrink and be cut, where a long one would push `right`
 * out. Metrics start at 118 and grow: two need 236 plus the gap, and one that doesn't fit starts a
 * new line and fills it.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: adminLayout.cardPad },
  head: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.md },
  cardTitle: { flex: 1, fontWeight: '700' },
  metrics: { flexDirection: 'row', flexWrap: 'wrap', gap: adminLayout.gridGap },
  metric: { flexGrow: 1, flexBasis: 118, gap: adminSpace.xs, minWidth: 118, padding: adminSpace.md },
  value: { fontWeight: '700' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    paddingBottom: adminSpace.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ADMIN_TOKENS.borderStrong,
  },
  titles: { flex: 1, gap: adminSpace.xs, minWidth: 0 },
  title: { fontWeight: '700' },
  empty: {
    alignItems: 'flex-start',
    gap: adminSpace.sm,
    padding: adminSpace.xl,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.border,
    borderRadius: adminRadius.xl,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
    overflow: 'hidden',
    ...adminShadow.soft,
  },
  wash: { position: 'absolute', inset: 0 },
});
