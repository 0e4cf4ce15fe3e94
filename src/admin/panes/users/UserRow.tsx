import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { adminRoleOptionFromUser, adminRoleOptionLabel } from '../../data/adminRoles';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminText } from '../../kit/AdminText';
import { RecordRow } from '../../kit/RecordRow';

interface Props {
  user: User;
  clubs: readonly Club[];
  /** How many proofs came with it, if they were counted. */
  documents: number | undefined;
  isOpen: boolean;
  isSelected: boolean;
  hasMark: boolean;
  onOpen: (user: User) => void;
  onToggle: (uid: string) => void;
}

export function UserRow({ user, clubs, documents, onOpen, onToggle, ...row }: Props) {
  const needsReview = userNeedsAdminVerificationReview(user);
  return (
    <RecordRow
      {...row}
      name={user.display_name}
      onOpen={() => onOpen(user)}
      onToggle={() => onToggle(user.uid)}
      badges={
        needsReview && (
          <>
            <AdminBadge label="À vérifier" tone="warn" />
            {documents ? (
              <AdminBadge label={documents > 1 ? `${documents} preuves` : '1 preuve'} tone="accent" />
            ) : null}
          </>
        )
      }
    >
      <AdminText variant="h3" numberOfLines={1} style={BOLD}>
        {user.display_name || user.email}
      </AdminText>
      <AdminText variant="caption" muted numberOfLines={1}>
        {`${adminRoleOptionLabel(adminRoleOptionFromUser(user, clubs))} · ${user.email}`}
      </AdminText>
      <AdminText variant="caption" muted numberOfLines={1}>
        {[user.is_active ? 'Actif' : 'Désactivé', user.city].filter(Boolean).join(' · ')}
      </AdminText>
    </RecordRow>
  );
}

const BOLD = { fontWeight: '700' } as const;
