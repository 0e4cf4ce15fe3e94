/*
 * Lets a player edit a headline, a bio, objectives and a list of achievement lines, with a preview
 * that follows the typing. useCv holds the whole draft and the commands on it, and CvEditor only
 * lays it out. Saving compares the trimmed draft with a snapshot taken on opening and sends what
 * changed. After a successful write the owner is told to reload, a notice is shown and the screen
 * closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import { changedEntries } from '@/core/changedEntries';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { useTypedForm } from '@/core/useTypedForm';
import { getUniverseIdentity } from '@/design/brand/universeIdentity';
import { readableInk } from '@/design/colour';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PlayerCvLivePreview } from '@/kits/profile/PlayerCvLivePreview';
import { PressableSpring } from '@/motion/PressableSpring';
import { OwnLook } from '../kit/OwnLook';

interface Props {
  profile: User;
  onBack: () => void;
  onSaved?: () => unknown;
}

/** A player writes their online CV beside its preview. */
export const PlayerCvEditorScreen = (props: Props) => (
  <OwnLook role={props.profile.role}>
    <CvEditor {...props} />
  </OwnLook>
);

/** Their places tell equal lines apart. */
type Line = { id: number; text: string };

/**
 * Ids start as indexes: ['Or', 'Argent'] becomes ids 0 and 1. They then stay with their lines, so
 * removing one of two equal texts removes the right one.
 */
const withIds = (texts: readonly string[] = []): Line[] => texts.map((text, id) => ({ id, text }));

function useCv({ profile, onBack, onSaved }: Props) {
  const stored = profile.profile;
  // The stored values only seed these states on the first render. A profile that arrives later
  // does not overwrite what is being typed.
  const [headline, setHeadline] = useState(stored.cv_headline ?? '');
  const [bio, setBio] = useState(stored.bio ?? '');
  const [objectives, setObjectives] = useState(stored.cv_objectives ?? '');
  // Kept in state so that this array stays the same object across renders. The check below
  // compares identities, and a fresh withIds result on each render would make it true at once.
  const [storedLines] = useState(() => withIds(stored.achievements));
  const [lines, setLines] = useState(storedLines);
  // Adding or removing a line always makes a new array, so the flag turns true with the first such
  // change. It stays true even if the lines end up with the same texts as before.
  useTypedForm(lines !== storedLines);
  const [newLine, setNewLine] = useState('');
  // The save compares with these values as they were on opening, not with the current profile
  // prop. The keys match those of the draft in save, and missing achievements become an empty list
  // just as they do in the draft.
  const [opened] = useState(() => {
    const { cv_headline, bio, cv_objectives, achievements = [] } = stored;
    return { cv_headline, bio, cv_objectives, achievements };
  });
  const { run, isBusy } = useCommand();

  // The preview shows these added lines only; the save uses the longer list below, which also
  // drops empty texts. With 'Or' added and 'Argent ' still in the input, the preview has one line
  // and the save two.
  const achievements = lines.map(({ text }) => text);
  /** A line that was typed and not yet added counts too: nobody means to lose it. */
  const allAchievements = [...achievements, newLine.trim()].filter(Boolean);

  return {
    headline,
    setHeadline,
    bio,
    setBio,
    objectives,
    setObjectives,
    lines,
    newLine,
    setNewLine,
    addLine() {
      const text = newLine.trim();
      // A blank input adds nothing and is left as it is.
      if (!text) return;
      // One more than the highest id in use, so a new line never shares an id with a present one:
      // ids 0 and 2 give 3. The -1 covers the empty list, where Math.max would otherwise give
      // -Infinity; the first id is then 0.
      setLines(before => [...before, { id: 1 + Math.max(-1, ...before.map(({ id }) => id)), text }]);
      setNewLine('');
    },
    // Works by id, not by position, so it stays right after earlier removals have shifted the
    // lines.
    removeLine: (removed: number) => setLines(before => before.filter(({ id }) => id !== removed)),
    preview: {
      ...profile,
      profile: { ...stored, cv_headline: headline, bio, cv_objectives: objectives, achievements },
    },
    isSaving: isBusy,
    save: () =>
      run('Impossible d’enregistrer le CV. Réessayez.', async () => {
        // Each text is trimmed, and one left blank becomes undefined: '  ' is sent to the
        // comparison as no value, not as an empty string.
        const changes = changedEntries(opened, {
          cv_headline: headline.trim() || undefined,
          bio: bio.trim() || undefined,
          cv_objectives: objectives.trim() || undefined,
          achievements: allAchievements,
        });
        // Nothing to write, so the screen closes without a request, a reload or a notice.
        if (Object.keys(changes).length === 0) return onBack();
        // The write is awaited first. If it fails, the lines below are skipped: no success notice
        // appears, and the screen stays open with the draft intact.
        await profileService.updateProfile(profile.uid, { profile: changes });
        // Not awaited, so a slow reload holds up neither the notice nor the way back. The write is
        // already done by then.
        void bestEffort('[profile] reloading after the CV', async () => onSaved?.());
        showDone('CV enregistré', 'Votre CV en ligne est à jour.');
        onBack();
      }),
  };
}

