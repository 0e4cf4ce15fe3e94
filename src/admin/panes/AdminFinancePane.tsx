import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { useAuth } from '@/core/session/useAuth';
import { useAdminCommand } from '../data/useAdminCommand';
import { useAdminData } from '../data/useAdminData';
import { AdminBadge, type AdminTone } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminCard, AdminMetric, AdminMetricRow, AdminPaneHeader } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { ADMIN_TOKENS, adminSpace } from '../kit/adminTokens';
import type { TeamPaymentRequest } from '../service/adminRecords';
import { adminService } from '../service/adminService';

const MOST_LISTED = 25;
const TONES = new Map<string, AdminTone>([
  ['paid', 'success'],
  ['pending', 'warn'],
]);

/** To the nearest euro. */
export function sumPayments(payments: readonly TeamPaymentRequest[], status: string) {
  const matching = payments.filter(payment => payment.status === status);
  const euros = matching.reduce((sum, { amount_eur }) => sum + (amount_eur || 0), 0);
  return { count: matching.length, total: `${Math.round(euros)} €` };
}

export function AdminFinancePane() {
  const { payments, refreshing, refresh } = useAdminData();
  const { firebaseUser, profile } = useAuth();
  const { ask, isRowBusy } = useAdminCommand();
  const paid = useMemo(() => sumPayments(payments, 'paid'), [payments]);
  const pending = useMemo(() => sumPayments(payments, 'pending'), [payments]);

  const about = ({ label, member_name, amount_eur }: TeamPaymentRequest) =>
    `${label} · ${member_name}\n${amount_eur} €`;
  const markPaid = (payment: TeamPaymentRequest) =>
    ask({ row: payment.id, title: 'Marquer comme payé ?', body: about(payment) }, async () => {
      await adminService.updatePaymentStatus(payment.id, 'paid');
      await adminAuditService.log({
        action: 'payment_marked_paid',
        actor_uid: firebaseUser?.uid ?? 'admin',
        actor_email: profile?.email,
        target_type: 'team_payment_request',
        target_id: payment.id,
        summary: `Payé ${payment.amount_eur} €`,
      });
    });
  const remove = (payment: TeamPaymentRequest) =>
    ask(
      {
        row: payment.id,
        title: 'Supprimer la demande de paiement ?',
        body: `${about(payment)}\nSuppression Firestore (pas un mock).`,
        destructive: true,
      },
      () => adminService.deletePaymentRequest(payment.id),
    );

  return (
    <AdminPaneScroll refreshing={refreshing} onRefresh={refresh}>
      <AdminPaneHeader title="Finances" />
      <AdminMetricRow>
        <AdminMetric label="Encaissé (sample)" value={paid.total} tone="success" />
        <AdminMetric
          label="Impayés / pending"
          value={pending.total}
          hint={`${pending.count} demandes`}
          tone={pending.count > 0 ? 'warn' : 'default'}
        />
      </AdminMetricRow>
      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Paiements équipes
        </AdminText>
        {payments.length === 0 && <AdminText muted>Aucune demande de paiement.</AdminText>}
        {payments.slice(0, MOST_LISTED).map(payment => (
          <View key={payment.id} style={styles.item}>
            <View style={styles.texts}>
              <AdminText variant="h3" numberOfLines={1} style={styles.bold}>
                {payment.label}
              </AdminText>
              <AdminText variant="caption" muted>
                {`${payment.member_name} · ${payment.amount_eur} €`}
              </AdminText>
            </View>
            <AdminBadge label={payment.status} tone={TONES.get(payment.status) ?? 'info'} />
            {payment.status === 'pending' && (
              <View style={styles.buttons}>
                <AdminButton
                  label="Marquer payé"
                  accessibilityLabel={`Marquer payé : ${payment.label}, ${payment.member_name}`}
                  disabled={isRowBusy(payment.id)}
                  onPress={() => markPaid(payment)}
                />
                <AdminButton
                  variant="ghost"
                  label="Supprimer"
                  accessibilityLabel={`Supprimer : ${payment.label}, ${payment.member_name}`}
                  disabled={isRowBusy(payment.id)}
                  onPress={() => remove(payment)}
                />
              </View>
            )}
          </View>
        ))}
      </AdminCard>
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  item: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: adminSpace.md,
    paddingVertical: adminSpace.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ADMIN_TOKENS.hairline,
  },
  texts: { flexGrow: 1, flexBasis: 180, gap: 2, minWidth: 0 },
  buttons: { flexDirection: 'row', gap: adminSpace.sm },
});
