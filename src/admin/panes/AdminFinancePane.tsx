/*
 * Lists payment requests under two totals and lets an operator approve or reject those still
 * pending. The list and the totals are two separate reads, so a decision has to refresh both. A
 * press goes to ask with the text to show and a task to run; the task carries out the decision,
 * then reloads. The wording and the action of each button come from workChoice, not from this
 * pane.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadedValue, useLatest } from '@/core/useLatest';
import { usePages } from '@/core/usePages';
import { formatCount, formatDate, formatEuros } from '@/i18n/format';
import { useAdminCommand } from '../data/useAdminCommand';
import { type WorkAction, workChoice } from '../data/workDecisions';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminEmptyState, AdminMetric, AdminMetricRow, AdminPaneHeader } from '../kit/AdminCard';
import { adminSpace, adminSurfaceCard } from '../kit/adminTokens';
import { RecordLine } from '../kit/RecordLine';
import type { TeamPaymentRequest } from '../service/adminRecords';
import { adminService } from '../service/adminService';
import { AdminList } from './AdminList';
import { PAYMENT_STATUSES } from './paymentStatuses';

/**
 * This is also the order of the buttons on a row.
 */
const ACTIONS: readonly WorkAction[] = ['approve', 'reject'];

/**
 * Defined outside the component, like the reader below, so the hooks and the list receive the same
 * function on each render.
 */
const idOf = ({ id }: TeamPaymentRequest) => id;
const readRequests = () => adminService.readPaymentRequests();

/** To the nearest euro. */
const inEuros = (euros: number) => formatEuros(Math.round(euros));

export function AdminFinancePane() {
  const requests = usePages(readRequests);
  const totals = useLatest(adminService.readPaymentTotals);
  // The empty object lets the destructuring work before the totals are there. Both names are then
  // undefined and the metrics show a dash, whereas a loaded total of 0 euros is an object and is
  // shown as an amount.
  const { paid, pending } = loadedValue(totals) ?? {};
  const { ask, isRowBusy } = useAdminCommand();
  // Both reload functions are taken out of their results so that renderRequest can depend on them
  // alone, not on objects that change with the data.
  const { reload } = requests;
  const { reload: reloadTotals } = totals;

  const renderRequest = useCallback(
    ({ id, label, member_name, amount_eur, status, due_at }: TeamPaymentRequest) => {
      // Dropping empty parts avoids a stray separator: without a member name the line is just the
      // amount.
      const about = [member_name, formatEuros(amount_eur)].filter(Boolean).join(' · ');
      // A status without an entry in the map is shown as its raw text in the info tone, so the row
      // still renders.
      const { name, tone } = PAYMENT_STATUSES.get(status) ?? { name: status, tone: 'info' };
      const buttonOf = (action: WorkAction) => {
        // workChoice may give nothing for an action, in which case no button is drawn for it.
        const choice = workChoice({ kind: 'payment' }, action);
        return (
          choice && (
            <AdminButton
              key={action}
              variant={choice.destructive ? 'ghost' : 'primary'}
              label={choice.label}
              accessibilityLabel={`${choice.label} : ${label}, ${member_name}`}
              disabled={isRowBusy(id)}
              onPress={() =>
                ask(
                  {
                    row: id,
                    settles: `pay-${id}`,
                    title: choice.question,
                    body: `${label}\n${about}\n${choice.follows}`,
                    destructive: choice.destructive,
                    done: choice.done,
                  },
                  async () => {
                    // Awaited before the reloads, so they read the state after the decision. If it
                    // fails, the reloads are skipped and the error passes to ask.
                    await choice.run(id);
                    await Promise.all([reload(), reloadTotals()]);
                  },
                )
              }
            />
          )
        );
      };
      return (
        <View style={styles.item}>
          <RecordLine
            above={due_at ? `À payer avant le ${formatDate(due_at, 'numeric')}` : 'Sans échéance'}
            title={label}
            text={about}
          >
            <AdminBadge label={name} tone={tone} />
            {status === 'pending' && <View style={styles.buttons}>{ACTIONS.map(buttonOf)}</View>}
          </RecordLine>
        </View>
      );
    },
    [ask, isRowBusy, reload, reloadTotals],
  );

  // Rows stay undefined until the first read has a value, which keeps "not loaded" distinct from a
  // loaded, empty list.
  return (
    <AdminList
      source={requests}
      rows={loadedValue(requests)}
      keyOf={idOf}
      renderRow={renderRequest}
      header={
        <View style={styles.header}>
          <AdminPaneHeader title="Finances" subtitle="Ce que les clubs demandent à leurs membres" />
          <AdminMetricRow>
            <AdminMetric label="Encaissé" value={paid ? inEuros(paid.euros) : '—'} tone="success" />
            <AdminMetric
              label="À encaisser"
              value={pending ? inEuros(pending.euros) : '—'}
              hint={pending && formatCount(pending.count, 'demande')}
              tone={pending && pending.count > 0 ? 'warn' : 'default'}
            />
          </AdminMetricRow>
        </View>
      }
      empty={<AdminEmptyState title="Aucune demande de paiement" />}
    />
  );
}

/**
 * The shadow overrides must follow the spread, or the card's own values would win.
 */
const styles = StyleSheet.create({
  header: { gap: adminSpace.md },
  item: { ...adminSurfaceCard(), boxShadow: 'none', elevation: 0, padding: adminSpace.md },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: adminSpace.sm },
});
