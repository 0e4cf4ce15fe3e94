import { useState } from 'react';
import { adminAuditService } from '@/core/audit/adminAuditService';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { Field } from '@/design/field/Field';
import { showMessage } from '@/platform/dialog';
import {
  ADMIN_EDITABLE_ROLE_OPTIONS,
  type AdminRoleOption,
  adminRoleOptionFromUser,
  adminRoleOptionLabel,
  persistedUserRoleFromAdminOption,
} from '../../data/adminRoles';
import { confirmAdminAction } from '../../data/confirmAdminAction';
import type { Draft } from '../../data/useDraft';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { Chip, ChipRow } from '../../kit/AdminChip';
import { AdminText } from '../../kit/AdminText';
import { adminService } from '../../service/adminService';
import { parseTags } from './userFilters';

type ClubLink = Pick<Club, 'id' | 'name' | 'owner_uid'>;

interface Props {
  user: User;
  draft: Draft<'name' | 'city' | 'note' | 'tags'>;
  /** The account's club, if it has one. */
  club: ClubLink | undefined;
  isBusy: boolean;
  command: (question: { title: string; body: string; done?: string }, work: () => Promise<unknown>) => void;
  onPreviewPresidentPole?: () => void;
}

function presidencyText(isPresident: boolean, willBePresident: boolean, club: ClubLink | undefined): string {
  if (isPresident) return `Owner de ${club?.name || 'club'} — accès réel au pôle pour cet adhérent.`;
  return willBePresident
    ? 'Enregistrez d’abord pour désigner le président (owner), puis ouvrez l’aperçu.'
    : 'Staff Club (non owner) : pas d’accès Président tant qu’il n’est pas owner.';
}

export function UserIdentityCard({ user, draft, club, isBusy, command, onPreviewPresidentPole }: Props) {
  const { firebaseUser, profile } = useAuth();
  const { setClubShellMode } = useProductLine();
  const current = adminRoleOptionFromUser(user, club ? [club] : []);
  const [chosen, setChosen] = useState<AdminRoleOption>();
  const option = chosen ?? current;
  const { fields, change, forget } = draft;

  async function write(presidentOf: ClubLink | undefined): Promise<void> {
    const role = persistedUserRoleFromAdminOption(option);
    const actor_uid = firebaseUser?.uid ?? 'admin';
    await adminService.updateUser(user.uid, {
      display_name: fields.name.trim() || user.display_name,
      city: fields.city.trim(),
      admin_note: fields.note,
      admin_tags: parseTags(fields.tags),
      role,
      ...(presidentOf && { product_line: 'pro_club', club_id: presidentOf.id }),
    });
    if (presidentOf) await adminService.setClubOwner(presidentOf.id, user.uid, actor_uid);
    await adminAuditService.log({
      action: 'user_updated',
      actor_uid,
      actor_email: profile?.email || firebaseUser?.email,
      target_type: 'user',
      target_id: user.uid,
      summary: `Profil / rôle → ${presidentOf ? `Président (club + owner ${presidentOf.id})` : role}`,
    });
    forget(fields);
    setChosen(undefined);
  }

  function save(): void {
    if (option === 'president' && !club) {
      void showMessage(
        'Club requis',
        'Rattachez ce compte à un club (pôle Clubs) avant de le désigner Président (owner).',
      );
      return;
    }
    const presidentOf = option === 'president' ? club : undefined;
    const change = option === current ? [] : [`Rôle → ${adminRoleOptionLabel(option)}`];
    const place = presidentOf && option !== current ? [`Président de ${presidentOf.name}`] : [];
    command(
      {
        title: 'Enregistrer le profil ?',
        body: [...change, ...place, 'Modification Firestore + audit.'].join('\n'),
        done: 'Profil enregistré',
      },
      () => write(presidentOf),
    );
  }

  const isPresident = current === 'president';
  const showsPresidency = onPreviewPresidentPole && (option === 'president' || user.role === 'club');
  const preview = () =>
    confirmAdminAction(
      'Ouvrir le pôle Président ?',
      'Aperçu admin du shell Président (ACL owner inchangée pour les adhérents).',
      async () => {
        await setClubShellMode('president');
        onPreviewPresidentPole?.();
      },
    );

  return (
    <>
      <AdminCard>
        <AdminText variant="h2" style={BOLD}>
          Identité
        </AdminText>
        <Field label="Nom affiché" value={fields.name} onChangeText={change('name')} />
        <Field label="Ville" value={fields.city} onChangeText={change('city')} />
        <Field label="Note admin" multiline value={fields.note} onChangeText={change('note')} />
        <Field label="Tags (virgules)" value={fields.tags} onChangeText={change('tags')} />
        <AdminText variant="label" muted>
          Rôle
        </AdminText>
        <AdminText variant="caption" muted>
          Président = rôle Club + owner du club lié (ACL pôle Président).
        </AdminText>
        <ChipRow label="Rôle">
          {ADMIN_EDITABLE_ROLE_OPTIONS.map(role => (
            <Chip
              key={role}
              label={adminRoleOptionLabel(role)}
              active={option === role}
              onPress={() => setChosen(role)}
            />
          ))}
        </ChipRow>
        {draft.isChanged && (
          <AdminText variant="caption" muted>
            Saisie non enregistrée
          </AdminText>
        )}
        <AdminButton label={isBusy ? '…' : 'Enregistrer'} disabled={isBusy} onPress={save} />
      </AdminCard>

      {showsPresidency && (
        <AdminCard>
          <AdminText variant="h2" style={BOLD}>
            Pôle Président
          </AdminText>
          <AdminText muted>{presidencyText(isPresident, option === 'president', club)}</AdminText>
          <AdminButton
            variant="soft"
            label="Ouvrir pôle Président"
            disabled={isBusy || !(isPresident || option === 'president')}
            onPress={preview}
          />
        </AdminCard>
      )}
    </>
  );
}

const BOLD = { fontWeight: '700' } as const;
