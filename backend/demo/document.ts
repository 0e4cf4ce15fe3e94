/*
 * Types a demo document as its slash-separated path paired with its fields.
 */
import type { PlainRecord } from '../server/documents/records.ts';

export type DemoDocument = [path: string, data: PlainRecord];
