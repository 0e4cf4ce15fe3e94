/*
 * Draws the trip's steps as labelled dots joined by lines, coloured up to the current one.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarpoolTripStatus } from '@/core/records/eventCarpool';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';

/**
 * The order is the order of progress, and each name also completes a message key, so a new step
 * needs its translation.
 */
const STEPS = ['scheduled', 'in_progress', 'completed'] as const;

/** How far the trip has come. */
export function TripTimeline({ status }: { status: CarpoolTripStatus }) {
  const { t } = useTranslation();
  const { signal, lane } = useCarpoolUi();
  // A status that isn't listed gives -1 and is raised to 0, which keeps the first step lit.
  // `in_progress` gives 1: two dots and the line between them are lit, the rest stays in the lane
  // colour.
  const current = Math.max(0, STEPS.indexOf(status));
  return (
    <View style={styles.line}>
      {STEPS.map((step, place) => (
        <Fragment key={step}>
          {place > 0 && <View style={[styles.way, { backgroundColor: place <= current ? signal : lane }]} />}
          <View style={[styles.dot, { backgroundColor: place <= current ? signal : lane }]} />
          <CarpoolText variant="caption" ink={place <= current ? 'ink' : 'inkMuted'}>
            {t(`carpool.hub.step.${step}`)}
          </CarpoolText>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  way: { flex: 1, height: 2, borderRadius: 1 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
