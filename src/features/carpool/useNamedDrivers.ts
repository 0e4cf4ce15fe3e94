/*
 * Puts the drivers' current display names on the car slots of events, reading them once for a
 * whole list. Until they are loaded, the events pass through unchanged.
 */
import { useMemo } from 'react';
import { readPeople } from '@/core/accounts/usersService';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadedValue, useLatest } from '@/core/useLatest';

/**
 * Splitting an empty string gives one empty entry, which the filter removes.
 */
const read = (uids: string) => readPeople(uids.split(' ').filter(Boolean));

/** The staff write the names of the drivers whom they choose; here they come from the drivers' own cards. */
export function useNamedDrivers(events: readonly TeamEvent[]): readonly TeamEvent[] {
  const chosen = events.flatMap(({ carpool_slots = [] }) => carpool_slots.filter(({ volunteered }) => !volunteered));
  // Unique and sorted, so the same drivers give the same string: "b", "a", "b" becomes "a b".
  const uids = [...new Set(chosen.map(({ driver_uid }) => driver_uid))].sort().join(' ');
  const people = loadedValue(useLatest(read, uids));
  return useMemo(() => {
    const names = new Map(people?.map(({ uid, display_name }) => [uid, display_name]));
    // Returns the same array, which spares memoised consumers a change.
    if (names.size === 0) return events;
    return events.map(event => ({
      ...event,
      carpool_slots: event.carpool_slots?.map(slot => ({
        ...slot,
        driver_name: names.get(slot.driver_uid) || slot.driver_name,
      })),
    }));
  }, [events, people]);
}
