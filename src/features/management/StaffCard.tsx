/*
 * Lists a club's staff and, for those who may change it, adds removal and a search for new
 * members. The optional list object is the switch: StaffCard shows names and roles without it, and
 * with it adds a remove button to each row and renders NewMember below. Search text, results,
 * chosen role and busy flags all live in that object, so both components read and change the same
 * state.
 */
import { StyleSheet, View } from 'react-native';
import { TEAM_STAFF_ROLE_LABELS, TEAM_STAFF_ROLES, type TeamStaffMember } from '@/core/records/teamStaff';
import { roleLabelOf } from '@/core/roles';
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { Buttons, Card, MiniBtn, Row, TabBtn } from './managementParts';
import type { StaffList } from './useStaffList';

interface Props {
  members: readonly TeamStaffMember[];
  /** Only for those who may change the list. */
  list?: StaffList;
}

/**
 * The right side of a row becomes undefined when list is absent, so the same row serves readers
 * and editors. The button's name includes the member's name because "Retirer" alone would sound
 * identical on every row to a screen reader.
 */
export const StaffCard = ({ members, list }: Props) => (
  <Card title="Staff">
    {members.length === 0 && <KorvelText muted>Aucun membre staff pour le moment.</KorvelText>}
    {members.map(member => (
      <Row
        key={member.id}
        title={member.display_name}
        subtitle={TEAM_STAFF_ROLE_LABELS[member.staff_role]}
        right={
          list && (
            <MiniBtn
              label="Retirer"
              name={`Retirer ${member.display_name} du staff`}
              disabled={list.isRowBusy(member.id)}
              onPress={() => list.remove(member)}
            />
          )
        }
      />
    ))}
    {list && <NewMember list={list} />}
  </Card>
);

/**
 * The role is chosen through setRole and stays in list. The add call passes only the person, so a
 * new caller has to set the role through the same object.
 */
function NewMember({ list }: { list: StaffList }) {
  const { search, setSearch, findPeople, results, role, setRole, add, isRowBusy } = list;
  // The search shares isRowBusy with the rows, under the fixed key 'search' in place of a member
  // id or a person's uid.
  const isSearching = isRowBusy('search');
  // Results that are undefined render nothing, whereas an empty array renders the "no result"
  // text. The optional chaining keeps these two cases apart.
  return (
    <>
      <View role="radiogroup" aria-label="Rôle dans le staff" style={styles.roles}>
        {TEAM_STAFF_ROLES.map(each => (
          <TabBtn key={each} id={each} label={TEAM_STAFF_ROLE_LABELS[each]} active={role} onPress={setRole} />
        ))}
      </View>
      <Field
        hideLabel
        kind="search"
        icon="search"
        label="Nom d’un adulte du club ou d’un coach"
        placeholder="Nom d’un adulte du club ou d’un coach"
        value={search}
        onChangeText={setSearch}
        onSubmitEditing={findPeople}
      />
      <Buttons>
        <MiniBtn label={isSearching ? '…' : 'Chercher'} disabled={isSearching} onPress={findPeople} />
      </Buttons>
      {results?.length === 0 && <KorvelText muted>Aucun résultat sous ce nom.</KorvelText>}
      {results?.map(person => (
        <Row
          key={person.uid}
          title={person.display_name}
          subtitle={[roleLabelOf(person), person.city].filter(Boolean).join(' · ')}
          right={
            <MiniBtn
              label="Ajouter au staff"
              name={`Ajouter ${person.display_name} au staff`}
              disabled={isRowBusy(person.uid)}
              onPress={() => add(person)}
            />
          }
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  roles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
});