/**
 * Rendered inside OwnLook, so the colour and accent hooks here are called beneath it and not in
 * the screen that wraps it. The typed text lives in useCv, one level above the fields, which lets
 * the preview redraw with each keystroke.
 */
function CvEditor(props: Props) {
  const { surface, border, textMuted } = useThemeColors();
  const accent = useAccent();
  const { productLine } = useAppTheme();
  const cv = useCv(props);
  return (
    <Page
      title={getUniverseIdentity(productLine).cvLabel}
      onBack={props.onBack}
      contentStyle={styles.column}
      footer={
        <KorvelButton icon="checkmark-circle" label="Enregistrer mon CV" loading={cv.isSaving} onPress={cv.save} />
      }
    >
      <KorvelText muted>
        Complétez votre CV directement ici. Visible sur votre profil et partageable sans PDF.
      </KorvelText>
      <PlayerCvLivePreview user={cv.preview} />
      <Field
        label="Accroche CV"
        placeholder="Ex. Milieu créatif, vision de jeu et pressing"
        value={cv.headline}
        onChangeText={cv.setHeadline}
      />
      <Field
        multiline
        label="Présentation"
        placeholder="Parcours, qualités, contexte sportif…"
        value={cv.bio}
        onChangeText={cv.setBio}
      />
      <Field
        multiline
        label="Objectifs"
        placeholder="Ex. Viser un club R1, progresser en préparation physique…"
        value={cv.objectives}
        onChangeText={cv.setObjectives}
      />
      <View style={styles.lines}>
        <KorvelText variant="caption">Palmarès & faits marquants</KorvelText>
        {cv.lines.map(({ id, text }) => (
          <View key={id} style={[styles.line, { backgroundColor: surface, borderColor: border }]}>
            <KorvelText style={styles.lineText}>{text}</KorvelText>
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`Retirer « ${text} »`}
              onPress={() => cv.removeLine(id)}
              style={styles.remove}
            >
              <Icon name="close" size={18} color={textMuted} />
            </PressableSpring>
          </View>
        ))}
        <Field
          label="Nouvelle ligne du palmarès"
          placeholder="Ajouter une ligne…"
          value={cv.newLine}
          onChangeText={cv.setNewLine}
          onSubmitEditing={cv.addLine}
          submitBehavior="submit"
          beside={
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel="Ajouter la ligne"
              onPress={cv.addLine}
              style={[styles.add, { backgroundColor: accent }]}
            >
              <Icon name="add" size={22} color={readableInk(accent)} />
            </PressableSpring>
          }
        />
      </View>
      <KorvelText variant="caption">
        Poste, catégorie et stats saison se modifient depuis « Modifier le profil ».
      </KorvelText>
    </Page>
  );
}

/**
 * The remove and add buttons are sized by TOUCH_TARGET and not by their small icons, which keeps
 * them easy to hit.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.lg },
  lines: { gap: spacing.sm },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  lineText: { flex: 1, paddingVertical: spacing.sm },
  remove: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.md,
  },
});
