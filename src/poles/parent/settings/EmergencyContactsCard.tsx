import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ParentActionButton, ParentSectionCard } from '@/kits/parent/ParentCards';
import { showMessage } from '@/platform/dialog';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from '@/services/guardians/parentPortalService';

const EMPTY = { name: '', phone: '', relation: '' };

/** Whom to call when the parents can't be reached. */
export function EmergencyContactsCard({ child, guardianEmail }: { child: LinkedMinor; guardianEmail: string }) {
  const { run, isBusy, isRowBusy } = useCommand();
  const [draft, setDraft] = useState(EMPTY);
  const type = (entry: keyof typeof EMPTY) => ({
    value: draft[entry],
    onChangeText: (text: string) => setDraft(before => ({ ...before, [entry]: text })),
  });

  const add = () => {
    const [name, phone, relation] = [draft.name.trim(), draft.phone.trim(), draft.relation.trim()];
    if (!name || !phone) return void showMessage('Champs requis', 'Indiquez un nom et un téléphone.');
    const contact = { id: `em_${now().getTime()}`, name, phone, ...(relation && { relation }) };
    return run({ row: 'new', fallback: 'Modification impossible' }, async () => {
      await parentPortalService.addEmergencyContact(child.uid, guardianEmail, contact);
      setDraft(EMPTY);
    });
  };
  const remove = (id: string) =>
    run({ row: id, fallback: 'Modification impossible' }, () =>
      parentPortalService.removeEmergencyContact(child.uid, guardianEmail, id),
    );

  return (
    <ParentSectionCard title="Contacts d’urgence">
      {child.settings.emergency_contacts?.map(({ id, name, phone, relation }) => (
        <View key={id} style={styles.contact}>
          <View style={styles.texts}>
            <KorvelText style={styles.name}>{name}</KorvelText>
            <KorvelText variant="caption" muted>
              {[phone, relation].filter(Boolean).join(' · ')}
            </KorvelText>
          </View>
          <ParentActionButton
            label="Retirer"
            tone="ghost"
            accessibilityLabel={`Retirer ${name}`}
            loading={isRowBusy(id)}
            disabled={!guardianEmail}
            onPress={() => remove(id)}
          />
        </View>
      ))}
      <Field label="Nom" autoComplete="off" {...type('name')} />
      <Field label="Téléphone" kind="phone" autoComplete="off" {...type('phone')} />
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
