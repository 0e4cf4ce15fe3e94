/*
 * Covers the video side of match day with two cards: a camera checklist before kick-off and a live
 * centre during the match. Both get the selected video from their parent, and either may be
 * without one. The checklist's noted state also belongs to the parent, which hears of it through a
 * callback. The live centre shows figures only while the video's status is "recording", and its
 * tags and note button just explain where such a moment can be kept.
 */
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import { readableOn } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';
import { coachVideoLiveUnavailableBody } from '@/services/clubMedia/videoNotices';
import { matchVideoStatus } from '@/services/clubMedia/videoVendors';
import { VIDEO_CAMERA_PREFLIGHT, VIDEO_LIVE_EVENTS } from './videoVocabulary';

interface PrepareProps {
  video: ClubMatchVideo | undefined;
  /**
   * One flag for the whole checklist: the items have no state of their own, so their icons all
   * switch together.
   */
  isNoted: boolean;
  onNoted: () => void;
  onOpenLive: () => void;
}

/** The camera's checklist before the match. */
export function VideoPreparation({ video, isNoted, onNoted, onOpenLive }: PrepareProps) {
  const { accentInk, muted } = useCoachTokens();
  // Tells the parent first, then confirms to the coach. The button stays active once the list is
  // noted, so `onNoted` can be called again and must tolerate that.
  function note(): void {
    onNoted();
    showDone('Préparation', 'Tout est noté. Faites aussi un essai avec la caméra avant le coup d’envoi.');
  }
  // The checklist can be noted without a selected video; only the sentence under the title
  // changes.
  return (
    <CoachSectionCard
      kicker="Avant le match"
      title="Préparer la vidéo"
      body={video ? `Match sélectionné : ${video.title}` : 'Choisissez un match dans Mes vidéos.'}
    >
      {VIDEO_CAMERA_PREFLIGHT.map(({ id, label }) => (
        <View key={id} style={styles.item}>
          <Icon name={isNoted ? 'checkmark-circle' : 'time'} size={20} color={isNoted ? accentInk : muted} />
          <CoachText>{label}</CoachText>
        </View>
      ))}
      <CoachActionRow
        primary={isNoted ? 'Checklist notée' : 'Noter la checklist'}
        onPrimary={note}
        secondary="Live Center"
        onSecondary={onOpenLive}
      />
    </CoachSectionCard>
  );
}

/**
 * Shared by the event tags and the note button, so both give the same answer about where to write
 * a moment down.
 */
const KEPT_ELSEWHERE =
  'Rien n’est enregistré ici. Pour garder ce moment avec le match, notez-le dans Tactique IA, chapitre Direct.';

/** The state of the recording, and quick tags. Nothing is recorded here. */
export function VideoLiveCentre({ video, onOpenAi }: Pick<PrepareProps, 'video'> & { onOpenAi: () => void }) {
  const { elevated, accentInk } = useCoachTokens();
  // The tag's label becomes the title of the message; for example, a tap on "But" opens a message
  // titled "But". No event is created or passed to the parent.
  const tag = (label: string) => void showMessage(label, KEPT_ELSEWHERE);
  // Any status other than "recording", like a missing video, leads to the empty state. The tags
  // below do not depend on it and stay available. A tag with its own colour has it passed through
  // `readableOn` with the tile's background, while the others take the accent ink directly.
  return (
    <CoachSectionCard kicker="Pendant le match" title="Live Center" body={coachVideoLiveUnavailableBody()}>
      {video?.status === 'recording' ? (
        <View style={styles.grid}>
          <LiveFigure label="Match" value={video.title} />
          <LiveFigure label="Statut" value={matchVideoStatus(video)} />
        </View>
      ) : (
        <CoachEmptyState title="Pas de captation live" body="Quand votre club filme un match, il apparaît ici." />
      )}
      <View style={styles.grid}>
        {VIDEO_LIVE_EVENTS.map(({ id, label, icon, colour }) => (
          <PressableSpring
            key={id}
            accessibilityRole="button"
            scaleTo={0.96}
            onPress={() => tag(label)}
            style={[styles.tag, { backgroundColor: elevated }]}
          >
            <Icon name={icon} size={22} color={colour ? readableOn(colour, elevated) : accentInk} />
            <CoachText variant="caption" style={styles.centred}>
              {label}
            </CoachText>
          </PressableSpring>
        ))}
      </View>
      <CoachActionRow
        primary="Ajouter une note"
        onPrimary={() => void showMessage('Note', KEPT_ELSEWHERE)}
        secondary="Analyse"
        onSecondary={onOpenAi}
      />
    </CoachSectionCard>
  );
}

/**
 * Grouped as one accessible element, so that the label is read together with its value.
 */
const LiveFigure = ({ label, value }: { label: string; value: string }) => (
  <View accessible style={[styles.figure, { borderColor: useCoachTokens().border }]}>
    <CoachText variant="caption" muted>
      {label}
    </CoachText>
    <CoachText variant="section">{value}</CoachText>
  </View>
);

/**
 * The bases set the number of tiles per row, and `flexGrow` shares out what is left. Three tags
 * take 90% and leave 10% for two gaps, so eight tags fall into rows of 3, 3 and 2, the last two
 * being wider. Figures at 45% stand two to a row in the same way. Larger gaps or padding around
 * the grid can change this wrapping.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.xs },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: {
    flexBasis: '30%',
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: 76,
    padding: spacing.sm,
    borderRadius: radius.md,
  },
  centred: { textAlign: 'center' },
  figure: { flexBasis: '45%', flexGrow: 1, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
});
