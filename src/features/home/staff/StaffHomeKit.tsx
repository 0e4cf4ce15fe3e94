/** The frame and the parts that the homes of coaches, clubs and organizers share. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getRoleDashboardMeta, ROLE_HERO_ACCENT } from '@/core/lines/dashboards';
import { getRolePanelActions, type RolePanelAction } from '@/core/lines/panelActions';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { accentInk, withAlpha } from '@/design/colour';
import { GlassCard } from '@/design/GlassCard';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { DashboardState } from '@/services/dashboard/useDashboardData';
import { HomeIaHeader } from '../components/HomeIaHeader';

/**
 * The contract between whoever picks a home by role and the homes themselves. Each home in the
 * role table is rendered with these props alone, so a new required one has to be supplied for all
 * of them.
 */
export interface RoleHomeProps {
  profile: User;
  unreadMessages: number;
  /**
   * Without it the header gets no `pull`, and the scroll view gets no handler either.
   */
  onRefresh?: () => void;
  refreshing?: boolean;
}

/**
 * What a home adds to its own props when it wraps itself in the shell.
 */
interface ShellProps extends RoleHomeProps {
  role: UserRole;
  /**
   * Supplies the header's score, the error with its retry, and the two flags that decide whether
   * the children may show.
   */
  home: DashboardState;
  /** While the home reads more than the dashboard. */
  loading?: boolean;
  children: ReactNode;
}

/**
 * Header, hero and error banner render in every state; only the body below them changes. While
 * `loading` or `home.isWaiting` holds, three skeleton cards stand in for the children. After that
 * the children show only if `home.isKnown`, so a first read that failed leaves the banner with its
 * retry and no empty lists that would pass for real answers.
 */
export function StaffRoleHomeShell(props: ShellProps) {
  const { profile, role, unreadMessages, home, loading, onRefresh, refreshing = false, children } = props;
  // The header wraps these calls in arrow functions so that nothing a press hands over arrives as
  // an argument: `openMatchs` takes an options object first.
  const { openProfile, openMatchs, setActiveTab } = useTabNavigationActions();
  const colors = useThemeColors();
  const { eyebrow, title, heroTone } = getRoleDashboardMeta(role);
  // One tone colours the hero's border, its background at 18% opacity and, through `accentInk`,
  // the eyebrow text.
  const tone = ROLE_HERO_ACCENT[heroTone];
  return (
    <RefreshableScroll
      showsVerticalScrollIndicator={false}
      onRefresh={onRefresh}
      refreshing={refreshing}
      button="none"
      contentContainerStyle={styles.page}
    >
      <HomeIaHeader
        profile={profile}
        globalScore={home.dashboard.pulse.score}
        notificationCount={unreadMessages}
        onAvatarPress={() => openProfile()}
        onLocationPress={() => openMatchs()}
        onNotificationsPress={() => setActiveTab('messages')}
        pull={onRefresh && { refreshing, onRefresh }}
      />
      <StaggerReveal>
        <View style={[styles.hero, { borderColor: tone, backgroundColor: withAlpha(tone, 0.18) }]}>
          <KorvelText variant="caption" style={[styles.eyebrow, { color: accentInk(tone, colors) }]}>
            {eyebrow}
          </KorvelText>
          <KorvelText variant="section">{title}</KorvelText>
        </View>
      </StaggerReveal>
      <ReadFailedBanner error={home.error} onRetry={home.refresh} />
      {loading || home.isWaiting ? <SkeletonList count={3} variant="card" /> : home.isKnown && children}
    </RefreshableScroll>
  );
}

/**
 * The heading role and level let assistive technology move between the sections of a home. A
 * missing and an empty subtitle both leave the caption out.
 */
export const StaffSectionTitle = ({ title, subtitle }: { title: string; subtitle?: string }) => (
  <View style={styles.section}>
    <KorvelText variant="section" role="heading" aria-level={2}>
      {title}
    </KorvelText>
    {subtitle ? (
      <KorvelText variant="caption" muted>
        {subtitle}
      </KorvelText>
    ) : null}
  </View>
);

/**
 * The fallback uses `||`, so an empty message gets the general text too, not a blank card.
 */
export function StaffEmptyCard({ message }: { message?: string }) {
  const { t } = useTranslation();
  return (
    <GlassCard>
      <KorvelText muted style={styles.empty}>
        {message || t('roleHome.empty')}
      </KorvelText>
    </GlassCard>
  );
}

export interface StaffFigure {
  /**
   * Doubles as the React key, so two figures in one row must not share a label.
   */
  label: string;
  value: string;
  highlight?: boolean;
}

