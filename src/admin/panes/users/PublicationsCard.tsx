/*
 * Shows what a user has published, a few of each kind at first, and lets an operator take an item
 * down. The number asked for is state, and raising it reads a longer list in place of the short
 * one. A removal is confirmed through the `command` of the editor, and the list is read again
 * after it.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import type { User } from '@/core/records/user';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatDate } from '@/i18n/format';
import { AdminButton } from '../../kit/AdminButton';
import { AdminText } from '../../kit/AdminText';
import { ADMIN_TOKENS } from '../../kit/adminTokens';
import { RecordLine } from '../../kit/RecordLine';
import { RevealCard } from '../../kit/RevealCard';
import { adminService } from '../../service/adminService';
import type { Publication } from '../../service/publications';
import type { RecordCommand } from './useReview';

/** Of each kind. */
const FIRST = 5;

interface Props {
  user: User;
  isBusy: boolean;
  command: RecordCommand;
}

function Publications({ user, isBusy, command }: Props) {
  // Each press on "Voir les plus anciennes" multiplies this by four: 5, 20, 80. The button shows
  // while the list has at least `size` items. With 4 items at size 5 no kind can have reached its
  // limit, so nothing older is left to ask for.
  const [size, setSize] = useState(FIRST);
  // `size` is an input of the reading, so changing it is enough to fetch again. Items already
  // shown are fetched once more with the older ones.
  const source = useLatest(adminService.listPublications, user.uid, size);
  const publications = loadedValue(source);

  // The question names the kind and the title, or the text for a publication without a title.
  const remove = (publication: Publication) =>
    command(
      {
        title: 'Retirer cette publication ?',
        body: `${publication.kind} · ${publication.title || publication.text}\nElle disparaît pour tout le monde, pour toujours.`,
        destructive: true,
        done: 'Publication retirée',
      },
      async () => {
        // The reload must wait for the removal, or it could bring the item back into the list.
        await adminService.removePublication(publication);
        await source.reload();
      },
    );

  return (
    <>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <ActivityIndicator aria-label="Chargement" color={ADMIN_TOKENS.muted} />}
      {publications?.length === 0 && <AdminText muted>Rien de publié.</AdminText>}
      {publications?.map(publication => {
        // The key starts with the kind, so equal ids in two kinds don't clash. Where there is a
        // `weekKey`, it is used before the id.
        const { id, kind, title, text, date, weekKey } = publication;
        return (
          <RecordLine
            key={`${kind} ${weekKey ?? id}`}
            above={`${kind} · ${formatDate(date, 'numeric')}`}
            title={title}
            text={text}
          >
            <AdminButton
              variant="danger"
              label="Retirer"
              accessibilityLabel={`Retirer : ${title || text}`}
              disabled={isBusy}
              onPress={() => remove(publication)}
            />
          </RecordLine>
        );
      })}
      {publications && publications.length >= size && (
        <AdminButton variant="ghost" label="Voir les plus anciennes" onPress={() => setSize(4 * size)} />
      )}
    </>
  );
}

export const PublicationsCard = (props: Props) => (
  <RevealCard title="Publications" label="Voir les publications">
    <Publications {...props} />
  </RevealCard>
);
