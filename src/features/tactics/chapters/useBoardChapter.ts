/*
 * Holds the composition that the board shows and the commands that compose and save it. A draft of
 * the coach goes before the seed, which comes from an opened plan, the target match or an empty
 * pitch. Composing asks for a preparation and opens it as a plan; saving stores a plan first and
 * then the line-up of the linked match. The draft itself records how far a save has come, so the
 * order of its steps and marks matters.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { saveUnlessOvertaken } from '@/core/overtaken';
import { showDone } from '@/core/passingNotice';
import type { MatchPreparation } from '@/core/records/tactics';
import { DEFAULT_TEAM_INSTRUCTIONS } from '@/core/records/tactics';
import { compactBoardStarters } from '@/core/tactics/boardSlots';
import { useCommand } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { showMessage } from '@/platform/dialog';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { teamEventsService } from '@/services/events/teamEventsService';
import { boardSlotsToEventLineup, pickLineupTargetEvent } from '@/services/tactics/lineupBridge';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { BoardComposition } from '../portal/boardDraft';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { boardSeed, compositionOfMatch, withSquad } from './boardSeed';
import { linkableMatches } from './matches';
import { planOf, prepareWithAi } from './preparation';

const FEWEST_PLAYERS = 7;
/**
 * Digits joined by hyphens: "4-3-3" and "4-2-3-1" pass, while "433" or a name with words doesn't
 * and is stored as a custom formation.
 */
const PLAIN_FORMATION = /^\d(-\d)+$/;

