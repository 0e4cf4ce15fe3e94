/** The sections about what the club raises money for. */
import { formatCount } from '@/i18n/format';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { FundingGoals } from './FundingGoals';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { usePresidentFunding } from './usePresidentFunding';

const LOADING = ['Chargement…'];

export function PresidentSponsorsScreen() {
  const reading = usePresidentFunding(useClubWorkspace().clubId);
  const { goals, loading } = reading;
  const counted =
    goals && goals.length > 0 ? [formatCount(goals.length, 'objectif de financement', 'objectifs de financement')] : [];
  return (
    <PresidentSectionScreen
      eyebrow="Sponsors"
      title="Partenaires & développement"
      subtitle="Objectifs de financement partagés · lecture directionnelle."
      liveLines={loading ? LOADING : counted}
      emptyTitle={goals && 'Aucun partenaire listé'}
      emptyBody="Les objectifs club_funding_goals alimenteront cet espace dès création."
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

export function PresidentGoalsScreen() {
  const reading = usePresidentFunding(useClubWorkspace().clubId);
  const { goals, loading } = reading;
  return (
    <PresidentSectionScreen
      eyebrow="Objectifs"
      title="Cibles de direction"
      subtitle="Objectifs de financement club + cibles sportives à venir."
      liveLines={loading ? LOADING : goals?.map(({ title }) => title)}
      emptyTitle={goals && 'Aucun objectif enregistré'}
      emptyBody="Les objectifs sportifs / admin seront branchés ici. Les funding goals existants s’affichent dès création."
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
