/** The question that the platform's team asks everybody once a week, and its answers. */
import type { UserRole } from '../roles';
import { now } from '../time';
import { anyOf, mapOf, oneOf, optionalText, type Stored, timestampOnly, toText, trueUnlessFalse } from './read';

export const WEEKLY_REACTIONS = ['like', 'fire', 'clap'] as const;
export type WeeklyReaction = (typeof WEEKLY_REACTIONS)[number];

/** By the uid of whoever reacted. */
export type WeeklyReactions = Readonly<Record<string, WeeklyReaction>>;

export interface WeeklyQuestion {
  /** The key of its week. */
  id: string;
  week_key: string;
  question: string;
  active: boolean;
  author_uid: string;
  author_name: string;
  created_at: Date;
}

export interface WeeklyResponse {
  /** Its author's uid, so that everybody answers once. */
  id: string;
  author_uid: string;
  display_name: string;
  author_role?: UserRole;
  body: string;
  created_at: Date;
  reactions: WeeklyReactions;
}

const momentOf = (value: unknown): Date => timestampOnly(value) ?? now();

export const mapWeeklyQuestion = (id: string, data: Stored): WeeklyQuestion => ({
  id,
  week_key: toText(data.week_key, id),
  question: toText(data.question),
  active: trueUnlessFalse(data.active),
  author_uid: toText(data.author_uid),
  author_name: toText(data.author_name, 'Korvel'),
  created_at: momentOf(data.created_at),
});

export const mapWeeklyResponse = (id: string, data: Stored): WeeklyResponse => ({
  id,
  author_uid: toText(data.author_uid, id),
  display_name: toText(data.display_name),
  author_role: anyOf<UserRole>(optionalText(data.author_role)),
  body: toText(data.body),
  created_at: momentOf(data.created_at),
  reactions: mapOf(data.reactions, reaction => oneOf(reaction, WEEKLY_REACTIONS)),
});
