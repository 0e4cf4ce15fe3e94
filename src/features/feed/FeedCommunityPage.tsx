/*
 * Builds the question of the week as one list: stats, question and answer form in the header, the
 * community's answers as rows, the platform's news as footer. Question and answers come from
 * useWeeklyQuestion and the news from a read of its own; a refresh renews both. In the tribune a
 * rail shows one of these parts at a time, and sending an answer moves it on to the answers;
 * elsewhere they all show together. The list is returned bare when embedded, and otherwise sits in
 * the tab's shell with the publishing modal beside it.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSupporterFreeAccess } from '@/core/lines/lineRoles';
import type { User } from '@/core/records/user';
import type { WeeklyResponse } from '@/core/records/weeklyQuestion';
import { useLatest } from '@/core/useLatest';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { useWeeklyQuestion } from '@/services/feed/useWeeklyQuestion';
import { FeedQuestionHero } from './FeedQuestionHero';
import { FeedRail, type FeedRailChoice } from './FeedRail';
import { FeedStats } from './FeedStats';
import { type FeedLook, useFeedLook } from './feedLook';
import { mayPublish } from './posts/FeedComposer';
import { FeedPublishModal } from './posts/FeedPublishModal';
import { PlatformFeedSection } from './posts/PlatformFeedSection';
import { useFemalePlayerPresentation } from './useFemalePlayerPresentation';
import { WeeklyQuestionComposeForm } from './WeeklyQuestionComposeForm';
import { WeeklyQuestionReactionBar } from './WeeklyQuestionReactionBar';
import { WeeklyQuestionResponseRow } from './WeeklyQuestionResponseRow';
import { weeklyQuestionRoleLabel } from './weeklyTexts';

interface Props {
  profile: User;
  /** "tribune" is what supporters get anyway. */
  variant?: 'default' | 'tribune';
  /** Inside another screen: without a header, and without publishing. */
  embedded?: boolean;
  /** For a feed that was opened above another screen. */
  onBack?: () => void;
}

const NEWS_SHOWN = 5;

/**
 * Kept outside the component so that the list gets the same function at each render.
 */
const idOf = ({ id }: WeeklyResponse) => id;

