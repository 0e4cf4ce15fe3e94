/*
 * Renders the fields of a new listing and its publish button over state that the caller owns. A
 * keystroke or a chosen chip goes out through change as a partial form and comes back in the form
 * prop. Checking and sending both lie behind publish, so the button stays enabled on incomplete
 * input and pressing it starts the check.
 */
import { StyleSheet, View } from 'react-native';
import { EQUIPMENT_CATEGORIES, EQUIPMENT_CONDITIONS } from '@/core/records/equipmentListing';
import { Field } from '@/design/field/Field';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { EQUIPMENT_KINDS } from './equipmentRules';
import type { EquipmentMarket } from './useEquipmentMarket';

interface Props extends Pick<EquipmentMarket, 'form' | 'change' | 'errors' | 'publish' | 'isPublishing'> {
  /**
   * Handed to publish, which calls it once the listing is created, not after a failed check or
   * request.
   */
  onPublished?: () => void;
}

/** A new listing. */
export function EquipmentForm({ form, change, errors, publish, isPublishing, onPublished }: Props) {
  // Ties a field's value, its handler and its problem to one name, so that they can't drift apart:
  // typed('price') reads form.price, writes { price: text } and takes the errors for price.
  const typed = (name: 'title' | 'description' | 'size' | 'price') => ({
    value: form[name],
    onChangeText: (text: string) => change({ [name]: text }),
    ...errors.at(name),
  });
  // Choosing a gift removes the price field but not its text: type 20, choose "Donner", go back to
  // "Vendre", and 20 is there again. In between, problemsOf and priceCentsOf both disregard it.
  return (
    <View style={styles.form}>
      <ClubChoiceChips
        label="Type d’annonce"
        options={EQUIPMENT_KINDS}
        value={form.kind}
        onChange={kind => change({ kind })}
      />
      <Field label="Titre" placeholder="Ex. Crampons taille 40" maxLength={120} {...typed('title')} />
      <Field multiline label="Description" maxLength={2000} {...typed('description')} />
      <ClubChoiceChips
        label="Catégorie"
        options={EQUIPMENT_CATEGORIES}
        value={form.category}
        onChange={category => change({ category })}
      />
      <ClubChoiceChips
        label="État"
        options={EQUIPMENT_CONDITIONS}
        value={form.condition}
        onChange={condition => change({ condition })}
      />
      <Field label="Taille" maxLength={40} {...typed('size')} />
      {form.kind !== 'give' && <Field kind="amount" label="Prix € (vide = à discuter)" {...typed('price')} />}
      <ClubButton label="Publier (club)" busy={isPublishing} onPress={() => publish(onPublished)} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: clubSpace.md } });
