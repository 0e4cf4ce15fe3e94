/*
 * Shows the filmed matches of the coach's club in tabs, or asks for a club if the profile has
 * none. VideoCentre holds the one read of the library and the state that the tabs share: which is
 * open, which match is chosen and whether the preparation is noted. The tabs hand control back
 * through callbacks: the library chooses a match and opens other tabs, preparation leads on to
 * live, and live to the analysis. Until the library is read, a spinner or a banner with a retry
 * stands in for their contents.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { User } from '@/core/records/user';
import { useLatest } from '@/core/useLatest';
import { Chip, ChipStrip } from '@/design/Chip';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { clubCamerasService } from '@/services/clubMedia/clubCamerasService';
import { VideoAnalysis } from './VideoAnalysis';
import { VideoLibrary } from './VideoLibrary';
import { VideoLiveCentre, VideoPreparation } from './VideoMatchDay';

/**
 * The chips appear in this order. Since the ids stay literal types, TabId follows from the table,
 * and a new entry needs its own contents in VideoCentre before contents[tab] compiles.
 */
const TABS = [
  { id: 'library', label: 'Mes vidéos' },
  { id: 'prepare', label: 'Préparer' },
  { id: 'live', label: 'Live Center' },
  { id: 'ai', label: 'Analyse IA' },
] as const;
type TabId = (typeof TABS)[number]['id'];

/** The club's filmed matches, as their coach prepares, follows and reviews them. */
export function CoachMesVideosScreen({ profile }: { profile: User }) {
  const nav = useCoachShellNav();
  // A blank id counts as no club, just like a missing one.
  const clubId = profile.profile.club_id?.trim();
  return (
    <CoachPane title={getCoachPageIdentity('mes_videos').title}>
      <CoachChapterScroll>
        {clubId ? (
          <VideoCentre key={clubId} clubId={clubId} />
        ) : (
          <CoachEmptyState
            title="Club requis"
            body="Liez votre compte coach à un club pour voir les matchs filmés de vos équipes."
            cta="Ouvrir Membres"
            onPress={() => nav?.requestNav('effectif')}
          />
        )}
      </CoachChapterScroll>
    </CoachPane>
  );
}

/**
 * Its parent keys it by the club, so a change of club mounts it anew: the open tab, the chosen
 * match and the noted flag don't carry over.
 */
function VideoCentre({ clubId }: { clubId: string }) {
  const { accent } = useCoachTokens();
  const [tab, setTab] = useState<TabId>('library');
  // Only the id is kept. The video is looked up in the current list at each render, so after a
  // reload the tabs get its fresh data.
  const [chosenId, choose] = useState<string>();
  // Lives here because VideoPreparation unmounts when another tab opens and would forget it.
  const [isNoted, setNoted] = useState(false);
  const library = useLatest(clubCamerasService.listMatchVideos, clubId);
  const videos = library.status === 'ready' ? library.value : [];
  // Without a choice, or when the chosen video is no longer listed, the first one stands in: with
  // videos a and b and the id c, a is chosen. In an empty library it is undefined, which the tabs
  // have to accept.
  const chosen = videos.find(({ id }) => id === chosenId) ?? videos[0];

  // Functions instead of elements, so that only the open tab's contents are built.
  const contents = {
    library: () => <VideoLibrary videos={videos} chosen={chosen} onChoose={choose} onOpenTab={setTab} />,
    prepare: () => (
      <VideoPreparation
        video={chosen}
        isNoted={isNoted}
        onNoted={() => setNoted(true)}
        onOpenLive={() => setTab('live')}
      />
    ),
    live: () => <VideoLiveCentre video={chosen} onOpenAi={() => setTab('ai')} />,
    ai: () => <VideoAnalysis />,
  };
  // The tabs stay usable while the library loads or after it failed, so the coach can already
  // switch. Contents wait for 'ready', because videos is an empty list until then and would pass
  // for an empty library.
  return (
    <>
      <Tabs active={tab} onChange={setTab} />
      {library.status === 'loading' && <ActivityIndicator color={accent} style={styles.spinner} />}
      {library.status === 'failed' && <ReadFailedBanner error={library.error} onRetry={library.reload} />}
      {library.status === 'ready' && contents[tab]()}
    </>
  );
}

/**
 * Keeps no state. The selected role, the pill and the text of a chip all follow from comparing its
 * id with the active one, so they can't disagree.
 */
function Tabs({ active, onChange }: { active: TabId; onChange: (tab: TabId) => void }) {
  const tokens = useCoachTokens();
  return (
    <ChipStrip role="tablist">
      {TABS.map(({ id, label }) => (
        <Chip
          key={id}
          role="tab"
          selected={id === active}
          onPress={() => onChange(id)}
          pillStyle={coachChipContainerStyle(id === active, tokens, tokens.surface)}
        >
          <CoachText variant="caption" {...coachChipTextProps(id === active)} style={styles.tab}>
            {label}
          </CoachText>
        </Chip>
      ))}
    </ChipStrip>
  );
}

const styles = StyleSheet.create({ spinner: { marginTop: spacing.xxl }, tab: { fontWeight: '700' } });
