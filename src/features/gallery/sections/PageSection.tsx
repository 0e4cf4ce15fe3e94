/*
 * Shows page layouts and form fields, from a complete form with a footer action to single fields
 * with an error, a toggle or a button beside them. The form keeps its time in state and links it
 * to the shared error hook; the other fields have fixed props.
 */
import { useState } from 'react';
import { INVALID_TIME, parseTime } from '@/core/parse';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { CentredPage } from '@/design/page/CentredPage';
import { Page } from '@/design/page/Page';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

function SampleForm() {
  // Starts on an impossible clock time, so the form can be checked without typing first.
  const [time, setTime] = useState('99:99');
  // Worked out again on each render from the current text: a falsy parse result gives the message,
  // otherwise undefined. The hook's two ends are used apart, `check` in the page footer and
  // `at('time')` spread onto the field, and the key 'time' has to match in both places. The place
  // field isn't part of this check and keeps its own text through `defaultValue`.
  const errors = useFieldErrors({ time: parseTime(time) ? undefined : INVALID_TIME });
  return (
    <Page title="Nouvelle séance" onBack={nothing} footer={<KorvelButton label="Vérifier" onPress={errors.check} />}>
      <Field label="Lieu" icon="location" defaultValue={LONG_NAME} />
      <Field label="Consignes" multiline placeholder="Tenue, matériel…" />
      <Field label="Heure" kind="time" icon="time" value={time} onChangeText={setTime} {...errors.at('time')} />
    </Page>
  );
}

export function PageSection() {
  const send = <KorvelButton size="sm" label="Envoyer" onPress={nothing} />;
  return (
    <>
      <Specimen name="Page footer, Field, useFieldErrors" height={340}>
        <SampleForm />
      </Specimen>
      <Specimen name="CentredPage" height={160}>
        <CentredPage>
          <KorvelText>{LONG_NAME}</KorvelText>
        </CentredPage>
      </Specimen>
      <Specimen name="Field error secureToggle">
        <Field label="Code parental" secureToggle error="Code requis." />
      </Specimen>
      <Specimen name="Field hideLabel beside">
        <Field label="Message" hideLabel placeholder="Votre message…" beside={send} />
      </Specimen>
    </>
  );
}
