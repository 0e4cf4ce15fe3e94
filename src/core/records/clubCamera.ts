/** A document of `club_cameras`: a camera, phone or tablet that a club films with. */
import {
  anyOf,
  optionalDate,
  optionalNumber,
  optionalText,
  optionalTextList,
  type Stored,
  toDate,
  toNumber,
  toText,
} from './read';

/** Other makers may be stored by a newer version. */
export type CameraVendor =
  'smartphone' | 'tablet' | 'veo' | 'xbotgo' | 'trace' | 'pixellot' | 'spiideo' | 'generic' | (string & {});

export type CameraStatus = 'connected' | 'disconnected' | 'pending' | 'error';

export interface ClubCamera {
  id: string;
  club_id: string;
  vendor: CameraVendor;
  /** The maker's name when the camera was declared. */
  brand_label: string;
  model: string;
  display_name?: string;
  status: CameraStatus;
  /** The team that it films most. */
  team_id?: string;
  team_label?: string;
  /** All the teams that it films, in the order of their labels. */
  team_ids?: string[];
  team_labels?: string[];
  last_match_title?: string;
  last_match_at?: Date;
  storage_used_mb: number;
  storage_quota_mb?: number;
  sync_status: string;
  battery_pct?: number;
  connection_label?: string;
  last_sync_at?: Date;
  external_device_id?: string;
  created_by_uid: string;
  created_at: Date;
  updated_at?: Date;
}

export const cameraFromDoc = (id: string, data: Stored): ClubCamera => ({
  id,
  club_id: toText(data.club_id),
  vendor: anyOf<CameraVendor>(data.vendor) ?? 'generic',
  brand_label: toText(data.brand_label),
  model: toText(data.model),
  display_name: optionalText(data.display_name),
  status: anyOf<CameraStatus>(data.status) ?? 'disconnected',
  team_id: optionalText(data.team_id),
  team_label: optionalText(data.team_label),
  team_ids: optionalTextList(data.team_ids),
  team_labels: optionalTextList(data.team_labels),
  last_match_title: optionalText(data.last_match_title),
  last_match_at: optionalDate(data.last_match_at),
  storage_used_mb: toNumber(data.storage_used_mb),
  storage_quota_mb: optionalNumber(data.storage_quota_mb),
  sync_status: toText(data.sync_status, 'idle'),
  battery_pct: optionalNumber(data.battery_pct),
  connection_label: optionalText(data.connection_label),
  last_sync_at: optionalDate(data.last_sync_at),
  external_device_id: optionalText(data.external_device_id),
  created_by_uid: toText(data.created_by_uid),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
