/** An appointment with a physiotherapist, a role that is closed. No screen uses this yet. */
import { keptText, optionalDate, type Stored, textOnly, toDate, toNumber, toText } from './read';

export interface MedicalAppointment {
  id: string;
  physio_uid: string;
  physio_name: string;
  patient_uid: string;
  patient_name: string;
  specialty?: string;
  start_at: Date;
  end_at: Date;
  duration_min: number;
  /**
   * A plain string and not a union: any stored text may appear here, so code that compares it
   * needs a branch for unknown values.
   */
  status: string;
  consultation_type?: string;
  meeting_link?: string;
  visio_provider?: string;
  /** The booking's id at the outside booking service. */
  cal_booking_uid?: string;
  motif?: string;
  location_label?: string;
  notes?: string;
  created_at: Date;
  updated_at?: Date;
}

/**
 * `duration_min` is read on its own and not worked out from the two times: an appointment from
 * 10:00 to 10:45 without a stored duration gets 30, not 45. The start, end and creation dates go
 * through `toDate` and are typed as present, whereas `updated_at` may be undefined. A missing
 * status becomes "pending".
 */
export const medicalAppointmentFromFirestore = (id: string, data: Stored): MedicalAppointment => ({
  id,
  physio_uid: toText(data.physio_uid),
  physio_name: toText(data.physio_name),
  patient_uid: toText(data.patient_uid),
  patient_name: toText(data.patient_name),
  specialty: keptText(data.specialty),
  start_at: toDate(data.start_at),
  end_at: toDate(data.end_at),
  duration_min: toNumber(data.duration_min, 30),
  status: textOnly(data.status) ?? 'pending',
  consultation_type: textOnly(data.consultation_type),
  meeting_link: keptText(data.meeting_link),
  visio_provider: textOnly(data.visio_provider),
  cal_booking_uid: keptText(data.cal_booking_uid),
  motif: keptText(data.motif),
  location_label: keptText(data.location_label),
  notes: keptText(data.notes),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
