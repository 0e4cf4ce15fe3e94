/*
 * Lists a team's objectives with their progress, and lets the coach add one or move one forward.
 * Both actions go through the same useCommand, write with coachObjectivesService and then await
 * onChanged. The card keeps no copy of the objectives: new figures appear when the parent passes a
 * new list. Only the title being typed is its own state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SeasonObjective } from '@/core/records/coachEvaluation';
import { useCommand } from '@/core/useCommand';
import { ProgressBar } from '@/design/ProgressBar';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { coachObjectivesService } from '@/services/evaluations/coachObjectivesService';

interface Props {
  uid: string;
  clubId: string;
  /** Undefined until they are loaded. */
  objectives: readonly SeasonObjective[] | undefined;
  onChanged: () => Promise<unknown>;
}

/**
 * In points of a hundred. The button's label spells out the same figure, so the two must change
 * together.
 */
const STEP = 10;

/** The team's goals for the season, and how far they are. */
export function ObjectivesCard({ uid, clubId, objectives = [], onChanged }: Props) {
  const { t } = useTranslation();
  const { accent } = useCoachTokens();
  // Busy states are told apart by row: 'new' for the form, the objective's id for its button. A
  // step on one objective therefore doesn't show the others as busy.
  const { run, isRowBusy } = useCommand();
  const [title, setTitle] = useState('');

  const add = () =>
    run({ row: 'new', fallback: 'Impossible' }, async () => {
      // The keyboard's submit key gets here as well as the button, so a blank title is stopped
      // here and not by disabling the button.
      if (!title.trim()) return;
      await coachObjectivesService.create(uid, { club_id: clubId, scope: 'team', title });
      // Clears the field only if it still holds what was sent. If the coach has begun another
      // title in the meantime, that text stays.
      setTitle(typed => (typed === title ? '' : typed));
      await onChanged();
    });
  const advance = (id: string) =>
    run({ row: id, fallback: 'Impossible' }, async () => {
      // Hands over a function instead of a number, since the progress on screen may be out of
      // date: with 20 stored and 10 still shown, the result is 30.
      await coachObjectivesService.setProgress(id, stored => stored + STEP);
      await onChanged();
    });

  // While objectives is undefined the default makes it an empty list, so the form can be used
  // before loading ends. The bar takes a share of one, hence progress / 100: 30 becomes 0.3.
  return (
    <CoachSectionCard
      kicker="Saison"
      title={t('coach.portal.performance.objectives')}
      body="Objectifs d’équipe et progression."
    >
      <CoachFormField
        label="Nouvel objectif"
        placeholder={t('coach.portal.performance.objPlaceholder')}
        value={title}
        onChangeText={setTitle}
        onSubmitEditing={() => void add()}
      />
      <CoachButton
        label={t('coach.portal.performance.addObjective')}
        busy={isRowBusy('new')}
        onPress={() => void add()}
      />
      {objectives.map(({ id, title: name, progress }) => (
        <View key={id} style={styles.objective}>
          <View style={styles.texts}>
            <CoachText>{name}</CoachText>
            <ProgressBar share={progress / 100} label={name} colour={accent} />
          </View>
          <CoachText variant="caption" muted>{`${progress}%`}</CoachText>
          <CoachButton
            secondary
            label="+10%"
            busy={isRowBusy(id)}
            onPress={() => void advance(id)}
            style={styles.step}
          />
        </View>
      ))}
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({
  objective: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  step: { minHeight: 44, paddingHorizontal: spacing.md },
});
