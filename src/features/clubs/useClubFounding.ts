/*
 * Founds a club from a short form and moves the founder's profile to it, in two separate writes.
 * Submitting checks the fields, asks for consent if a present club would be left, finds or creates
 * the new club, keeps it in state and then links the profile. The order lets a failed link be
 * tried again without founding a second club.
 */
import { useState } from 'react';
import { readPlayerMemberships } from '@/core/accounts/membershipRecords';
import { clubsService } from '@/core/clubs/clubsService';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { foldText } from '@/core/text';
import { useCommand } from '@/core/useCommand';
import { confirm, showMessage } from '@/platform/dialog';
import { departures } from '@/services/clubs/departures';

interface Founded {
  id: string;
  name: string;
}

/**
 * 'Seniors, , U19' gives ['Seniors', 'U19'], and ' , ' gives an empty list, which `submit`
 * refuses. Duplicates are kept.
 */
const categoriesIn = (text: string): string[] =>
  text
    .split(',')
    .map(category => category.trim())
    .filter(Boolean);

/** A first try may have founded the club and then failed to link it, even in an earlier session. */
const foundEarlier = async (uid: string, name: string, city: string): Promise<Founded | undefined> =>
  (await clubsService.listByOwner(uid)).find(
    club => foldText(club.name) === foldText(name) && foldText(club.city) === foldText(city),
  );

/** Whoever has a club leaves it by founding another one. True when there is nothing to leave, or it is agreed. */
async function agreesToLeave({ uid, profile }: User): Promise<boolean> {
  // A `club_id` that leads to no club asks no question.
  const present = profile.club_id ? await clubsService.getById(profile.club_id) : undefined;
  if (!present) return true;
  // Memberships are read only when the user doesn't own the club. The result changes the wording
  // of the question, not whether it is asked.
  const mayReturn =
    present.owner_uid === uid ||
    (await readPlayerMemberships(uid)).some(({ status, club_id }) => status === 'active' && club_id === present.id);
  return confirm({
    title: `Quitter ${present.name} ?`,
    message: `Votre profil passe à votre nouveau club : les équipes, les joueurs et les événements de ${present.name} vous seront fermés. ${
      mayReturn
        ? 'Vous pourrez y revenir depuis « Rejoindre un club ».'
        : 'Pour y revenir, il faudra demander une nouvelle adhésion.'
    }`,
    confirm: 'Créer et quitter',
    destructive: true,
  });
}

/** The form that founds a club and makes it the club of its founder. */
export function useClubFounding(profile: User, onFounded: () => void) {
  const [name, setName] = useState('');
  // City and department take the profile's values once, at the first render. Later changes to the
  // profile don't overwrite what is typed.
  const [city, setCity] = useState(profile.city ?? '');
  const [department, setDepartment] = useState(profile.department ?? '');
  const [categories, setCategories] = useState('Seniors, U19');
  /** It exists, though the profile doesn't name it yet. Only the link is left to write. */
  const [founded, setFounded] = useState<Founded>();
  const { run, isBusy } = useCommand();

  async function found(list: string[]): Promise<Founded> {
    const input = {
      name: name.trim(),
      city: city.trim(),
      department: department.trim() || undefined,
      categories: list,
    };
    // Searched before creating, among the clubs this user owns. A match is used as it stands: the
    // department and categories typed now aren't written to it.
    const earlier = await foundEarlier(profile.uid, input.name, input.city);
    return (
      earlier ?? { id: await clubsService.create({ ...input, owner_uid: profile.uid }, profile), name: input.name }
    );
  }

  async function submit(): Promise<void> {
    const list = categoriesIn(categories);
    if (!name.trim() || !city.trim()) return showMessage('Champs requis', 'Nom du club et ville sont obligatoires.');
    if (list.length === 0) return showMessage('Catégories', 'Indiquez au moins une catégorie (ex. Seniors).');
    return run('Création impossible.', async () => {
      // Once a club is held in state, the question has been settled by an earlier try and isn't
      // asked again.
      if (!founded && !(await agreesToLeave(profile))) return;
      const club = founded ?? (await found(list));
      // Must come before the link is written. If `moveToOwnClub` rejects, the next submit finds
      // the club here and goes straight to linking it, whatever the fields say by then.
      setFounded(club);
      await departures.moveToOwnClub(profile, club.id);
      showDone('Club créé', `${club.name} est enregistré sur Korvel.`);
      // Reached only when both the club and the link exist.
      onFounded();
    });
  }

  return {
    fields: [
      { label: 'Nom du club *', value: name, onChangeText: setName },
      { label: 'Ville *', value: city, onChangeText: setCity },
      { label: 'Département (ex. 13)', value: department, onChangeText: setDepartment },
      { label: 'Catégories (séparées par des virgules)', value: categories, onChangeText: setCategories },
    ],
    isFounded: founded !== undefined,
    submit,
    isBusy,
  };
}
