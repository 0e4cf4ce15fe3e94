/*
 * Lets a club's staff open a funding goal or correct one, depending on whether `goal` is given.
 * The fields keep the text as typed, and each render derives from it the trimmed title, the parsed
 * amount and the errors. Submitting checks these, stores the terms through `sponsorsService`, then
 * tells the caller and leaves.
 */
import { useState } from 'react';
import { parseAmount } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { FundingGoal } from '@/core/records/sponsoring';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

interface Props {
  clubId: string;
  /** To correct. */
  goal?: FundingGoal;
  onBack: () => void;
  /** Once the goal is stored, before `onBack`. */
  onCreated: () => void;
}

const REQUIRED = 'Champs requis. Titre et objectif (€) valides requis.';

/** Where a club's staff say what they raise money for. */
export function CreateClubFundingGoalScreen({ clubId, goal, onBack, onCreated }: Props) {
  // `goal` only seeds the fields when the form mounts. A caller that switches to another goal has
  // to remount the form with a new `key`.
  const [typedTitle, setTitle] = useState(goal?.title ?? '');
  const [description, setDescription] = useState(goal?.description ?? '');
  // Shown with a decimal comma: 1500.5 becomes `1500,5`. Without a goal the whole chain stops at
  // `?.` and the field starts empty.
  const [typedTarget, setTarget] = useState(goal?.target_amount_eur.toString().replace('.', ',') ?? '');
  const title = typedTitle.trim();
  const target = parseAmount(typedTarget);
  // Refuses unreadable, zero, negative and infinite amounts. As a constant condition it also lets
  // TypeScript treat `target` as a number once `submit` has tested it.
  const isTarget = target !== undefined && target > 0 && Number.isFinite(target);
  const errors = useFieldErrors<'title' | 'target'>({
    title: title ? undefined : REQUIRED,
    target: isTarget ? undefined : REQUIRED,
  });

  const { run, isBusy } = useCommand();
  const submit = () =>
    run(goal ? 'Modification impossible.' : 'Création impossible.', async () => {
      // `errors.check()` means nothing to the compiler, so `isTarget` is tested again to rule out
      // an undefined target in `terms`.
      if (!errors.check() || !isTarget) return;
      const terms = { title, description: description.trim(), target_amount_eur: target };
      if (goal) await sponsorsService.updateFundingGoal(goal.id, terms);
      else {
        // The club is sent only on creation; a correction sends the title, description and target
        // alone.
        await sponsorsService.createFundingGoal({ club_id: clubId, ...terms });
        showDone('Objectif créé', 'La campagne de financement est en ligne.');
      }
      // Reached only when the service call hasn't thrown, so after a failure the form stays open
      // with what was typed.
      onCreated();
      onBack();
    });

  return (
    <Page
      title="Financement club"
      subtitle="Campagne Korvel"
      onBack={onBack}
      contentStyle={{ gap: spacing.lg }}
      footer={<KorvelButton label={goal ? 'Enregistrer' : 'Lancer la campagne'} loading={isBusy} onPress={submit} />}
    >
      <Field label="Titre" value={typedTitle} onChangeText={setTitle} {...errors.at('title')} />
      <Field label="Description" multiline value={description} onChangeText={setDescription} />
      <Field label="Objectif (€)" kind="amount" value={typedTarget} onChangeText={setTarget} {...errors.at('target')} />
      <KorvelText muted>
        Chaque soutien est une promesse : Korvel n’encaisse rien. Le versement se convient avec vous, par message.
      </KorvelText>
    </Page>
  );
}
