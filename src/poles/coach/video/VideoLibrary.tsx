/*
 * Lists the matches that a club has filmed, each as a pressable row, and shows a sheet about the
 * chosen one. The choice is not held here: a press hands the video's id to the parent, which
 * passes the chosen video back as a prop. The window width decides whether the sheet is a second
 * column or is inserted under its row. The sheet's buttons either open a message or ask the parent
 * for another tab.
 */
import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { radius, spacing } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';
import { coachVideoAiHonestAlert, coachVideoEmptyLibraryBody } from '@/services/clubMedia/videoNotices';
import { matchVideoStatus, vendorLabel } from '@/services/clubMedia/videoVendors';

/**
 * The parent owns both the list and the choice, and this screen keeps no state of its own.
 */
interface Props {
  videos: readonly ClubMatchVideo[];
  /**
   * Must be the very object found in `videos`, because rows are matched with `===`. An equal copy
   * would leave every row unselected, and on a narrow window the sheet would not appear at all.
   */
  chosen: ClubMatchVideo | undefined;
  /**
   * Receives the id alone; turning it back into a video is the parent's work.
   */
  onChoose: (id: string) => void;
  onOpenTab: (tab: 'ai' | 'prepare') => void;
}

/** The club's filmed matches. The sheet of the chosen one stands beside the list, or below its row on a phone. */
export function VideoLibrary({ videos, chosen, onChoose, onOpenTab }: Props) {
  const nav = useCoachShellNav();
  // Read through the window hook, so a resize or a rotation moves the sheet between its two
  // places.
  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  // Stays undefined while nothing is chosen. The element is built once here and placed in one of
  // two spots below, which exclude each other through `isWide`.
  const sheet = chosen && <MatchSheet video={chosen} onOpenTab={onOpenTab} />;
  // The first card always shows the count, even for zero matches, and the invitation to open the
  // profile is added inside it when the list is empty. Each row sits in a keyed fragment so that
  // the sheet can follow it as a sibling within the same column.
  return (
    <View style={isWide && styles.columns}>
      <View style={[styles.column, isWide && styles.half]}>
        <CoachSectionCard
          kicker="Bibliothèque coach"
          title={formatCount(videos.length, 'match(s) filmé(s)')}
          body="Les matchs filmés par votre club."
        >
          {videos.length === 0 && (
            <CoachEmptyState
              title="Pas encore de vidéos"
              body={coachVideoEmptyLibraryBody()}
              cta="Ouvrir Profil"
              onPress={() => nav?.requestNav('profil')}
            />
          )}
        </CoachSectionCard>
        {videos.map(video => (
          <Fragment key={video.id}>
            <VideoRow video={video} isChosen={video === chosen} onPress={() => onChoose(video.id)} />
            {!isWide && video === chosen && sheet}
          </Fragment>
        ))}
      </View>
      {isWide && sheet && <View style={styles.half}>{sheet}</View>}
    </View>
  );
}

function VideoRow({ video, isChosen, onPress }: { video: ClubMatchVideo; isChosen: boolean; onPress: () => void }) {
  const { surface, soft, accent } = useCoachTokens();
  const { title, scheduled_at, created_at, vendor, ai_ready, highlights_ready, talk_ready, clips } = video;
  // The date of the match wins, and the creation date stands in when none is scheduled. A missing
  // vendor leaves an empty entry, which the filter before the join removes, so no stray separator
  // appears.
  const facts = [
    formatDate(scheduled_at ?? created_at, 'numeric'),
    vendor && vendorLabel(vendor),
    matchVideoStatus(video),
  ];
  // Either of the two analysis flags gives the same single badge. With highlights ready, no talk
  // and 3 clips, the list starts as "Analyse IA", false and the clip count, and the filter leaves
  // two badges. Comparing the length with 0 yields false for no clips, where the bare length would
  // let a 0 through this filter.
  const badges = [
    (highlights_ready || ai_ready) && 'Analyse IA',
    talk_ready && 'Causerie',
    clips.length > 0 && formatCount(clips.length, 'clip'),
  ].filter(badge => badge !== false);
  // The border is 1 wide in both states and takes the surface colour when the row is not chosen,
  // so selecting a row changes colours without shifting the layout. Badge texts serve as keys and
  // must therefore differ from one another.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      aria-pressed={isChosen}
      onPress={() => onPress()}
      style={[styles.video, { backgroundColor: isChosen ? soft : surface, borderColor: isChosen ? accent : surface }]}
    >
      <CoachText style={styles.strong}>{title}</CoachText>
      <CoachText variant="caption" muted>
        {facts.filter(Boolean).join(' · ')}
      </CoachText>
      {badges.length > 0 && (
        <View style={styles.badges}>
          {badges.map(text => (
            <Badge key={text} text={text} />
          ))}
        </View>
      )}
    </PressableSpring>
  );
}

