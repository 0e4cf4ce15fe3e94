/*
 * Lists the contacts in a minor's settings, each with a switch that approves or refuses them. A
 * change goes through decideOnContact, which may first ask about the filter, and the switch
 * follows the minor's record that the portal hands down anew. No decision is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { useCommand } from '@/core/useCommand';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { LabelledSwitch } from '@/design/SwitchRow';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { contactRoleLabel } from '../contactRole';
import { decideOnContact } from '../decideOnContact';

interface Props {
  minor: LinkedMinor;
  email: string;
  onBack: () => void;
}

/** Who may write to the minor. */
export function MinorContactsScreen({ minor, email, onBack }: Props) {
  const { t } = useTranslation();
  // Busy state is held per row, by the contact's uid, so one slow change doesn't lock the other
  // switches.
  const { run, isRowBusy } = useCommand();
  // A minor without a stored list is treated like one with an empty list, and gets the same
  // sentence.
  const contacts = minor.settings.approved_contacts ?? [];
  // Only an approval of exactly true turns a switch on, so a contact without a decision shows as
  // off. If the guardian backs out of the question about the filter, nothing is written and the
  // switch keeps its old position.
  return (
    <Page title={t('guardian.approvedContacts')} onBack={onBack} contentStyle={styles.list}>
      {contacts.length === 0 && <KorvelText muted>Aucun contact enregistré pour le moment.</KorvelText>}
      {contacts.map(contact => (
        <KorvelSurface key={contact.uid} variant="module" style={styles.contact}>
          <View style={styles.texts}>
            <KorvelText style={styles.name}>{contact.name}</KorvelText>
            <KorvelText variant="caption" muted>
              {contactRoleLabel(contact.role)}
            </KorvelText>
          </View>
          <LabelledSwitch
            label={contact.name}
            value={contact.approved === true}
            disabled={isRowBusy(contact.uid)}
            onChange={approved =>
              run({ row: contact.uid, fallback: 'Modification impossible.' }, () =>
                decideOnContact(minor, email, contact, approved),
              )
            }
          />
        </KorvelSurface>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
