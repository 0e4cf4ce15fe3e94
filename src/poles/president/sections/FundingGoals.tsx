import type { FundingGoal } from '@/core/records/sponsoring';
import type { IconName } from '@/design/iconNames';
import { ProgressBar } from '@/design/ProgressBar';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PRESIDENT_TOKENS } from '@/kits/president/look/presidentTokens';

interface Props {
  goals: readonly FundingGoal[];
  icon: IconName;
}

/** What has been raised for each goal. */
export const FundingGoals = ({ goals, icon }: Props) =>
  goals.map(({ id, title, raised_amount_eur, target_amount_eur }) => (
    <PresidentActionRow key={id} label={title} hint={`${raised_amount_eur} / ${target_amount_eur} €`} icon={icon}>
      <ProgressBar
        share={raised_amount_eur / target_amount_eur}
        label={title}
        colour={PRESIDENT_TOKENS.accent}
        height={4}
      />
    </PresidentActionRow>
  ));
