/*
 * Shows the tactics workspace that fits the signed-in role: a reading home for players, and
 * chapters for everybody else. Each branch has its own data hook, whose status decides between a
 * loading view, an error banner and the content. On the coach's side the hook's result flows
 * through `PortalBody` into the chapter that is open. The frame around it depends on where the
 * screen stands: a pane of the coach shell, a tab, or a pushed screen with a way back.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { LoadingScreen } from '@/design/LoadingScreen';
import { PageFrame } from '@/design/page/Page';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { SmartTacticsCoachSkinProvider, useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { chapterViewOf } from './chapterViews';
import { SmartTacticsPlayerHome } from './player/SmartTacticsPlayerHome';
import { SmartTacticsPlayerHomeLoading } from './player/SmartTacticsPlayerHomeLoading';
import type { SmartTacticsChapter } from './portal/chapterCatalog';
import { SmartTacticsChapterRail } from './portal/SmartTacticsChapterRail';
import { SmartTacticsFlowHint } from './portal/SmartTacticsFlowHint';
import { SmartTacticsTabHead } from './portal/SmartTacticsTabHead';
import { useSmartTacticsPortal } from './portal/useSmartTacticsPortal';
import { useTacticsData } from './portal/useTacticsData';

interface Props {
  /** Given for a pushed screen; a tab and a pane have no way back. */
  onBack?: () => void;
  /**
   * Used on the coach's side; the players' home has no chapters and doesn't receive it.
   */
  initialChapter?: SmartTacticsChapter;
}

/** The tactics workspace: coaches prepare their match in chapters, and players read what concerns them. */
export function SmartTacticsPortalScreen({ onBack, initialChapter }: Props) {
  const profile = useSessionProfile();
  if (!profile) return <LoadingScreen />;
  if (profile.role === 'player') return <PlayerPortal profile={profile} onBack={onBack} />;
  // Another club starts afresh: a plan of the last one must not stay on the board.
  return (
    <CoachPortal key={profile.profile.club_id} profile={profile} onBack={onBack} initialChapter={initialChapter} />
  );
}

function PlayerPortal({ profile, onBack }: { profile: User; onBack?: () => void }) {
  const { accent } = usePlayerThemeColors();
  // Whatever the hook returns besides these three goes on to the player's home as props, so a
  // value added there reaches it without a change here.
  const { status, error, refresh, ...data } = useTacticsData(profile);
  // A status other than `loading` or `ready` makes this `false`, which React renders as nothing.
  // The banner in the frame's `notice` is then what the player sees.
  const home =
    status === 'loading' ? (
      <SmartTacticsPlayerHomeLoading accent={accent} />
    ) : (
      status === 'ready' && (
        <SmartTacticsPlayerHome {...data} profile={profile} onRefresh={refresh} embedded={!onBack} />
      )
    );
  return (
    <PageFrame
      title={onBack && 'Tactics'}
      onBack={onBack}
      background={JOUEUR_SITE.bg}
      notice={error ? <ReadFailedBanner error={error} onRetry={refresh} /> : undefined}
    >
      {home}
    </PageFrame>
  );
}

function CoachPortal({ profile, onBack, initialChapter }: Props & { profile: User }) {
  const { t } = useTranslation();
  // A screen pushed with `onBack` keeps its own frame even inside the coach shell. The hook must
  // stay on the left of `&&`: on the right it would be skipped whenever `onBack` is given, and
  // React needs the same hooks on each render.
  const isPane = Boolean(useCoachShellNav()) && !onBack;
  const portal = useSmartTacticsPortal(profile, initialChapter);
  // Created here but rendered under whichever parent it is placed in. In a pane that is the skin
  // provider, so `useSmartTacticsTheme` has to be called inside `PortalBody`; called in this
  // component, it would miss the provider below.
  const body = <PortalBody {...portal} isPane={isPane} />;
  if (isPane)
    return (
      <CoachPane title={getCoachPageIdentity('smart_tactics').title}>
        <SmartTacticsCoachSkinProvider value>{body}</SmartTacticsCoachSkinProvider>
      </CoachPane>
    );
  // With `onBack` the frame shows a title and a way back; without it the tab's own head takes
  // their place, so the two don't appear together.
  return (
    <PageFrame
      title={onBack && t('smartTactics.title')}
      onBack={onBack}
      header={onBack ? undefined : <SmartTacticsTabHead />}
    >
      {body}
    </PageFrame>
  );
}

type BodyProps = ReturnType<typeof useSmartTacticsPortal> & { isPane: boolean };

function PortalBody({ chapter, status, error, props, isPane }: BodyProps) {
  const { accent } = useSmartTacticsTheme();
  if (status === 'loading')
    return <ActivityIndicator accessibilityLabel="Chargement" color={accent} style={styles.spinner} />;
  // Serves two places: alone when the read has failed, and above the chapter otherwise.
  const banner = <ReadFailedBanner error={error} onRetry={props.onRefresh} style={styles.banner} />;
  if (status === 'failed') return banner;
  // The capital letter matters, because JSX takes a lowercase name for a built-in element.
  // Switching to a different view unmounts the last one with its local state, so what must outlive
  // a change of chapter belongs in the portal hook.
  const Chapter = chapterViewOf(chapter);
  return (
    <>
      <SmartTacticsChapterRail active={chapter} onChange={props.onOpenChapter} mode="coach" coachSkin={isPane} />
      {!isPane && <SmartTacticsFlowHint active={chapter} />}
      {banner}
      <Chapter {...props} />
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { flex: 1 },
  banner: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
});
