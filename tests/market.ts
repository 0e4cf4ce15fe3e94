/*
 * Seeds the kit's backend with recruitment posts, applications, internships, sponsor offers and
 * funding goals, one record per call at a path made of the collection and the given id. Where a
 * helper takes `over`, it is spread last, so a test names just the fields it cares about and can
 * replace a default. A post has to be stored before its applications, because they copy the club
 * from it.
 */
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Kit } from './kit';

/** What lets a sponsor of the kit publish: `kit.signIn('sponsor', APPROVED)`. */
export const APPROVED = { sponsor_approved: true };

/**
 * Months count from zero, so `onDay(5)` is 5 March 2026, at midnight local time.
 */
const onDay = (day: number) => new Date(2026, 2, day);

/** An open post of the club "lyon", published on this day of a month. */
export const storePost = (kit: Kit, id: string, over: PlainRecord = {}, day = 1): void =>
  kit.backend.records.set(`recruitment_posts/${id}`, {
    author_uid: 'author',
    club_id: 'lyon',
    status: 'OPEN',
    created_at: onDay(day),
    ...over,
  });

/**
 * The club is looked up once, at this call. If the post isn't stored yet, or names no club,
 * `club_id` becomes null.
 */
export const storeApplication = (kit: Kit, id: string, post_id: string, player_uid: string, day = 1): void =>
  kit.backend.records.set(`recruitment_applications/${id}`, {
    post_id,
    player_uid,
    club_id: kit.backend.records.get(`recruitment_posts/${post_id}`)?.club_id ?? null,
    created_at: onDay(day),
  });

/** An open internship with two places, in July 2026. */
export const storeStage = (kit: Kit, id: string, over: PlainRecord = {}): void =>
  kit.backend.records.set(`stage_offers/${id}`, {
    author_uid: 'author',
    club_id: 'lyon',
    start_date: new Date(2026, 6, 14),
    end_date: new Date(2026, 6, 18),
    spots_total: 2,
    spots_taken: 0,
    status: 'OPEN',
    ...over,
  });

export const storeOffer = (kit: Kit, id: string, sponsor_uid: string, over: PlainRecord = {}, day = 1): void =>
  kit.backend.records.set(`sponsor_offers/${id}`, {
    sponsor_uid,
    city: 'Lyon',
    active: true,
    created_at: onDay(day),
    ...over,
  });

export const storeGoal = (kit: Kit, id: string, raised: number, target: number, club_id = 'lyon', day = 1): void =>
  kit.backend.records.set(`club_funding_goals/${id}`, {
    club_id,
    title: 'Minibus',
    raised_amount_eur: raised,
    target_amount_eur: target,
    created_at: onDay(day),
  });
