/*
 * Shows one post, with a lower half that depends on who is looking. usePostPage supplies the post
 * and whether this viewer has applied, and until it is ready the page holds only a spinner or a
 * banner with a retry. After that a guest is invited to sign in, a manager gets the commands and
 * the applications, and a player gets the letter form. Closing or saving the post ends in
 * page.reload, so the screen shows what was read again rather than a local copy. The edit form is
 * pushed over the page through ScreenStack.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError } from '@/core/useLatest';
import { AppDetailHeader } from '@/design/AppDetailHeader';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { ClubCrest } from '@/features/clubs/ClubCrest';
import { formatTimeAgo } from '@/i18n/format';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { confirm } from '@/platform/dialog';
import { canManagePostApplications } from '@/services/recruitment/recruitmentRules';
import { recruitmentService } from '@/services/recruitment/recruitmentService';
import { MetaChip } from '../mercatoParts';
import { ApplyBlock } from './apply/ApplyBlock';
import { GuestBlock } from './apply/GuestBlock';
import { CreateRecruitmentPostScreen } from './CreateRecruitmentPostScreen';
import { postTitle } from './postTitle';
import { ReviewBlock } from './review/ReviewBlock';
import { usePostPage } from './usePostPage';

interface Props {
  postId: string;
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
  /**
   * Handed on to the review block as it is; the apply and guest blocks don't get it.
   */
  onViewPlayer?: (uid: string) => void;
}

/** What a club looks for. Players apply here, and the club reviews them. */
export function RecruitmentPostScreen({ postId, profile, onBack, onViewPlayer }: Props) {
  // A guest has no uid, so the page is read with undefined in its place.
  const page = usePostPage(postId, profile?.uid);
  const [isEditing, setEditing] = useState(false);
  const heading = { title: 'Annonce', onBack };
  // page.value may be read only below this check. The hooks stand above it, because React needs
  // them to run in the same order on every render.
  if (page.status !== 'ready')
    return (
      <Page {...heading}>
        {page.status === 'loading' ? <ListSpinner /> : <ReadFailedBanner error={page.error} onRetry={page.reload} />}
      </Page>
    );
  const { post, hasApplied } = page.value;
  // A read that worked but found no post. It is kept apart from a failed read, and so offers no
  // retry.
  if (!post)
    return (
      <Page {...heading}>
        <KorvelText muted>Annonce introuvable ou fermée.</KorvelText>
      </Page>
    );

  // Takes the post as an argument because TypeScript doesn't carry the check above into a hoisted
  // function declaration.
  function viewersBlock(of: RecruitmentPost): ReactNode {
    if (!profile) return <GuestBlock />;
    // Asked before the role, so a player who may manage this post gets the review side and not the
    // letter form.
    if (canManagePostApplications(profile, of))
      return (
        <>
          <PostCommands post={of} onEdit={() => setEditing(true)} onChanged={page.reload} />
          <ReviewBlock post={of} profile={profile} onViewPlayer={onViewPlayer} />
        </>
      );
    // For any other role this is false, which React renders as nothing.
    return profile.role === 'player' && <ApplyBlock post={of} profile={profile} hasApplied={hasApplied} />;
  }
  // Serves both the stack's way back and the form's own, so that either one clears the same flag.
  const closeForm = () => setEditing(false);
  // The banner here covers an error that a page already ready still carries: the post stays
  // readable beneath it.
  return (
    <ScreenStack
      onBack={closeForm}
      pushed={
        isEditing && profile ? (
          <CreateRecruitmentPostScreen profile={profile} post={post} onBack={closeForm} onCreated={page.reload} />
        ) : undefined
      }
    >
      <Page {...heading} notice={<ReadFailedBanner error={loadError(page)} onRetry={page.reload} />}>
        <PostSummary post={post} />
        {viewersBlock(post)}
      </Page>
    </ScreenStack>
  );
}

interface CommandsProps {
  post: RecruitmentPost;
  onEdit: () => void;
  /**
   * Awaited within the command, which therefore ends only once the post has been read again.
   */
  onChanged: () => Promise<void>;
}

/** For those who manage the post. */
function PostCommands({ post, onEdit, onChanged }: CommandsProps) {
  const { run, isBusy } = useCommand();
  // Whatever isn't OPEN counts as closed: the note appears, "Clôturer" goes, and the edit button
  // turns into "Publier à nouveau". That button opens the same form under either label.
  const isOpen = post.status === 'OPEN';
  // The question is asked inside the command, so its busy state also covers the time the dialog is
  // open.
  const close = () =>
    run('Clôture impossible.', async () => {
      const isSure = await confirm({
        title: 'Clôturer l’annonce ?',
        message:
          'Elle quitte les recherches et ne reçoit plus de candidatures. Vous répondez toujours à celles reçues.',
        confirm: 'Clôturer',
      });
      // Saying no ends the command quietly, with nothing written and nothing read again.
      if (!isSure) return;
      // Must finish before the reload, which could otherwise still bring back the open post.
      await recruitmentService.closePost(post.id);
      await onChanged();
    });
  return (
    <View style={styles.commands}>
      {!isOpen && <KorvelText muted>Annonce clôturée : elle ne reçoit plus de candidatures.</KorvelText>}
      <View style={styles.chips}>
        <KorvelButton
          size="sm"
          variant="secondary"
          label={isOpen ? 'Modifier' : 'Publier à nouveau'}
          disabled={isBusy}
          onPress={onEdit}
        />
        {isOpen && <KorvelButton size="sm" variant="ghost" label="Clôturer" disabled={isBusy} onPress={close} />}
      </View>
    </View>
  );
}

/**
 * Leaves out the facts that a post lacks. Without a city the subtitle is just "Publié …", with no
 * separator in front, and without a description there is no empty panel.
 */
function PostSummary({ post }: { post: RecruitmentPost }) {
  const { club_id, club_name, position, category, level, city, created_at, description } = post;
  // The club may not be found, or not yet; the crest then makes do with the name written on the
  // post.
  const club = useReferredClubs([club_id]).get(club_id);
  return (
    <View>
      <AppDetailHeader
        caption={club_name}
        title={postTitle(post)}
        subtitle={[city, `Publié ${formatTimeAgo(created_at).toLowerCase()}`].filter(Boolean).join(' · ')}
        leading={<ClubCrest club={club ?? { name: club_name }} />}
        footer={
          <View style={styles.chips}>
            {[position, category, level].map(fact => fact && <MetaChip key={fact}>{fact}</MetaChip>)}
          </View>
        }
      />
      {description ? (
        <KorvelSurface variant="module" style={styles.description}>
          <KorvelText variant="eyebrow">Description</KorvelText>
          <KorvelText>{description}</KorvelText>
        </KorvelSurface>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  commands: { gap: spacing.sm },
  description: { gap: spacing.sm, padding: spacing.lg },
});
