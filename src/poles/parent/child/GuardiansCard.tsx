/*
 * Names the child's main guardian and co-guardian, and offers a removal button when there is one
 * to make. The main guardian is read from the child's settings; the co-guardian and the removal
 * come from useCoGuardian.
 */
import { KorvelText } from '@/design/KorvelText';
import { useCoGuardian } from '@/features/parental/useCoGuardian';
import { ParentActionButton, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

/** Everybody who follows the child's account and may change its settings. */
export function GuardiansCard({ child, guardianEmail }: { child: LinkedMinor; guardianEmail: string }) {
  const { address, removal, isBusy } = useCoGuardian(child, guardianEmail);
  // Either one may be missing: with only an email the line shows just that, and with neither it
  // reads "aucun".
  const { guardian_name: name, guardian_email: email } = child.settings;
  return (
    <ParentSectionCard title="Tuteurs" subtitle="Ils suivent ce compte et en changent les réglages">
      <KorvelText>{`Principal : ${[name, email].filter(Boolean).join(' · ') || 'aucun'}`}</KorvelText>
      <KorvelText>{`Co-tuteur : ${address || 'aucun'}`}</KorvelText>
      {removal && <ParentActionButton label={removal.label} tone="ghost" loading={isBusy} onPress={removal.remove} />}
    </ParentSectionCard>
  );
}
