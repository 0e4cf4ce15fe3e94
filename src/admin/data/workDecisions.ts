/** What an operator can answer to one entry of the work queue, and what follows from it. */
import { membershipsService } from '@/services/clubs/membershipsService';
import { adminService } from '../service/adminService';
import { currentOperator, logByOperator } from '../service/operator';
import type { AdminWorkItem, AdminWorkKind } from './workQueue';

/**
 * The two sides of an answer; what each does depends on the kind of entry, and approving a report
 * removes the video.
 */
export type WorkAction = 'approve' | 'reject';

/**
 * One answer with its texts and its write together, so that what the operator reads stays beside
 * what will happen.
 */
export interface WorkChoice {
  /** On the button. */
  label: string;
  question: string;
  /** What follows, below the question. */
  follows: string;
  done: string;
  destructive?: boolean;
  /** Takes the record's id. Fails when a colleague has decided meanwhile. */
  run: (id: string) => Promise<unknown>;
}

/**
 * The prefix must be the one with which the queue builds its ids, such as "mem" in "mem-asks".
 * With another one parseWorkItemId returns the id uncut, and the write would look for a record of
 * that name.
 */
type Decision = { prefix: string } & Record<WorkAction, WorkChoice>;

/**
 * For decisions that have no log action of their own; the summary then tells what was done.
 */
const logDecision = (target_type: string, target_id: string, summary: string) =>
  logByOperator({ action: 'other', target_type, target_id, summary });

/** An account isn't decided here but in its record, beside the proofs. */
const DECISIONS: Partial<Record<AdminWorkKind, Decision>> = {
  reel: {
    prefix: 'reel',
    approve: {
      label: 'Publier',
      question: 'Publier cette vidéo ?',
      follows: 'Tout le monde pourra la voir, même sans compte.',
      done: 'Vidéo publiée',
      // The operator is looked up when the answer runs and not when this table is built, so the
      // write names whoever is operating at that moment.
      run: id => adminService.updateCommunityReelStatus(id, 'approved', currentOperator(), 'pending'),
    },
    reject: {
      label: 'Refuser la vidéo',
      question: 'Refuser cette vidéo ?',
      follows: 'Elle ne sera pas publiée.',
      done: 'Vidéo refusée',
      destructive: true,
      // Differs from publishing only in the new status; both pass "pending", the state of a reel
      // that nobody has decided.
      run: id => adminService.updateCommunityReelStatus(id, 'rejected', currentOperator(), 'pending'),
    },
  },
  report: {
    prefix: 'report',
    approve: {
      label: 'Retirer la vidéo',
      question: 'Retirer la vidéo ?',
      follows:
        'Plus personne ne la verra dans Korvel. Les autres signalements de cette vidéo sont classés avec celui-ci.',
      done: 'Vidéo retirée',
      destructive: true,
      // Takes the id of the report and not that of the video. Approving means agreeing with the
      // report, which is why the destructive answer is on this side.
      run: id => adminService.upholdReport(id),
    },
    reject: {
      label: 'Classer sans suite',
      question: 'Classer sans suite ?',
      follows: 'Le signalement disparaît, et la vidéo reste comme elle est.',
      done: 'Signalement classé',
      run: id => adminService.dismissReport(id),
    },
  },
  payment: {
    prefix: 'pay',
    approve: {
      label: 'Marquer payé',
      question: 'Marquer comme payé ?',
      follows: 'La somme compte alors comme encaissée.',
      done: 'Paiement noté',
      // The log entry waits for the write, so a status that couldn't be stored isn't logged as
      // paid.
      async run(id) {
        await adminService.updatePaymentStatus(id, 'paid');
        // Has its own log action, unlike the other answers here that log through logDecision as
        // "other".
        await logByOperator({
          action: 'payment_marked_paid',
          target_type: 'team_payment_request',
          target_id: id,
          summary: 'Demande de paiement marquée payée',
        });
      },
    },
    reject: {
      label: 'Supprimer la demande',
      question: 'Supprimer la demande de paiement ?',
      follows: 'Le club ne la retrouvera pas.',
      done: 'Demande supprimée',
      destructive: true,
      // Deletes first and logs after, so a deletion that fails leaves no entry. The entry keeps
      // the id of a request that no longer exists.
      async run(id) {
        await adminService.deletePaymentRequest(id);
        await logDecision('team_payment_request', id, 'Demande de paiement supprimée');
      },
    },
  },
  membership: {
    prefix: 'mem',
    approve: {
      label: 'Accepter dans le club',
      question: 'Accepter cette personne dans le club ?',
      follows: 'D’habitude, c’est au club de répondre.',
      done: 'Adhésion acceptée',
      // The operator answers in the club's place, and the log entry says so; it is written only
      // once the membership is approved.
      async run(id) {
        await membershipsService.approve(id, currentOperator().uid);
        await logDecision('membership', id, 'Adhésion acceptée à la place du club');
      },
    },
    reject: {
      label: 'Refuser l’adhésion',
      question: 'Refuser cette adhésion ?',
      follows: 'D’habitude, c’est au club de répondre.',
      done: 'Adhésion refusée',
      destructive: true,
      // Same order as accepting: the refusal must succeed before it is logged.
      async run(id) {
        await membershipsService.reject(id, currentOperator().uid);
        await logDecision('membership', id, 'Adhésion refusée à la place du club');
      },
    },
  },
};

/** An id without its prefix is the record's own. */
export const parseWorkItemId = (id: string, prefix: string): string =>
  id.startsWith(`${prefix}-`) ? id.slice(prefix.length + 1) : id;

/**
 * Undefined for a kind without an entry in the table, such as "verification", so a screen can tell
 * that there is nothing to answer here.
 */
export const workChoice = ({ kind }: Pick<AdminWorkItem, 'kind'>, action: WorkAction): WorkChoice | undefined =>
  DECISIONS[kind]?.[action];

/**
 * Each Decision has both answers, so the result depends on the kind alone: an entry that can be
 * approved can also be rejected.
 */
export const canAdminWorkInlineAction = (item: AdminWorkItem, action: WorkAction): boolean =>
  workChoice(item, action) !== undefined;

/**
 * Doesn't ask for confirmation and doesn't catch failures; both are left to the caller.
 */
async function execute({ id, kind }: AdminWorkItem, action: WorkAction): Promise<void> {
  const decision = DECISIONS[kind];
  // Reached when a caller skipped canAdminWorkInlineAction. It throws instead of returning, so
  // that an entry without a decision doesn't pass for one that was decided.
  if (!decision) throw new Error('Action non supportée pour ce type de décision.');
  // The services know records by their own ids: for a payment "pay-p1" becomes "p1" before the
  // write.
  await decision[action].run(parseWorkItemId(id, decision.prefix));
}

export const executeAdminWorkApprove = (item: AdminWorkItem): Promise<void> => execute(item, 'approve');
export const executeAdminWorkReject = (item: AdminWorkItem): Promise<void> => execute(item, 'reject');
