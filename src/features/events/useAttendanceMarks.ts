import { useRef, useState } from 'react';
import type { AttendanceMark } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { showFailure } from '@/core/useCommand';
import { teamEventsService } from '@/services/events/teamEventsService';

/**
 * The roll call doesn't wait for the network between two players. One player's marks are sent in
 * order: otherwise a retried first press could overwrite its correction.
 */
export function useAttendanceMarks(eventId: string, user: User, onUpdated?: () => void) {
  const [underWay, setUnderWay] = useState<Record<string, AttendanceMark | undefined>>({});
  const turns = useRef(new Map<string, Promise<void>>());

  async function send(uid: string, mark: AttendanceMark): Promise<void> {
    try {
      await teamEventsService.markAttendance(eventId, uid, mark, { user });
      onUpdated?.();
    } catch (failure) {
      showFailure(failure, { fallback: 'Pointage impossible.' });
    }
  }

  async function record(uid: string, mark: AttendanceMark): Promise<void> {
    if (underWay[uid] === mark) return;
    setUnderWay(others => ({ ...others, [uid]: mark }));
    const turn = Promise.resolve(turns.current.get(uid)).then(() => send(uid, mark));
    turns.current.set(uid, turn);
    await turn;
    if (turns.current.get(uid) === turn) setUnderWay(others => ({ ...others, [uid]: undefined }));
  }

  return { underWay, record };
}
