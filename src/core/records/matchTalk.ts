/** A document of `match_talk_briefs`: what a coach goes through with the squad before one match. */
import {
  dateOrOldest,
  listOf,
  looseFlag,
  numericOnly,
  optionalText,
  type Stored,
  storedMap,
  strictFlag,
  textList,
  toText,
} from './read';

export interface MatchTalkClip {
  id: string;
  sort_order?: number;
  coach_approved: boolean;
  /** Only analysed clips are stored. */
  analysis_verified: boolean;
}

export interface MatchTalkConsigne {
  sort_order: number;
}

export interface MatchTalkBrief {
  /** Begins with "talk_" or "local_" until the talk is stored. */
  id: string;
  event_id: string;
  club_id?: string;
  title: string;
  match_objective?: string;
  key_points: string[];
  formation?: string;
  opponent_notes?: string;
  tactical_phase_ids: string[];
  messages_by_uid: Stored;
  clips: MatchTalkClip[];
  consignes: MatchTalkConsigne[];
  /** Ids of clips in the order in which they are shown. */
  clip_order: string[];
  shared: boolean;
  created_by: string;
  updated_at: Date;
}

export const matchTalkFromFirestore = (id: string, data: Stored): MatchTalkBrief => ({
  id,
  event_id: toText(data.event_id),
  club_id: optionalText(data.club_id),
  title: toText(data.title, 'Causerie match'),
  match_objective: optionalText(data.match_objective),
  key_points: textList(data.key_points),
  formation: optionalText(data.formation),
  opponent_notes: optionalText(data.opponent_notes),
  tactical_phase_ids: textList(data.tactical_phase_ids),
  messages_by_uid: storedMap<Stored>(data.messages_by_uid) ?? {},
  // Their other fields are kept: a save writes the whole list back.
  clips: listOf(data.clips, clip => ({
    ...clip,
    id: toText(clip.id),
    sort_order: numericOnly(clip.sort_order),
    coach_approved: strictFlag(clip.coach_approved),
    analysis_verified: strictFlag(clip.analysis_verified),
  })),
  consignes: listOf(data.consignes, consigne => ({ ...consigne, sort_order: numericOnly(consigne.sort_order) ?? 0 })),
  clip_order: textList(data.clip_order),
  shared: looseFlag(data.shared),
  created_by: toText(data.created_by),
  updated_at: dateOrOldest(data.updated_at),
});
