/** A document of `tactical_shares`: one instruction from a coach to players of the club. It never changes. */
import { anyOf, dateOrOldest, optionalText, type Stored, textList, toText } from './read';

/** One player, everybody of the event's team, or a chosen few. */
export type TacticalShareAudience = 'player' | 'team' | 'group';

export interface TacticalShare {
  id: string;
  board_event_id?: string;
  club_id?: string;
  author_uid: string;
  title: string;
  /** The phase of the game, or the topic. */
  phase_label?: string;
  note?: string;
  audience: TacticalShareAudience;
  recipient_uids: string[];
  created_at: Date;
}

export const tacticalShareFromFirestore = (id: string, data: Stored): TacticalShare => ({
  id,
  board_event_id: optionalText(data.board_event_id),
  club_id: optionalText(data.club_id),
  author_uid: toText(data.author_uid),
  title: toText(data.title),
  phase_label: optionalText(data.phase_label),
  note: optionalText(data.note),
  audience: anyOf<TacticalShareAudience>(data.audience) ?? 'player',
  recipient_uids: textList(data.recipient_uids),
  created_at: dateOrOldest(data.created_at),
});
