/*
 * Keeps the announcements of one club together with the draft of a new one. The list is read again
 * after a successful publish or delete, so it shows what the service holds instead of being
 * patched locally. Both commands share one runner, which tells them apart by row: 'new' for the
 * draft, the announcement's id for a deletion.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { ClubAnnouncement } from '@/core/records/clubAnnouncement';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { confirm, showMessage } from '@/platform/dialog';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';

/**
 * Stands outside the hook so that useLatest is given the same function on every render.
 */
const listOf = (clubId: string) => clubAnnouncementsService.listByClub(clubId);

export function useClubAnnouncements({ uid, display_name }: User, clubId: string) {
  const announcements = useLatest(listOf, clubId);
  useReloadOnReturn(announcements);
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  const { run, isRowBusy } = useCommand();

  async function publish(): Promise<void> {
    // Whitespace alone counts as empty, so a title of two spaces stops here. The texts themselves
    // are sent untrimmed.
    if (!title.trim() || !body.trim()) return showMessage('Champs requis', 'Titre et contenu obligatoires.');
    return run({ row: 'new', fallback: 'Publication impossible.' }, async () => {
      await clubAnnouncementsService.create({
        club_id: clubId,
        author_uid: uid,
        author_name: display_name,
        title,
        body,
      });
      // The draft is emptied only after `create` has resolved. If it rejects, the typed text stays
      // for another try.
      setTitle('');
      setBody('');
      // Not awaited, so the notice doesn't wait for the list to be read.
      void announcements.reload();
      showDone('Publié', 'Annonce visible par tous les membres du club.');
    });
  }

  const remove = (announcement: ClubAnnouncement) =>
    run({ row: announcement.id, fallback: 'Suppression impossible.' }, async () => {
      const isSure = await confirm({
        title: 'Supprimer',
        message: `Retirer « ${announcement.title} » ?`,
        confirm: 'Supprimer',
        destructive: true,
      });
      // A cancelled question ends the command before anything is deleted or read again.
      if (!isSure) return;
      await clubAnnouncementsService.delete(announcement.id);
      await announcements.reload();
    });

  return {
    announcements,
    draft: { title, setTitle, body, setBody, publish, isPublishing: isRowBusy('new') },
    remove,
    isRemoving: isRowBusy,
  };
}

export type AnnouncementDraft = ReturnType<typeof useClubAnnouncements>['draft'];
