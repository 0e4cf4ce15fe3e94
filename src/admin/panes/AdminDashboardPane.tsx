import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { KorvelGradient } from '@/design/KorvelGradient';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import type { AdminNavigate, AdminSectionId } from '../data/adminNav';
import type { KorvelHealth } from '../data/metrics';
import { useAdminData } from '../data/useAdminData';
import { type AdminWorkKind, type AdminWorkPriority, countWorkByKind } from '../data/workQueue';
import { AdminBadge, type AdminTone } from '../kit/AdminBadge';
import { AdminBrandMark } from '../kit/AdminBrandMark';
import { AdminButton } from '../kit/AdminButton';
import { AdminCard, AdminMetric, AdminMetricRow } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace, adminSurfaceHero } from '../kit/adminTokens';
import { healthLook } from './healthLook';

interface Props {
  onNavigate: AdminNavigate;
  onOpenCommand?: () => void;
}

const ACTIONS: readonly { label: string; kind: AdminWorkKind; section: AdminSectionId }[] = [
  { label: 'Vérifications', kind: 'verification', section: 'utilisateurs' },
  { label: 'Paiements', kind: 'payment', section: 'finances' },
  { label: 'Adhésions', kind: 'membership', section: 'clubs' },
  { label: 'Signalements', kind: 'report', section: 'securite' },
];

const PRIORITY_TONES: Record<AdminWorkPriority, AdminTone> = {
  critical: 'danger',
  high: 'warn',
  medium: 'info',
  low: 'info',
};

const MOST_ITEMS = 8;
const MOST_ROLES = 6;

const queueTone = (count: number): AdminTone => (count > 8 ? 'danger' : count > 0 ? 'warn' : 'success');

/** The captions say what the buttons lead to, or what is measured. */
const tools = (health: KorvelHealth): { label: string; caption: string; section: AdminSectionId }[] => [
  { label: '🤖 Moteur IA', caption: 'Insights et actions préparées', section: 'ia' },
  { label: '🛡️ Sécurité & Système', caption: `Korvel Health : ${health.label}`, section: 'plateforme' },
  { label: '✨ Univers & Déploiements', caption: 'Fonctionnalités ouvertes et fermées', section: 'produit' },
];

function Hero({ onOpenCommand }: Pick<Props, 'onOpenCommand'>) {
  const firstName = useAuth().profile?.display_name.trim().split(' ')[0];
  return (
    <View style={styles.hero}>
      <KorvelGradient colors={[ADMIN_TOKENS.champagneGlow, ADMIN_TOKENS.bg]} style={styles.wash} />
      <View style={styles.between}>
        <AdminBrandMark />
        <View style={styles.row}>
          {onOpenCommand && <AdminButton variant="soft" label="Rechercher" onPress={onOpenCommand} />}
          <AdminBadge label="Directif" tone="accent" />
        </View>
      </View>
      <View style={styles.greeting}>
        <AdminText variant="label" champagne>
          Korvel · maintenant
        </AdminText>
        <AdminText variant="displaySm" numberOfLines={2} accessibilityRole="header" style={styles.bold}>
          {firstName ? `Bonjour, ${firstName}` : 'Bonjour'}
        </AdminText>
        <AdminText muted style={styles.motto}>
          Centre de contrôle exécutif. Surveillez, décidez, agissez.
        </AdminText>
      </View>
    </View>
  );
}

export function AdminDashboardPane({ onNavigate, onOpenCommand }: Props) {
  const { stats, clubs, health, workQueue, roleBreakdown, refreshing, refresh } = useAdminData();
  const counts = countWorkByKind(workQueue);
  const verifiedClubs = clubs.filter(({ verified }) => verified).length;
  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <Hero onOpenCommand={onOpenCommand} />

      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          File prioritaire
        </AdminText>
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
            <AdminBadge label={item.priority} tone={PRIORITY_TONES[item.priority]} />
          </AdminPressable>
        ))}
      </AdminCard>

      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Action required
        </AdminText>
        <AdminText variant="caption" muted>
          File actionnable — données live
        </AdminText>
        <View style={styles.grid}>
          {ACTIONS.map(({ label, kind, section }) => (
            <AdminPressable
              key={kind}
              accessibilityRole="button"
              onPress={() => onNavigate(section)}
              style={[styles.item, styles.cell]}
            >
              <AdminText variant="h3" numberOfLines={1} style={styles.texts}>
                {label}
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
                Korvel Health
              </AdminText>
              <AdminText variant="stat" color={healthLook(health.score).color} style={styles.bold}>
                {`${health.score}%`}
              </AdminText>
              <AdminText variant="caption" muted>
                {`${health.label} · diagnostic plateforme`}
              </AdminText>
            </View>
            <AdminBadge label={`${workQueue.length} actions`} tone={queueTone(workQueue.length)} />
          </View>
        </AdminCard>
      </AdminPressable>

      <AdminMetricRow>
        <AdminMetric label="Utilisateurs" value={stats?.users ?? 0} />
        <AdminMetric label="Clubs" value={stats?.clubs ?? 0} hint={`${verifiedClubs} vérifiés`} />
        <AdminMetric label="Coachs" value={stats?.coaches ?? 0} />
        <AdminMetric label="Joueurs" value={stats?.players ?? 0} />
      </AdminMetricRow>

      <AdminCard>
        <View style={styles.between}>
          <View style={styles.texts}>
            <AdminText variant="h2" style={styles.bold}>
              Outils Exécutifs Korvel
            </AdminText>
            <AdminText variant="caption" muted>
              Actions directes & contrôle instantané
            </AdminText>
          </View>
          <AdminBadge label="VIP Mode" tone="accent" />
        </View>
        <View style={styles.grid}>
          {tools(health).map(({ label, caption, section }) => (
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

      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Répartition des rôles
        </AdminText>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.sm },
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