/**
 * Each figure is marked `accessible`, which makes a screen reader take value and label as one
 * element instead of two loose texts. The figures share the width equally, and a label too long
 * for its share is cut after one line.
 */
export function StaffStatRow({ items }: { items: readonly StaffFigure[] }) {
  const { surface, border, accentSoft } = useThemeColors();
  return (
    <View style={styles.figures}>
      {items.map(({ label, value, highlight }) => (
        <View
          key={label}
          accessible
          style={[styles.figure, { backgroundColor: highlight ? accentSoft : surface, borderColor: border }]}
        >
          <KorvelText variant="hero" accent={highlight}>
            {value}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={1}>
            {label}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

interface QuickActionsProps {
  role: UserRole;
  /**
   * Receives the whole action, not an index, so the home decides for itself what each one opens.
   * Left out, the buttons still render and a press does nothing.
   */
  onAction?: (action: RolePanelAction) => void;
}

/**
 * The role alone decides which buttons appear. Their entrance places start at 2, so the third
 * button has place 4. Titles serve as keys and must differ within a role.
 */
export function StaffQuickActions({ role, onAction }: QuickActionsProps) {
  const { surface, border, text } = useThemeColors();
  const accent = useAccent();
  // `accent` draws the border of an emphasised action and `ink` its icon; other actions take the
  // plain border and text colours.
  const ink = useAccentInk();
  return (
    <View style={styles.actions}>
      {getRolePanelActions(role).map((action, index) => (
        <StaggerReveal key={action.title} index={index + 2} delayStep={40} style={styles.cell}>
          <PressableSpring
            accessibilityRole="button"
            haptic
            onPress={() => onAction?.(action)}
            style={[styles.action, { backgroundColor: surface, borderColor: action.accent ? accent : border }]}
          >
            <Icon name={action.icon} size={20} color={action.accent ? ink : text} />
            <KorvelText style={[styles.strong, { color: text }]}>{action.title}</KorvelText>
            <KorvelText variant="caption" muted numberOfLines={2}>
              {action.sub}
            </KorvelText>
          </PressableSpring>
        </StaggerReveal>
      ))}
    </View>
  );
}

interface ListCardProps {
  title: string;
  subtitle?: string;
  meta?: string;
  /**
   * Its presence turns the card into a button and adds the chevron; without it the same row is
   * plain content.
   */
  onPress?: () => void;
  /** Its place in the staggered entrance. */
  index?: number;
}

/**
 * Shared by all lists of a home. The caller numbers the cards through `index`, since a card cannot
 * know what stands above it; a card without a number takes place 0.
 */
export function StaffListCard({ title, subtitle, meta, onPress, index = 0 }: ListCardProps) {
  const { text, textMuted } = useThemeColors();
  // Built once and placed in either wrapper below, so the pressable and the plain card cannot
  // drift apart. The optional texts fall back to null because React Native does not accept a bare
  // string directly inside a View.
  const row = (
    <>
      <View style={styles.texts}>
        <KorvelText style={[styles.strong, { color: text }]}>{title}</KorvelText>
        {subtitle ? (
          <KorvelText variant="caption" muted numberOfLines={2}>
            {subtitle}
          </KorvelText>
        ) : null}
      </View>
      {meta ? (
        <KorvelText variant="caption" accent style={styles.meta}>
          {meta}
        </KorvelText>
      ) : null}
      {onPress ? <Icon name="chevron-forward" size={18} color={textMuted} /> : null}
    </>
  );
  // The inner arrow calls `onPress` without arguments, so a handler with optional parameters never
  // receives the press event by accident.
  return (
    <StaggerReveal index={index}>
      <GlassCard>
        {onPress ? (
          <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.row}>
            {row}
          </PressableSpring>
        ) : (
          <View style={styles.row}>{row}</View>
        )}
      </GlassCard>
    </StaggerReveal>
  );
}

/**
 * A quick action starts at 45% of the width, so two fit on a line and a third wraps, since 3 × 45%
 * is 135%. Growing then fills the line, which lets a lone last button span it all. In a list card
 * the texts take the space left over, while `meta` may use at most 40%.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.md },
  hero: { gap: spacing.xs, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  eyebrow: { fontWeight: '800', letterSpacing: 1.6 },
  section: { marginTop: spacing.md },
  empty: { padding: spacing.lg },
  figures: { flexDirection: 'row', gap: spacing.sm },
  figure: { flex: 1, alignItems: 'center', padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: { flexGrow: 1, flexBasis: '45%', minWidth: 140 },
  action: { flexGrow: 1, gap: spacing.xs, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET, padding: spacing.md },
  texts: { flex: 1 },
  strong: { fontWeight: '700' },
  meta: { maxWidth: '40%', textAlign: 'right' },
});
