/*
 * Maps teams to choice chips and reports the id of the pressed one; the choice itself is held by
 * the caller.
 */
import type { Team } from '@/core/records/team';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';

interface Props {
  label: string;
  teams: readonly Team[];
  /**
   * Undefined while no team is chosen.
   */
  chosen: string | undefined;
  onChoose: (teamId: string) => void;
}

/** One of the club's teams. */
export const TeamChips = ({ label, teams, chosen, onChoose }: Props) => (
  <ClubChoiceChips
    label={label}
    options={teams.map(({ id, name }) => ({ id, label: name }))}
    value={chosen}
    onChange={onChoose}
  />
);
