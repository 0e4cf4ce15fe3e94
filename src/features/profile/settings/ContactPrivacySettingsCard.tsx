/*
 * Shows one row per contact field and lets a tap on a row change who may see that contact. The
 * card works out once whether the profile belongs to a minor and hands the answer to every row,
 * where it limits both the audiences shown and the ones a tap can reach. Each row calls
 * useSavedChoice for itself, so a save or a failure in one leaves the others alone. A tap goes
 * from nextAudience to choose, then to the profile write, and last to onUpdated.
 */
import { StyleSheet, View } from 'react-native';
import { isMinorUser } from '@/core/accounts/minors';
import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import type { ContactAudience, ContactPrivacy, User } from '@/core/records/user';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import {
  audiencesOf,
  CONTACT_FIELD_LABELS,
  explanationOf,
  LIMITS_OF_CHOICE,
  nextAudience,
  summaryOf,
} from './contactAudiences';
import { useSavedChoice } from './useSavedChoice';

interface Props {
  profile: User;
  /** After each choice that was stored. */
  onUpdated?: (privacy: ContactPrivacy) => unknown;
}

/** Who may see each of a player's contacts. A tap moves on to the next audience. */
export function ContactPrivacySettingsCard(props: Props) {
  const isMinor = isMinorUser(props.profile);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        Confidentialité des contacts
      </KorvelText>
      <KorvelText variant="caption">{explanationOf(isMinor)}</KorvelText>
      {CONTACT_FIELD_LABELS.map(([field, label]) => (
        <FieldRow key={field} {...props} field={field} label={label} isMinor={isMinor} />
      ))}
      {!isMinor && <KorvelText variant="caption">{LIMITS_OF_CHOICE}</KorvelText>}
    </KorvelSurface>
  );
}

interface RowProps extends Props {
  field: keyof ContactPrivacy;
  label: string;
  isMinor: boolean;
}

function FieldRow({ profile, onUpdated, field, label, isMinor }: RowProps) {
  const { surfaceMuted, border, text } = useThemeColors();
  // Only this entry is written: the others may be changing on another phone.
  async function save(audiences: readonly ContactAudience[]) {
    // The copy turns the readonly list into a plain array for the record. The key is computed, so
    // for "phone" the update is { phone: [...] } and names no other field.
    const contact_privacy = { [field]: [...audiences] };
    await profileService.updateProfile(profile.uid, { contact_privacy });
    // Reached only when the write has succeeded: a rejected updateProfile leaves save at once, and
    // useSavedChoice then puts the stored value back. The merge lays the new entry over the
    // profile's other choices, so onUpdated receives them all, not just this field. It is awaited,
    // so the row still counts as saving until the callback ends.
    await bestEffort('[profile] reloading after a change of privacy', async () =>
      onUpdated?.({ ...profile.contact_privacy, ...contact_privacy }),
    );
  }
  const stored = audiencesOf(profile.contact_privacy, field, isMinor);
  // For a minor, audiencesOf builds a new array on every render. That is harmless here because
  // useSavedChoice compares stored values by their JSON, not by identity.
  const { value, isSaving, choose } = useSavedChoice(stored, save, 'Impossible d’enregistrer la confidentialité.');
  const summary = summaryOf(value);
  // A tap replaces the whole list with a single audience, counted from the first entry of the
  // value on show. An adult's list of club_staff and connections becomes just agents, since
  // club_staff is at place 1 of the cycle and agents at place 2. Because it starts from the value
  // on show and not from the stored one, a second quick tap moves one step further instead of
  // repeating the first.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${summary}. Modifier`}
      haptic
      onPress={() => void choose([nextAudience(value, isMinor)])}
      style={[styles.row, { backgroundColor: surfaceMuted, borderColor: border }]}
    >
      <View style={styles.texts}>
        <KorvelText style={[styles.label, { color: text }]}>{label}</KorvelText>
        <KorvelText variant="caption" numberOfLines={2}>
          {isSaving ? `${summary} · Enregistrement…` : summary}
        </KorvelText>
      </View>
      <KorvelText variant="caption" accent>
        Modifier
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
  label: { fontWeight: '600' },
});
