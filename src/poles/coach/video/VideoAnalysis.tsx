/*
 * Shows a coach, in three cards, the processing stages of a match video, questions to ask about it
 * and the outline of a team talk. It analyses nothing: the stages, prompts and sequence counts are
 * constants from the vocabulary, so the cards look the same for every match. A tap on a prompt or
 * on the talk's main button only opens a message built by the video notices, and the second button
 * asks the coach shell to navigate.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { showMessage } from '@/platform/dialog';
import { coachVideoAiHonestAlert } from '@/services/clubMedia/videoNotices';
import { VIDEO_AI_PROMPTS, VIDEO_PROCESSING_STAGES, VIDEO_TALK_SECTIONS } from './videoVocabulary';

/**
 * Only the head of the list is offered, so the order in the vocabulary decides what a coach sees:
 * of its eight prompts, indexes 0 to 4 are shown. The last of the eight holds a literal "[joueur]"
 * that nothing here fills in, so it has to stay beyond the cut.
 */
const OFFERED_PROMPTS = VIDEO_AI_PROMPTS.slice(0, 5);

/** What the analysis of a synchronised video will offer. Until there is one, each action says so. */
export function VideoAnalysis() {
  // Can be absent, hence the optional call below: without a shell around it, the "Tactique IA"
  // button does nothing.
  const nav = useCoachShellNav();
  const { border } = useCoachTokens();
  // Shared by the rows of the first and third cards. The border colour comes from the theme, so it
  // is added at render time and not in the static sheet.
  const line = [styles.line, { borderBottomColor: border }];
  // Stage numbers come from the position in the list: index 0 gives "01" and index 4 gives "05".
  // The zero is a fixed prefix, so the two-digit form holds for up to nine stages.
  return (
    <>
      <CoachSectionCard kicker="Après le match" title="Traitement vidéo" body="De la vidéo du match à ses clips">
        {VIDEO_PROCESSING_STAGES.map(({ id, label }, index) => (
          <View key={id} style={line}>
            <CoachText accent style={styles.number}>{`0${index + 1}`}</CoachText>
            <CoachText>{label}</CoachText>
          </View>
        ))}
      </CoachSectionCard>
      <CoachSectionCard kicker="Analyse IA" title="Montre-moi…" body="Une question, et les séquences qui y répondent.">
        <View style={styles.rows}>
          {OFFERED_PROMPTS.map((prompt, index) => (
            <CoachLinkRow
              key={prompt}
              label={prompt}
              onPress={() => void showMessage('Analyse IA', coachVideoAiHonestAlert(`« ${prompt} »`))}
              last={index === OFFERED_PROMPTS.length - 1}
            />
          ))}
        </View>
      </CoachSectionCard>
      <CoachSectionCard kicker="Causerie" title="Générateur de causerie" body="Défense · Attaque · Transitions · CPA">
        {VIDEO_TALK_SECTIONS.map(({ id, label, sequences }) => (
          <View key={id} style={line}>
            <CoachText style={styles.fill}>{label}</CoachText>
            <CoachText muted>{`${sequences} séq.`}</CoachText>
          </View>
        ))}
        <CoachActionRow
          primary="Préparer la causerie"
          onPrimary={() => void showMessage('Causerie', coachVideoAiHonestAlert('Vidéo de causerie'))}
          secondary="Tactique IA"
          onSecondary={() => nav?.requestNav('smart_tactics')}
        />
      </CoachSectionCard>
    </>
  );
}

/**
 * Digits of equal width keep the stage labels aligned under one another.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: spacing.md,
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  number: { fontWeight: '800', fontVariant: ['tabular-nums'] },
  fill: { flex: 1 },
  // The rows have a padding of their own.
  rows: { marginHorizontal: -spacing.lg },
});
