/*
 * Lists the profiles the signed-in user has bookmarked and lets them be removed from the row.
 * `useFavoritePeople` supplies the people, the loading state and the toggle; this screen picks a
 * card for each role and adds a scouting score where the viewer may see one. Removal runs as a
 * command on that row, and the list changes through the hook, not through state kept here.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { useThemedScreen } from '@/design/useThemedScreen';
import { PlayerRowCard } from '@/features/directory/players/PlayerRowCard';
import { CoachListCard } from '@/features/directory/staff/CoachListCard';
import { formatCount } from '@/i18n/format';
import { MercatoListFrame } from '../MercatoListFrame';
import { useFavoritePeople } from './useFavoritePeople';

interface Props {
  onBack: () => void;
  onSelectUser: (user: PublicUser) => void;
}

/** How well the player fits the member of staff who has bookmarked them. */
function scoutingOf(player: PublicUser, viewer: User | undefined) {
  // Undefined spreads to nothing in the row, so viewers without the staff shell get a player card
  // with no score props at all.
  if (!isSubScreenShellEnabled(viewer, 'staff')) return undefined;
  const { score, label } = computeOpportunityScore({ player, viewer });
  return { scoutingScore: score, scoutingLabel: label };
}

/** The people whom the signed-in user has bookmarked. */
export function FavoritesListScreen({ onBack, onSelectUser }: Props) {
  const viewer = useSessionProfile();
  const { isWoman } = useThemedScreen();
  // `people` is undefined while unknown, which leaves the subtitle out. An empty array is truthy,
  // so a known but empty list still gets its count.
  const { people, source, toggle } = useFavoritePeople(viewer?.uid);
  const { run } = useCommand();
  // The `false` asks for the bookmark to be off rather than flipped. Keying the command by uid
  // ties the busy state to one person.
  const remove = ({ uid, role }: PublicUser) =>
    run({ row: uid, fallback: 'Favori non retiré.' }, () => toggle(uid, role, false));

  // Both cards take the same base props, and only a player gets the scouting ones. Every other
  // role is drawn with the coach card.
  function rowOf(user: PublicUser) {
    const row = { user, bookmarked: true, onPress: onSelectUser, onBookmark: () => void remove(user) };
    return user.role === 'player' ? (
      <PlayerRowCard {...row} {...scoutingOf(user, viewer)} />
    ) : (
      <CoachListCard {...row} />
    );
  }
  return (
    <MercatoListFrame
      title="Mes favoris"
      subtitle={people && formatCount(people.length, 'profil(s) enregistré(s)')}
      onBack={onBack}
    >
      <List
        source={source}
        rows={people}
        keyOf={({ uid }) => uid}
        renderRow={rowOf}
        empty={
          <ListEmptyPanel
            icon="bookmark"
            title="Aucun favori"
            subtitle={`Ajoutez des ${isWoman ? 'joueuses' : 'joueurs'} ou coachs depuis leurs profils.`}
          />
        }
      />
    </MercatoListFrame>
  );
}
