/*
 * Keeps an evaluation form for the selected player and stores what it holds through
 * coachEvaluationsService. Typing goes through change into a map of drafts keyed by player uid,
 * and the fields read back the draft of whoever is selected. The save button runs the field check
 * first and calls save only if it passes. A stored evaluation clears its draft, then the parent
 * reloads through onSaved and the new list comes back as the evaluations prop.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { bestEffort } from '@/core/bestEffort';
import { parseAmount } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import { COACH_RATING_MAX, formatCoachRating } from '@/core/records/coachRatings';
import type { User } from '@/core/records/user';
import { isCheckedStaff } from '@/core/roles';
import { useCommand } from '@/core/useCommand';
import { ChipStrip } from '@/design/Chip';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { SwitchRow } from '@/design/SwitchRow';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachOption } from '@/kits/coach/appearance/CoachOptions';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { showMessage } from '@/platform/dialog';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';

interface Props {
  profile: User;
  clubId: string;
  players: readonly PublicUser[];
  selected: PublicUser | undefined;
  /**
   * The selection lives in the parent: a tap on a chip only reports the uid, and the card changes
   * once the selected prop does.
   */
  onSelect: (uid: string) => void;
  evaluations: readonly CoachEvaluation[];
  onSaved: () => Promise<unknown>;
}

/**
 * The list is cut with slice and not sorted here, so the caller must pass the newest first. It
 * isn't narrowed to the selected player, which is why each row names its player.
 */
const LATEST = 5;

interface Draft {
  mark: string;
  comment: string;
  isShared: boolean;
}

/**
 * Also the value a draft goes back to after saving, so sharing is on again for the next
 * evaluation.
 */
const EMPTY: Draft = { mark: '', comment: '', isShared: true };

/** A mark out of 5 and a comment on one player, above the club's latest evaluations. */
export function EvaluationCard({ profile, clubId, players, selected, onSelect, evaluations, onSaved }: Props) {
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  // One for each player: a tap on another row must not hand over what was typed.
  const [drafts, setDrafts] = useState<ReadonlyMap<string, Draft>>(new Map());
  const uid = selected?.uid ?? '';
  // A player nobody has typed about has no entry in the map and reads EMPTY; the entry is made at
  // the first change.
  const draft = drafts.get(uid) ?? EMPTY;
  const { mark, comment, isShared } = draft;
  // Builds on the state handed to the updater, so two changes made before a render both count. A
  // new Map is needed because React skips a state that is the same object. The spread order
  // matters: defaults, then the stored draft, then the changed field.
  const change = (changed: Partial<Draft>) =>
    setDrafts(before => new Map(before).set(uid, { ...EMPTY, ...before.get(uid), ...changed }));
  // Undefined stands for a mark that can't be read. The rule below looks at the trimmed text
  // first, so that an empty mark is no error: a comment alone is enough.
  const overall = parseAmount(mark);
  const errors = useFieldErrors({
    mark:
      mark.trim() && (overall === undefined || overall > COACH_RATING_MAX) ? 'Indiquez une note de 1 à 5.' : undefined,
  });
  // A minor only reads what staff whom an operator has checked write.
  const mayShare = !selected?.is_minor || isCheckedStaff(profile);

  // Works with the values of the render in which the button was pressed, so drafts in here is a
  // snapshot from before the saving. The comparison after the call relies on that.
  const save = () =>
    run('Impossible', async () => {
      if (!selected) return;
      // Both fields are optional one by one, but not together. Spaces alone count as nothing.
      if (!mark.trim() && !comment.trim())
        return showMessage('Évaluation vide', 'Ajoutez une note globale ou un commentaire.');
      // The draft can still say shared while the switch is shown off and disabled, as EMPTY starts
      // with true. Hence isShared is joined with mayShare again here: true and false give false,
      // and the player doesn't see the evaluation. With a comment alone, overall is sent as
      // undefined.
      await coachEvaluationsService.create(profile.uid, profile.display_name, {
        club_id: clubId,
        player_uid: selected.uid,
        player_name: selected.display_name,
        context: 'season',
        ratings: { overall },
        notes: comment,
        visible_to_player: isShared && mayShare,
      });
      // What was typed during the saving stays.
      setDrafts(before => (before.get(uid) === drafts.get(uid) ? new Map(before).set(uid, EMPTY) : before));
      // The evaluation is already stored and its draft cleared at this point; the reload only
      // brings the list up to date, and the notice waits for it.
      await bestEffort('[performance] reload', onSaved);
      showDone('OK', t('coach.portal.performance.evalSaved'));
    });

  return (
    <CoachSectionCard
      kicker="Évaluation"
      title={t('coach.portal.performance.eval')}
      body="Note globale et commentaire — visibles ou non pour le joueur."
    >
      <ChipStrip role="radiogroup" aria-label="Joueur">
        {players.map(player => (
          <CoachOption
            key={player.uid}
            role="radio"
            label={player.display_name}
            selected={player.uid === selected?.uid}
            scaleTo={0.96}
            onPress={() => onSelect(player.uid)}
          />
        ))}
      </ChipStrip>
      <CoachFormField
        kind="amount"
        label={t('coach.portal.performance.overall')}
        value={mark}
        onChangeText={typed => change({ mark: typed })}
        {...errors.at('mark')}
      />
      <CoachFormField
        multiline
        label="Commentaire"
        placeholder={t('coach.portal.performance.evalNotes')}
        value={comment}
        onChangeText={typed => change({ comment: typed })}
      />
      <SwitchRow
        label={t('coach.portal.performance.visiblePlayer')}
        hint={mayShare ? undefined : 'Seul un coach vérifié (badge vert) peut écrire à un mineur.'}
        value={isShared && mayShare}
        onChange={shared => change({ isShared: shared })}
        disabled={!mayShare}
      />
      <CoachButton
        label={t('coach.portal.performance.saveEval')}
        busy={isBusy}
        disabled={!selected}
        onPress={() => errors.check() && void save()}
      />
      {evaluations.slice(0, LATEST).map(({ id, player_name, ratings }) => (
        <View key={id} style={styles.row}>
          <CoachText variant="caption">
            {`${player_name} · ${ratings.overall === undefined ? '—' : formatCoachRating(ratings.overall)}`}
          </CoachText>
        </View>
      ))}
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: spacing.xs } });
