/*
 * Shows and edits one club: its statuses, its identity and a dossier of teams, people and payment
 * requests. ClubEditor obtains the record and hands it to ClubRecord, where saving and status
 * changes share one path: question, write, then reload, so that the screen follows the stored
 * record. Typed text lives in a draft apart from the record, which is why a status change doesn't
 * discard it. The dossier has a read of its own, so its failure leaves the editing part usable.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { FieldScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import { formatCount, formatEuros } from '@/i18n/format';
import { useBackPress } from '@/motion/useBackPress';
import { useShortcuts } from '@/motion/useShortcuts';
import { useAdminCommand } from '../../data/useAdminCommand';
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
import { readClubDossier } from '../../service/clubDossier';
import { type AdminClubPatch, CLUB_NEEDS_NAME } from '../../service/clubs';
import { PAYMENT_STATUSES } from '../paymentStatuses';
import { RecordPending } from '../RecordPending';
import { useOpenRecord } from '../useRecordPages';
import { parseTags } from '../users/userFilters';

/** No rule reads the mark yet. */
export const WHAT_SUSPENSION_DOES = 'C’est une marque pour les opérateurs : le club continue de fonctionner.';

const ARCHIVED = 'Il reste en ligne, et les opérateurs le voient comme archivé.';

interface Props {
  id: string;
  /** As the list has it, which may not hold it: the record itself is read when the editor opens. */
  listed: AdminClub | undefined;
  /** What the editor has read since, for the list. */
  onRead: (id: string, club: AdminClub) => void;
  onClose: () => void;
  /**
   * 1 moves to the next club of the list, -1 to the previous one.
   */
  onStep: (step: 1 | -1) => void;
}

interface LinesProps {
  title: string;
  /**
   * Keys must be unique within one card, since they become React keys.
   */
  lines: readonly { key: string; text: string }[];
  none: string;
}

/**
 * The none text appears when there are no lines, so an empty card still says why it is empty.
 */
const Lines = ({ title, lines, none }: LinesProps) => (
  <AdminCard title={title}>
    {lines.map(({ key, text }) => (
      <AdminText key={key} variant="caption">
        {text}
      </AdminText>
    ))}
    {lines.length === 0 && <AdminText muted>{none}</AdminText>}
  </AdminCard>
);

/**
 * Reads by club id and not from the record, so it has its own error and its own retry.
 */
function ClubDossier({ clubId }: { clubId: string }) {
  const source = useLatest(readClubDossier, clubId);
  const dossier = loadedValue(source);
  // Covers loading as well as failure: without a value there are no cards, and the banner is given
  // whatever error the source has.
  if (!dossier) return <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />;
  // The counts come separately from the arrays, and the titles use them. Don't replace them with
  // array lengths: the lists aren't guaranteed to hold as many entries as are counted.
  const { teams, teamCount, coaches, players, payments, paymentCount } = dossier;
  return (
    <>
      <Lines
        title={`Équipes (${teamCount})`}
        none="Aucune équipe liée."
        lines={teams.map(({ id, name, category }) => ({ key: id, text: [name, category].filter(Boolean).join(' · ') }))}
      />
      <Lines
        title={`Effectif · ${formatCount(coaches.count, 'coach', 'coachs')} · ${formatCount(players.count, 'joueur')}`}
        none="Personne pour le moment."
        lines={[...coaches.people, ...players.people].map(({ uid, role, display_name, email }) => ({
          key: uid,
          text: `${getRoleLabel(role)} · ${display_name} · ${email}`,
        }))}
      />
      <Lines
        title={`Demandes de paiement (${paymentCount})`}
        none="Aucune demande."
        lines={payments.map(({ id, label, amount_eur, status }) => ({
          key: id,
          text: `${label} · ${formatEuros(amount_eur)} · ${PAYMENT_STATUSES.get(status)?.name ?? status}`,
        }))}
      />
    </>
  );
}

/** One club. Give it a `key` with the id, so that nothing typed or confirmed reaches another one. */
export function ClubEditor(props: Props) {
  // The full props are also spread into ClubRecord below, so the step handler reaches it without
  // being named here.
  const { id, listed, onRead, onClose } = props;
  const { source, record } = useOpenRecord({ id, read: adminService.getClub, listed, onRead });
  // The hook is called on every render, as React requires, and the condition goes into its
  // argument: back closes the editor when it sits beside the list, and otherwise no handler is
  // given.
  useBackPress(useIsRecordBeside() ? onClose : undefined);
  // A record in hand takes precedence over the state of the source; the pending view with its
  // loading, error and missing cases is for when there is none.
  if (record) return <ClubRecord {...props} club={record} reload={source.reload} />;
  return <RecordPending source={source} missing="Ce club n’existe plus." onClose={onClose} />;
}

/**
 * Mounted once a record exists, so the draft below can start from real values and needs no empty
 * state.
 */
