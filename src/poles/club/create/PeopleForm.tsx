/*
 * Lets the staff search for registered people and act on a result, with an optional team chosen
 * beforehand. The state and the commands live in `usePeopleForm`; this component draws them and
 * picks the wording for a coach or a player. Typing only changes the text, and a search starts
 * from the button or the keyboard's submit key. Once a search has returned, even with nobody
 * found, the form also offers a link for people who aren't registered.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { FieldScroll } from '@/design/page/PageScroll';
import { ScreenHeader } from '@/design/ScreenHeader';
import { useOutsiderInvitation } from '@/features/clubs/useOutsiderInvitation';
import { ClubAvatar } from '@/kits/club/components/ClubAvatar';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceElevated } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { CLUB_CREATE_TITLES } from './clubCreateTitles';
import { TeamChips } from './TeamChips';
import { type PeopleAction, usePeopleForm } from './usePeopleForm';

interface Props {
  action: PeopleAction;
  /**
   * Leaves without a result, from the back button or "Annuler".
   */
  onClose: () => void;
  /**
   * Called by the hook after an invitation or addition has succeeded; a failed one leaves the form
   * open.
   */
  onDone: () => void;
}

/** Looks for somebody by name, for the club's squad or its staff. */
export function PeopleForm({ action, onClose, onDone }: Props) {
  const styles = stylesOf(useClubTokens());
  const form = usePeopleForm(action, onDone);
  // Changes the wording only; 'invite_member' is worded like 'player', and the hook treats these
  // two alike as well.
  const isCoach = action === 'coach';
  // `results` has three states: undefined shows nothing below the search, an empty array shows the
  // "Aucun…" message, and a filled one shows a row per person. In a row, `busy` marks the person
  // being invited while `disabled` blocks every row as long as any command runs. The caption drops
  // missing parts before joining, so a person with only a city gets no stray "·".
  return (
    <>
      <ScreenHeader centered title={CLUB_CREATE_TITLES[action]} onBack={onClose} />
      <FieldScroll contentContainerStyle={formStyles.content}>
        <ClubText variant="caption" muted style={formStyles.caption}>
          Cherchez une personne inscrite sur Korvel
        </ClubText>
        {form.teams.length > 0 && (
          <TeamChips label="Équipe (optionnel)" teams={form.teams} chosen={form.teamId} onChoose={form.chooseTeam} />
        )}
        <Field
          autoFocus
          kind="search"
          icon="search"
          label="Rechercher"
          placeholder={isCoach ? 'Nom du coach' : 'Nom du joueur'}
          value={form.text}
          onChangeText={form.setText}
          onSubmitEditing={form.search}
        />
        <ClubButton label="Chercher" icon="search" busy={form.isSearching} onPress={form.search} />
        {form.results?.length === 0 && (
          <ClubText muted role="status">
            {`Aucun ${isCoach ? 'coach' : 'joueur'} de ce nom sur Korvel.`}
          </ClubText>
        )}
        {form.results?.map(person => (
          <View key={person.uid} role="group" aria-label={person.display_name} style={styles.row}>
            <ClubAvatar label={person.display_name} uri={person.avatar_url} />
            <View style={styles.texts}>
              <ClubText style={styles.name}>{person.display_name}</ClubText>
              <ClubText variant="caption" muted numberOfLines={1}>
                {[person.profile.position ?? person.profile.job_title, person.city].filter(Boolean).join(' · ')}
              </ClubText>
            </View>
            <ClubButton
              variant="secondary"
              label="Inviter"
              busy={form.isInviting(person.uid)}
              disabled={form.isBusy}
              onPress={() => form.invite(person)}
            />
          </View>
        ))}
        {form.results && <Outsider clubId={form.clubId} />}
        <ClubButton variant="ghost" label="Annuler" onPress={onClose} />
      </FieldScroll>
    </>
  );
}

/**
 * Has a busy state of its own, apart from that of the search and the rows. It is mounted only once
 * there are results.
 */
function Outsider({ clubId }: { clubId?: string }) {
  const { send, isBusy } = useOutsiderInvitation(clubId);
  return (
    <>
      <ClubText variant="caption" muted>
        Pas encore sur Korvel ? Envoyez une invitation au nom du club.
      </ClubText>
      <ClubButton variant="secondary" icon="share" label="Partager un lien d’invitation" busy={isBusy} onPress={send} />
    </>
  );
}

const formStyles = StyleSheet.create({
  content: { gap: clubSpace.md, padding: clubSpace.lg, paddingTop: 0 },
  caption: { textAlign: 'center' },
});

/**
 * Kept apart from `formStyles` because the row's surface depends on the theme's tokens.
 */
const stylesOf = clubStyles(tokens => ({
  row: {
    ...clubSurfaceElevated(tokens),
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    padding: clubSpace.md,
  },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
}));
