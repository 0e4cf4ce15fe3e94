/*
 * Lists whom to call for one child and lets a guardian add or remove the extra contacts. The
 * numbers are followed live by the child's uid, with those in the child's settings standing in
 * until a value is held. Adding and removing write to the service without touching the displayed
 * list, so a change appears only through the followed source. Both run through one command runner,
 * whose row keys tell the buttons apart: `new` for adding, the contact's id for removing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { INVALID_PHONE, isPhoneNumber } from '@/core/parse';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { ParentActionButton, ParentSectionCard } from '@/kits/parent/ParentCards';
import { confirm, showMessage } from '@/platform/dialog';
import { emergencyNumbers } from '@/services/guardians/emergencyNumbers';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

/**
 * Serves as the blank form and, through its keys, as the list of fields that `type` accepts.
 */
const EMPTY = { name: '', phone: '', relation: '' };

const Person = ({ name, details }: { name: string; details: string }) => (
  <View style={styles.texts}>
    <KorvelText style={styles.name}>{name}</KorvelText>
    <KorvelText variant="caption" muted>
      {details}
    </KorvelText>
  </View>
);

interface Props {
  child: LinkedMinor;
  guardianEmail: string;
  /** Where the guardian gives their own number. */
  onEditProfile: () => void;
}

/** Whom the child's coaches call: the guardians, and others when these can't be reached. */
export function EmergencyContactsCard({ child, guardianEmail, onEditProfile }: Props) {
  const { run, isBusy, isRowBusy } = useCommand();
  const source = useLive(emergencyNumbers.follow, child.uid);
  const { guardians, contacts } = loadedValue(source) ?? emergencyNumbers.formerNumbers(child.settings);
  const lacksOwn = source.status === 'ready' && !guardians.find(({ email }) => email === guardianEmail)?.phone;

  const [draft, setDraft] = useState(EMPTY);
  const errors = useFieldErrors({ phone: isPhoneNumber(draft.phone) ? undefined : INVALID_PHONE });
  const type = (entry: keyof typeof EMPTY) => ({
    value: draft[entry],
    // Updates from the previous draft, so a change to one field keeps the other two.
    onChangeText: (text: string) => setDraft(before => ({ ...before, [entry]: text })),
  });

  const add = () => {
    // Trimming comes first, so a name made only of spaces is refused as missing. The relation may
    // stay empty.
    const [name, phone, relation] = [draft.name.trim(), draft.phone.trim(), draft.relation.trim()];
    if (!name || !phone) return void showMessage('Champs requis', 'Indiquez un nom et un téléphone.');
    if (!errors.check()) return;
    // An empty relation adds no key at all, as spreading an empty string yields nothing. At clock
    // time 1700000000000, a contact without a relation becomes { id: 'em_1700000000000', name,
    // phone }.
    const contact = { id: `em_${now().getTime()}`, name, phone, ...(relation && { relation }) };
    return run({ row: 'new', fallback: 'Modification impossible' }, async () => {
      await emergencyNumbers.put(child.uid, contact);
      // Reached only once the write has succeeded; after a failure the typed text stays in the
      // form for another try.
      setDraft(EMPTY);
      errors.forget();
    });
  };
  const remove = (id: string, name: string) =>
    run({ row: id, fallback: 'Modification impossible' }, async () => {
      // The question is asked inside the command, so the row counts as busy while the dialog is
      // open. Declining ends the command without a write.
      const message = 'Les coachs ne pourront plus appeler cette personne.';
      if (await confirm({ title: `Retirer ${name} ?`, message, confirm: 'Retirer', destructive: true }))
        await emergencyNumbers.remove(child.uid, id);
    });

  // The add button is disabled while a removal runs, but during its own save it shows the loading
  // state instead. Without a guardian address, neither adding nor removing is offered.
  return (
    <ParentSectionCard
      title="Contacts d’urgence"
      subtitle="Les coachs vérifiés de son club les voient, avec le nom et le numéro des responsables"
    >
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {guardians.map(({ email, name, phone }) => (
        <Person key={email} name={name} details={`${phone || 'Numéro manquant'} · Responsable`} />
      ))}
      {lacksOwn && guardianEmail !== '' && (
        <ParentActionButton label="Ajouter mon numéro" tone="ghost" icon="call" onPress={onEditProfile} />
      )}
      {contacts.map(({ id, name, phone, relation }) => (
        <View key={id} style={styles.contact}>
          <Person name={name} details={[phone, relation].filter(Boolean).join(' · ')} />
          <ParentActionButton
            label="Retirer"
            tone="ghost"
            accessibilityLabel={`Retirer ${name}`}
            loading={isRowBusy(id)}
            disabled={!guardianEmail}
            onPress={() => remove(id, name)}
          />
        </View>
      ))}
      <Field label="Nom" autoComplete="off" {...type('name')} />
      <Field label="Téléphone" kind="phone" autoComplete="off" {...type('phone')} {...errors.at('phone')} />
      <Field label="Lien (ex. grand-mère)" {...type('relation')} />
      <ParentActionButton
        label="Ajouter le contact"
        icon="add"
        loading={isRowBusy('new')}
        disabled={!guardianEmail || (isBusy && !isRowBusy('new'))}
        onPress={add}
      />
    </ParentSectionCard>
  );
}

const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
