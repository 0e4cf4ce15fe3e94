/*
 * Lets a player try out theme colours by mode, by swatch or by a written request, and then store
 * them. The panel takes its state from one useThemeDraft call and hands it on to the assistant, so
 * both work on the same draft. Choosing a mode or a swatch replaces the draft through change, and
 * the preview and the accent of the controls follow at once, while storing waits for the save
 * button. A request that is understood, and the reset button, store without that extra step.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableInk, withAlpha } from '@/design/colour';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK, PLAYER_THEME_SWATCHES } from '@/design/playerThemeColors';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { THEME_AI_EXAMPLE_CHIPS, THEME_AI_HINT } from '@/features/assistants/playerThemeIntent';
import { PressableSpring } from '@/motion/PressableSpring';
import { ModeCard } from './ModeCard';
import { ShieldPreview } from './ShieldPreview';
import { modeOptions, previewPair, withMode, withSwatch } from './themeDraft';
import { useThemeDraft } from './useThemeDraft';

const LONGEST_REQUEST = 200;

interface ButtonProps {
  label: string;
  /** Its fill; outlined without one. */
  fill?: string;
  /**
   * Announces the button as busy and also blocks presses, so the same button can't start its
   * command again while it runs.
   */
  busy?: boolean;
  disabled?: boolean;
  /** Shares its line with another one. */
  beside?: boolean;
  onPress: () => void;
}

/**
 * The fill decides three things together: the background, the haptic feedback and the text colour,
 * which readableInk derives from it. Without a fill the button gets an outline and the plain text
 * colour. Busy and disabled look the same, both at half opacity.
 */
