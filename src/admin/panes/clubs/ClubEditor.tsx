import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { loadedValue, useLatest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { FieldScroll } from '@/design/page/PageScroll';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import { useBackPress } from '@/motion/useBackPress';
import { useAdminCommand } from '../../data/useAdminCommand';
import { useAdminData } from '../../data/useAdminData';
import { useDraft } from '../../data/useDraft';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { AdminSheetHeader } from '../../kit/AdminSheetHeader';
import { AdminText } from '../../kit/AdminText';
import { adminLayout, adminSpace } from '../../kit/adminTokens';
import { useIsRecordBeside } from '../../kit/RecordBesideList';
import type { AdminClub } from '../../service/adminRecords';
import { adminService } from '../../service/adminService';
import type { AdminClubPatch } from '../../service/clubs';
import { useShortcuts } from '../../useShortcuts';
import { parseTags } from '../users/userFilters';

const MOST_TEAMS = 20;
const MOST_PEOPLE = 24;
const MOST_PAYMENTS = 10;

interface Props {
  /** As the list has it; the newest record is read when the editor opens. */
  listed: AdminClub;
  onClose: () => void;
  onStep: (step: 1 | -1) => void;
}

/** The newer of two readings; a club's first edit stamps it. */
const newerOf = (listed: AdminClub, read: AdminClub | undefined): AdminClub =>
  read && Number(read.updated_at ?? 0) >= Number(listed.updated_at ?? 0) ? read : listed;

function Lines({
  title,
  lines,
  none,
}: {
  title: string;
  lines: readonly { key: string; text: string }[];
  none?: string;
}) {
  return (
    <AdminCard>
      <AdminText variant="h2" style={styles.bold}>
        {title}
      </AdminText>
      {lines.map(({ key, text }) => (
        <AdminText key={key} variant="caption">
          {text}
        </AdminText>
      ))}
      {lines.length === 0 && none ? <AdminText muted>{none}</AdminText> : null}
    </AdminCard>
  );
}

/** What belongs to the club, from the loaded records. */
function ClubPeople({ club }: { club: AdminClub }) {
  const { users, teams, payments } = useAdminData();
  const { squads, coaches, players, asked } = useMemo(() => {
    const people = users.filter(({ uid, profile }) => uid === club.owner_uid || profile.club_id === club.id);
    return {
      squads: teams.filter(({ club_id }) => club_id === club.id),
      coaches: people.filter(({ role }) => role === 'coach'),
      players: people.filter(({ role }) => role === 'player'),
      asked: payments.filter(({ club_id }) => club_id === club.id),
    };
  }, [users, teams, payments, club.id, club.owner_uid]);
  return (
    <>
      <Lines
        title={`Équipes (${squads.length})`}
        none="Aucune équipe liée."
        lines={squads
          .slice(0, MOST_TEAMS)
          .map(({ id, name, category }) => ({ key: id, text: [name, category].filter(Boolean).join(' · ') }))}
      />
      <Lines
        title={`Effectif · ${coaches.length} coachs · ${players.length} joueurs`}
        lines={[...coaches, ...players].slice(0, MOST_PEOPLE).map(({ uid, role, display_name, email }) => ({
          key: uid,
          text: `${getRoleLabel(role)} · ${display_name} · ${email}`,
        }))}
      />
      <Lines
        title={`Paiements équipe (${asked.length})`}
        lines={asked
          .slice(0, MOST_PAYMENTS)
          .map(({ id, label, amount_eur, status }) => ({ key: id, text: `${label} · ${amount_eur} € · ${status}` }))}
      />
    </>
  );
}

/** One club. Give it a `key` with the id, so that nothing typed or confirmed reaches another one. */
export function ClubEditor({ listed, onClose, onStep }: Props) {
  const { firebaseUser } = useAuth();
  const { ask, isBusy } = useAdminCommand();
  const isBeside = useIsRecordBeside();
  const record = useLatest(adminService.getClub, listed.id);
  const club = newerOf(listed, loadedValue(record));
  const { fields, change, isChanged, forget } = useDraft(listed.id, {
    name: club.name,
    city: club.city,
    department: club.department ?? '',
    note: club.admin_note ?? '',
    tags: (club.admin_tags ?? []).join(', '),
  });

  function command(title: string, body: string, patch: AdminClubPatch, destructive = false): void {
    ask(
      { title, body: [club.name, body].filter(Boolean).join('\n'), destructive, done: `${club.name} : enregistré` },
      async () => {
        await adminService.updateClub(club.id, patch, firebaseUser?.uid);
        if (patch.name !== undefined) forget(fields);
        await record.reload();
      },
    );
  }
  const save = () =>
    command('Enregistrer le club ?', 'Identité + note + tags.', {
      name: fields.name,
      city: fields.city,
      department: fields.department || null,
      admin_note: fields.note || null,
      admin_tags: parseTags(fields.tags),
    });
  const verify = () => command('Valider ?', 'Action auditée.', { verified: true });

  useBackPress(isBeside ? onClose : undefined);
  useShortcuts(({ key, command: withCommand }) => {
    if (withCommand) return false;
    if (key === 'ArrowDown' || key === 'ArrowUp') onStep(key === 'ArrowDown' ? 1 : -1);
    else if (key === 'v' && !isBusy && !club.verified) verify();
    else return false;
    return true;
  });

  return (
    <FieldScroll contentContainerStyle={styles.content}>
      <AdminSheetHeader
        beside={isBeside}
        title={club.name}
        subtitle={`Dossier complet · owner ${club.owner_uid.slice(0, 12)}…`}
        onClose={onClose}
        right={<AdminButton variant="ghost" label="Suivant" onPress={() => onStep(1)} />}
      />
      <View style={styles.cards}>
        <AdminCard>
          <AdminText variant="h2" style={styles.bold}>
            Statuts
          </AdminText>
          <View style={styles.row}>
            <AdminBadge label={club.verified ? 'Validé' : 'Non validé'} tone={club.verified ? 'success' : 'warn'} />
            <AdminBadge label={club.suspended ? 'Suspendu' : 'Actif'} tone={club.suspended ? 'danger' : 'success'} />
            <AdminBadge label={club.archived ? 'Archivé' : 'Courant'} tone={club.archived ? 'info' : 'accent'} />
          </View>
          <View style={styles.row}>
            <AdminButton label="Valider" disabled={isBusy || club.verified} onPress={verify} />
            <AdminButton
              variant="danger"
              label="Suspendre"
              disabled={isBusy || club.suspended}
              onPress={() => command('Suspendre ?', 'suspended=true', { suspended: true }, true)}
            />
            <AdminButton
              variant="soft"
              label="Lever suspension"
              disabled={isBusy || !club.suspended}
              onPress={() => command('Réactiver ?', '', { suspended: false })}
            />
            <AdminButton
              variant="ghost"
              label="Archiver"
              disabled={isBusy || club.archived}
              onPress={() => command('Archiver ?', 'Soft archive', { archived: true }, true)}
            />
          </View>
        </AdminCard>
        <AdminCard>
          <AdminText variant="h2" style={styles.bold}>
            Identité
          </AdminText>
          <Field label="Nom" value={fields.name} onChangeText={change('name')} />
          <Field label="Ville" value={fields.city} onChangeText={change('city')} />
          <Field label="Département" value={fields.department} onChangeText={change('department')} />
          <Field label="Note admin" multiline value={fields.note} onChangeText={change('note')} />
          <Field label="Tags (virgules)" value={fields.tags} onChangeText={change('tags')} />
          {isChanged && (
            <AdminText variant="caption" muted>
              Saisie non enregistrée
            </AdminText>
          )}
          <AdminButton label={isBusy ? '…' : 'Enregistrer'} disabled={isBusy} onPress={save} />
        </AdminCard>
        <ClubPeople club={club} />
      </View>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: adminSpace.xxl },
  cards: { gap: adminLayout.stackGap, padding: adminLayout.pageGutter },
  bold: { fontWeight: '700' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});
