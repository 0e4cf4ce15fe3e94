import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentEmptyState } from '@/kits/president/components/PresidentEmptyState';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';

interface Props {
  workspace: ClubWorkspace;
  insights?: readonly string[];
}

const SHOWN = 3;

/** The president's assistant. */
export const PresidentAiPanel = ({ workspace, insights = [] }: Props) => (
  <>
    <PresidentSectionCard eyebrow="Centre de décision" title={workspace.club?.name}>
      {insights.slice(0, SHOWN).map((insight, index) => (
        <PresidentText key={insight} muted>
          {`${index + 1}. ${insight}`}
        </PresidentText>
      ))}
    </PresidentSectionCard>
    <PresidentEmptyState
      title="Conseil exécutif"
      body="Vous interrogerez ici l’assistant sur votre club. Il préparera des brouillons, et n’enverra rien."
    />
  </>
);
