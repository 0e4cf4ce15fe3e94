import { ClubCopilotSheet } from '@/features/assistants/ClubCopilotSheet';
import type { ClubCreateActionId } from '@/kits/club/clubNav';
import { ClubCreateFormModal } from './create/ClubCreateFormModal';
import { ClubCreateSheet } from './create/ClubCreateSheet';

/** What covers the shell: the choice of what to create, the form of one action, or the copilot. */
export type ClubSheet = 'create' | ClubCreateActionId | 'copilot';

interface Props {
  open: ClubSheet | undefined;
  onCreate: (actionId: ClubCreateActionId) => void;
  /** Closes that sheet, unless another has taken its place. */
  onClose: (sheet: ClubSheet | undefined) => void;
}

export function ClubSheets({ open, onCreate, onClose }: Props) {
  const action = open === 'create' || open === 'copilot' ? undefined : open;
  return (
    <>
      <ClubCreateSheet visible={open === 'create'} onSelect={onCreate} onClose={() => onClose('create')} />
      <ClubCreateFormModal visible={action !== undefined} action={action} onClose={() => onClose(action)} />
      <ClubCopilotSheet visible={open === 'copilot'} onClose={() => onClose('copilot')} />
    </>
  );
}
