/*
 * Lays out the fields of a new ledger entry in a sheet. It keeps no state of its own: the typed
 * texts, the errors, the matched player and the saving flag are read from `form`, and each edit
 * goes back through `change` or `setPayer`. The type chosen at the top decides whether the fields
 * for dues are shown.
 */
import { StyleSheet, View } from 'react-native';
import { CLUB_FINANCE_CATEGORY_SUGGESTIONS, CLUB_FINANCE_TYPE_LABELS } from '@/core/records/clubFinance';
import { Choices, namedAsTheyAre, optionsOf } from '@/design/Choices';
import { Field } from '@/design/field/Field';
import { FieldScroll } from '@/design/page/PageScroll';
import { ClubButton } from '../components/ClubButton';
import { ClubCancelButton } from '../components/ClubCancelButton';
import { ClubModalSurface } from '../components/ClubModalSurface';
import { ClubSegmentedControl } from '../components/ClubSegmentedControl';
import { ClubText } from '../components/ClubText';
import { clubSpace } from '../look/clubDesignSystem';
import { clubFinanceHonestyNote } from './financeDisplay';
import type { LedgerEntryForm } from './useLedgerEntryForm';

const TYPES = optionsOf(CLUB_FINANCE_TYPE_LABELS);
/**
 * The suggestions are the category texts themselves, so choosing one writes that word into the
 * category field.
 */
const CATEGORIES = namedAsTheyAre(CLUB_FINANCE_CATEGORY_SUGGESTIONS);

/** The sheet in which an entry of the ledger is noted. */
export function ClubFinanceEntryForm({ form }: { form: LedgerEntryForm }) {
  // `texts.payer` is the name as typed, while `payer` is the player it is attached to, if there is
  // one. The caption under the field tells the two cases apart. The name has its own setter,
  // `setPayer`, where the other fields use `change` with just the part that differs.
  const { texts, change, errors, payer, isSaving } = form;
  // Governs both the payer's field and the note at the end. Switching to another type only hides
  // them; nothing here clears the name that was typed.
  const isDues = texts.type === 'cotisation';
  return (
    <ClubModalSurface visible={form.isOpen} onClose={form.close} title="Nouvelle écriture">
      <FieldScroll style={styles.scroll} contentContainerStyle={styles.fields}>
        <ClubSegmentedControl options={TYPES} value={texts.type} onChange={type => change({ type })} />
        {isDues && (
          <View style={styles.payer}>
            <Field
              label="Adhérent (nom)"
              placeholder="Ex. Dupont"
              autoCapitalize="words"
              value={texts.payer}
              onChangeText={form.setPayer}
            />
            <ClubText variant="caption" muted role="status">
              {payer
                ? `Rattachée à ${payer.display_name}.`
                : 'L’encaissement est rattaché au joueur du club qui porte ce nom.'}
            </ClubText>
          </View>
        )}
        <Field
          label="Libellé"
          placeholder="Ex. Cotisation saison — Dupont"
          value={texts.label}
          onChangeText={label => change({ label })}
          {...errors.at('label')}
        />
        <Field
          label="Montant (€)"
          kind="amount"
          placeholder="0"
          value={texts.amount}
          onChangeText={amount => change({ amount })}
          {...errors.at('amount')}
        />
        <Field
          label="Catégorie"
          placeholder="Licence"
          value={texts.category}
          onChangeText={category => change({ category })}
        />
        <Choices
          name="Catégories proposées"
          options={CATEGORIES}
          chosen={CLUB_FINANCE_CATEGORY_SUGGESTIONS.find(each => each === texts.category)}
          onChoose={category => change({ category })}
        />
        <Field
          label="Date (JJ/MM/AAAA)"
          kind="date"
          placeholder="21/08/2026"
          value={texts.date}
          onChangeText={date => change({ date })}
          {...errors.at('date')}
        />
        {isDues && (
          <ClubText variant="caption" muted>
            {clubFinanceHonestyNote()}
          </ClubText>
        )}
      </FieldScroll>
      <View style={styles.buttons}>
        <ClubCancelButton disabled={isSaving} onClose={form.close} style={styles.button} />
        <ClubButton
          label={isSaving ? 'Enregistrement…' : 'Enregistrer'}
          busy={isSaving}
          onPress={form.save}
          style={styles.button}
        />
      </View>
    </ClubModalSurface>
  );
}

/**
 * The fields shrink but don't grow: the sheet is as tall as they need, and when room runs out they
 * scroll. The buttons stand outside the scroll, so they stay in view. `errors.at` is spread on the
 * label, amount and date only. The category is free text: a suggestion shows as chosen when the
 * text equals it exactly, and with any other text none does.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { gap: clubSpace.md },
  payer: { gap: clubSpace.xs },
  buttons: { flexDirection: 'row', gap: clubSpace.sm },
  button: { flex: 1 },
});
