/*
 * Draws the page where a role is chosen from what welcomeFor returns: heading, hero picture, role
 * groups and a preview of the pages to come. Pressing a role card sets form.draftRole, and the
 * next render asks welcomeFor again, so texts and preview can follow the choice. The footer button
 * then runs form.confirmRoleAndContinue. SignupStepLayout is used directly, with onClose where
 * StepPage would take onBack.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductLine } from '@/core/session/useProductLine';
import { ImmersivePoleHero } from '@/design/ImmersivePoleHero';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AUTH_XP, whiteAt } from '@/kits/auth/authLook';
import { getRoleLabel } from '../catalog/roleLabels';
import { ROLE_OPTIONS } from '../catalog/roleOptions';
import { ChoiceCard } from '../controls/ChoiceCard';
import { HintText } from '../controls/HintBox';
import { SignupSegmentTabs } from '../controls/SignupSegmentTabs';
import type { SignupFormState } from '../form/useSignupForm';
import { SignupStepLayout } from '../SignupStepLayout';
import { SHOWCASE_IMAGES } from '../showcaseImages';
import { type Welcome, welcomeFor } from './welcome';

interface Props {
  form: SignupFormState;
  onClose: () => void;
}

/**
 * Shows one group of roles at a time under its tabs. Changing tab moves only the local state;
 * form.draftRole changes when a card is pressed, so the selected role may sit under another tab.
 */
function RolePicker({ form, groups }: Pick<Props, 'form'> & Pick<Welcome, 'groups'>) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(groups[0]?.id ?? '');
  // The state outlives a change of groups, since useState reads its initial value only on mount.
  // An id that is not in the list falls back to the first group, and an empty list gives null
  // below, after the hooks have run.
  const group = groups.find(({ id }) => id === chosen) ?? groups[0];
  if (!group) return null;
  return (
    <View style={styles.list}>
      <SignupSegmentTabs tabs={groups} active={group.id} onSelect={setChosen} />
      <HintText>{group.hint}</HintText>
      {group.roles.map(role => {
        // A role missing from ROLE_OPTIONS still gets its card and label, without icon or hint.
        const option = ROLE_OPTIONS.find(({ value }) => value === role);
        return (
          <ChoiceCard
            key={role}
            icon={option?.icon}
            label={getRoleLabel(role, t)}
            hint={option?.description}
            selected={form.draftRole === role}
            onPress={() => form.setDraftRole(role)}
          />
        );
      })}
    </View>
  );
}

/**
 * Numbers the labels from 1 in the order given, so "Profil métier", "Identité", "Accès" show as 1,
 * 2 and 3. The label is also the React key, so the labels of one preview must differ.
 */
const Preview = ({ eyebrow, preview }: Pick<Welcome, 'eyebrow' | 'preview'>) => (
  <View style={styles.preview}>
    <KorvelText variant="eyebrow">{eyebrow}</KorvelText>
    <View style={styles.pills}>
      {preview.map((label, index) => (
        <View key={label} style={styles.pill}>
          <KorvelText style={styles.number}>{index + 1}</KorvelText>
          <KorvelText style={styles.label}>{label}</KorvelText>
        </View>
      ))}
    </View>
  </View>
);

/** Greets people in their line's voice and lets them choose a role. */
export function SignupWelcomeStep({ form, onClose }: Props) {
  const { t } = useTranslation();
  const { proSignupPresetRole } = useProductLine();
  const { brand, title, subtitle, confirmLabel, hero, picture, groups, eyebrow, preview } = welcomeFor(
    form,
    proSignupPresetRole,
    t,
  );
  // The step name uses ||, so an empty stepLabel gives way to the brand name, which ?? would not
  // allow.
  return (
    <SignupStepLayout
      stepIndex={form.pageIndex}
      stepTotal={form.steps.length}
      stepName={form.stepLabel || brand.name}
      title={title}
      subtitle={subtitle}
      onClose={onClose}
      footer={<AuthButton label={confirmLabel} onPress={form.confirmRoleAndContinue} />}
    >
      <ImmersivePoleHero
        kicker={brand.entryCta}
        title={hero.title}
        support={hero.subtitle}
        picture={{ source: SHOWCASE_IMAGES[picture.image], tint: picture.tint }}
      />
      <RolePicker form={form} groups={groups} />
      <Preview eyebrow={eyebrow} preview={preview} />
    </SignupStepLayout>
  );
}

/**
 * In number, the line height equals the width of 22 and the radius is half of it, which makes a
 * round badge with the digit centred.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  preview: { alignItems: 'center', gap: spacing.sm },
  pills: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.xs,
    paddingRight: spacing.md,
    borderRadius: radius.pill,
    backgroundColor: whiteAt(0.08),
  },
  number: {
    width: 22,
    borderRadius: 11,
    backgroundColor: AUTH_XP.goldBright,
    color: AUTH_XP.black,
    fontSize: 12,
    lineHeight: 22,
    fontWeight: '800',
    textAlign: 'center',
  },
  label: { color: AUTH_XP.text, fontSize: 12, lineHeight: 18 },
});
