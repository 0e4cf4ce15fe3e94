import { type Input, type Latest, type Report, useAnswer } from './useAnswer';

export { type Latest, loadError, loadedValue } from './useAnswer';

/**
 * Loads a value for one screen: loading, failed or ready. The newest response wins, and other inputs start afresh, so
 * nobody sees what belongs to someone else. A failed load is repeated when the network returns. Pass everything that the
 * value depends on as an input:
 *
 *   const rides = useLatest(loadRides, user.id, eventId);
 */
export function useLatest<Inputs extends Input[], Value>(
  load: (...inputs: Inputs) => Promise<Value>,
  ...inputs: Inputs
): Latest<Value> {
  async function loadOnce(report: Report<Value>): Promise<void> {
    try {
      report.value(await load(...inputs));
    } catch (error) {
      report.failure(error);
    }
  }
  return useAnswer<Value>(inputs, report => ({ answered: loadOnce(report) }));
}