/** The question of the week with the community's answers. Supporters get it as their tribune, split by a rail. */
export function FeedCommunityPage({ profile, variant = 'default', embedded = false, onBack }: Props) {
  const { t } = useTranslation();
  const isFemale = useFemalePlayerPresentation();
  // A role that passes isSupporterFreeAccess gets the tribune whatever the variant says; the
  // others get it only by asking for it.
  const tribune = variant === 'tribune' || isSupporterFreeAccess(profile.role);
  const look = useFeedLook(tribune);
  const week = useWeeklyQuestion(profile);
  const { question, responses, myResponse, submitAnswer } = week;
  // The list's source below is spread from week alone, so the state of this read reaches only the
  // news footer and doesn't hold back the question.
  const news = useLatest(platformFeedService.listForUser, profile.role, NEWS_SHOWN);
  const [isPublishing, setPublishing] = useState(false);
  const [rail, setRail] = useState<FeedRailChoice>('question');
  // Without the tribune there is no rail to choose with, so each part shows. With the rail on
  // 'question', shows('reponses') is false in the tribune and true elsewhere.
  const shows = (choice: FeedRailChoice) => !tribune || rail === choice;

  // Taken out of the question so that the callback below depends on the id: a re-read that brings
  // a new object with the same id leaves renderResponse unchanged.
  const questionId = question?.id;
  // Keeps its identity until the question, the viewer, the look or the language changes. Whatever
  // else a row comes to use has to join the dependencies, or rows will be drawn with an old value.
  // Reactions belong to a question, so there is no bar without its id.
  const renderResponse = useCallback(
    (response: WeeklyResponse) => (
      <WeeklyQuestionResponseRow
        name={response.display_name}
        role={weeklyQuestionRoleLabel(response.author_role, t)}
        body={response.body}
        createdAt={response.created_at}
        highlight={response.author_uid === profile.uid}
        look={look}
      >
        {questionId && (
          <WeeklyQuestionReactionBar
            questionId={questionId}
            responseUid={response.id}
            viewerUid={profile.uid}
            reactions={response.reactions}
            look={look}
          />
        )}
      </WeeklyQuestionResponseRow>
    ),
    [questionId, profile.uid, look, t],
  );

  // The rail moves only after submitAnswer has resolved. If that rejects, setRail is skipped and
  // the rejection goes on to the form that called, so the reader stays beside the question.
  // Outside the tribune the choice is set too, but shows ignores it.
  async function answer(body: string) {
    await submitAnswer(body);
    setRail('reponses');
  }

  // The stats stay whichever part is chosen. The form shows only while there is no answer of the
  // reader's own, and the question remains once it has gone. With 3 answers the heading joins the
  // section's name and the counted title with a dot; with 0 the second entry is false and is
  // filtered out, so the name stands without a dot.
  const header = (
    <View style={styles.header}>
      <FeedStats count={responses.length} hasAnswered={myResponse !== undefined} tribune={tribune} />
      {tribune && <FeedRail choice={rail} onChoose={setRail} />}
      {question && shows('question') && (
        <>
          <FeedQuestionHero question={question.question} weekKey={week.weekKey} tribune={tribune} />
          {!myResponse && (
            <WeeklyQuestionComposeForm submitting={week.submitting} onSubmit={answer} tribune={tribune} />
          )}
        </>
      )}
      {question && shows('reponses') && (
        <KorvelText variant="section" accessibilityRole="header">
          {[
            t('feed.section.community'),
            responses.length > 0 && t('feed.weekly.responsesTitle', { n: responses.length }),
          ]
            .filter(Boolean)
            .join(' · ')}
        </KorvelText>
      )}
    </View>
  );

  // The spread hands the list the state of the week's read, and refresh then has to come after it
  // to replace week's own, so that the news is renewed as well. In the tribune the rows are
  // emptied on purpose outside the answers, so an empty list doesn't mean that nobody has
  // answered; NoResponses tells these cases apart.
  const list = (
    <List
      source={{ ...week, refresh: () => Promise.all([week.refresh(), news.reload()]) }}
      rows={shows('reponses') ? responses : []}
      keyOf={idOf}
      renderRow={renderResponse}
      header={header}
      loading={<SkeletonList count={4} variant="card" />}
      empty={
        question ? (
          <NoResponses {...{ tribune, rail }} hasAnswered={myResponse !== undefined} />
        ) : (
          <NoQuestion tribune={tribune} />
        )
      }
      tint={look.accent}
      footer={shows('actus') && <PlatformFeedSection news={news} look={look} />}
    />
  );
  // Hooks have to stay above this return: one placed below it would be skipped when embedded, and
  // React needs the same hooks at each render.
  if (embedded) return <View style={styles.embedded}>{list}</View>;

  // The tribune is decided first, so the wording for women applies only to the community page, and
  // there only to the subtitle. The const assertions keep the keys as literal types instead of
  // plain strings.
  const texts = tribune
    ? ({ caption: 'supporter.fil.caption', title: 'supporter.fil.title', subtitle: 'supporter.fil.subtitle' } as const)
    : ({
        caption: 'feed.caption',
        title: 'feed.title',
        subtitle: isFemale ? 'feed.subtitle.womanCommunity' : 'feed.subtitle.community',
      } as const);
  // The modal stays in the tree and is shown through visible. Publishing reloads only the news,
  // since a new post changes neither the question nor its answers.
  return (
    <TabScreenShell
      flat
      caption={t(texts.caption)}
      title={t(texts.title)}
      subtitle={t(texts.subtitle)}
      left={onBack && <ScreenBackButton onPress={onBack} />}
      right={mayPublish(profile.role) && <PublishButton look={look} onPress={() => setPublishing(true)} />}
    >
      {list}
      <FeedPublishModal
        visible={isPublishing}
        profile={profile}
        onClose={() => setPublishing(false)}
        onPublished={news.reload}
      />
    </TabScreenShell>
  );
}

/**
 * The icon has no text, so the label is what names the button to a screen reader. The icon's ink
 * is worked out from the accent that fills the button, so that it follows a change of look.
 */
function PublishButton({ look, onPress }: { look: FeedLook; onPress: () => void }) {
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Publier une actualité"
      haptic
      onPress={() => onPress()}
      style={[styles.publish, { backgroundColor: look.accent }]}
    >
      <Icon name="add" size={22} color={readableInk(look.accent)} />
    </PressableSpring>
  );
}

function NoQuestion({ tribune }: { tribune: boolean }) {
  const { t } = useTranslation();
  return (
    <ListEmptyPanel
      icon="chat"
      title={t(tribune ? 'supporter.fil.emptyTitle' : 'feed.weekly.pageEmptyTitle')}
      subtitle={t(tribune ? 'supporter.fil.emptyBody' : 'feed.weekly.pageEmptyBody')}
    />
  );
}

/**
 * Stands in for the missing rows. On the tribune's news it is a bare View, because the posts are
 * in the footer. On the tribune's question it is a hint that depends on whether the reader has
 * answered, even when there are 12 answers under the next tab. Everywhere else it is the plain
 * text for no answers.
 */
function NoResponses({ tribune, rail, hasAnswered }: { tribune: boolean; rail: FeedRailChoice; hasAnswered: boolean }) {
  const { t } = useTranslation();
  if (tribune && rail === 'actus') return <View />;
  const isHint = tribune && rail === 'question';
  const hint = t(hasAnswered ? 'supporter.fil.answeredHint' : 'supporter.fil.answerHint');
  return (
    <KorvelText muted style={styles.empty}>
      {isHint ? hint : t('feed.weekly.empty')}
    </KorvelText>
  );
}

const styles = StyleSheet.create({
  publish: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: TOUCH_TARGET / 2,
  },
  embedded: { flex: 1 },
  header: { gap: spacing.lg },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
});
