/** What travels with every notification, local or pushed, and tells where a tap on it leads. */

export type NotificationPayloadType =
  | 'convocation'
  | 'event_changed'
  | 'event_called_off'
  | 'club_announcement'
  | 'club_request'
  | 'club_answer'
  | 'club_invitation'
  | 'carpool_ride'
  | 'friendly_answer'
  | 'screen_time_request'
  | 'co_guardian'
  | 'convocation_j1'
  | 'convocation_h2'
  | 'carpool_seat'
  | 'friendly_nearby'
  | 'friendly_invite'
  | 'friendly_counter'
  | 'mercato_alert'
  | 'availability_alert'
  | 'mercato_profile'
  | 'weekly_question'
  | 'sponsor_offer'
  | 'player_activity_analysis'
  | 'coach_session_request'
  | 'player_late'
  | 'parent_pickup_late'
  | 'guardian_minor_invite'
  | 'internal_move'
  | 'stage'
  | 'competition_result'
  | 'message';

export interface NotificationPayload {
  type: NotificationPayloadType;
  eventId?: string;
  /** A chapter of the matchs home, or the hint of a main tab. */
  homeTab?: 'convocations' | 'matches' | 'centre' | 'feed' | 'home';
  hubChapter?: 'apercu' | 'composition' | 'live' | 'effectif';
  matchId?: string;
  playerUid?: string;
  guardianEmail?: string;
  bookingId?: string;
  moveId?: string;
  fixtureId?: string;
  postId?: string;
  threadId?: string;
  clubId?: string;
  membershipId?: string;
  /** A ride without an event. */
  rideId?: string;
  stageRequestId?: string;
  /** The passenger's place in the car's list, which the access rules can't search. */
  seat?: string;
}

/** What a phone shows, and what it opens. */
export interface NoticeMessage {
  title: string;
  body: string;
  data?: NotificationPayload;
}

/** Shown on the device that raises it. */
export interface LocalNotice extends NoticeMessage {
  identifier?: string;
}
