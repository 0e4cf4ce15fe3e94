/** The colours of a squad's form. */
import type { FormBand } from '@/features/health/form/playerForm';
import type { LoadAlertLevel, SquadFormSummary } from '@/features/health/form/squadForm';

export const BAND_COLOURS: Record<FormBand, string> = {
  optimal: '#34d399',
  watch: '#fbbf24',
  low: '#fb7185',
  unknown: '#94A3B8',
};

/** Without a colour of its own, a level has the coach's accent. */
export const ALERT_LEVELS: Record<LoadAlertLevel, { label: string; colour?: string }> = {
  high: { label: 'Prioritaire', colour: '#fb7185' },
  caution: { label: 'À surveiller', colour: '#fbbf24' },
  info: { label: 'Info' },
};

export const formFigures = ({ optimal, watch, low }: SquadFormSummary) => [
  { label: 'Optimale', value: optimal, tone: BAND_COLOURS.optimal },
  { label: 'Surveillance', value: watch, tone: BAND_COLOURS.watch },
  { label: 'Faible', value: low, tone: BAND_COLOURS.low },
];
