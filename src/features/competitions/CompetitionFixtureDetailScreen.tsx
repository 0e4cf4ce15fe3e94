/*
 * Shows one league fixture with its score, and the fields and buttons that the user's rights
 * allow. The screen follows the fixture live and hands the loaded record to an inner component,
 * where a single call of useFixture supplies the rights, typed scores, field errors and commands.
 * The result card receives that same object, so its score fields and the buttons below it work on
 * shared state. Calling up players happens in a modal form and ends on the new team event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { User } from '@/core/records/user';
import { loadError, loadedValue } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { MatchPage } from '@/kits/match/MatchPage';
import { MatchLightPanel, MatchSectionCard } from '@/kits/match/MatchSectionCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { lazyScreens } from '@/navigation/lazyScreens';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { competitionFixtureScoreLine, competitionFixtureStatusLabel } from './competitionLabels';
import { useFixture, useLiveFixture } from './useFixture';

/**
 * The import is dynamic, so importing this page doesn't pull in the form's code.
 */
const { ConvokeForm } = lazyScreens(() => import('@/features/events/create/ConvokeForm'));

interface Props {
  fixtureId: string;
  profile: User;
  onBack: () => void;
  onOpenTeamEvent: (eventId: string) => void;
}

/** One fixture of a league: its result, and what each side may do about it. */
export function CompetitionFixtureDetailScreen({ fixtureId, onBack, ...props }: Props) {
  const live = useLiveFixture(fixtureId);
  // Empty while loading and also when there is no such fixture. The 'ready' status tells the two
  // apart, so 'Match introuvable' doesn't show during the first read.
  const fixture = loadedValue(live);
  const error = loadError(live);
  return (
    <MatchPage title="Match" onBack={onBack} notice={<ReadFailedBanner error={error} onRetry={live.reload} />}>
      <PageScroll contentContainerStyle={styles.page}>
        {live.status === 'loading' && <SkeletonList count={3} variant="card" />}
        {live.status === 'ready' && !fixture && <KorvelText muted>Match introuvable</KorvelText>}
        {fixture && <Fixture fixture={fixture} {...props} />}
      </PageScroll>
    </MatchPage>
  );
}

/**
 * Rendered only when a fixture is at hand, so the hooks inside can count on a record and need no
 * case for a missing one.
 */
function Fixture({ fixture, profile, onOpenTeamEvent }: Omit<Props, 'fixtureId' | 'onBack'> & FixtureProps) {
  // Called once and passed down. A second call inside ResultCard would have its own typed scores,
  // which the buttons here wouldn't see.
  const commands = useFixture(fixture, profile);
  // The rights decide whether a command's button is shown, and `isBusy` whether it can be pressed,
  // so one running command holds back the others. The button that opens the team event depends on
  // neither.
  const { rights, isBusy } = commands;
  const [isConvoking, setConvoking] = useState(false);
  const close = () => setConvoking(false);
  // `highlight_urls` may be absent, hence the empty default. Without a `team_event_id` there is no
  // button to the team event.
  const { team_event_id: eventId, ai_summary, auto_potm_name, highlight_urls = [] } = fixture;
  return (
    <>
      <ResultCard fixture={fixture} commands={commands} />
      <ReadFailedBanner error={commands.rightsError} onRetry={commands.retry} />
      <View style={styles.buttons}>
        {rights.maySubmit && (
          <KorvelButton
            variant="ghost"
            label="Soumettre"
            disabled={isBusy}
            onPress={commands.submit}
            style={styles.button}
          />
        )}
        {rights.mayValidate && (
          <KorvelButton label="Valider" loading={isBusy} onPress={commands.validate} style={styles.button} />
        )}
      </View>
      {rights.mayContest && (
        <KorvelButton variant="ghost" label="Contester (48h)" disabled={isBusy} onPress={commands.contest} />
      )}
      {ai_summary && <MatchSectionCard title="Résumé IA" body={ai_summary} />}
      {auto_potm_name && <MatchSectionCard title="Homme du match" body={auto_potm_name} />}
      {highlight_urls.length > 0 && <MatchSectionCard title="Highlights" body={highlight_urls.join('\n')} />}
      {eventId && <KorvelButton label="Ouvrir le Match Hub" onPress={() => onOpenTeamEvent(eventId)} />}
      {rights.mayConvoke && (
        <KorvelButton label="Créer la convocation match" disabled={isBusy} onPress={() => setConvoking(true)} />
      )}
      <AnimatedModalShell
        visible={isConvoking}
        onClose={close}
        variant="tall"
        handleOnly
        accessibilityLabel="Convoquer des joueurs"
      >
        <ConvokeForm
          onConvoke={async (uids, teamId) => {
            // The form closes only once the team event has been created. If `convoke` rejects, the
            // two steps below are skipped, the modal stays open and the rejection goes back to
            // ConvokeForm.
            const created = await commands.convoke(uids, teamId);
            close();
            // Uses the id just returned. `eventId` comes from the fixture as it was when this
            // handler was made, before the event existed.
            onOpenTeamEvent(created);
          }}
          onClose={close}
        />
      </AnimatedModalShell>
      {rights.maySummarize && (
        <KorvelButton variant="ghost" label="Générer résumé IA" disabled={isBusy} onPress={commands.summarize} />
      )}
    </>
  );
}

