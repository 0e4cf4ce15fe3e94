/*
 * Shows the form that publishes a stage or corrects an existing one, or a sentence saying why this
 * profile may not. `refusalFor` decides first, and the form is mounted once it finds nothing
 * against the profile. The form keeps no state itself: `useNewStage` holds the texts, the errors
 * and the sending, and `field(name)` spreads them into the inputs.
 */
import { isStaffVerificationPending } from '@/core/accounts/verification';
import type { StageOffer } from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { canPublishStages } from '@/core/roles';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useNewStage } from './useNewStage';

interface Props {
  profile: User;
  onBack: () => void;
  /** Called before `onBack`, once the stage is stored. */
  onCreated: () => void;
  /** To correct, in place of a new one. */
  offer?: StageOffer;
}

const TITLE = 'Publier un stage';

/**
 * The role is tested before the verification, so a player is told who may publish rather than
 * asked for a document. Undefined means that nothing stands in the way.
 */
function refusalFor(profile: User): string | undefined {
  if (!canPublishStages(profile.role)) return 'Réservé aux clubs, coachs et organisateurs vérifiés.';
  if (isStaffVerificationPending(profile))
    return 'Validez votre justificatif depuis l’onglet Profil pour publier un stage.';
}

export function CreateStageScreen(props: Props) {
  const refusal = refusalFor(props.profile);
  // The form is a component of its own so that `useNewStage` doesn't run for a refused profile. A
  // correction passes through the same refusal as a new stage.
  if (!refusal) return <StageForm {...props} />;
  return (
    <Page title={TITLE} onBack={props.onBack}>
      <KorvelText muted>{refusal}</KorvelText>
    </Page>
  );
}

function StageForm({ profile, onBack, onCreated, offer }: Props) {
  const { field, publish, isBusy } = useNewStage(
    profile,
    () => {
      // Runs after the stage is stored, so a failed sending leaves the form open with its texts.
      onCreated();
      onBack();
    },
    offer,
  );
  return (
    <Page
      title={offer ? 'Modifier le stage' : TITLE}
      onBack={onBack}
      contentStyle={{ gap: spacing.lg }}
      footer={<KorvelButton label={offer ? 'Enregistrer' : 'Publier'} loading={isBusy} onPress={publish} />}
    >
      <Field label="Titre du stage *" {...field('title')} />
      <Field label="Catégorie (ex. U15, Seniors) *" {...field('category')} />
      <Field label="Ville *" {...field('city')} />
      <Field label="Date début *" kind="date" placeholder="JJ/MM/AAAA" {...field('start')} />
      <Field label="Date fin *" kind="date" placeholder="JJ/MM/AAAA" {...field('end')} />
      <Field label="Nombre de places *" kind="count" {...field('places')} />
      <Field label="Prix € (optionnel)" kind="amount" {...field('price')} />
      <Field label="Description du programme" multiline {...field('description')} />
    </Page>
  );
}
