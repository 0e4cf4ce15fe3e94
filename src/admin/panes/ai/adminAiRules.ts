/** What the assistant answers. It applies fixed rules to the loaded records; no model is asked. */
import type { User } from '@/core/records/user';
import type { AdminSectionId } from '../../data/adminNav';
import type { AdminClub, TeamPaymentRequest } from '../../service/adminRecords';

export const ADMIN_AI_AGENTS = [
  { id: 'admin', label: 'Admin AI' },
  { id: 'finance', label: 'Finance AI' },
  { id: 'support', label: 'Support AI' },
  { id: 'security', label: 'Security AI' },
] as const;
export type AdminAiAgent = (typeof ADMIN_AI_AGENTS)[number]['id'];

export interface AdminAiInsight {
  problem: string;
  impact: string;
  /** The label of its badge. */
  action: string;
  section: AdminSectionId;
}

export interface AssistantRecords {
  pendingVerifications: number;
  users: readonly User[];
  clubs: readonly AdminClub[];
  payments: readonly TeamPaymentRequest[];
  workCount: number;
}

const isPending = ({ status }: TeamPaymentRequest) => status === 'pending';

export function buildAdminInsights({ pendingVerifications, payments, clubs }: AssistantRecords): AdminAiInsight[] {
  const suspended = clubs.filter(club => club.suspended).length;
  const insights: AdminAiInsight[] = [];
  if (pendingVerifications > 0)
    insights.push({
      problem: `${pendingVerifications} comptes à vérifier`,
      impact: 'Onboarding freiné',
      action: 'Ouvrir Utilisateurs',
      section: 'utilisateurs',
    });
  if (payments.filter(isPending).length > 3)
    insights.push({
      problem: 'Pic de paiements en attente',
      impact: 'Trésorerie / confiance clubs',
      action: 'Ouvrir Finances',
      section: 'finances',
    });
  if (suspended > 0)
    insights.push({
      problem: `${suspended} clubs suspendus`,
      impact: 'Revue support / commercial',
      action: 'Ouvrir Clubs',
      section: 'clubs',
    });
  if (insights.length > 0) return insights;
  return [
    {
      problem: 'Aucune anomalie majeure détectée',
      impact: 'Plateforme stable',
      action: 'Voir Plateforme',
      section: 'plateforme',
    },
  ];
}

export interface AdminPreparedAction {
  id: string;
  title: string;
  detail: string;
  section?: AdminSectionId;
  /** What it does once confirmed. Without it, the action opens its section. */
  run?: () => Promise<unknown>;
}

interface Commands {
  /** Only for operators who may edit accounts. */
  approve?: (uid: string) => Promise<unknown>;
  refresh: () => Promise<unknown>;
}

const MOST_OF_A_KIND = 3;

/** `query` is trimmed and in lower case; an empty one selects everything. */
export function buildPrepared(
  query: string,
  agent: AdminAiAgent,
  { users, payments }: AssistantRecords,
  { approve, refresh }: Commands,
): AdminPreparedAction[] {
  const asksFor = (...words: string[]) => query === '' || words.some(word => query.includes(word));
  const waiting = users.filter(user => user.verification_status === 'PENDING').slice(0, MOST_OF_A_KIND);
  const unpaid = payments.filter(isPending).slice(0, MOST_OF_A_KIND);
  const verifications = waiting.map(
    ({ uid, display_name, email }): AdminPreparedAction => ({
      id: `verify-${uid}`,
      title: `Préparer validation ${display_name}`,
      detail: email,
      section: 'utilisateurs',
      run: approve && (() => approve(uid)),
    }),
  );
  const overdue = unpaid.map(
    ({ id, label, amount_eur, status }): AdminPreparedAction => ({
      id: `pay-${id}`,
      title: `Voir paiement ${label}`,
      detail: `${amount_eur} € · ${status}`,
      section: 'finances',
    }),
  );
  return [
    ...(asksFor('verif', 'user') || agent === 'support' ? verifications : []),
    ...(asksFor('paiement', 'finance') || agent === 'finance' ? overdue : []),
    {
      id: 'refresh',
      title: 'Rafraîchir les données admin',
      detail: 'Recharge toutes les données de la console depuis la base.',
      run: refresh,
    },
  ];
}

export function answerQuery(query: string, { users, clubs, workCount }: AssistantRecords): string {
  if (!query) return 'Actions préparées ci-dessous — confirmez avant exécution.';
  if (!query.includes('club'))
    return `Contexte : ${users.length} users, ${clubs.length} clubs, ${workCount} actions. Actions préparées prêtes.`;
  const unverified = clubs.filter(club => !club.verified).length;
  const suspended = clubs.filter(club => club.suspended).length;
  return `${clubs.length} clubs · ${unverified} non validés · ${suspended} suspendus.`;
}