interface FixtureProps {
  fixture: CompetitionFixture;
}

/**
 * Draws the result and, for those who may enter one, the two score fields. It keeps no state:
 * typed values and their errors live in `commands`.
 */
function ResultCard({ fixture, commands }: FixtureProps & { commands: ReturnType<typeof useFixture> }) {
  const { muted, warn } = useMatchSkinTokens();
  const accent = useMatchAccent();
  // `other` is the differing score that was announced, as a pair. It is shown only while the
  // fixture awaits validation: [2, 1] reads '2 à 1'.
  const { status, source, home_name, away_name, other_score: other } = fixture;
  // Only the statuses that deserve a colour are listed. The rest fall back to `muted` where the
  // tone is read.
  const tones: Partial<Record<typeof status, string>> = { live: accent, validated: accent, contested: warn };
  // `errors.at` gives the props for one field, which are spread onto it, so each message goes with
  // the score it concerns.
  const { rights, errors, home, away, setHome, setAway } = commands;
  const label = competitionFixtureStatusLabel(status) + (source === 'external' ? ' · Externe' : '');
  // Either right brings up the fields. They can stand below a stored score, since the two
  // conditions are independent.
  const isTyped = rights.maySubmit || rights.mayValidate;
  // Compared with null because 0 is a real score: a stored 0 to 2 has to be shown, and a plain
  // truth test would hide it.
  const isStored = fixture.home_score !== null;
  return (
    <MatchLightPanel style={styles.card}>
      <MatchText variant="eyebrow" tone={tones[status] ?? muted}>
        {label}
      </MatchText>
      <MatchText variant="section" accessibilityRole="header">
        {`${home_name} vs ${away_name}`}
      </MatchText>
      <MatchText variant="caption" muted>
        {`Journée ${fixture.matchday} · ${formatCalendarDate(fixture.kickoff_at)}`}
      </MatchText>
      {isStored && (
        <MatchText variant="title" style={styles.score}>
          {competitionFixtureScoreLine(fixture)}
        </MatchText>
      )}
      {status === 'awaiting_validation' && other && (
        <MatchText variant="caption" tone={warn} role="status">
          {`Les clubs ne disent pas la même chose : l’autre score annoncé est ${other[0]} à ${other[1]}.`}
        </MatchText>
      )}
      {isTyped && (
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Field
              label={home_name}
              placeholder="0"
              kind="count"
              value={home}
              onChangeText={setHome}
              {...errors.at('home')}
              look={SCORE_LOOK}
            />
          </View>
          <View style={styles.button}>
            <Field
              label={away_name}
              placeholder="0"
              kind="count"
              value={away}
              onChangeText={setAway}
              {...errors.at('away')}
              look={SCORE_LOOK}
            />
          </View>
        </View>
      )}
    </MatchLightPanel>
  );
}

/**
 * The fields and the buttons share one row style: each starts at 40% and grows, so a lone button
 * fills the row and a pair splits it.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  card: { gap: spacing.md, padding: spacing.lg },
  score: { textAlign: 'center', fontVariant: ['tabular-nums'] },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flexGrow: 1, flexBasis: '40%' },
  field: { fontSize: 28, fontWeight: '800', textAlign: 'center' },
});
/**
 * Built once, so both score fields get the same object on every render. It has to follow `styles`,
 * which it reads as the module loads, while ResultCard reads it only when rendering.
 */
const SCORE_LOOK = { box: styles.field };
