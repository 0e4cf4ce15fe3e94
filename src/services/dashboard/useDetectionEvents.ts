/*
 * Passes on the shared detections reading, with its value as `events`: the shared empty list until
 * there is one.
 */
import { useReading } from '@/core/useReading';
import { detectionsReading } from './calendarReadings';
import { NONE } from './none';

/** The coming detection days. */
export function useDetectionEvents() {
  const { value: events = NONE, ...state } = useReading(detectionsReading());
  return { events, ...state };
}
