/*
 * Draws the dialog for a new ledger entry around a form object that the caller owns; nothing typed
 * is stored here. Each input shows its text from `texts` and reports just its own part to
 * `change`, and `errors.at` supplies extra props for the inputs that can be refused. Saving calls
 * `form.save` directly, while the cancel button goes through `useLeave` before `form.close`.
 */
import { StyleSheet, View } from 'react-native';
import { CLUB_FINANCE_CATEGORY_SUGGESTIONS, CLUB_FINANCE_TYPE_LABELS } from '@/core/records/clubFinance';
import { useLeave } from '@/core/typedArea';
import { Choices, namedAsTheyAre, optionsOf } from '@/design/Choices';
import { Field } from '@/design/field/Field';
import { FieldScroll } from '@/design/page/PageScroll';
import type { LedgerEntryForm } from '@/kits/club/finance/useLedgerEntryForm';
import { PresidentButton } from '@/kits/president/components/PresidentButton';
import { PresidentDialog } from '@/kits/president/components/PresidentDialog';
import { presidentSpace } from '@/kits/president/look/presidentTokens';

const TYPES = optionsOf(CLUB_FINANCE_TYPE_LABELS);
/**
 * At most six suggestions become chips; a shorter list gives fewer, as `slice` does not fail. Any
 * other category can still be typed in the field.
 */
const CATEGORIES = namedAsTheyAre(CLUB_FINANCE_CATEGORY_SUGGESTIONS.slice(0, 6));

/** The dialog in which the president notes an entry of the club's ledger. */
export function PresidentEntryForm({ form }: { form: LedgerEntryForm }) {
  // The category field and the chips write the same `category` text: picking a chip replaces what
  // was typed, and typing a suggestion exactly lights its chip. For other text `find` gives
  // undefined and no chip is lit. Label, amount and date take errors from the form; type and
  // category have none to show.
  const { texts, change, errors, isSaving } = form;
  return (
    <PresidentDialog visible={form.isOpen} title="Nouvelle écriture" onClose={form.close}>
      <FieldScroll style={styles.scroll} contentContainerStyle={styles.fields}>
        <Choices name="Type d’écriture" options={TYPES} chosen={texts.type} onChoose={type => change({ type })} />
        <Field label="Libellé" value={texts.label} onChangeText={label => change({ label })} {...errors.at('label')} />
        <Field
          label="Montant (€)"
          kind="amount"
          value={texts.amount}
          onChangeText={amount => change({ amount })}
          {...errors.at('amount')}
        />
        <Field label="Catégorie" value={texts.category} onChangeText={category => change({ category })} />
        <Choices
          name="Catégories proposées"
          options={CATEGORIES}
          chosen={CATEGORIES.find(({ id }) => id === texts.category)?.id}
          onChoose={category => change({ category })}
        />
        <Field
          label="Date (JJ/MM/AAAA)"
          kind="date"
          value={texts.date}
          onChangeText={date => change({ date })}
          {...errors.at('date')}
        />
      </FieldScroll>
      <View style={styles.buttons}>
        <CancelButton form={form} />
        <PresidentButton label="Enregistrer" busy={isSaving} onPress={form.save} style={styles.button} />
      </View>
    </PresidentDialog>
  );
}

/** A component of its own, because only what is inside the dialog knows whether something was typed there. */
function CancelButton({ form }: { form: LedgerEntryForm }) {
  // `form.close` is handed over rather than called, which leaves it to `leave` whether and when
  // the form closes. The button is disabled while saving, so it can't dismiss the form under a
  // write in progress.
  const leave = useLeave();
  return (
    <PresidentButton
      variant="outline"
      label="Annuler"
      disabled={form.isSaving}
      onPress={() => leave(form.close)}
      style={styles.button}
    />
  );
}

/**
 * The fields take no more height than they need and give way when the dialog runs short, so they
 * scroll while the buttons below keep their room.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { gap: presidentSpace.md },
  buttons: { flexDirection: 'row', gap: presidentSpace.sm },
  button: { flex: 1 },
});
