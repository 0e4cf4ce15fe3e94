/*
 * Collects everything a new league needs on one page and founds it with a single press. One state
 * object holds the whole form; inputs merge partial changes into it, and the problems are worked
 * out again from it on each render. Pressing the button first checks those problems, then passes
 * the form, the user and a map of the parts already written to createLeague. The season id that
 * comes back goes to the parent, which decides where to go next.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { isCheckedStaff } from '@/core/roles';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { EventChip } from '@/features/events/components/EventChip';
import { MatchPage } from '@/kits/match/MatchPage';
import type { ScheduleMode } from '@/services/competitions/schedule';
import { createLeague, emptyLeagueForm, type LeagueForm, leagueProblems } from './createLeague';
import { LeagueTeams } from './LeagueTeams';

/**
 * Pairs each schedule mode with its chip label, in the order the chips appear. 'home_away' is also
 * what an empty form starts with, so one chip is chosen from the start.
 */
const MODES: readonly [ScheduleMode, string][] = [
  ['home_away', 'Aller-retour'],
  ['round_robin', 'Simple'],
];

interface Props {
  profile: User;
  onBack: () => void;
  /**
   * Receives the id of the season, not that of the competition founded along with it.
   */
  onCreated: (seasonId: string) => void;
}

/** Founds a league in one go, with its teams and its whole calendar. */
export function CompetitionOrganizeScreen({ profile, onBack, onCreated }: Props) {
  // The function itself is passed, not its result, so React calls it for the first render only and
  // the default date isn't worked out again on each keystroke.
  const [form, setForm] = useState(emptyLeagueForm);
  // The updater form builds on the latest state, so two changes made before a render both survive.
  // The merge is shallow: a change to teams must bring the complete list.
  const set = (changes: Partial<LeagueForm>) => setForm(before => ({ ...before, ...changes }));
  // The names given to errors.at below ('name', 'day', 'time', 'teams') are the keys
  // leagueProblems returns, so both sides have to change together.
  const errors = useFieldErrors(leagueProblems(form));
  const { run, isBusy } = useCommand();
  // Kept in a ref so that the ids of written parts outlast renders and a failed attempt.
  // createLeague keys them by the form's contents, so a second press with an unchanged form
  // resumes, while an edited form matches none of them.
  const founded = useRef(new Map<string, string>());
  const create = () =>
    run('Création impossible', async () => {
      // onCreated waits for the last write: a form with problems writes nothing, and a rejected
      // createLeague leaves the user on this page with the map still filled.
      if (errors.check()) onCreated(await createLeague(form, profile, founded.current));
    });
  return (
    <MatchPage title="Organiser" onBack={onBack}>
      <PageScroll contentContainerStyle={styles.form}>
        <KorvelText muted>Créez une saison, ajoutez les équipes et générez le calendrier.</KorvelText>
        {!isCheckedStaff(profile) && (
          <KorvelText accent>Un championnat se crée avec un compte staff vérifié par Korvel.</KorvelText>
        )}
        <Field
          label="Nom"
          placeholder="Championnat régional U17"
          value={form.name}
          onChangeText={name => set({ name })}
          {...errors.at('name')}
        />
        <Field
          label="Catégorie"
          placeholder="U15, Senior…"
          value={form.category}
          onChangeText={category => set({ category })}
        />
        <Field
          label="Saison"
          placeholder="2026-2027"
          value={form.seasonLabel}
          onChangeText={seasonLabel => set({ seasonLabel })}
        />
        <Field
          label="Première journée (JJ/MM/AAAA)"
          value={form.firstMatchday}
          onChangeText={firstMatchday => set({ firstMatchday })}
          {...errors.at('day')}
        />
        <Field
          label="Coup d’envoi (HH:MM)"
          value={form.kickOff}
          onChangeText={kickOff => set({ kickOff })}
          {...errors.at('time')}
        />
        <KorvelText variant="caption" muted>
          Les journées suivantes se jouent de semaine en semaine, à la même heure.
        </KorvelText>
        <LeagueTeams teams={form.teams} onChange={teams => set({ teams })} {...errors.at('teams')} />
        <View style={styles.modes}>
          {MODES.map(([mode, label]) => (
            <EventChip
              key={mode}
              label={label}
              chosen={mode === form.mode}
              onPress={() => set({ mode })}
              style={styles.mode}
            />
          ))}
        </View>
        <KorvelButton label="Créer & générer le calendrier" loading={isBusy} onPress={create} />
      </PageScroll>
    </MatchPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  modes: { flexDirection: 'row', gap: spacing.sm },
  mode: { flex: 1 },
});
