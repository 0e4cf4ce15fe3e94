/*
 * Holds the texts of the post form, checks them and stores the result. Publishing passes two
 * gates, the staff verification and the field rules, and then takes one of two paths: an open post
 * is updated in place, anything else creates a new one. Each path runs as a command with its own
 * failure message and calls `onPublished` last. The screen binds its inputs through `field`, which
 * joins value, setter and errors by name.
 */
import { useState } from 'react';
import { guardStaffVerification } from '@/core/accounts/verification';
import { showDone } from '@/core/passingNotice';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import { readPublisher } from '@/services/recruitment/publisher';
import { optionalDescription, problemOf, requiredText } from '@/services/recruitment/recruitmentRules';
import { recruitmentService } from '@/services/recruitment/recruitmentService';

/** The form that publishes a post, or corrects `post`. A closed one is published again as a new one. `onPublished` is called once it is stored. */
export function useNewPost(profile: User, onPublished: () => void, post?: RecruitmentPost) {
  const { t } = useTranslation();
  const { isWoman } = useThemedScreen();
  const { appSpace } = useAppSpace();
  const { run, isBusy } = useCommand();
  // Read at the first render only, so a later change of `post` doesn't overwrite what was typed.
  // Each value falls back from the post to a default, and the city to the profile's own.
  const [texts, setTexts] = useState(() => ({
    title: post?.title ?? (isWoman ? 'Recherche joueuse' : 'Recherche joueur'),
    position: post?.position ?? '',
    category: post?.category ?? 'Seniors',
    level: post?.level ?? '',
    city: post?.city ?? profile.city ?? '',
    description: post?.description ?? '',
  }));
  type Name = keyof typeof texts;

  const errors = useFieldErrors<Name>({
    title: problemOf(() => requiredText('Titre', texts.title)),
    position: problemOf(() => requiredText('Poste', texts.position)),
    category: problemOf(() => requiredText('Catégorie', texts.category)),
    level: problemOf(() => requiredText('Niveau', texts.level)),
    city: problemOf(() => requiredText('Ville', texts.city)),
    description: problemOf(() => optionalDescription(texts.description)),
  });

  function publish() {
    // The verification goes first; when it refuses, the fields aren't checked at all.
    if (!guardStaffVerification(profile) || !errors.check()) return;
    // For a post with another status the form still starts from its texts, but the path below
    // gives it a new record and the present author.
    if (post?.status === 'OPEN')
      return void run('Modification impossible.', async () => {
        await recruitmentService.updatePost(post.id, texts);
        onPublished();
      });
    void run('Publication impossible.', async () => {
      // The publisher's details are read at publishing time. They are spread after the uid, so a
      // field of the same name in them would win.
      const author = { author_uid: profile.uid, ...(await readPublisher(profile)) };
      await recruitmentService.createPost({ ...texts, ...author, target_space: appSpace }, profile);
      // Reached only once the post is stored; a failure above skips the record, the notice and the
      // callback.
      recordV3UserAction(profile, 'publish_mercato');
      showDone(t('recruitment.published'), t('recruitment.publishedBody'));
      onPublished();
    });
  }

  const field = (name: Name) => ({
    value: texts[name],
    // Built on the previous state, so two changes in quick succession don't lose one another.
    onChangeText: (text: string) => setTexts(before => ({ ...before, [name]: text })),
    ...errors.at(name),
  });
  return { field, publish, isBusy };
}
