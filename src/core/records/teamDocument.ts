/** A document of `team_documents`: a file that a club's staff share with the team. */
import { dateOrOldest, optionalText, type Stored, toText } from './read';

export interface TeamDocument {
  id: string;
  club_id: string;
  team_id?: string;
  title: string;
  /** "other" for whatever the application uploads. */
  kind: string;
  storage_path: string;
  download_url?: string;
  mime_type?: string;
  uploaded_by: string;
  uploaded_by_name: string;
  created_at: Date;
  updated_at: Date;
}

export const teamDocumentFromFirestore = (id: string, data: Stored): TeamDocument => ({
  id,
  club_id: toText(data.club_id),
  team_id: optionalText(data.team_id),
  title: toText(data.title),
  kind: toText(data.kind, 'other'),
  storage_path: toText(data.storage_path),
  download_url: optionalText(data.download_url),
  mime_type: optionalText(data.mime_type),
  uploaded_by: toText(data.uploaded_by),
  uploaded_by_name: toText(data.uploaded_by_name),
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});
