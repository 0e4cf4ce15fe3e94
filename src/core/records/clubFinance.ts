/** The ledger in which a club notes its money by hand, one record for each entry: `club_finance_entries`. */
import { round } from '../numbers';
import { oneOf, optionalDate, optionalNumber, optionalText, type Stored, toText } from './read';

export const CLUB_FINANCE_TYPES = ['cotisation', 'depense', 'recette', 'autre'] as const;
export type ClubFinanceType = (typeof CLUB_FINANCE_TYPES)[number];

export type ClubFinanceStatus = 'active' | 'cancelled';

export interface ClubFinanceEntry {
  id: string;
  club_id: string;
  type: ClubFinanceType;
  /** Never negative: the type tells receipts from expenses. */
  amount_eur: number;
  label: string;
  category: string;
  entry_date: Date;
  created_by_uid: string;
  created_by_name?: string;
  /** The member who paid these dues. */
  member_uid: string | null;
  /** The payer's name as it was typed. */
  member_name: string | null;
  team_id: string | null;
  status: ClubFinanceStatus;
  created_at: Date;
  updated_at: Date;
  /** When it was withdrawn. */
  deleted_at: Date | null;
}

export const CLUB_FINANCE_TYPE_LABELS: Record<ClubFinanceType, string> = {
  cotisation: 'Cotisation',
  depense: 'Dépense',
  recette: 'Recette',
  autre: 'Autre',
};

export const DEFAULT_FINANCE_CATEGORY = 'Divers';

export const CLUB_FINANCE_CATEGORY_SUGGESTIONS = [
  'Licence',
  'Équipement',
  'Déplacement',
  'Location',
  'Arbitrage',
  'Événement',
  'Sponsoring',
  DEFAULT_FINANCE_CATEGORY,
] as const;

export const isClubFinanceExpenseType = (type: ClubFinanceType): boolean => type === 'depense';

export const normalizeClubFinanceType = (value: unknown): ClubFinanceType =>
  oneOf(value, CLUB_FINANCE_TYPES) ?? 'autre';
export const normalizeClubFinanceStatus = (value: unknown): ClubFinanceStatus =>
  value === 'cancelled' ? value : 'active';

/** In euros and whole cents; 0 for anything that is no amount. */
export function normalizeClubFinanceAmount(value: unknown): number {
  const amount = optionalNumber(value) ?? 0;
  return Number.isFinite(amount) && amount >= 0 ? round(amount, 2) : 0;
}

const EPOCH = new Date(0);

export function mapClubFinanceEntry(id: string, data: Stored): ClubFinanceEntry {
  const created_at = optionalDate(data.created_at) ?? EPOCH;
  return {
    id,
    club_id: toText(data.club_id),
    type: normalizeClubFinanceType(data.type),
    amount_eur: normalizeClubFinanceAmount(data.amount_eur),
    label: toText(data.label).trim() || 'Sans libellé',
    category: toText(data.category).trim() || DEFAULT_FINANCE_CATEGORY,
    entry_date: optionalDate(data.entry_date) ?? created_at,
    created_by_uid: toText(data.created_by_uid),
    created_by_name: optionalText(data.created_by_name),
    member_uid: optionalText(data.member_uid) ?? null,
    member_name: optionalText(data.member_name) ?? null,
    team_id: optionalText(data.team_id) ?? null,
    status: normalizeClubFinanceStatus(data.status),
    created_at,
    updated_at: optionalDate(data.updated_at) ?? EPOCH,
    deleted_at: optionalDate(data.deleted_at) ?? null,
  };
}

/** Only active entries are listed and counted. */
export const isActiveEntry = ({ status, deleted_at }: ClubFinanceEntry): boolean => status === 'active' && !deleted_at;
