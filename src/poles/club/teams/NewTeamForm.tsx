/*
 * Draws the form for a new team: one name field and two buttons. It keeps no state of its own; the
 * name, the saving flag and the actions come from the `form` object, so whoever owns that object
 * decides when the form appears and what saving does.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { NewTeam } from './useNewTeam';

/**
 * The keyboard's submit key and the "Enregistrer" button lead to the same createTeam. While
 * saving, the button shows '…' and is disabled, which stops a second tap on it.
 */
export const NewTeamForm = ({ form }: { form: NewTeam }) => (
  <ClubSectionCard title="Créer une équipe">
    <Field
      autoFocus
      label="Nom de l’équipe"
      placeholder="Ex. U15 garçons"
      value={form.name}
      onChangeText={form.setName}
      onSubmitEditing={form.createTeam}
    />
    <View style={styles.buttons}>
      <ClubButton variant="ghost" label="Annuler" onPress={form.close} />
      <ClubButton label={form.isSaving ? '…' : 'Enregistrer'} disabled={form.isSaving} onPress={form.createTeam} />
    </View>
  </ClubSectionCard>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: clubSpace.sm },
});
