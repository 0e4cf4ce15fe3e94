/*
 * Shows the form that publishes a recruitment post, or a short explanation to roles that may not
 * publish. The role is checked first, and only then is the form mounted. The form leaves field
 * state, storing and the busy flag to `useNewPost`, and handles the wording and the way back
 * itself.
 */
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { canPublishRecruitmentPost } from '@/core/roles';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useNewPost } from './useNewPost';

interface Props {
  profile: User;
  onBack: () => void;
  /** Called before `onBack`, once the post is stored. */
  onCreated: () => void;
  /** To correct or, once it is closed, to publish again. */
  post?: RecruitmentPost;
}

const TITLE = 'Publier une annonce';

/** Where a club or its staff say whom they look for. */
export function CreateRecruitmentPostScreen(props: Props) {
  // The form is a component of its own so that `useNewPost` doesn't run at all for a role that is
  // turned away.
  if (canPublishRecruitmentPost(props.profile.role)) return <PostForm {...props} />;
  return (
    <Page title={TITLE} onBack={props.onBack}>
      <KorvelText muted>Les joueurs et joueuses peuvent candidater aux annonces, mais pas en publier.</KorvelText>
    </Page>
  );
}

function PostForm({ profile, onBack, onCreated, post }: Props) {
  const { t } = useTranslation();
  // Only an open post counts as corrected. A closed one is still handed to the hook, but title and
  // button say "publish", as they do when there is no post.
  const isCorrected = post?.status === 'OPEN';
  const { field, publish, isBusy } = useNewPost(
    profile,
    () => {
      // The parent hears of the new post before the screen goes back, so it can refresh what is
      // shown next.
      onCreated();
      onBack();
    },
    post,
  );
  return (
    <Page
      title={isCorrected ? 'Modifier l’annonce' : TITLE}
      subtitle="Visible dans les recherches joueurs compatibles"
      onBack={onBack}
      contentStyle={{ gap: spacing.lg }}
      footer={<KorvelButton label={isCorrected ? 'Enregistrer' : 'Publier'} loading={isBusy} onPress={publish} />}
    >
      <Field label="Titre de l'annonce" {...field('title')} />
      <Field label={t('recruitment.positionPlaceholder')} {...field('position')} />
      <Field label={t('recruitment.categoryPlaceholder')} {...field('category')} />
      <Field label={t('recruitment.levelPlaceholder')} {...field('level')} />
      <Field label="Ville *" {...field('city')} />
      <Field label="Description (optionnel)" multiline {...field('description')} />
    </Page>
  );
}