/** The composition on the board, and its two commands. */
export function useBoardChapter(props: SmartTacticsChapterProps) {
  const { profile, members, players, events, hydratePlan, onHydratePlan, onOpenPlan, boardDraft } = props;
  const clubId = profile.profile.club_id?.trim();
  const { t } = useTranslation();
  const { run, isRowBusy } = useCommand();
  const [preparation, setPreparation] = useState<MatchPreparation>();

  const target = useMemo(() => pickLineupTargetEvent(events), [events]);
  const matches = useMemo(() => linkableMatches(events, target), [events, target]);
  const seed = useMemo(() => boardSeed(hydratePlan, target, members, events), [hydratePlan, target, members, events]);
  // A reload doesn't take back what the coach has placed.
  const draft = useMemo(() => boardDraft.value && withSquad(boardDraft.value, members), [boardDraft.value, members]);
  // The seed may be rebuilt after a reload, but it stays hidden as long as there is a draft.
  const shown = draft ?? seed;
  const newest = useRef(shown);
  // Runs after every render, before the screen is painted. It lets change keep its identity and
  // still start from the latest composition; with shown captured directly, an old callback would
  // edit an outdated board.
  useLayoutEffect(() => {
    newest.current = shown;
  });
  const { edit } = boardDraft;
  const change = useCallback((changes: Partial<BoardComposition>) => edit(newest.current, changes), [edit]);

  const [runAiCompose, isComposing] = useOnce(() =>
    run({ row: 'compose', title: 'IA', fallback: t('smartTactics.board.aiError') }, async () => {
      if (!clubId) return showMessage('Club requis', t('smartTactics.empty.club'));
      if (players.length < FEWEST_PLAYERS) return showMessage('Effectif', t('smartTactics.board.aiNeedRoster'));
      // The match linked on the board comes first; the target serves when none is linked or it is
      // no longer loaded.
      const match = events.find(({ id }) => id === shown.eventId) ?? target;
      const prep = await prepareWithAi(props, clubId, match, {
        preferred_formation: shown.formation,
        coach_notes: `Composez le XI directement sur le terrain. Formation : ${shown.formation}.`,
      });
      const plan = planOf(props, clubId, match, prep);
      // If the plan wasn't opened, the board hasn't taken it over, so neither the preparation nor
      // the message may appear.
      if (!(await onOpenPlan(plan))) return;
      setPreparation(prep);
      const starters = plan.board.slots.filter(({ role }) => role === 'starter').length;
      void showMessage(
        t(prep.source === 'mistral' ? 'smartTactics.board.aiTitleMistral' : 'smartTactics.board.aiTitleLocal'),
        prep.briefing_fr || `${prep.formation_recommendation} · ${formatCount(starters, 'titulaire(s) posé(s)')}`,
      );
    }),
  );

  /** A match can refuse its line-up after the plan is stored: then a second try stores no second plan. */
  const save = () =>
    run({ row: 'save', fallback: 'Impossible d’enregistrer' }, async () => {
      if (!clubId) return showMessage('Club requis', t('smartTactics.empty.club'));
      const { formation, eventId, bench } = shown;
      // The board's starters are padded for display. Both the plan and the line-up are built from
      // this compacted list, so they agree.
      const starters = compactBoardStarters(shown.starters);
      const lineup = boardSlotsToEventLineup(formation, starters, bench);
      // The draft value that this save last knew. It goes along with each replace and must move on
      // after each mark, otherwise the next replace would name a value that is already gone.
      let kept = boardDraft.value;
      const mark = (saved: Pick<BoardComposition, 'stored' | 'seen'>) => {
        // Built on the composition from the moment of the tap, which stays the same for the whole
        // save.
        const marked = { ...shown, ...saved };
        boardDraft.replace(kept, marked);
        kept = marked;
      };

      // Either mark, 'plan' or 'all', means that the plan is already stored.
      if (!shown.stored) {
        await smartTacticsService.savePlan({
          club_id: clubId,
          title: `Plan ${formation}${eventId ? ' · match' : ''}`,
          created_by: profile.uid,
          event_id: eventId,
          board: {
            formation,
            slots: [...starters, ...bench],
            is_custom_formation: !PLAIN_FORMATION.test(formation),
          },
          instructions: DEFAULT_TEAM_INSTRUCTIONS,
        });
        // Must come before the line-up is tried. Should that fail, the mark is what tells the next
        // try to skip this block.
        mark({ stored: 'plan' });
      }
      if (eventId) {
        const isSaved = await saveUnlessOvertaken({
          seen: shown.seen,
          save: known => teamEventsService.saveLineup(eventId, lineup, { user: profile }, known),
          load(newer) {
            // Someone else's newer line-up takes the place of the board, with 'all' because there
            // is nothing of it left to store.
            boardDraft.replace(kept, { ...compositionOfMatch({ id: eventId, lineup: newer }, members), stored: 'all' });
            onHydratePlan(undefined);
          },
        });
        // Overtaken: the line-up wasn't saved, so it is neither marked as stored nor announced.
        if (!isSaved) return;
      }
      // The saved line-up becomes the one last seen, so a further save is compared with it and not
      // with the one before.
      mark({ stored: 'all', seen: lineup });
      // The opened plan is let go, or it would go on seeding the board in place of the match's
      // line-up.
      onHydratePlan(undefined);
      showDone('Tactique IA', `${t('smartTactics.saved')}${eventId ? ' · composition liée au match' : ''}`);
      if (eventId)
        await bestEffort('[tactics] reload the line-up', async () => {
          // Comes after the success notice, since the save is complete whatever becomes of this
          // reload. The draft is dropped after the refresh, when the seed can be built from the
          // events read again.
          await teamEventsReading(profile.uid, clubId).refresh();
          // From here on the board shows the match's own line-up, which others may change too.
          if (eventId === target?.id) boardDraft.replace(kept, undefined);
        });
    });

  // The seed key names the plan and the target match, for example "none|none" for an empty pitch.
  // It doesn't change with edits of the draft.
  return {
    shown,
    change,
    matches,
    preparation,
    seedKey: `${hydratePlan?.id ?? 'none'}|${target?.id ?? 'none'}`,
    runAiCompose,
    isComposing,
    save,
    isSaving: isRowBusy('save'),
  };
}
