/*
 * Shows a list of types until form.type is set, then the fields, the convocation and the button
 * for that type. Pressing a type sets it in the form, which makes the page swap one for the other.
 * The page is keyed by the type, so each choice mounts a new page; what was typed survives because
 * it lives in the form above.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ConvocationBlock } from './ConvocationBlock';
import { DetectionFields } from './DetectionFields';
import { EventFields } from './EventFields';
import { CREATABLE_TYPES } from './eventForm';
import { PLAIN_LOOK } from './plainLook';
import type { EventForm } from './useEventForm';
import { WeeklyFields } from './WeeklyFields';

/**
 * Choosing only sets the type. No navigation takes place, so going back means unsetting it.
 */
function Types({ form }: { form: EventForm }) {
  const { surface, border } = useThemeColors();
  return (
    <View style={styles.column}>
      {CREATABLE_TYPES.map(({ type, label }) => (
        <PressableSpring
          key={type}
          accessibilityRole="button"
          accessibilityLabel={label}
          haptic
          onPress={() => form.setType(type)}
          style={[styles.type, { backgroundColor: surface, borderColor: border }]}
        >
          <KorvelText variant="section">{label}</KorvelText>
          <KorvelText accent>➔</KorvelText>
        </PressableSpring>
      ))}
    </View>
  );
}

/**
 * The shared fields come first, the categories and places only for a detection day, and the
 * convocation last, since it depends on the choices above it.
 */
const Details = ({ form }: { form: EventForm }) => (
  <>
    <View style={styles.column}>
      <EventFields form={form} Field={Field} />
      <WeeklyFields weekly={form.weekly} Field={Field} Text={KorvelText} />
    </View>
    {form.type === 'detection' && <DetectionFields form={form} />}
    <View style={styles.column}>
      <ConvocationBlock convocation={form.convocation} look={PLAIN_LOOK} />
    </View>
    <KorvelButton label="Créer et convoquer" loading={form.isBusy} onPress={form.handleSubmit} />
  </>
);

interface Props {
  /**
   * Replaces the default heading of the form only; the list of types keeps its own.
   */
  form: EventForm;
  /** Above the fields. */
  title?: string;
  /**
   * The caller decides where this leads: from the fields back to the types, or out of the screen.
   */
  onBack: () => void;
}

/** The creation screen in the colours of the product line. */
export const PlainEventForm = ({ form, title = 'Détails', onBack }: Props) => (
  <Page key={form.type} title={form.type ? title : 'Nouvel événement'} onBack={onBack}>
    {form.type ? <Details form={form} /> : <Types form={form} />}
  </Page>
);

const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
});
