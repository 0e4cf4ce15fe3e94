import { KorvelText } from '@/design/KorvelText';
import { useUnlockAnswer } from '@/features/parental/useUnlockAnswer';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

interface Props {
  child: LinkedMinor;
  guardianEmail: string;
}

/** The child's pending request for more time. */
export function ParentUnlockCard({ child, guardianEmail }: Props) {
  const { minutes, approve, deny, busyWith } = useUnlockAnswer(child, guardianEmail);
  if (minutes === undefined) return null;
  const buttons = { disabled: busyWith !== undefined };
  return (
    <ParentSectionCard title="Demande de temps d’écran" subtitle={`${child.display_name} demande +${minutes} min`}>
      <KorvelText variant="caption" muted>
        Validez ou refusez — l’enfant le voit immédiatement.
      </KorvelText>
      <ParentButtonRow>
        <ParentActionButton
          {...buttons}
          label="Accorder"
          icon="checkmark-circle"
          loading={busyWith === 'approve'}
          onPress={approve}
        />
        <ParentActionButton
          {...buttons}
          label="Refuser"
          tone="ghost"
          icon="close"
          loading={busyWith === 'deny'}
          onPress={deny}
        />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}
