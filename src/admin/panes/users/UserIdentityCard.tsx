/*
 * Edits one account's identity, admin notes and role, and leads to a preview of the president's
 * area. Typed text lives in a draft under the account's uid, while a picked role is held in
 * separate state until it is saved. Saving first checks the birth date and the club that a
 * president needs, then hands `command` a question together with the work to run. That work
 * updates the account, then the club's owner, and clears the draft last. The birth date is parsed
 * again on each render, so saving can also refresh a stored age that has gone stale.
 */
import { useState } from 'react';
import { isKnownMinor, isMinorAge } from '@/core/accounts/minors';
import { parseFrenchDate, parseIsoDate } from '@/core/parse';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { useProductLine } from '@/core/session/useProductLine';
import { dayKey } from '@/core/time';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { formatDate } from '@/i18n/format';
import { isValidPlayerBirthDate } from '@/kits/player/identity/joueurBirthAge';
import { showMessage } from '@/platform/dialog';
import {
  ADMIN_EDITABLE_ROLE_OPTIONS,
  type AdminRoleOption,
  adminRoleOptionFromUser,
  adminRoleOptionLabel,
  persistedUserRoleFromAdminOption,
} from '../../data/adminRoles';
import { confirmAdminAction } from '../../data/confirmAdminAction';
import { useDraft } from '../../data/useDraft';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard } from '../../kit/AdminCard';
import { Chip, ChipRow } from '../../kit/AdminChip';
import { AdminText } from '../../kit/AdminText';
import { adminService } from '../../service/adminService';
import type { RecordCommand } from './useReview';
import { parseTags } from './userFilters';

type ClubLink = Pick<Club, 'id' | 'name' | 'owner_uid'>;

interface Props {
  user: User;
  /** The account's club, if it has one. */
  club: ClubLink | undefined;
  isBusy: boolean;
  command: RecordCommand;
  onPreviewPresidentPole?: () => void;
}

/** Stored as 2012-04-18, typed as 18/04/2012. */
function birthOf(text: string) {
  // Text that doesn't parse leaves `birth_date` without a day, and the validity check then
  // decides. For 18/04/2012 the result holds 2012-04-18 and the age that the check worked out.
  const date = parseFrenchDate(text);
  const birth_date = date && dayKey(date);
  const check = isValidPlayerBirthDate(birth_date);
  return check.ok ? { birth_date, age: check.age } : undefined;
}

/**
 * The stored date in the form's own notation. It is both the draft's starting value and the
 * reference that tells whether the operator changed the field; a missing or unreadable date gives
 * an empty field.
 */
const typedBirth = ({ profile }: User): string => {
  const date = parseIsoDate(profile.birth_date ?? '');
  return date ? formatDate(date, 'numeric') : '';
};

/**
 * The saved role comes first: someone who already presides gets the club's name whatever chip is
 * picked. The other two texts depend on the pending choice.
 */
function presidencyText(isPresident: boolean, willBePresident: boolean, club: ClubLink | undefined): string {
  if (isPresident) return `Préside ${club?.name || 'son club'}.`;
  return willBePresident
    ? 'Enregistrez d’abord, puis ouvrez l’aperçu.'
    : 'Travaille pour un club sans le présider : le pôle Président lui reste fermé.';
}

