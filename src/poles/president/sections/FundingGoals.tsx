/*
 * Lists funding goals under a caption, with one row per goal: the amounts raised and aimed at as
 * text, and their ratio as a bar. The caption stays when the list is empty.
 */
import type { FundingGoal } from '@/core/records/sponsoring';
import type { IconName } from '@/design/iconNames';
import { ProgressBar } from '@/design/ProgressBar';
import { PLEDGED_AMOUNTS } from '@/features/sponsors/goals/goalFigures';
import { formatEuros } from '@/i18n/format';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PRESIDENT_TOKENS } from '@/kits/president/look/presidentTokens';

interface Props {
  /**
   * Drawn in the order given, and keyed by `id`, which has to be unique. A bar's share is a
   * fraction, not a percentage: 500 raised of 2000 gives 0.25.
   */
  goals: readonly FundingGoal[];
  /**
   * One icon, repeated on every row.
   */
  icon: IconName;
}

/** What has been raised for each goal. */
export const FundingGoals = ({ goals, icon }: Props) => (
  <>
    <PresidentText variant="caption" muted>
      {PLEDGED_AMOUNTS}
    </PresidentText>
    {goals.map(({ id, title, raised_amount_eur, target_amount_eur }) => (
      <PresidentActionRow
        key={id}
        label={title}
        hint={`${formatEuros(raised_amount_eur)} / ${formatEuros(target_amount_eur)}`}
        icon={icon}
      >
        <ProgressBar
          share={raised_amount_eur / target_amount_eur}
          label={title}
          colour={PRESIDENT_TOKENS.accent}
          height={4}
        />
      </PresidentActionRow>
    ))}
  </>
);
