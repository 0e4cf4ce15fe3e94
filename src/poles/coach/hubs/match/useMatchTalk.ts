/*
 * Holds what a coach types about a match talk, and turns it into writes: the talk itself, a note
 * to the team, or an instruction to one player. `draft` is the text on screen and `seen` the
 * record a save starts from; a save moves `seen` on, and loading a newer talk replaces both.
 * Sending to the team takes the draft as it stands, saved or not. Saving and sending run in
 * separate commands, so each has its own busy state.
 */
import { useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { saveUnlessOvertaken } from '@/core/overtaken';
import { showDone } from '@/core/passingNotice';
import type { MatchTalkBrief } from '@/core/records/matchTalk';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import { matchTalkService } from '@/services/tactics/matchTalkService';
import { tacticalShareService } from '@/services/tactics/tacticalShareService';
import { draftOfTalk, recipientsForAudience, type TalkDraft, talkWith, teamNoteOf } from './talkRules';

const NOT_SENT = 'Envoi impossible';
const NO_RECIPIENT = 'Ajoutez un joueur destinataire.';

interface Talk {
  event: TeamEvent;
  profile: User;
  clubId: string;
  /** As it was when the panel opened: what is typed since is never replaced. */
  stored: MatchTalkBrief | undefined;
  members: readonly PublicUser[];
}

export function useMatchTalk({ event, profile, clubId, stored, members }: Talk) {
  /** As it was read or saved last. */
  const [seen, setSeen] = useState(stored);
  const [draft, setDraft] = useState(() => draftOfTalk(stored));
  const [message, setMessage] = useState('');
  const [chosenUid, choose] = useState<string>();
  // Once somebody is chosen, the instruction never goes to another player instead.
  const recipient = chosenUid ? members.find(({ uid }) => uid === chosenUid) : members[0];
  const saving = useCommand();
  const sending = useCommand();

  const save = () =>
    saving.run('Sauvegarde impossible', async () => {
      const isSaved = await saveUnlessOvertaken({
        seen,
        // Without a known talk, the draft is laid over a new empty one. `upsert` gets both the
        // talk to write and the one it was based on, and the record it returns becomes `seen`, so
        // that a second save starts from the first.
        async save(known) {
          const talk = known ?? matchTalkService.createEmpty(event.id, profile.uid, clubId);
          setSeen(await matchTalkService.upsert(talkWith(talk, draft), known));
        },
        // Both have to move together. With `seen` alone replaced, the old draft would stay on
        // screen and the next save would put it over the newer talk.
        load(newer) {
          setSeen(newer);
          setDraft(draftOfTalk(newer));
        },
      });
      if (isSaved) showDone('OK', 'Causerie enregistrée.');
    });

  const common = { board_event_id: event.id, club_id: clubId, author_uid: profile.uid };

  // Both sendings share one command and differ by row, which lets `isSending` show as busy just
  // the button that was pressed.
  const shareTeam = () =>
    sending.run({ row: 'team', fallback: NOT_SENT }, async () => {
      // The objective goes out alone when there is one, and the key points only when it is blank:
      // 'Win the ball early' with three points below it sends just 'Win the ball early'.
      const note = teamNoteOf(draft);
      if (!note) return void showMessage('Causerie', 'Écrivez l’objectif du match ou un point clé avant d’envoyer.');
      const recipient_uids = recipientsForAudience({ audience: 'team', teamUids: members.map(({ uid }) => uid) });
      if (recipient_uids.length === 0) return void showMessage('Donnée indisponible', NO_RECIPIENT);
      await tacticalShareService.publish({
        ...common,
        title: `Causerie · ${event.title}`,
        phase_label: 'Équipe',
        note,
        audience: 'team',
        recipient_uids,
      });
      showDone('OK', 'Consigne collective envoyée à l’effectif.');
    });

  const shareTactical = () =>
    sending.run({ row: 'player', fallback: NOT_SENT }, async () => {
      if (!recipient) return void showMessage('Donnée indisponible', NO_RECIPIENT);
      const note = message.trim();
      if (!note) return void showMessage('Consigne individuelle', 'Écrivez la consigne avant de l’envoyer.');
      await tacticalShareService.publish({
        ...common,
        title: `Consigne · ${event.title}`,
        phase_label: draft.formation.trim() || 'Phase',
        note,
        audience: 'player',
        recipient_uids: recipientsForAudience({ audience: 'player', teamUids: [], playerUid: recipient.uid }),
      });
      // What was typed during the sending is the next instruction.
      setMessage(typed => (typed === message ? '' : typed));
      showDone('Envoyé', 'Le joueur verra uniquement sa consigne.');
    });

  return {
    draft,
    // Merged into the latest draft rather than the one of this render, so that two fields changed
    // in quick succession both keep their text.
    change: (changed: Partial<TalkDraft>) => setDraft(before => ({ ...before, ...changed })),
    message,
    setMessage,
    recipient,
    choose,
    save,
    isSaving: saving.isBusy,
    shareTeam,
    shareTactical,
    isSending: (to: 'team' | 'player') => sending.isRowBusy(to),
  };
}
