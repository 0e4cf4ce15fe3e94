/*
 * Gives the shared sheet and tab underline the admin colours.
 */
import { ModalSheet, type ModalSheetProps } from '@/design/windows/ModalSheet';
import { TabUnderline } from '@/motion/TabUnderline';
import { ADMIN_TOKENS } from './adminTokens';

/**
 * The colours follow the spread, so they win over those a caller passes.
 */
export const AdminModalSheet = (props: ModalSheetProps) => (
  <ModalSheet
    {...props}
    backgroundColor={ADMIN_TOKENS.bg}
    borderColor={ADMIN_TOKENS.border}
    handleColor={ADMIN_TOKENS.borderStrong}
  />
);
/**
 * The same component under a second name, so a change to one changes both.
 */
export const AdminBottomSheet = AdminModalSheet;

export const AdminTabUnderline = ({ active }: { active: boolean }) => (
  <TabUnderline active={active} color={ADMIN_TOKENS.accent} />
);
