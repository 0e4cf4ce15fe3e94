/** What the coach's tactics work with: cards of a squad, a board, and what is prepared or stored around a match. */
import type { LineupSlot } from './eventMatch';

/** One player on a board: a starter in a place of the pitch, or a substitute. */
export type TacticalSlot = LineupSlot;

export interface TacticalBoard {
  /** Such as "4-3-3": the lines from the defence to the attack. The goalkeeper isn't written. */
  formation: string;
  /** Starters first. */
  slots: TacticalSlot[];
  /** The formation was typed, and isn't digits joined by hyphens. */
  is_custom_formation?: boolean;
}

export type MatchAvailability = 'available' | 'doubtful' | 'out' | 'suspended';

/** A member of the squad, rated for the next match. The scores go from 0 to 100. */
export interface SmartPlayerCardData {
  uid: string;
  display_name: string;
  photo_url?: string;
  /** As the profile says it. */
  position?: string;
  preferred_foot?: string;
  age?: number;
  /** The potential, from 40 to 99. */
  overall: number;
  readiness_pct: number;
  form: number;
  confidence: number;
  availability: MatchAvailability;
  /** The share of the season played. */
  progress: number;
  contract_status?: string;
  badges: string[];
  certifications: string[];
  is_captain?: boolean;
  injured?: boolean;
  suspended?: boolean;
}

export interface OpponentAnalysis {
  strengths: string[];
  weaknesses: string[];
  key_players: string[];
  risk_flags: string[];
  suggested_approach: string;
  formation_guess: string;
  data_confidence: 'low' | 'medium' | 'high';
}

export interface MatchPreparation {
  opponent: OpponentAnalysis;
  formation_recommendation: string;
  /** The goalkeeper first, then line by line. */
  starting_xi_uids: string[];
  tactical_suggestions: string[];
  physical_alerts: string[];
  risk_analysis: string[];
  /** It rests on too little data. */
  fallback: boolean;
  /** "mistral" when the server's assistant has answered. */
  source: 'local' | 'mistral';
  briefing_fr: string;
}

export type TeamInstructions = Record<string, string>;

/** A plan that changes its own instructions copies these first. */
export const DEFAULT_TEAM_INSTRUCTIONS: Readonly<TeamInstructions> = {
  build_up: 'mixed',
  chance_creation: 'possession',
  defensive_line: 'medium',
  pressing: 'balanced',
  width: 'standard',
  tempo: 'balanced',
};

export interface TacticalPlan {
  id: string;
  club_id: string;
  title: string;
  opponent_name?: string;
  event_id?: string;
  board: TacticalBoard;
  instructions: TeamInstructions;
  set_pieces: unknown[];
  strategy_notes?: string;
  opponent_analysis?: OpponentAnalysis;
  created_by: string;
  archived: boolean;
  created_at: Date;
  updated_at: Date;
}

export type MatchReportPhase = 'pre' | 'half' | 'post' | 'debrief';

export interface TacticalMatchReport {
  id: string;
  event_id: string;
  club_id?: string;
  phase: MatchReportPhase;
  title: string;
  summary: string;
  strengths: string[];
  weaknesses: string[];
  adjustments: string[];
  /** Members' ids. */
  key_players: string[];
  risks: string[];
  created_at: Date;
  created_by: string;
  ai_fallback: boolean;
}

export type LiveTagKind = 'goal' | 'shot' | 'save' | 'card' | 'substitution' | 'injury';

/** A moment of a match, tagged while it is played. */
export interface LiveMatchTag {
  id: string;
  event_id: string;
  /** The event's, whose staff read the tag. */
  club_id?: string;
  kind: LiveTagKind;
  minute: number;
  player_uid?: string;
  player_name?: string;
  note?: string;
  clip_id: string;
  created_by: string;
  created_at: Date;
}

export type VideoJobStatus = 'queued' | 'processing' | 'ready' | 'failed';

export interface VideoAnalysisJob {
  id: string;
  club_id?: string;
  event_id?: string;
  uploader_uid: string;
  /** Such as "smartphone" or "tripod". */
  source: string;
  local_uri?: string;
  storage_path?: string;
  status: VideoJobStatus;
  duration_sec?: number;
  highlight_clip_ids: string[];
  cv_ready: boolean;
  processing_note?: string;
  error_message?: string;
  created_at: Date;
  updated_at: Date;
}

export type TrainingBlockKind =
  'warmup' | 'technical' | 'tactical' | 'possession' | 'finishing' | 'small_sided' | 'physical' | 'recovery';

export type TrainingIntensity = 'low' | 'balanced' | 'high';

export interface TrainingBlock {
  kind: TrainingBlockKind;
  title: string;
  duration_min: number;
  focus: string;
  intensity: TrainingIntensity;
}

export interface CollectiveTrainingSession {
  id: string;
  title: string;
  total_duration_min: number;
  blocks: TrainingBlock[];
  /** The data that it rests on, in words. */
  based_on: string[];
  objectives: string[];
  created_at: Date;
}

export type IndividualSkill =
  | 'weak_foot'
  | 'shooting'
  | 'passing'
  | 'dribbling'
  | 'ball_control'
  | 'speed'
  | 'acceleration'
  | 'strength'
  | 'agility'
  | 'heading'
  | 'crossing'
  | 'defensive_positioning'
  | 'decision_making'
  | 'vision'
  | 'explosiveness';

export interface IndividualTrainingPlan {
  id: string;
  player_uid: string;
  focus: IndividualSkill[];
  weekly_sessions: { day: string; title: string; drills: string[]; duration_min: number }[];
  created_at: Date;
  updated_at: Date;
}
