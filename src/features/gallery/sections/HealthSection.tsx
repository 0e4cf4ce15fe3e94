/*
 * Shows the health cards for two sample states, one rested and one loaded. The samples are only
 * inputs: the snapshots come from the app's own calculations, so the cards change when those do.
 * For the loaded state the wearable's metrics are merged into the input before the snapshot is
 * computed. All of this runs once, when the module loads.
 */
import { useState } from 'react';
import { computeHealthSnapshot, type HealthInput } from '@/core/userState/health';
import { applyWearableToHealthInput, NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import { KorvelButton } from '@/design/KorvelButton';
import { PlayerMaFormeCard } from '@/features/health/form/PlayerMaFormeCard';
import { HealthScoreExplainSheet } from '@/features/health/HealthScoreExplainSheet';
import { HealthSummaryCard } from '@/features/health/HealthSummaryCard';
import { MentalProgramCard } from '@/features/health/programs/MentalProgramCard';
import { buildRecoverySuggestions } from '@/features/health/recoverySuggestions';
import { nothing, Specimen } from '../Specimen';

const RESTED: HealthInput = {
  globalScore: 60,
  upcomingEventsCount: 1,
  pendingConvocations: 0,
  recentMatchCount: 1,
  streakDays: 4,
  profileCompletion: 80,
};
/**
 * Changes four fields and inherits globalScore 60 and profileCompletion 80, so those two do not
 * account for any difference between the snapshots.
 */
const LOADED: HealthInput = {
  ...RESTED,
  recentMatchCount: 3,
  upcomingEventsCount: 3,
  pendingConvocations: 1,
  streakDays: 1,
};

/**
 * NO_MEASURES is spread first so that the values below override it. The specimen without data
 * spreads the two the other way round, which clears the measures but keeps the fields that
 * NO_MEASURES does not define.
 */
const METRICS: WearableMetrics = {
  ...NO_MEASURES,
  stepsToday: 13_240,
  sleepHoursLastNight: 5.6,
  restingHeartRate: 57,
  syncedAt: '2026-03-14T08:30:00.000Z',
  source: 'google_health',
};
/**
 * Runs from the newest day to the oldest. The steps follow from the day: 9000 + 310 × 14 = 13340,
 * then 13030 and 12720. The 13th has no sleep value, to show a gap in the middle of the history.
 */
const HISTORY = [14, 13, 12].map(day => ({
  date: `2026-03-${day}`,
  steps: 9_000 + 310 * day,
  sleepHours: day === 13 ? null : 7.5,
  restingHr: 57,
  activeCalories: null,
  distanceKm: null,
}));

/**
 * Kept under its own name because it is needed twice: to compute `loaded` below, and as the input
 * that the explanation sheet receives with that snapshot. Passing LOADED there would explain a
 * score with figures it was not computed from.
 */
const worn = applyWearableToHealthInput(LOADED, METRICS);
const rested = computeHealthSnapshot(RESTED);
const loaded = computeHealthSnapshot(worn);

/**
 * A component of its own because the sheet needs open state, which HealthSection does not hold;
 * opening it re-renders only this specimen.
 */
function ExplainSpecimen() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <KorvelButton variant="secondary" label="Pourquoi ce score ?" onPress={() => setOpen(true)} />
      <HealthScoreExplainSheet visible={isOpen} onClose={() => setOpen(false)} health={loaded} input={worn} />
    </>
  );
}

export const HealthSection = () => (
  <>
    <Specimen name="PlayerMaFormeCard">
      <PlayerMaFormeCard
        uid="sample"
        displayName="Karim Benali"
        health={rested}
        onExplainPress={nothing}
        onOpenTraining={nothing}
      />
    </Specimen>
    <Specimen name="PlayerMaFormeCard teen, loaded">
      <PlayerMaFormeCard uid="sample" displayName="Lucas Mercadier" health={loaded} ageGroup="teen" />
    </Specimen>
    <Specimen name="HealthSummaryCard">
      <HealthSummaryCard health={rested} onExplainPress={nothing} onExportHealthReport={nothing} />
    </Specimen>
    <Specimen name="HealthSummaryCard connected">
      <HealthSummaryCard
        health={loaded}
        onExplainPress={nothing}
        wearableConnected
        wearableMetrics={METRICS}
        wearableHistory={HISTORY}
        onWearableRefresh={nothing}
        recoverySuggestions={buildRecoverySuggestions(METRICS, loaded)}
        onExportHealthReport={nothing}
      />
    </Specimen>
    <Specimen name="HealthSummaryCard without data">
      <HealthSummaryCard
        health={rested}
        wearableConnected
        wearableMetrics={{ ...METRICS, ...NO_MEASURES }}
        wearableError="Synchronisation impossible."
      />
    </Specimen>
    <Specimen name="HealthScoreExplainSheet">
      <ExplainSpecimen />
    </Specimen>
    <Specimen name="MentalProgramCard">
      <MentalProgramCard uid="sample" />
    </Specimen>
  </>
);
