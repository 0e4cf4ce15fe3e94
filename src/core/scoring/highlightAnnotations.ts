/** Notes on moments of a player's highlight video. */
import { round } from '../numbers';
import { randomBase36 } from '../stampedId';
import { now } from '../time';

/**
 * The keys also define the type of the kinds, and the texts stand in for a label that was left
 * blank. A new kind therefore needs only an entry here.
 */
export const HIGHLIGHT_ANNOTATION_KIND_LABELS = {
  strength: 'Point fort',
  weakness: 'Point faible',
  tactical: 'Tactique',
  physical: 'Physique',
  note: 'Note',
};
export type HighlightAnnotationKind = keyof typeof HIGHLIGHT_ANNOTATION_KIND_LABELS;

export interface HighlightAnnotation {
  id: string;
  media_url: string;
  /** Whole seconds from the start. */
  timestamp_sec: number;
  kind: HighlightAnnotationKind;
  label: string;
  note?: string;
  author_uid: string;
  created_at: Date;
}

interface AnnotationInput {
  mediaUrl: string;
  timestampSec: number;
  kind: HighlightAnnotationKind;
  label?: string;
  note?: string;
  authorUid: string;
}

/**
 * The id and the creation date share one reading of the clock. A blank label becomes the name of
 * the kind. A blank note leaves the key out altogether, because spreading an empty string adds
 * nothing, while a filled one is stored trimmed.
 */
export function buildHighlightAnnotation(input: AnnotationInput): HighlightAnnotation {
  const { mediaUrl, timestampSec, kind, label = '', note = '', authorUid } = input;
  const time = now();
  return {
    id: `ann_${time.getTime()}_${randomBase36(6)}`,
    media_url: mediaUrl.trim(),
    timestamp_sec: Math.max(0, round(timestampSec)),
    kind,
    label: label.trim() || HIGHLIGHT_ANNOTATION_KIND_LABELS[kind],
    ...(note.trim() && { note: note.trim() }),
    author_uid: authorUid,
    created_at: time,
  };
}

/** 1:15; an hour is 60:00. */
export function formatAnnotationTimestamp(seconds: number): string {
  // Rounds down, so 75.9 seconds still reads 1:15, and a negative time reads 0:00.
  const whole = Math.max(0, Math.floor(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/**
 * Sorts a copy, so the caller's list keeps its order. Notes on the same second stay in the order
 * they came in.
 */
export const sortAnnotations = (annotations: readonly HighlightAnnotation[]): HighlightAnnotation[] =>
  [...annotations].sort((a, b) => a.timestamp_sec - b.timestamp_sec);

/**
 * Compares addresses exactly, so pass the trimmed form that the notes are stored with.
 */
export const annotationsForMedia = (
  annotations: readonly HighlightAnnotation[],
  mediaUrl: string,
): HighlightAnnotation[] => sortAnnotations(annotations.filter(({ media_url }) => media_url === mediaUrl));
