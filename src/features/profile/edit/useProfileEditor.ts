import { useState } from 'react';
import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { isChanged, useTypedForm } from '@/core/useTypedForm';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { confirm } from '@/platform/dialog';
import { chapterOfField, chaptersOf, type EditorChapter } from './editorChapters';
import { formOf, newMinorAge, type ProfileForm, patchOf, problemsOf } from './profileForm';

export type ProfileEditor = ReturnType<typeof useProfileEditor>;

/** Only an operator can make an adult of a minor again, so a slip of the finger must not make one. */
const confirmMinor = (age: number) =>
  confirm({
    title: `Vous avez ${age} ans ?`,
    message:
      'Avant 18 ans, le compte est protégé et un parent peut le suivre. Ensuite, seule l’équipe Korvel pourra corriger l’âge.',
    cancel: 'Corriger',
    confirm: `Oui, j’ai ${age} ans`,
  });

/** The texts of the editor, which live as long as it is open, and the command that saves them. */
export function useProfileEditor(user: User, onSaved: () => unknown, onBack: () => void) {
  const chapters = chaptersOf(user.role);
  const [chapter, setChapter] = useState<EditorChapter>(chapters[0]?.id ?? 'identity');
  const [opened] = useState(() => formOf(user));
  const [form, setForm] = useState(opened);
  // A photo that is stored meanwhile doesn't store the texts.
  useTypedForm(isChanged(form, opened));
  const problems = problemsOf(form, opened, user.role);
  const errors = useFieldErrors(problems);
  const { run, isBusy } = useCommand();

  const save = () => {
    if (!errors.check()) {
      const [field] = Object.entries(problems).find(([, problem]) => problem) ?? [];
      if (field) setChapter(chapterOfField(field as keyof ProfileForm));
      return;
    }
    void run('Enregistrement impossible.', async () => {
      const patch = patchOf(form, opened, user);
      if (!patch) return onBack();
      const age = newMinorAge(form, user);
      if (age !== undefined && !(await confirmMinor(age))) return;
      await profileService.updateProfile(user.uid, patch);
      await bestEffort('[profile] reloading after an edit', async () => onSaved());
      showDone('Profil mis à jour', 'Vos informations ont été enregistrées.');
      onBack();
    });
  };

  return {
    chapters,
    chapter,
    setChapter,
    form,
    isSaving: isBusy,
    save,
    /** What a `Field` needs to edit this entry. */
    field: (name: TextEntry) => ({
      value: form[name],
      onChangeText: (text: string) => setForm(before => ({ ...before, [name]: text })),
      ...errors.at(name),
    }),
    choose:
      <Name extends keyof ProfileForm>(name: Name) =>
      (value: ProfileForm[Name]) =>
        setForm(before => ({ ...before, [name]: value })),
  };
}

type TextEntry = Exclude<keyof ProfileForm, 'strongFoot' | 'availability'>;
