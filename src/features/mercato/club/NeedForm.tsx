/*
 * Collects what a team lacks and hands it over as a draft, for a new need or a corrected one.
 * Fields start from the given need or from defaults and then live in local state. Team, category
 * and count are derived from that state on each render, so the checks and the draft use the same
 * values. Publishing stops at invalid input; saving, and closing the form, are left to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { parseCount } from '@/core/parse';
import {
  ROSTER_POSITION_LABELS,
  ROSTER_URGENCY_LABELS,
  type RosterNeed,
  type RosterNeedScope,
  type RosterPosition,
  type RosterUrgency,
} from '@/core/records/rosterBoard';
import type { Team } from '@/core/records/team';
import { FOOTBALL_ROSTER_CATEGORIES } from '@/core/spaces/footballCategories';
import { Choices, namedAsTheyAre, type Option, optionsOf } from '@/design/Choices';
import { Field, FieldLabel } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { spacing } from '@/design/tokens';
import type { RosterNeedDraft } from '@/services/recruitment/clubRosterBoardService';

const POSITIONS = optionsOf(ROSTER_POSITION_LABELS);
const URGENCIES = optionsOf(ROSTER_URGENCY_LABELS);
/**
 * The scope also decides which tab the panel opens after publishing.
 */
const SCOPES: readonly Option<RosterNeedScope>[] = [
  { id: 'internal', label: 'Vivier club d’abord' },
  { id: 'external', label: 'Publier hors club' },
];

/**
 * Club and author are left out because the form doesn't ask for them; the receiver of the draft
 * has to add them.
 */
type Draft = Omit<RosterNeedDraft, 'club_id' | 'created_by_uid' | 'created_by_name'>;

interface Props {
  teams: readonly Team[];
  defaultTeamId?: string;
  /** Names the team of a club that has none yet. */
  authorUid: string;
  isBusy: boolean;
  onPublish: (draft: Draft) => void;
  /** To correct, in place of a new one. */
  need?: RosterNeed;
}

/** Which player a team lacks. */
export function NeedForm({ teams, defaultTeamId, authorUid, isBusy, onPublish, need }: Props) {
  // This and the fields below read the need once, on mount. A different need passed to a mounted
  // form wouldn't change them, so the form has to be mounted anew for each correction.
  const [teamId, setTeamId] = useState(need?.team_id ?? defaultTeamId);
  const [teamName, setTeamName] = useState(need?.team_label ?? '');
  // Undefined means that nobody has chosen a category, and the team's own one is followed.
  const [ownCategory, setCategory] = useState(need?.category);
  const [position, setPosition] = useState<RosterPosition>(need?.position ?? 'defender');
  const [urgency, setUrgency] = useState<RosterUrgency>(need?.urgency ?? 'medium');
  const [scope, setScope] = useState<RosterNeedScope>(need?.scope ?? 'internal');
  // Edited as one line of text: the list is joined with commas here and split again in publish.
  const [qualities, setQualities] = useState(need?.qualities?.join(', ') ?? '');
  const [notes, setNotes] = useState(need?.profile_notes ?? '');
  // Kept as text, so the field can be empty or half typed; the number is parsed below.
  const [count, setCount] = useState(String(need?.players_needed ?? 1));

  // An id that matches no team, or none at all, falls back to the first one. The result is
  // undefined only for a club without teams, and the form then asks for a team name.
  const team = teams.find(({ id }) => id === teamId) ?? teams[0];
  const team_label = team ? team.name : teamName.trim();
  // An own choice comes first, then the team's category, then 'U15'. With a team in 'U17' and no
  // choice this gives 'U17'; without any team it gives 'U15'.
  const category = ownCategory ?? team?.category ?? 'U15';
  const players_needed = parseCount(count);
  // The team error can appear when the typed name is blank. For the count, a parsed 0 is refused
  // like text that gives no number.
  const errors = useFieldErrors({
    team: team_label ? undefined : 'Sélectionnez une équipe.',
    count: players_needed ? undefined : 'Indiquez un nombre de joueurs, par exemple 1.',
  });

  function publish() {
    // The second test repeats the count rule for the compiler, which can't tell from check() that
    // the number is defined.
    if (!errors.check() || !players_needed) return;
    // Without a team, the id is built from the author's uid, so the same author gets the same id
    // each time. Notes of blanks become undefined, and empty qualities are dropped: "rapide, ,
    // gaucher" gives two entries, and an empty field gives an empty list.
    onPublish({
      team_id: team?.id ?? `team-${authorUid}`,
      team_label,
      category,
      position,
      urgency,
      scope,
      players_needed,
      profile_notes: notes.trim() || undefined,
      qualities: qualities
        .split(',')
        .map(quality => quality.trim())
        .filter(Boolean),
    });
  }
  // Drops the chosen category, so the new team's own one applies. Choosing 'U15' and then a team
  // in 'U17' ends in 'U17'; a category chosen after the team stays.
  function chooseTeam(id: string) {
    setTeamId(id);
    setCategory(undefined);
  }
  return (
    <KorvelSurface variant="module" style={styles.form}>
      {team ? (
        <Labelled
          label="Équipe qui a besoin d’un joueur"
          options={teams.map(({ id, name }) => ({ id, label: name }))}
          chosen={team.id}
          onChoose={chooseTeam}
        />
      ) : (
        <Field label="Nom d’équipe" value={teamName} onChangeText={setTeamName} {...errors.at('team')} />
      )}
      <Labelled
        label="Catégorie"
        options={namedAsTheyAre(FOOTBALL_ROSTER_CATEGORIES)}
        chosen={category}
        onChoose={setCategory}
      />
      <Labelled label="Poste manquant" options={POSITIONS} chosen={position} onChoose={setPosition} />
      <Labelled label="Urgence" options={URGENCIES} chosen={urgency} onChoose={setUrgency} />
      <Field label="Qualités recherchées (séparées par des virgules)" value={qualities} onChangeText={setQualities} />
      <Field label="Contexte (blessure, départ…)" value={notes} onChangeText={setNotes} />
      <Field label="Nombre de joueurs" kind="count" value={count} onChangeText={setCount} {...errors.at('count')} />
      <Labelled label="Où chercher" options={SCOPES} chosen={scope} onChoose={setScope} />
      <KorvelButton label={need ? 'Enregistrer' : 'Publier le besoin'} loading={isBusy} onPress={publish} />
    </KorvelSurface>
  );
}

/**
 * Id ties the options, the chosen value and the callback to one set of values, so a list of
 * urgencies can't be paired with the setter for positions.
 */
interface LabelledProps<Id extends string> {
  label: string;
  options: readonly Option<Id>[];
  chosen: Id;
  onChoose: (id: Id) => void;
}

/**
 * The label is used twice, as the visible text and as the name of the group of choices.
 */
const Labelled = <Id extends string>({ label, ...choices }: LabelledProps<Id>) => (
  <View>
    <FieldLabel>{label}</FieldLabel>
    <Choices name={label} {...choices} />
  </View>
);

const styles = StyleSheet.create({ form: { gap: spacing.md, padding: spacing.lg } });
