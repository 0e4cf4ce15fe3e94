import { getErrorMessage } from '@/core/errors';
import { showMessage } from '@/platform/dialog';

/** Doesn't wait for the dialog to be closed, so that the button behind it is free again. */
export const showFailure = (failure: unknown, fallback: string): void =>
  void showMessage('Erreur', getErrorMessage(failure, fallback));
