/*
 * Draws a summary of pending work, platform health, totals and roles, taken from one useAdminData
 * call so that its cards share the same state and the same pull to refresh. Most of the blocks are
 * also doors: pressing one calls onNavigate with a section, and for queue items or work kinds with
 * a second value saying what to focus on. The greeting block stands apart, since it reads the
 * signed-in profile itself and hands the search press back to the caller. Nothing is written from
 * here.
 */
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { KorvelGradient } from '@/design/KorvelGradient';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import { formatCount } from '@/i18n/format';
import type { AdminNavigate, AdminSectionId } from '../data/adminNav';
import { useAdminData } from '../data/useAdminData';
import { WORK_KIND_LABELS, WORK_KINDS } from '../data/workQueue';
import { AdminBadge, type AdminTone } from '../kit/AdminBadge';
import { AdminBrandMark } from '../kit/AdminBrandMark';
import { AdminButton } from '../kit/AdminButton';
import { AdminCard, AdminMetric, AdminMetricRow } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace, adminSurfaceHero } from '../kit/adminTokens';
import { healthLook } from './healthLook';
import { PriorityBadge } from './PriorityBadge';

/**
 * onOpenCommand is optional because the search button is drawn only when a handler is given; the
 * rest of the pane works without it.
 */
interface Props {
  onNavigate: AdminNavigate;
  onOpenCommand?: () => void;
}

/**
 * Cuts the drawn queue only. The "à traiter" badge uses workCount, so it can announce 20 while
 * eight lines are listed.
 */
const MOST_ITEMS = 8;
/**
 * Keeps the first six roles in the order the data hook gives them; no sorting happens here, so
 * that order decides which roles are dropped.
 */
const MOST_ROLES = 6;

/**
 * Zero gives success, 1 to 8 give warn, and 9 or more give danger. The 8 here is a separate number
 * from MOST_ITEMS, so changing one does not move the other.
 */
const queueTone = (count: number): AdminTone => (count > 8 ? 'danger' : count > 0 ? 'warn' : 'success');

/**
 * The section is both the target of the press and the React key, so two tools must not share one
 * section.
 */
const TOOLS: readonly { label: string; caption: string; section: AdminSectionId }[] = [
  { label: 'Assistant', caption: 'Repère ce qui demande votre attention', section: 'ia' },
  { label: 'Sécurité', caption: 'Le journal de ce que les opérateurs ont fait', section: 'securite' },
  { label: 'Produit', caption: 'Fonctionnalités ouvertes et fermées', section: 'produit' },
];

/**
 * The gradient comes first among the children and is positioned absolutely, which puts it behind
 * the mark, the button and the text without taking any room in the layout.
 */
function Hero({ onOpenCommand }: Pick<Props, 'onOpenCommand'>) {
  // Trimming comes before the split, otherwise a leading space would make the first piece empty: "
  // Ana Lima" gives "Ana". With no profile the whole chain stops at undefined, and a blank name
  // gives an empty piece; both are falsy, so the greeting falls back to a plain "Bonjour".
  const firstName = useAuth().profile?.display_name.trim().split(' ')[0];
  return (
    <View style={styles.hero}>
      <KorvelGradient colors={[ADMIN_TOKENS.champagneGlow, ADMIN_TOKENS.bg]} style={styles.wash} />
      <View style={styles.between}>
        <AdminBrandMark />
        {onOpenCommand && <AdminButton variant="soft" label="Rechercher" onPress={onOpenCommand} />}
      </View>
      <View style={styles.greeting}>
        <AdminText variant="label" champagne>
          Korvel · maintenant
        </AdminText>
        <AdminText variant="displaySm" numberOfLines={2} accessibilityRole="header" style={styles.bold}>
          {firstName ? `Bonjour, ${firstName}` : 'Bonjour'}
        </AdminText>
        <AdminText muted style={styles.motto}>
          Voici ce qui attend une décision.
        </AdminText>
      </View>
    </View>
  );
}

/**
 * Pressing a work kind sends the kind itself where a queue item sends its entity id;
 * AdminSupportPane recognises a focus that equals a kind and turns it into its filter. The two
 * must therefore keep using the same WORK_KINDS values.
 */
