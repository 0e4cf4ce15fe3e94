import { useOnce } from '@/core/useOnce';
import { showFailure } from './showFailure';

/** Runs one command at a time, and shows its failure; `fallback` is said of one without words of its own. */
export const useEventCommand = () =>
  useOnce((fallback: string, command: () => Promise<void>) =>
    command().catch(failure => showFailure(failure, fallback)),
  );
