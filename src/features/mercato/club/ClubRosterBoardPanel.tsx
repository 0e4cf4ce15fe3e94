/*
 * Holds the state that ties a club's roster board together: the chosen tab, whether the form is
 * open and which need it corrects. One hook reads the board and supplies the commands, and both
 * are handed down to the form and the three lists. The form takes the place of the lists while it
 * is open, so editing from a list closes that list and mounts a fresh form. After publishing, the
 * panel returns to the tab that matches the scope of the need.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RosterNeed } from '@/core/records/rosterBoard';
import type { User } from '@/core/records/user';
import { loadError, loadedValue } from '@/core/useLatest';
import { Choices } from '@/design/Choices';
import { ImmersiveStepStrip } from '@/design/ImmersiveStepStrip';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { ExternalNeeds } from './ExternalNeeds';
import { InternalNeeds } from './InternalNeeds';
import { MovesList } from './MovesList';
import { NeedForm } from './NeedForm';
import { ROSTER_BOARD_COPY, ROSTER_STEPS, ROSTER_TABS, type RosterAudience, type RosterTab } from './rosterCopy';
import { useRosterBoard } from './useRosterBoard';

interface Props {
  clubId: string;
  profile: User;
  /** The team that the form starts with. */
  defaultTeamId?: string;
  /** "coach" for a coach by default. */
  audience?: RosterAudience;
  /** Opens the follow-up of outside applications. */
  onOpenMercato?: () => void;
}

/** Where a club looks for a missing player among its own, and then elsewhere. */
export function ClubRosterBoardPanel(props: Props) {
  const { clubId, profile, defaultTeamId, onOpenMercato } = props;
  // An audience given by the caller wins. Without one, the role 'coach' gives 'coach' and any
  // other role gives 'club'. It picks the texts and is also passed to the hook.
  const { audience = profile.role === 'coach' ? 'coach' : 'club' } = props;
  const copy = ROSTER_BOARD_COPY[audience];
  const commands = useRosterBoard({ clubId, profile, audience });
  // Kept here and not in the lists, so the tab survives while the form hides them. What a list
  // holds itself, such as the need chosen in the internal tab, is lost when it unmounts.
  const [tab, setTab] = useState<RosterTab>('internal');
  const [isFormOpen, openForm] = useState(false);
  // The need under correction, or undefined for a new one. It fills the form and goes along to
  // publishNeed as its last argument.
  const [edited, setEdited] = useState<RosterNeed>();
  // Used by the open and close button and after publishing. Clearing the edited need in both
  // directions means that a form opened by the button starts empty, even after an earlier
  // correction.
  function setFormOpen(isOpen: boolean) {
    setEdited(undefined);
    openForm(isOpen);
  }
  // Goes around setFormOpen, which would clear the need just chosen. The form reads its need when
  // it mounts, and that works because the lists that call this are shown only while the form is
  // closed.
  function edit(need: RosterNeed) {
    setEdited(need);
    openForm(true);
  }
  const { board } = commands;
  // Undefined as long as there is no loaded value; the form and the lists wait for it, while the
  // banner and the spinner follow the state of the board.
  const read = loadedValue(board);

  return (
    <View style={styles.panel}>
      <KorvelText variant="title" accessibilityRole="header">
        Bourse de recrutement
      </KorvelText>
      <KorvelText muted>{copy.support}</KorvelText>
      <ImmersiveStepStrip steps={ROSTER_STEPS} />
      <Choices segmented name="Bourse de recrutement" options={ROSTER_TABS} chosen={tab} onChoose={setTab} />
      <ReadFailedBanner error={loadError(board)} onRetry={board.reload} />
      {board.status === 'loading' && <ListSpinner />}
      {read && (
        <>
          <KorvelButton
            variant={isFormOpen ? 'ghost' : 'primary'}
            label={isFormOpen ? 'Fermer' : copy.openForm}
            onPress={() => setFormOpen(!isFormOpen)}
          />
          {isFormOpen && (
            <NeedForm
              need={edited}
              teams={read.teams}
              defaultTeamId={defaultTeamId}
              authorUid={profile.uid}
              isBusy={commands.isBusy}
              onPublish={draft =>
                commands.publishNeed(
                  draft,
                  () => {
                    // Runs when publishNeed calls back, not on the press, so the form and what was
                    // typed stay in place until then.
                    setFormOpen(false);
                    // A need published with the scope 'external' leads to that tab even if the
                    // form was opened from 'internal' or 'moves'.
                    setTab(draft.scope === 'external' ? 'external' : 'internal');
                  },
                  edited,
                )
              }
            />
          )}
          {!isFormOpen && tab === 'internal' && (
            <InternalNeeds
              title={copy.needs}
              needs={read.needs}
              teams={read.teams}
              commands={commands}
              onOpenTab={setTab}
              onEdit={edit}
            />
          )}
          {!isFormOpen && tab === 'external' && (
            <ExternalNeeds
              published={read.published}
              needs={read.searches}
              commands={commands}
              onEdit={edit}
              onOpenMercato={onOpenMercato}
            />
          )}
          {!isFormOpen && tab === 'moves' && (
            <MovesList help={copy.movesHelp} moves={read.moves} role={profile.role} commands={commands} />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: spacing.md } });
