/** What clubs look for and who applies: `recruitment_posts`, `recruitment_applications`, `platform_stats`. */
import type { GeoPoint } from '../geo';
import type { AppSpace } from '../lines/appSpaces';
import { type ApplicationStatus, type ClubApplicationStage, legacyStatusToPipelineStage } from './applicationPipeline';
import {
  anyOf,
  optionalDate,
  optionalListOf,
  optionalText,
  type Stored,
  textOnly,
  toDate,
  toGeoPoint,
  toNumber,
  toText,
} from './read';

/**
 * Not checked when read: a missing status counts as "OPEN", while an unknown word is passed on as
 * it is.
 */
export type RecruitmentPostStatus = 'OPEN' | 'CLOSED';

export interface RecruitmentPost {
  id: string;
  author_uid?: string;
  club_id: string;
  club_name: string;
  title: string;
  position: string;
  category: string;
  level: string;
  city: string;
  /**
   * Present only when both coordinates are stored as numbers; half a position gives undefined.
   */
  location?: GeoPoint;
  description: string;
  created_at: Date;
  status: RecruitmentPostStatus;
  /** The audience that the post is meant for. */
  target_space?: AppSpace;
}

export interface SharedDocument {
  id: string;
  label: string;
  url: string;
  uploaded_by: string;
  created_at: Date;
  /** "other" as a rule; "medical" is never shared. */
  kind?: string;
}

export interface RecruitmentApplication {
  id: string;
  post_id: string;
  post_author_uid?: string;
  /** The post's, for the club's board. */
  club_id?: string;
  player_uid: string;
  player_name?: string;
  cover_letter: string;
  cv_pdf_url: string;
  created_at: Date;
  updated_at?: Date;
  /**
   * Also the source of the stage when the document has none, so the two can differ once a stage is
   * stored.
   */
  status: ApplicationStatus;
  pipeline_stage: ClubApplicationStage;
  /** "normal" when the player applies. */
  priority?: string;
  club_notes?: string;
  trial_date?: Date;
  trial_place?: string;
  rejection_reason?: string;
  /**
   * Undefined when the document holds no list, but empty when it holds one without a usable entry.
   */
  shared_documents?: SharedDocument[];
}

export const recruitmentPostFromFirestore = (id: string, data: Stored): RecruitmentPost => ({
  id,
  author_uid: textOnly(data.author_uid),
  club_id: toText(data.club_id),
  club_name: toText(data.club_name),
  title: toText(data.title),
  position: toText(data.position),
  category: toText(data.category),
  level: toText(data.level),
  city: toText(data.city),
  location: toGeoPoint(data.location),
  description: toText(data.description),
  created_at: toDate(data.created_at),
  status: anyOf<RecruitmentPostStatus>(data.status) ?? 'OPEN',
  target_space: anyOf<AppSpace>(data.target_space),
});

/**
 * Returns a list of one or none, so that the caller's flat() removes the documents that can't be
 * opened or identified. An entry with the id 7 and a url is kept under "7"; one with an empty url
 * disappears. The inner optionalDate makes a stored 0 count as missing, so it reads as the current
 * time and not as 1970.
 */
function mapSharedDocument(document: Stored): SharedDocument[] {
  const id = optionalText(document.id);
  const url = optionalText(document.url);
  if (!id || !url) return [];
  return [
    {
      id,
      label: toText(document.label, 'Document'),
      url,
      uploaded_by: toText(document.uploaded_by),
      created_at: toDate(optionalDate(document.created_at)),
      kind: textOnly(document.kind),
    },
  ];
}

/**
 * The status is settled before the record is built because the stage may be derived from it. A
 * stored stage wins, even an unknown word or an empty text; only when it isn't text does
 * legacyStatusToPipelineStage supply one. With neither field stored, the stage is the one that
 * belongs to "PENDING".
 */
export function applicationFromFirestore(id: string, data: Stored): RecruitmentApplication {
  const status = anyOf<ApplicationStatus>(data.status) ?? 'PENDING';
  return {
    id,
    post_id: toText(data.post_id),
    post_author_uid: textOnly(data.post_author_uid),
    club_id: textOnly(data.club_id),
    player_uid: toText(data.player_uid),
    player_name: textOnly(data.player_name),
    cover_letter: toText(data.cover_letter),
    cv_pdf_url: toText(data.cv_pdf_url),
    created_at: toDate(data.created_at),
    updated_at: optionalDate(data.updated_at),
    status,
    pipeline_stage: anyOf<ClubApplicationStage>(data.pipeline_stage) ?? legacyStatusToPipelineStage(status),
    priority: textOnly(data.priority),
    club_notes: textOnly(data.club_notes),
    trial_date: optionalDate(data.trial_date),
    trial_place: optionalText(data.trial_place),
    rejection_reason: textOnly(data.rejection_reason),
    shared_documents: optionalListOf(data.shared_documents, mapSharedDocument)?.flat(),
  };
}

/** The platform's public counts. */
export interface RecruitmentStats {
  /** Active accounts of each role. */
  players: number;
  coaches: number;
  agents: number;
  clubs: number;
  recruitment_posts_open: number;
}

/**
 * The `|| 0` catches the NaN that toNumber gives for unreadable text: "12" reads as 12, "abc" and
 * a missing count as 0. Negative numbers pass.
 */
const toCount = (value: unknown) => toNumber(value) || 0;

export const recruitmentStatsFromFirestore = (data: Stored): RecruitmentStats => ({
  players: toCount(data.players),
  coaches: toCount(data.coaches),
  agents: toCount(data.agents),
  clubs: toCount(data.clubs),
  recruitment_posts_open: toCount(data.recruitment_posts_open),
});
