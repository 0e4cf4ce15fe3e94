/*
 * Puts a player on the club's shortlist, edits the notes there and takes the player off again. The
 * stored entry comes from a reading; typed text lies over it until it is cleared. Both commands
 * write first and refresh afterwards, and the refreshed entry decides whether the buttons offer to
 * add or to update and remove.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useReading } from '@/core/useReading';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { confirm } from '@/platform/dialog';
import { shortlistReading } from '@/services/scouting/scoutingReadings';
import { scoutingShortlistService } from '@/services/scouting/scoutingShortlistService';
import { ScoutingCard } from './ScoutingCard';

interface Props {
  staff: User;
  clubId: string;
  player: PublicUser;
  /** In percent; stored with the entry. */
  scoutingScore: number;
}

/**
 * Limits typing in the field; `save` doesn't check the length itself.
 */
const MAX_NOTES = 500;

/** Whether the club has the player on its list, with its notes. */
export function PlayerScoutingShortlistPanel({ staff, clubId, player, scoutingScore }: Props) {
  // Undefined means not read yet, and the form stays hidden so that nobody writes over notes they
  // haven't seen. Any other empty value means that the player isn't listed: the form then appears
  // with the add button alone.
  const { value: entry, error, refresh } = useReading(shortlistReading(clubId, player.uid));
  /** Undefined until the notes are edited. */
  const [typed, setTyped] = useState<string>();
  // `isBusy` locks both buttons, while `isRowBusy` puts the spinner on the pressed one. The row
  // names must match those given to `run`.
  const { run, isBusy, isRowBusy } = useCommand();
  // `??` and not `||`: a user who clears the field has typed an empty string, and this must win
  // over the stored notes, or they would come straight back.
  const notes = typed ?? entry?.notes ?? '';

  const save = () =>
    run({ row: 'save', fallback: 'Enregistrement impossible.' }, async () => {
      // Notes are trimmed for storage only, so "  rapide " is saved as "rapide". The score is the
      // one computed now, and goes along with each save.
      const fields = { notes: notes.trim(), scouting_score: scoutingScore };
      await scoutingShortlistService.upsert(clubId, player.uid, staff.uid, fields);
      await refresh();
    });
  const remove = () =>
    run({ row: 'remove', fallback: 'Suppression impossible.' }, async () => {
      // Asked before anything is written, since the removal takes away the notes for the whole
      // club. Declining ends the command without a change.
      const isSure = await confirm({
        title: `Retirer ${player.display_name} de la shortlist ?`,
        message: 'Les notes du staff sur ce joueur sont effacées pour tout le club.',
        confirm: 'Retirer',
        destructive: true,
      });
      if (!isSure) return;
      await scoutingShortlistService.remove(clubId, player.uid);
      await refresh();
      // Comes after the refresh. Cleared earlier, the field would fall back to the notes of the
      // entry just removed until the new reading arrives. If the removal fails, this isn't reached
      // and the typed text is kept.
      setTyped(undefined);
    });

  return (
    <ScoutingCard title="Shortlist club" subtitle="Notes privées visibles par le staff de votre club">
      <ReadFailedBanner error={error} onRetry={refresh} />
      {entry === undefined && !error && <ListSpinner />}
      {entry !== undefined && (
        <>
          <Field
            label="Notes"
            multiline
            maxLength={MAX_NOTES}
            placeholder="Points forts, suivi, prochain match à voir…"
            value={notes}
            onChangeText={setTyped}
          />
          <View style={styles.buttons}>
            <KorvelButton
              label={entry ? 'Mettre à jour' : 'Ajouter à la shortlist'}
              loading={isRowBusy('save')}
              disabled={isBusy}
              onPress={save}
              style={styles.main}
            />
            {entry && (
              <KorvelButton
                variant="secondary"
                label="Retirer"
                loading={isRowBusy('remove')}
                disabled={isBusy}
                onPress={remove}
              />
            )}
          </View>
        </>
      )}
    </ScoutingCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  main: { flexGrow: 1 },
});
