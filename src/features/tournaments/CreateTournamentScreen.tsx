/*
 * Shows the form for a new tournament and publishes what it holds. The inputs edit one object of
 * raw texts, from which the problems are worked out again on each render. Publishing first asks
 * for a title and a city, then runs the field checks, and only then turns the texts into a draft
 * for the service. The id that the service returns goes to the parent, which decides where to go
 * next.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { Field, type FieldProps } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { showMessage } from '@/platform/dialog';
import { tournamentsService } from '@/services/tournaments/tournamentsService';
import { draftOf, firstTexts, problemsOf, type TournamentTexts } from './tournamentDraft';

interface Props {
  profile: User;
  onBack: () => void;
  onCreated: (tournamentId: string) => void;
}

export function CreateTournamentScreen({ profile, onBack, onCreated }: Props) {
  const { t } = useTranslation();
  // Passed as a function so that the first texts are built once, on mount. A later change of the
  // profile's city doesn't overwrite what was typed.
  const [texts, setTexts] = useState(() => firstTexts(profile.city));
  const errors = useFieldErrors(problemsOf(texts));
  const { run, isBusy } = useCommand();

  async function publish(): Promise<void> {
    // A title or city made of spaces counts as missing. This test comes before the field checks
    // and ends the attempt with a dialog.
    if (!texts.title.trim() || !texts.city.trim())
      return showMessage(t('tournament.alert.required.title'), t('tournament.alert.required.body'));
    if (!errors.check()) return;
    // `onCreated` is called inside the command, after the service has answered with an id. If the
    // creation throws, the parent isn't called.
    await run(t('tournament.alert.createFailed'), async () =>
      onCreated(await tournamentsService.create(draftOf(texts, profile))),
    );
  }

  // A plain function rather than a component: a component type declared in here would be new on
  // each render, and React would remount its input while the user types. `more` is spread last, so
  // a caller can override any prop set before it. The update starts from the previous texts, so
  // two quick changes to different fields both survive.
  const field = (name: keyof TournamentTexts, more?: Partial<FieldProps>) => (
    <Field
      label={t(`tournament.field.${name}`)}
      value={texts[name]}
      onChangeText={text => setTexts(before => ({ ...before, [name]: text }))}
      {...errors.at(name)}
      {...more}
    />
  );
  return (
    <Page
      label={t('tournament.create.label')}
      title={t('tournament.create.title')}
      subtitle={t('tournament.create.subtitle')}
      onBack={onBack}
      contentStyle={styles.form}
    >
      {field('title', { placeholder: 'Open Foot Paris' })}
      {field('city')}
      <View style={styles.row}>
        <View style={styles.cell}>{field('date', { kind: 'date', placeholder: 'JJ/MM/AAAA' })}</View>
        <View style={styles.cell}>{field('time', { kind: 'time' })}</View>
      </View>
      {field('description', { multiline: true })}
      <View style={styles.row}>
        <View style={styles.cell}>{field('maxTeams', { kind: 'count' })}</View>
        <View style={styles.cell}>{field('fee', { kind: 'amount' })}</View>
      </View>
      {field('categories', { placeholder: 'U17, Loisir' })}
      <KorvelButton label={t('tournament.create.publish')} loading={isBusy} onPress={publish} />
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.md },
  cell: { flex: 1 },
});