function ClubRecord({ club, reload, onClose, onStep }: Props & { club: AdminClub; reload: () => Promise<void> }) {
  const { ask, isBusy } = useAdminCommand();
  const isBeside = useIsRecordBeside();
  // Null or absent values become empty text, which the inputs need, and tags become one line:
  // ["u15", "nord"] reads "u15, nord". save converts back in the other direction.
  const { fields, change, isChanged, forget } = useDraft(club.id, {
    name: club.name,
    city: club.city,
    department: club.department ?? '',
    note: club.admin_note ?? '',
    tags: (club.admin_tags ?? []).join(', '),
  });

  // The check trims, so a name made of spaces counts as missing.
  const errors = useFieldErrors({ name: fields.name.trim() ? undefined : CLUB_NEEDS_NAME });

  // Shared by saving and by each status button. The patch holds just the properties to change, so
  // suspending a club sends nothing of what is typed in the fields. The club's name opens the
  // body, so the operator sees which one is meant.
  function command(title: string, body: string, patch: AdminClubPatch, destructive = false): void {
    ask(
      {
        settles: null,
        title,
        body: [club.name, body].filter(Boolean).join('\n'),
        destructive,
        done: `${club.name} : enregistré`,
      },
      async () => {
        // The steps depend on each other: a failed write throws before the draft is forgotten, so
        // the typed text survives and can be saved again.
        await adminService.updateClub(club.id, patch);
        // A name in the patch marks a save of the form, as the status patches have none. Those
        // must leave the draft alone, or validating a club would discard unsaved typing. The draft
        // is told which values were saved.
        if (patch.name !== undefined) forget(fields);
        // Comes last so that the badges, the buttons and the title are drawn from the record as it
        // is after the write.
        await reload();
      },
    );
  }
  // Nothing is asked while the name is missing, because check() stops the chain. An emptied
  // department or note is sent as null and not as empty text, which mirrors how the draft was
  // filled.
  const save = () =>
    errors.check() &&
    command('Enregistrer le club ?', 'La modification est notée dans le journal.', {
      name: fields.name,
      city: fields.city,
      department: fields.department || null,
      admin_note: fields.note || null,
      admin_tags: parseTags(fields.tags),
    });
  // Used by the button and by the "v" key; both are held back while a command runs or once the
  // club is verified.
  const verify = () => command('Valider ce club ?', 'Les membres le verront comme un club validé.', { verified: true });

  // The result tells whether the key was used: true for a handled key, false for one that is left
  // to others.
  useShortcuts(({ key, command: withCommand }) => {
    // Combinations with the command key are left alone; without this, pasting with "v" would open
    // the validation question.
    if (withCommand) return false;
    // Down gives 1 and up gives -1, the same steps as in onStep. The button labelled "Suivant"
    // also sends 1.
    if (key === 'ArrowDown' || key === 'ArrowUp') onStep(key === 'ArrowDown' ? 1 : -1);
    else if (key === 'v' && !isBusy && !club.verified) verify();
    else return false;
    return true;
  });

  // Status buttons are disabled when they would change nothing: a suspended club can have its
  // suspension lifted but can't be suspended again. While a command runs, these buttons and the
  // save button are all disabled, so a second write can't be started from them.
  return (
    <FieldScroll contentContainerStyle={styles.content}>
      <AdminSheetHeader
        beside={isBeside}
        title={club.name}
        subtitle={[club.city, club.department].filter(Boolean).join(' · ')}
        onClose={onClose}
        right={<AdminButton variant="ghost" label="Suivant" onPress={() => onStep(1)} />}
      />
      <View style={styles.cards}>
        <AdminCard title="Statuts">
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
              onPress={() => command('Suspendre ce club ?', WHAT_SUSPENSION_DOES, { suspended: true }, true)}
            />
            <AdminButton
              variant="soft"
              label="Lever suspension"
              disabled={isBusy || !club.suspended}
              onPress={() => command('Lever la suspension ?', WHAT_SUSPENSION_DOES, { suspended: false })}
            />
            <AdminButton
              variant="ghost"
              label="Archiver"
              disabled={isBusy || club.archived}
              onPress={() => command('Archiver ce club ?', ARCHIVED, { archived: true }, true)}
            />
          </View>
        </AdminCard>
        <AdminCard title="Identité">
          <Field label="Nom" value={fields.name} onChangeText={change('name')} {...errors.at('name')} />
          <Field label="Ville" value={fields.city} onChangeText={change('city')} />
          <Field label="Département" value={fields.department} onChangeText={change('department')} />
          <Field label="Note admin" multiline value={fields.note} onChangeText={change('note')} />
          <Field label="Étiquettes, séparées par des virgules" value={fields.tags} onChangeText={change('tags')} />
          {isChanged && (
            <AdminText variant="caption" muted>
              Saisie non enregistrée
            </AdminText>
          )}
          <AdminButton label={isBusy ? '…' : 'Enregistrer'} disabled={isBusy} onPress={save} />
        </AdminCard>
        <ClubDossier clubId={club.id} />
      </View>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: adminSpace.xxl },
  cards: { gap: adminLayout.stackGap, padding: adminLayout.pageGutter },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});
