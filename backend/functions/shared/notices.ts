import type { Backend } from '../../server/index.ts';

interface Notice {
  title: string;
  body: string;
  event_id?: string;
  club_id?: string;
  player_uid?: string;
  /** What a phone opens when the notice is tapped. */
  data: { type: string; [target: string]: string };
  /** Phones of a minor's guardians get it as well. */
  guardians?: 'too';
}

/** Everyone gets the notice in their inbox inside the application, and as a push message for whatever delivers those. */
export function notify({ records, now }: Backend, recipients: string[], notice: Notice): void {
  const { title, body, data, guardians } = notice;
  const created_at = now();
  for (const recipient_uid of new Set(recipients)) {
    records.add('staff_notifications', {
      recipient_uid,
      type: 'generic',
      title,
      body,
      event_id: notice.event_id || null,
      club_id: notice.club_id || null,
      player_uid: notice.player_uid || null,
      read_at: null,
      created_at,
    });
    records.add('push_outbox', {
      recipient_uid,
      ...(guardians && { guardians }),
      title: title.slice(0, 80),
      body: body.slice(0, 180),
      data,
      created_at,
    });
  }
}
