/*
 * Lets the owner pick a primary and a secondary colour, previews the pair and stores it. Swatches
 * change a local choice that waits for the save button, while the copilot stores its pair as soon
 * as the user has agreed to it. Both ways end in the same storing function, so the preview and the
 * success message follow one state. That state also remembers which club colours it was made
 * against, which tells a live choice from an outdated one. Without edit rights the swatches and
 * the save button give way to a read-only note.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrandColors } from '@/core/clubs/clubsService';
import { Chip } from '@/design/Chip';
import { ColourDisc } from '@/design/ColourSwatch';
import { Field } from '@/design/field/Field';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { ColourChoice } from './ColourChoice';
import {
  CLUB_THEME_AI_EXAMPLE_CHIPS,
  CLUB_THEME_AI_FALLBACK_MESSAGE,
  suggestClubColorsFromName,
} from './clubThemeIntent';
import { useClubBrandColors } from './useClubBrandColors';
import { useColourCopilot } from './useColourCopilot';

const MOST_TYPED = 200;

/** Chooses the club's two colours, from swatches or in words. */
export function ClubBrandColorsPanel({ onSaved }: { onSaved: () => Promise<void> }) {
  const { tokens, brand, club } = useClubTheme();
  const { saving, canEdit, refuse, saveColors } = useClubBrandColors(onSaved);
  // Each colour falls back to the theme's token on its own, so a missing brand still gives a
  // complete pair.
  const current = { primary: brand?.primary ?? tokens.accent, secondary: brand?.secondary ?? tokens.secondary };
  // The pair as one string, to be compared by value. `current` is a new object on each render, so
  // comparing the objects themselves would fail every time.
  const currentKey = `${current.primary} ${current.secondary}`;

  // The choice lasts until the club's colours change, here or on another device.
  const [choice, setChoice] = useState({ key: currentKey, colours: current, isSaved: false });
  const { isSaved } = choice;
  // An unsaved choice holds only while the club's colours are the ones it was made against; once
  // the key differs, `current` is shown again. A saved choice skips that test, because storing it
  // is itself what changes the key.
  const chosen = isSaved || choice.key === currentKey ? choice.colours : current;
  const choose = (colours: BrandColors) => setChoice({ key: currentKey, colours, isSaved: false });

  // Selects the pair before sending it, so the preview shows it while the save is running. If the
  // save fails, the pair stays selected but unsaved, and the user can press save again.
  async function store(colours: BrandColors): Promise<boolean> {
    choose(colours);
    const isStored = await saveColors(colours);
    // `currentKey` is still the one from the render in which the save began, so it may no longer
    // match once the new colours are applied. The isSaved flag keeps the pair selected across that
    // change.
    if (isStored) setChoice({ key: currentKey, colours, isSaved: true });
    return isStored;
  }

  const copilot = useColourCopilot({ canEdit, refuse, onApply: ({ colors }) => store(colors) });
  const { request, isAnalysing } = copilot;
  // The name is consulted only while no colours are stored. The suggestion is shown as text and
  // leaves the chosen pair alone.
  const suggestion = brand?.source === 'stored' ? undefined : suggestClubColorsFromName(club?.name);
  // What the copilot last said comes before the suggestion. When both are undefined, the status
  // line shows the general hint instead.
  const status = copilot.status ?? (suggestion && `Suggestion d’après le nom du club — ${suggestion.label}`);

  // The copilot's message is cleared only after a successful save, since it may describe a pair
  // other than the one just stored. After a failure it stays.
  async function save(): Promise<void> {
    if (await store(chosen)) copilot.setStatus(undefined);
  }
  // The text is handed to submit directly, because the state set on the line before is not
  // readable until the next render.
  function tryExample(text: string): void {
    copilot.setRequest(text);
    void copilot.submit(text);
  }

  return (
    <View style={styles.panel}>
      <ClubText variant="caption" muted>
        Choisissez les couleurs du club depuis cet espace. Elles s’appliquent au pôle Club et aux joueurs / coachs
        licenciés (mode couleurs club).
      </ClubText>
      <View style={styles.preview}>
        <ColourDisc colour={chosen.primary} size={36} />
        <ColourDisc colour={chosen.secondary} size={36} />
        <View>
          <ClubText style={styles.bold}>{`Principale ${chosen.primary}`}</ClubText>
          <ClubText variant="caption" muted>{`Secondaire ${chosen.secondary}`}</ClubText>
        </View>
      </View>

      <ClubText variant="h3" accessibilityRole="header">
        Copilote couleurs
      </ClubText>
      <ClubText variant="caption" muted>
        Décrivez un style, un club ou un mélange. Vos couleurs ne changent qu’avec votre accord.
      </ClubText>
      <Field
        multiline
        hideLabel
        label="Couleurs souhaitées"
        placeholder="Ex. ambiance nuit parisienne, vert forêt et or…"
        maxLength={MOST_TYPED}
        editable={canEdit && !isAnalysing}
        value={request}
        onChangeText={copilot.setRequest}
      />
      <View style={styles.chips}>
        {CLUB_THEME_AI_EXAMPLE_CHIPS.map(text => (
          <Chip
            key={text}
            role="radio"
            selected={request === text}
            disabled={!canEdit || isAnalysing}
            onPress={() => tryExample(text)}
            pillStyle={{ borderWidth: 1, borderColor: tokens.border, backgroundColor: tokens.elevated }}
          >
            <ClubText variant="caption">{text}</ClubText>
          </Chip>
        ))}
      </View>
      <View style={styles.buttons}>
        <ClubButton
          variant="secondary"
          icon="star-four-points"
          label="Analyser avec le copilote"
          busy={isAnalysing}
          disabled={!canEdit || saving || !request.trim()}
          onPress={() => copilot.submit(request)}
        />
        <ClubButton variant="ghost" label="Demander au copilote" onPress={copilot.openCopilot} />
      </View>
      <ClubText
        role="status"
        variant="caption"
        muted={!status}
        style={status ? { color: tokens.accentInk } : undefined}
      >
        {status ?? CLUB_THEME_AI_FALLBACK_MESSAGE}
      </ClubText>

      {canEdit ? (
        <>
          <ColourChoice
            label="Couleur principale"
            chosen={chosen.primary}
            onChoose={primary => choose({ ...chosen, primary })}
          />
          <ColourChoice
            label="Couleur secondaire"
            chosen={chosen.secondary}
            onChoose={secondary => choose({ ...chosen, secondary })}
          />
          <ClubButton label={saving ? 'Enregistrement…' : 'Enregistrer les couleurs'} busy={saving} onPress={save} />
        </>
      ) : (
        <ClubText muted>Lecture seule — seul le propriétaire du club peut modifier la palette.</ClubText>
      )}
      {isSaved && (
        <ClubText role="status" style={{ color: tokens.success }}>
          Couleurs enregistrées — thème Club mis à jour. Les licenciés les verront dès le prochain chargement.
        </ClubText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: clubSpace.md },
  preview: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  bold: { fontWeight: '700' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: clubSpace.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
});
