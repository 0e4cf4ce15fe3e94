/** What a coach types of a match talk, and whom an instruction reaches. */
import type { MatchTalkBrief } from '@/core/records/matchTalk';
import type { TacticalShareAudience } from '@/core/records/tacticalShare';
import { now } from '@/core/time';

export interface TalkDraft {
  objective: string;
  /** One point a line. */
  keyPoints: string;
  formation: string;
  opponentNotes: string;
}

export const draftOfTalk = (talk?: MatchTalkBrief): TalkDraft => ({
  objective: talk?.match_objective ?? '',
  keyPoints: talk?.key_points.join('\n') ?? '',
  formation: talk?.formation ?? '',
  opponentNotes: talk?.opponent_notes ?? '',
});

export const talkWith = (talk: MatchTalkBrief, draft: TalkDraft): MatchTalkBrief => ({
  ...talk,
  match_objective: draft.objective.trim() || undefined,
  key_points: draft.keyPoints
    .split('\n')
    .map(point => point.trim())
    .filter(Boolean),
  formation: draft.formation.trim() || undefined,
  opponent_notes: draft.opponentNotes.trim() || undefined,
  clips: talk.clips.filter(clip => clip.analysis_verified),
  updated_at: now(),
});

/** What the whole squad is sent; empty when there is nothing to say. */
export const teamNoteOf = ({ objective, keyPoints }: TalkDraft): string => objective.trim() || keyPoints.trim();

interface Addressed {
  audience: Extract<TacticalShareAudience, 'team' | 'player'>;
  teamUids: readonly string[];
  playerUid?: string;
}

export function recipientsForAudience({ audience, teamUids, playerUid }: Addressed): string[] {
  if (audience === 'team') return [...new Set(teamUids)];
  return playerUid ? [playerUid] : [];
}