const PanelButton = ({ label, fill, busy, disabled, beside, onPress }: ButtonProps) => (
  <PressableSpring
    accessibilityRole="button"
    aria-busy={busy}
    disabled={disabled || busy}
    haptic={fill !== undefined}
    onPress={onPress}
    style={[
      styles.button,
      beside && styles.beside,
      fill ? { backgroundColor: fill } : styles.outlined,
      (disabled || busy) && styles.inactive,
    ]}
  >
    <KorvelText variant="caption" style={[styles.buttonText, { color: fill ? readableInk(fill) : PLAYER_DARK.text }]}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/**
 * The props are picked from the hook's own return type, so a change of ask, reply or isApplying
 * there is checked here by the compiler.
 */
function ColourAssistant({
  accent,
  reply,
  isApplying,
  ask,
}: { accent: string } & Pick<ReturnType<typeof useThemeDraft>, 'reply' | 'isApplying' | 'ask'>) {
  // Kept apart from the draft, so typing changes no colours until the request is sent. The text
  // stays in the field afterwards and can be edited and sent again.
  const [request, setRequest] = useState('');
  return (
    <View style={styles.assistant}>
      <KorvelText variant="caption" style={styles.label}>
        Coach couleurs IA
      </KorvelText>
      <KorvelText variant="caption" style={styles.muted}>
        Décris les couleurs que tu veux — clubs, mélanges ou teinte unique.
      </KorvelText>
      <Field
        hideLabel
        label="Décris les couleurs que tu veux"
        placeholder="Décris les couleurs que tu veux…"
        multiline
        maxLength={LONGEST_REQUEST}
        value={request}
        onChangeText={setRequest}
        look={{ box: styles.request }}
      />
      <View style={styles.chips}>
        {THEME_AI_EXAMPLE_CHIPS.map(chip => (
          <PressableSpring
            key={chip}
            accessibilityRole="button"
            onPress={() => {
              // Only fills the field. The new state is not visible before the next render, so the
              // chip's text has to be passed to ask directly; ask(request) here would still send
              // the previous text.
              setRequest(chip);
              void ask(chip);
            }}
            style={styles.chipTarget}
          >
            <View style={[styles.chip, { borderColor: withAlpha(accent, 0.4) }]}>
              <KorvelText variant="caption" style={styles.chipText}>
                {chip}
              </KorvelText>
            </View>
          </PressableSpring>
        ))}
      </View>
      <PanelButton
        label={isApplying ? 'Application…' : 'Appliquer'}
        fill={accent}
        busy={isApplying}
        disabled={!request.trim()}
        onPress={() => void ask(request)}
      />
      <KorvelText variant="caption" aria-live="polite" style={reply ? styles.reply : styles.hint}>
        {reply ?? THEME_AI_HINT}
      </KorvelText>
    </View>
  );
}

/** Where a player chooses the colours of their space: Korvel's, the club's, or their own. */
export function PlayerThemeSettingsPanel() {
  // The one draft for the whole panel. A second call of the hook further down would start a
  // separate draft, and the preview would not follow it.
  const settings = useThemeDraft();
  // Save and reset run under the same busy row, so isSaving holds back both buttons together. The
  // assistant has its own flag, isApplying.
  const { theme, draft, change, isSaving } = settings;
  // Derived from the draft on each render rather than from the stored preferences, so unsaved
  // choices show at once. For example, a draft in club mode gives the club's primary and secondary
  // colours as long as the theme has them, otherwise the Korvel pair.
  const [accent, accentAlt] = previewPair(draft, theme);
  return (
    <View style={styles.panel}>
      <KorvelText variant="caption" style={styles.muted}>
        Personnalise l’accent de ton pôle joueur : onglets, cartes, boutons et barres latérales.
      </KorvelText>
      <ShieldPreview accent={accent} accentAlt={accentAlt} />
      <ColourAssistant {...settings} accent={accent} />

      <View role="radiogroup" aria-label="Couleurs de mon espace" style={styles.modes}>
        {modeOptions(draft, theme).map(option => (
          <ModeCard
            key={option.id}
            option={option}
            selected={option.id === draft.mode}
            accent={accent}
            onPress={() => change(withMode(draft, option.id))}
          />
        ))}
      </View>

      {draft.mode === 'custom' && (
        <>
          <KorvelText variant="caption" style={styles.label}>
            Couleur principale
          </KorvelText>
          <View style={styles.swatches}>
            {PLAYER_THEME_SWATCHES.map(colour => {
              // An exact string comparison, letter case included. A custom accent that is not
              // among the swatches leaves them all unmarked.
              const isChosen = colour === draft.custom?.accent;
              return (
                <PressableSpring
                  key={colour}
                  accessibilityRole="button"
                  accessibilityLabel={colour}
                  aria-pressed={isChosen}
                  onPress={() => change(withSwatch(draft, colour))}
                  style={styles.swatchTarget}
                >
                  <View style={[styles.swatch, { backgroundColor: colour }, isChosen && styles.chosen]}>
                    {isChosen && <Icon name="checkmark-circle" size={18} variant="filled" color="#070B14" />}
                  </View>
                </PressableSpring>
              );
            })}
          </View>
        </>
      )}

      <View style={styles.buttons}>
        <PanelButton
          beside
          label={isSaving ? 'Enregistrement…' : 'Enregistrer'}
          fill={accent}
          busy={isSaving}
          onPress={() => void settings.save()}
        />
        <PanelButton beside label="Réinitialiser Korvel" busy={isSaving} onPress={() => void settings.reset()} />
      </View>
      {settings.isSaved && (
        <KorvelText variant="caption" role="status" style={styles.reply}>
          Préférences enregistrées — l’interface se met à jour immédiatement.
        </KorvelText>
      )}
    </View>
  );
}

/**
 * The area that takes the touch is separate from what is seen: swatchTarget measures TOUCH_TARGET
 * both ways around a swatch of 34, and chipTarget gives the slimmer chip the same minimum height.
 * The basis of 140 in beside lets two buttons share a line when there is room for 280 plus the
 * gap; on less, they wrap and each grows to the full width.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.md },
  muted: { color: PLAYER_DARK.textMuted },
  label: { fontSize: 11, letterSpacing: 1.2, textTransform: 'uppercase', color: PLAYER_DARK.text },
  assistant: {
    gap: spacing.sm,
    padding: spacing.md,
    backgroundColor: PLAYER_DARK.surface,
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: radius.md,
  },
  request: { minHeight: 72, backgroundColor: PLAYER_DARK.bgElevated, borderColor: PLAYER_DARK.borderStrong },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  chipTarget: { justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  chip: { paddingVertical: 6, paddingHorizontal: spacing.md, borderWidth: 1, borderRadius: radius.pill },
  chipText: { color: PLAYER_DARK.text },
  reply: { color: PLAYER_DARK.text },
  hint: { color: PLAYER_DARK.textDim },
  modes: { gap: spacing.sm },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  swatchTarget: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.sm,
  },
  swatch: { alignItems: 'center', justifyContent: 'center', width: 34, height: 34, borderRadius: radius.sm },
  chosen: { borderWidth: 2, borderColor: '#FFFFFF' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 46,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
  },
  beside: { flexGrow: 1, flexBasis: 140 },
  outlined: { borderWidth: 1, borderColor: PLAYER_DARK.borderStrong },
  inactive: { opacity: 0.5 },
  buttonText: { fontSize: 14, fontWeight: '800', textAlign: 'center' },
});