export function UserIdentityCard({ user, club, isBusy, command, onPreviewPresidentPole }: Props) {
  const { setClubShellMode } = useProductLine();
  // The role alone can't tell a president from other `club` accounts, so the club goes along with
  // the user.
  const current = adminRoleOptionFromUser(user, club ? [club] : []);
  // Undefined means that no chip was pressed, so `option` follows the stored role even when the
  // record is read again.
  const [chosen, setChosen] = useState<AdminRoleOption>();
  const option = chosen ?? current;
  const { fields, change, isChanged, forget } = useDraft(user.uid, {
    name: user.display_name,
    city: user.city ?? '',
    birth: typedBirth(user),
    note: user.admin_note ?? '',
    tags: (user.admin_tags ?? []).join(', '),
  });
  const born = birthOf(fields.birth);
  // The stored age of a minor doesn't grow by itself.
  const birth =
    born && (born.age !== user.profile.age || born.birth_date !== user.profile.birth_date) ? born : undefined;
  // An account without a birth date can still be saved, because an untouched field is never an
  // error. Clearing a date that was there is one, since the text then differs and gives no `born`.
  const errors = useFieldErrors({
    birth: fields.birth !== typedBirth(user) && !born ? 'Indiquez une date comme 18/04/2012.' : undefined,
  });

  async function write(presidentOf: ClubLink | undefined): Promise<void> {
    const role = persistedUserRoleFromAdminOption(option);
    // A blank name keeps the old one, whereas a blank city is written as empty. Spreading an
    // undefined `birth` or `presidentOf` adds no fields.
    await adminService.updateUser(user.uid, {
      display_name: fields.name.trim() || user.display_name,
      city: fields.city.trim(),
      ...birth,
      admin_note: fields.note,
      admin_tags: parseTags(fields.tags),
      role,
      ...(presidentOf && { product_line: 'pro_club', club_id: presidentOf.id }),
    });
    // Runs only once the account points to the club; if the update fails, the owner is left as it
    // was.
    if (presidentOf) await adminService.setClubOwner(presidentOf.id, user.uid);
    // Reached only when the writes succeeded, so a failure keeps what was typed and the picked
    // role.
    forget(fields);
    setChosen(undefined);
  }

  function save(): void {
    if (!errors.check()) return;
    // A president is made by owning a club, so without one there is nothing to write and no
    // question is asked.
    if (option === 'president' && !club) {
      void showMessage('Club requis', 'Cette personne doit d’abord appartenir au club qu’elle présidera.');
      return;
    }
    // Also set for someone who already presides, so product line, club and owner are written again
    // with each such save.
    const presidentOf = option === 'president' ? club : undefined;
    // This list of lines for the question hides the draft's `change` inside `save`.
    const change = option === current ? [] : [`Nouveau rôle : ${adminRoleOptionLabel(option)}`];
    const place = presidentOf && option !== current ? [`Préside désormais ${presidentOf.name}`] : [];
    // Compares the stored record with the new age: a known minor whose computed age is no longer a
    // minor's gets this warning, even if only the age was stale.
    const comingOfAge =
      isKnownMinor(user) && birth && !isMinorAge(birth.age)
        ? ['Devient majeur : la supervision des parents prend fin.']
        : [];
    command(
      {
        title: 'Enregistrer le profil ?',
        body: [...change, ...place, ...comingOfAge, 'La modification est notée dans le journal.'].join('\n'),
        done: 'Profil enregistré',
      },
      () => write(presidentOf),
    );
  }

  const isPresident = current === 'president';
  // Also shown to `club` accounts that don't preside, with the button disabled and a text that
  // says why.
  const showsPresidency = onPreviewPresidentPole && (option === 'president' || user.role === 'club');
  const preview = () =>
    confirmAdminAction(
      {
        title: 'Ouvrir le pôle Président ?',
        body: 'Vous le verrez en aperçu, avec votre propre compte. Le bandeau du haut vous ramène ici.',
      },
      async () => {
        // Awaited before leaving, so that the preview isn't opened if the mode can't be set.
        await setClubShellMode('president');
        onPreviewPresidentPole?.();
      },
    );

  return (
    <>
      <AdminCard title="Identité">
        <Field label="Nom affiché" value={fields.name} onChangeText={change('name')} />
        <Field label="Ville" value={fields.city} onChangeText={change('city')} />
        {user.role === 'player' && (
          <Field
            label="Date de naissance"
            kind="date"
            placeholder="JJ/MM/AAAA"
            value={fields.birth}
            onChangeText={change('birth')}
            {...errors.at('birth')}
          />
        )}
        <Field label="Note admin" multiline value={fields.note} onChangeText={change('note')} />
        <Field label="Étiquettes, séparées par des virgules" value={fields.tags} onChangeText={change('tags')} />
        <AdminText variant="label" muted>
          Rôle
        </AdminText>
        <ChipRow label="Rôle">
          {ADMIN_EDITABLE_ROLE_OPTIONS.map(role => (
            <Chip
              key={role}
              label={adminRoleOptionLabel(role)}
              active={option === role}
              onPress={() => setChosen(role)}
            />
          ))}
        </ChipRow>
        {isChanged && (
          <AdminText variant="caption" muted>
            Saisie non enregistrée
          </AdminText>
        )}
        <AdminButton label={isBusy ? '…' : 'Enregistrer'} disabled={isBusy} onPress={save} />
      </AdminCard>

      {showsPresidency && (
        <AdminCard title="Pôle Président">
          <AdminText muted>{presidencyText(isPresident, option === 'president', club)}</AdminText>
          <AdminButton
            variant="soft"
            label="Ouvrir pôle Président"
            disabled={isBusy || !(isPresident || option === 'president')}
            onPress={preview}
          />
        </AdminCard>
      )}
    </>
  );
}
