/*
 * Lists the ties between children and guardians that concern one user, who may stand on either
 * side, and lets an operator cut one. The ties are read by uid, and a removal goes through the
 * `command` of the editor and then reads them again. The wording of a line depends on which side
 * the open user is.
 */
import type { User } from '@/core/records/user';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { RecordLine } from '../../kit/RecordLine';
import { adminService } from '../../service/adminService';
import type { FamilyTie } from '../../service/family';
import type { RecordCommand } from './useReview';

interface Props {
  user: User;
  isBusy: boolean;
  command: RecordCommand;
}

/** The adults who can read and settle a child's account, from either side. Nothing for somebody without any. */
export function FamilyCard({ user, isBusy, command }: Props) {
  const source = useLatest(adminService.readFamily, user.uid);
  const ties = loadedValue(source) ?? [];
  const error = loadError(source);
  // Ties are also empty during loading, so the card appears only once there is something in it. An
  // error keeps it on screen, as the banner with its retry would vanish otherwise.
  if (ties.length === 0 && !error) return null;

  function remove(tie: FamilyTie): void {
    const { child, guardian } = tie;
    // Counts the ties of this child, the one to be removed included. With two guardians the count
    // is 2 and no warning is given; with one left it is 1 and the question says so. Seen from the
    // guardian's account the warning is left out.
    const isLast = ties.filter(other => other.child.uid === child.uid).length === 1 && child.uid === user.uid;
    command(
      {
        title: `Retirer l’accès au compte de ${child.name} ?`,
        body: [
          `${guardian.name || guardian.address} ne pourra plus voir ni régler ce compte, et sort des contacts approuvés de l’enfant.`,
          isLast ? 'L’enfant n’aura plus de responsable : il pourra en inviter un autre avec son code famille.' : '',
        ]
          .filter(Boolean)
          .join('\n'),
        destructive: true,
        done: 'Accès retiré',
      },
      async () => {
        await adminService.removeGuardian(tie);
        await source.reload();
      },
    );
  }

  return (
    <AdminCard title="Famille">
      <ReadFailedBanner error={error} onRetry={source.reload} />
      {ties.map(tie => {
        const { child, guardian } = tie;
        // On a child's account the line names the guardian, by address if there is no name; on a
        // guardian's it names the child.
        const isChild = child.uid === user.uid;
        const name = isChild ? guardian.name || guardian.address : child.name;
        // The key needs both sides, since a child can have several guardians and a guardian
        // several children. The address stands in for a guardian without a uid.
        return (
          <RecordLine
            key={`${child.uid} ${guardian.uid ?? guardian.address}`}
            above={isChild ? `Responsable · ${guardian.address}` : 'Enfant'}
            title={name}
          >
            <AdminButton
              variant="danger"
              label="Retirer l’accès"
              accessibilityLabel={`Retirer l’accès : ${name}`}
              disabled={isBusy}
              onPress={() => remove(tie)}
            />
          </RecordLine>
        );
      })}
    </AdminCard>
  );
}
