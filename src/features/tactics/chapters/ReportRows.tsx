/*
 * Renders the state of a report read that the caller owns: a failure banner with retry, a spinner,
 * an optional text for an empty list, and a panel for each report.
 */
import type { TacticalMatchReport } from '@/core/records/tactics';
import { type Latest, loadError, loadedValue } from '@/core/useLatest';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartText } from '@/kits/tactics/skin/SmartText';

interface Props {
  reports: Latest<TacticalMatchReport[]>;
  /** Said when there is none. */
  empty?: string;
}

export function ReportRows({ reports, empty }: Props) {
  // The optional chaining below covers a read with no value: undefined never equals 0, so the
  // empty text waits for a list that has loaded with no rows.
  const rows = loadedValue(reports);
  return (
    <>
      <ReadFailedBanner error={loadError(reports)} onRetry={reports.reload} />
      {reports.status === 'loading' && <ListSpinner />}
      {empty && rows?.length === 0 && (
        <SmartText variant="caption" muted>
          {empty}
        </SmartText>
      )}
      {rows?.map(({ id, title, summary }) => (
        <SmartTacticsPanel key={id}>
          <SmartText style={BOLD}>{title}</SmartText>
          <SmartText variant="caption" muted>
            {summary}
          </SmartText>
        </SmartTacticsPanel>
      ))}
    </>
  );
}

/**
 * Without as const the weight would widen to string, which the text style type doesn't accept.
 */
const BOLD = { fontWeight: '700' } as const;
