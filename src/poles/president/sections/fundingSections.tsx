/** The sections about what the club raises money for. */
import { formatCount } from '@/i18n/format';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { FundingGoals } from './FundingGoals';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { usePresidentFunding } from './usePresidentFunding';

/**
 * A list of one line, because it stands in for the live lines of both screens while the goals
 * load.
 */
const LOADING = ['Chargement…'];

export function PresidentSponsorsScreen() {
  // The whole reading is kept, since the section screen receives it as `reading` while the goals
  // and the loading flag are also used here.
  const reading = usePresidentFunding(useClubWorkspace().clubId);
  const { goals, loading } = reading;
  // Unread goals and an empty list both give no line. The plural is spelled out because the mark
  // falls on the first word, 'objectifs de financement', and not at the end of the phrase.
  const counted =
    goals && goals.length > 0 ? [formatCount(goals.length, 'objectif de financement', 'objectifs de financement')] : [];
  // An empty array is truthy, so `goals && …` passes the empty title once a list has been read,
  // even with nothing in it, and passes undefined before that. The card compares the length with 0
  // so that the condition yields false; a bare length would hand React the number 0 to render.
  return (
    <PresidentSectionScreen
      eyebrow="Sponsors"
      title="Partenaires & développement"
      subtitle="Les objectifs de financement du club."
      liveLines={loading ? LOADING : counted}
      emptyTitle={goals && 'Aucun partenaire listé'}
      emptyBody="Créez un objectif de financement depuis « Sponsoring Club » : il apparaîtra ici."
      links={[{ label: 'Sponsoring Club', icon: 'briefcase', clubNav: 'sponsoring' }]}
      reading={reading}
    >
      {goals && goals.length > 0 && (
        <PresidentSectionCard eyebrow="Partenaires" title="Objectifs actifs">
          <FundingGoals goals={goals} icon="briefcase" />
        </PresidentSectionCard>
      )}
    </PresidentSectionScreen>
  );
}

/**
 * This reads the same goals as the sponsors section but names each one in the live lines instead
 * of counting them. When the goals are neither loading nor available, `goals?.map` passes
 * undefined rather than an empty list.
 */
export function PresidentGoalsScreen() {
  const reading = usePresidentFunding(useClubWorkspace().clubId);
  const { goals, loading } = reading;
  return (
    <PresidentSectionScreen
      eyebrow="Objectifs"
      title="Cibles de direction"
      subtitle="Les objectifs de financement du club."
      liveLines={loading ? LOADING : goals?.map(({ title }) => title)}
      emptyTitle={goals && 'Aucun objectif enregistré'}
      emptyBody="Créez un objectif de financement depuis « Sponsoring Club » : il apparaîtra ici."
      links={[{ label: 'Sponsoring Club', icon: 'flag', clubNav: 'sponsoring' }]}
      reading={reading}
    >
      {goals && goals.length > 0 && (
        <PresidentSectionCard eyebrow="Cibles" title="Objectifs actifs">
          <FundingGoals goals={goals} icon="flag" />
        </PresidentSectionCard>
      )}
    </PresidentSectionScreen>
  );
}
