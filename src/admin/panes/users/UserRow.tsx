/*
 * Shows one account as a row with its name, role, email, state and city, and a badge if it awaits
 * verification.
 */
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { adminRoleOptionFromUser, adminRoleOptionLabel } from '../../data/adminRoles';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminText } from '../../kit/AdminText';
import { RecordRow } from '../../kit/RecordRow';
import type { ListedAccount } from '../../service/accountLists';

interface Props {
  user: ListedAccount;
  isOpen: boolean;
  isSelected: boolean;
  hasMark: boolean;
  onOpen: (uid: string) => void;
  onToggle: (uid: string) => void;
}

/**
 * `row` carries the open, selected and mark flags straight through. The account's own club is
 * passed as a list, empty if there is none, so that a president gets the right role label. An
 * account without a name shows its email instead.
 */
export const UserRow = ({ user, onOpen, onToggle, ...row }: Props) => (
  <RecordRow
    {...row}
    name={user.display_name}
    onOpen={() => onOpen(user.uid)}
    onToggle={() => onToggle(user.uid)}
    badges={userNeedsAdminVerificationReview(user) && <AdminBadge label="À vérifier" tone="warn" />}
  >
    <AdminText variant="h3" numberOfLines={1} style={BOLD}>
      {user.display_name || user.email}
    </AdminText>
    <AdminText variant="caption" muted numberOfLines={1}>
      {`${adminRoleOptionLabel(adminRoleOptionFromUser(user, user.ownClub ? [user.ownClub] : []))} · ${user.email}`}
    </AdminText>
    <AdminText variant="caption" muted numberOfLines={1}>
      {[user.is_active ? 'Actif' : 'Désactivé', user.city].filter(Boolean).join(' · ')}
    </AdminText>
  </RecordRow>
);

/**
 * May stand below the component, since it is read only at render, after the module has loaded.
 */
const BOLD = { fontWeight: '700' } as const;
