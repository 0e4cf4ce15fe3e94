import { useCallback, useMemo } from 'react';
import { createReadings, type Reading } from '@/core/readings';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { useReading } from '@/core/useReading';
import { type ClubFinanceEntryInput, clubFinanceService } from './clubFinanceService';
import {
  type ClubFinanceTotals,
  type EntryFigures,
  figuresOfEntries,
  type LedgerFigures,
  totalsOfFigures,
} from './ledgerFigures';
import { readSeasonDues } from './seasonDues';

interface Read {
  figures: LedgerFigures;
  seasonDues: EntryFigures;
}

const readings = createReadings<Read>();

async function read(clubId: string): Promise<Read> {
  const [figures, seasonDues] = await Promise.all([clubFinanceService.readFigures(clubId), readSeasonDues(clubId)]);
  return { figures, seasonDues };
}

/** The club's panes and the president's share this reading. */
const figuresOfClub = (clubId: string): Reading<Read> => readings([clubId], () => read(clubId));

export interface ClubFinance {
  /** Undefined until they are read: an unread ledger isn't an empty one. */
  totals: ClubFinanceTotals | undefined;
  figures: LedgerFigures | undefined;
  /** Earlier seasons are in the totals only. */
  seasonDues: EntryFigures | undefined;
  loading: boolean;
  error: unknown;
  /** Never fails. */
  refresh: () => Promise<void>;
  /** Both commands read the figures again before they return. */
  create: (input: Omit<ClubFinanceEntryInput, 'club_id'>) => Promise<ClubFinanceEntry>;
  softDelete: (id: string) => Promise<void>;
}

const NOTHING: Read = { figures: figuresOfEntries([]), seasonDues: { count: 0, totalEur: 0 } };

/** The totals of a club's ledger, and the commands that change it. Without a club, they are all 0. */
export function useClubFinance(clubId: string | undefined): ClubFinance {
  const { value, loading, error, refresh } = useReading(clubId ? figuresOfClub(clubId) : undefined);
  const { figures, seasonDues } = (clubId ? value : NOTHING) ?? {};
  const create = useCallback(
    async (input: Omit<ClubFinanceEntryInput, 'club_id'>) => {
      if (!clubId) throw new Error('Club requis.');
      const entry = await clubFinanceService.create({ ...input, club_id: clubId });
      await refresh();
      return entry;
    },
    [clubId, refresh],
  );
  const softDelete = useCallback(
    async (id: string) => {
      await clubFinanceService.softDelete(id);
      await refresh();
    },
    [refresh],
  );
  const totals = useMemo(() => figures && totalsOfFigures(figures), [figures]);
  return { totals, figures, seasonDues, loading, error, refresh, create, softDelete };
}
