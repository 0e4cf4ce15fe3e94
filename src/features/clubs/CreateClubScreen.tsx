/*
 * Renders the form for a new club, while the founding hook owns the fields, the checks and the
 * writes.
 */
import type { User } from '@/core/records/user';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { useClubFounding } from './useClubFounding';

interface Props {
  profile: User;
  onBack: () => void;
  /** After the club was founded, before `onBack`. */
  onCreated: () => void;
}

/** A staff account founds its club. */
export function CreateClubScreen({ profile, onBack, onCreated }: Props) {
  // Runs when the founding has gone through entirely; a failed link to the profile keeps the
  // screen open.
  const form = useClubFounding(profile, () => {
    onCreated();
    onBack();
  });
  // The fields stay locked once the club is stored, even if linking it to the profile failed. The
  // button remains usable, so a second press completes the link for that same club.
  return (
    <Page
      title="Créer un club"
      onBack={onBack}
      footer={<KorvelButton label="Créer le club" loading={form.isBusy} onPress={form.submit} />}
    >
      <KorvelText muted>Votre club sera lié à votre profil pour publier des annonces et des matchs.</KorvelText>
      {form.fields.map(field => (
        <Field key={field.label} {...field} editable={!form.isBusy && !form.isFounded} />
      ))}
    </Page>
  );
}