/**
 * The theme hook is called inside the style expression, which is allowed because it runs
 * unconditionally on every render.
 */
const Badge = ({ text }: { text: string }) => (
  <View style={[styles.badge, { borderColor: useCoachTokens().border }]}>
    <CoachText variant="caption" accent style={styles.badgeText}>
      {text}
    </CoachText>
  </View>
);

/**
 * Details of one video, with two rows of buttons: the upper ones answer with a message on the
 * spot, the lower ones hand a tab name to the parent.
 */
function MatchSheet({ video, onOpenTab }: { video: ClubMatchVideo } & Pick<Props, 'onOpenTab'>) {
  const { title, vendor, opponent, venue, storage_url, clips } = video;
  // Nothing is played in either case. The presence of a storage address only selects which of two
  // explanations is given.
  const watch = () =>
    void showMessage(
      'Lecture',
      storage_url
        ? 'Cette vidéo ne s’ouvre pas encore ici. Demandez-la à votre club.'
        : 'La vidéo de ce match n’est pas sur Korvel. Demandez-la à votre club.',
    );
  // Tells how many clips exist without opening them. With none, the general notice about video
  // analysis replaces a count of zero.
  const countClips = () =>
    void showMessage(
      'Clips',
      clips.length > 0 ? `${formatCount(clips.length, 'clip')} de ce match.` : coachVideoAiHonestAlert('Clips'),
    );
  return (
    <CoachSectionCard kicker="Fiche match" title={title} body="Match · Vidéo · Analyse — une seule fiche.">
      <Fact label="Statut" value={matchVideoStatus(video)} />
      <Fact label="Caméra" value={vendor && vendorLabel(vendor)} />
      <Fact label="Adversaire" value={opponent} />
      <Fact label="Terrain" value={venue} />
      <CoachActionRow primary="Regarder" onPrimary={watch} secondary="Clips" onSecondary={countClips} />
      <CoachActionRow
        primary="Analyse IA"
        onPrimary={() => onOpenTab('ai')}
        secondary="Préparer"
        onSecondary={() => onOpenTab('prepare')}
      />
    </CoachSectionCard>
  );
}

/**
 * `accessible` groups label and value, so a screen reader announces them as one element. The
 * fallback uses `||`, so an empty string shows the dash just as a missing value does.
 */
const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View accessible style={[styles.fact, { borderBottomColor: useCoachTokens().border }]}>
    <CoachText variant="caption" accent style={styles.factLabel}>
      {label}
    </CoachText>
    <CoachText style={styles.factValue}>{value || '—'}</CoachText>
  </View>
);

/**
 * `flex-start` lets the two columns keep their own heights, and `minWidth: 0` lets each half
 * shrink below the width of its content, so a long title cannot push the other half aside.
 * `flexShrink` on a fact's value makes long text wrap beside its label.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.lg },
  column: { gap: spacing.md },
  half: { flex: 1, minWidth: 0 },
  video: { gap: spacing.xs, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  strong: { fontWeight: '700' },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderWidth: 1, borderRadius: radius.pill },
  badgeText: { fontSize: 11, fontWeight: '800' },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  factLabel: { fontWeight: '700', textTransform: 'uppercase' },
  factValue: { flexShrink: 1, textAlign: 'right' },
});
