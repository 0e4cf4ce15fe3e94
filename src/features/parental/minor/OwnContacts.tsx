/*
 * Shows a minor their contacts and lets them approve, remove or ask for one, depending on whether
 * a guardian is recorded. Each row works out its badge, its wording and what a tap means from the
 * contact and the settings, then hands the wish to setContact of the supervision hook. The hook
 * owns the list and the busy state, so the rows keep none.
 */
import { StyleSheet, View } from 'react-native';
import { hasGuardian } from '@/core/accounts/guardianLimits';
import { accentInk } from '@/design/colour';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { InitialAvatar } from '@/features/messages/InitialAvatar';
import { PressableSpring } from '@/motion/PressableSpring';
import { contactRoleLabel } from '../contactRole';
import type { MinorContact } from './contactList';
import { Section, SupervisionCard } from './SupervisionCard';
import type { OwnSupervision } from './useOwnSupervision';

/**
 * Four states meet here: approved, refused, waiting, and not yet listed. An approved contact can
 * be tapped with or without a guardian, because taking a right away is left to the minor.
 */
function ContactRow({ contact, supervision }: { contact: MinorContact; supervision: OwnSupervision }) {
  const { settings, setContact, isRowBusy } = supervision;
  const colors = useThemeColors();
  const { uid, name, role, approved, blocked, isListed } = contact;
  const roleLabel = contactRoleLabel(role);
  const isGuarded = hasGuardian(settings);
  // A request that the guardian has received can only wait, and their refusal stands.
  const isDecided = !approved && (blocked || (isGuarded && isListed));
  // The order matters: approval is tested first, so a contact that is both approved and blocked
  // reads "Approuvé". "En attente" is what remains, and it covers contacts that aren't listed yet
  // as well.
  const [badge, fill, ink] = approved
    ? ['Approuvé', colors.successBg, accentInk(colors.success, colors)]
    : blocked
      ? ['Refusé', colors.surfaceMuted, colors.textMuted]
      : ['En attente', colors.warningBg, colors.warningText];
  // A tap sends true only when the contact isn't approved and there is no guardian. For an
  // approved contact it sends false, which removes them. For an unlisted contact of a guarded
  // minor it sends false too: the contact is passed on without approval, and the guardian decides.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${name}, ${badge}`}
      accessibilityHint={isGuarded && !approved ? 'Demander à votre tuteur' : undefined}
      disabled={isDecided || isRowBusy(uid)}
      haptic
      scaleTo={0.98}
      onPress={() => setContact(contact, !approved && !isGuarded)}
    >
      <KorvelSurface variant="module" style={styles.row}>
        <InitialAvatar round name={name} size={36} />
        <View style={styles.texts}>
          <KorvelText numberOfLines={2} style={styles.name}>
            {name}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {isGuarded && !isListed ? `${roleLabel} · touchez pour demander à votre tuteur` : roleLabel}
          </KorvelText>
        </View>
        <KorvelText variant="caption" style={[styles.badge, { backgroundColor: fill, color: ink }]}>
          {badge}
        </KorvelText>
      </KorvelSurface>
    </PressableSpring>
  );
}

/**
 * The text changes with the guardian, because a guarded minor can't approve anybody. The notice
 * for an empty list waits for the summary, so it doesn't claim that there are no contacts before
 * the activity has been read.
 */
export function OwnContacts({ supervision }: { supervision: OwnSupervision }) {
  const { contacts, settings, summary } = supervision;
  const pending = 'Les contacts en attente ne peuvent pas vous écrire si le filtre est actif.';
  return (
    <Section title="Contacts autorisés">
      <KorvelText variant="caption" muted>
        {hasGuardian(settings)
          ? `Appuyez sur un contact pour le retirer. Votre tuteur approuve les autres. ${pending}`
          : `Appuyez sur un contact pour l’approuver ou le retirer. ${pending}`}
      </KorvelText>
      {contacts.length === 0 && summary && (
        <SupervisionCard
          icon="chat"
          title="Aucun contact pour le moment"
          text="Dès que vous échangez sur la messagerie Korvel, vos contacts apparaîtront ici pour validation."
        />
      )}
      {contacts.map(contact => (
        <ContactRow key={contact.uid} contact={contact} supervision={supervision} />
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60, padding: spacing.md },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
  badge: { overflow: 'hidden', paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
});