export function AdminDashboardPane({ onNavigate, onOpenCommand }: Props) {
  // stats and figures can be undefined, and the metrics then show a dash. They use ?? rather than
  // ||, so a real count of 0 is still shown as 0. health is present even without stats, which is
  // why the percentage tests stats first while the colour and the label are read directly.
  const { stats, figures, health, counts, workQueue, workCount, roleBreakdown, refreshing, refresh } = useAdminData();
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <Hero onOpenCommand={onOpenCommand} />

      <AdminCard title="File prioritaire">
        {workQueue.length === 0 && <AdminText muted>Aucune action critique. La plateforme est calme.</AdminText>}
        {workQueue.slice(0, MOST_ITEMS).map(item => (
          <AdminPressable
            key={item.id}
            accessibilityRole="button"
            onPress={() => onNavigate(item.targetSection, item.entityId)}
            style={styles.item}
          >
            <View style={styles.texts}>
              <AdminText variant="h3" numberOfLines={1}>
                {item.title}
              </AdminText>
              <AdminText variant="caption" muted numberOfLines={1}>
                {item.subtitle}
              </AdminText>
            </View>
            <PriorityBadge priority={item.priority} />
          </AdminPressable>
        ))}
      </AdminCard>

      <AdminCard title="À traiter">
        <View style={styles.grid}>
          {WORK_KINDS.map(kind => (
            <AdminPressable
              key={kind}
              accessibilityRole="button"
              onPress={() => onNavigate('support', kind)}
              style={[styles.item, styles.cell]}
            >
              <AdminText variant="h3" numberOfLines={1} style={styles.texts}>
                {WORK_KIND_LABELS[kind]}
              </AdminText>
              <AdminBadge label={String(counts[kind])} tone={counts[kind] > 0 ? 'warn' : 'success'} />
            </AdminPressable>
          ))}
        </View>
      </AdminCard>

      <AdminPressable accessibilityRole="button" onPress={() => onNavigate('plateforme')}>
        <AdminCard hero>
          <View style={styles.between}>
            <View style={styles.texts}>
              <AdminText variant="caption" muted>
                Santé de Korvel
              </AdminText>
              <AdminText variant="stat" color={healthLook(health.score).color} style={styles.bold}>
                {stats ? `${health.score} %` : '—'}
              </AdminText>
              <AdminText variant="caption" muted>
                {health.label}
              </AdminText>
            </View>
            <AdminBadge label={`${workCount} à traiter`} tone={queueTone(workCount)} />
          </View>
        </AdminCard>
      </AdminPressable>

      <AdminMetricRow>
        <AdminMetric label="Utilisateurs" value={stats?.users ?? '—'} />
        <AdminMetric
          label="Clubs"
          value={stats?.clubs ?? '—'}
          hint={figures && formatCount(figures.verifiedClubs, 'validé')}
        />
        <AdminMetric label="Coachs" value={stats?.coaches ?? '—'} />
        <AdminMetric label="Joueurs" value={stats?.players ?? '—'} />
      </AdminMetricRow>

      <AdminCard title="Outils">
        <View style={styles.grid}>
          {TOOLS.map(({ label, caption, section }) => (
            <AdminPressable
              key={section}
              accessibilityRole="button"
              onPress={() => onNavigate(section)}
              style={[styles.item, styles.cell]}
            >
              <View style={styles.texts}>
                <AdminText variant="h3">{label}</AdminText>
                <AdminText variant="caption" muted>
                  {caption}
                </AdminText>
              </View>
            </AdminPressable>
          ))}
        </View>
      </AdminCard>

      <AdminCard title="Répartition des rôles">
        <AdminMetricRow>
          {roleBreakdown.slice(0, MOST_ROLES).map(({ role, count }) => (
            <View key={role} style={styles.role}>
              <AdminText variant="caption" muted>
                {getRoleLabel(role)}
              </AdminText>
              <AdminText variant="h2" champagne style={styles.bold}>
                {count}
              </AdminText>
            </View>
          ))}
        </AdminMetricRow>
      </AdminCard>
    </AdminPaneScroll>
  );
}

/**
 * minWidth 0 on texts lets the column shrink below its content's width, so long titles are cut by
 * numberOfLines instead of pushing the badge out. A cell asks for 45% of the row: two take 90% and
 * leave room for the gap, a third would need 135% and wraps, and flexGrow then stretches the pair
 * to fill the line.
 */
const styles = StyleSheet.create({
  hero: {
    ...adminSurfaceHero(),
    justifyContent: 'space-between',
    gap: adminSpace.lg,
    minHeight: 188,
    padding: adminLayout.heroPad,
  },
  wash: { position: 'absolute', inset: 0 },
  greeting: { gap: adminSpace.xs },
  motto: { maxWidth: 440 },
  bold: { fontWeight: '700' },
  between: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: adminSpace.md,
  },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
  cell: { flexGrow: 1, flexBasis: '45%' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    minHeight: adminLayout.listRowMinHeight,
    paddingHorizontal: adminSpace.md,
    paddingVertical: adminSpace.sm,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
  },
  role: {
    flexGrow: 1,
    minWidth: 96,
    padding: adminSpace.md,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
  },
});
