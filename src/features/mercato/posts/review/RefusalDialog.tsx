/*
 * Asks for the optional reason of a refusal through the shared reason dialog, with a label that
 * names its reader as "la joueuse" or "le joueur" according to the theme.
 */
import { useAppTheme } from '@/core/session/useProductLine';
import { ReasonDialog } from '@/design/windows/ReasonDialog';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** With an empty text when no reason was typed. */
  onConfirm: (reason: string) => void;
}

export function RefusalDialog({ onConfirm, ...dialog }: Props) {
  const { isWoman } = useAppTheme();
  return (
    <ReasonDialog
      {...dialog}
      title="Refuser la candidature"
      label={`Motif optionnel (visible par ${isWoman ? 'la joueuse' : 'le joueur'})`}
      placeholder="Ex. profil ne correspond pas au poste…"
      cancel="Annuler"
      confirm="Confirmer le refus"
      onConfirm={reason => {
        // Closing comes first, so the dialog doesn't wait for the refusal to be stored.
        dialog.onClose();
        onConfirm(reason);
      }}
    />
  );
}
