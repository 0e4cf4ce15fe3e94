/*
 * Lets the player pick a weekly number of sessions from a row of chips and shows how many are
 * done. The choice isn't held here: a press calls onChangeTarget through useCommand, and the
 * selected chip moves only when the parent passes the new target back.
 */
import { ActivityIndicator } from 'react-native';
import { useCommand } from '@/core/useCommand';
import { KorvelText } from '@/design/KorvelText';
import { useAccentInk } from '@/design/useAccent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChipRow, PlayerChip } from '@/kits/player/components/PlayerChip';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';

/**
 * The only values on offer; a target outside them leaves every chip unselected.
 */
const TARGETS = [1, 2, 3, 4, 5, 6, 7];

interface Props {
  target: number;
  /** Since Monday. */
  sessionCount: number;
  /** What the player has told their coach that they work on. */
  focus?: string;
  /**
   * Has to return the promise of the save, since the spinner and the error message depend on how
   * it ends.
   */
  onChangeTarget: (target: number) => Promise<void>;
}

/** How many sessions a week the player aims at. */
export function WeeklyGoalSettings({ target, sessionCount, focus, onChangeTarget }: Props) {
  const { t } = useTranslation();
  const ink = useAccentInk();
  const { run, isBusy } = useCommand();
  // Pressing the chip that is already selected saves nothing. The result isn't awaited, because
  // run takes the message to show on failure.
  const choose = (next: number) => {
    if (next !== target) void run('Votre objectif n’a pas pu être enregistré.', () => onChangeTarget(next));
  };
  // The spinner stands beside the title while a save is running, and the chips stay on screen.
  return (
    <PlayerPanel
      eyebrow={t('career.weekly.title')}
      title={t('career.weekly.subtitle', { count: target })}
      beside={isBusy && <ActivityIndicator size="small" color={ink} />}
    >
      {focus && <KorvelText>{`« ${focus} »`}</KorvelText>}
      <KorvelText variant="caption">{t('career.weekly.progress', { done: sessionCount, target })}</KorvelText>
      <ChipRow tight role="radiogroup" name={t('career.weekly.title')}>
        {TARGETS.map(sessions => (
          <PlayerChip
            key={sessions}
            role="radio"
            label={String(sessions)}
            selected={sessions === target}
            onPress={() => choose(sessions)}
          />
        ))}
      </ChipRow>
    </PlayerPanel>
  );
}
