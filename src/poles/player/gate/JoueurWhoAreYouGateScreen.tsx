/*
 * Draws the two steps in which a player gives gender and then birth date, dressed in the look of
 * the universe that the answers point to so far. `useWhoAreYou` holds the answers, the step, the
 * errors and the saving, and the screen only passes presses and typed parts on to it. From the
 * hook's gender and age group the screen derives an identity, which colours the page and reaches
 * the components below through `JoueurIdentityProvider`.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, blendHex, withAlpha } from '@/design/colour';
import type { JoueurGate } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useSignOut } from '@/features/account/useSignOut';
import { useTranslation } from '@/i18n/LocaleProvider';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurIdentityProvider } from '@/kits/player/components/JoueurIdentityProvider';
import { BirthDateFields } from '@/kits/player/identity/BirthDateFields';
import { JOUEUR_UNIVERSE_LABELS } from '@/kits/player/identity/joueurBirthAge';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { resolveJoueurGenderVisual } from '@/kits/player/identity/themeHints';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { JoueurWorldScene } from '@/kits/player/scene/JoueurWorldScene';
import { PressableSpring } from '@/motion/PressableSpring';
import { AGE_HINTS, GATE_TEXTS, type GateGender, GENDER_CARDS } from './gateTexts';
import { useWhoAreYou } from './useWhoAreYou';

/**
 * Keeps no choice of its own: `chosen` comes from the hook, and a press only reports the gender
 * through `onChoose`. The age hints under the cards are for reading and can't be pressed, since
 * the age group comes from the birth date in the next step.
 */
function GenderStep({ chosen, onChoose }: { chosen: GateGender | undefined; onChoose: (gender: GateGender) => void }) {
  // A fragment, so each card and the row of ages is a child of the page's column and gets its
  // `gap`. In a card's style list later entries win: the chosen card takes its colour on all
  // sides, while the others keep the grey border and show their colour on the left edge alone.
  return (
    <>
      {GENDER_CARDS.map(({ gender, label, worlds, colour }) => (
        <PressableSpring
          key={gender}
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-pressed={chosen === gender}
          scaleTo={0.97}
          haptic
          onPress={() => onChoose(gender)}
          style={[
            styles.choice,
            { backgroundColor: blendHex(JOUEUR_SITE.surface, colour, 0.08), borderLeftColor: colour },
            chosen === gender && { borderColor: colour },
          ]}
        >
          <KorvelText variant="title" style={{ color: colour }}>
            {label}
          </KorvelText>
          <KorvelText variant="caption" style={styles.muted}>
            {worlds}
          </KorvelText>
        </PressableSpring>
      ))}
      <View style={styles.ages}>
        {AGE_HINTS.map(({ ageGroup, label, hint }) => (
          <View key={ageGroup} style={styles.age}>
            <KorvelText style={styles.ageLabel}>{label}</KorvelText>
            <KorvelText variant="caption" style={styles.ageHint}>
              {hint}
            </KorvelText>
          </View>
        ))}
      </View>
    </>
  );
}

interface Props {
  /**
   * Handed to `useWhoAreYou` along with `onComplete`; the screen itself neither stores nor shows
   * it.
   */
  uid: string;
  /** Gets the answer once the device has stored it. */
  onComplete: (gate: JoueurGate) => void;
}

/** Asks a player for gender and birth date, which open the universe of their age. */
export function JoueurWhoAreYouGateScreen({ uid, onComplete }: Props) {
  const gate = useWhoAreYou(uid, onComplete);
  // `change` takes the name of a part and returns the handler for that field, as in
  // `change('day')`.
  const { step, gender, parts, change, ageGroup } = gate;
  const { t } = useTranslation();
  const signOut = useSignOut();
  // In a low window the scene shrinks from 180 to 110, which leaves more room for the questions.
  const isLow = useIsLowWindow();
  // Until the age group is known, a provisional one dresses the page: `adult` before a gender is
  // chosen, `teen` after it. Once the hook gives an `ageGroup`, that one decides. The provisional
  // group is for looks only and never goes back to the hook.
  const identity = resolveJoueurPageIdentity({
    ageGroup: ageGroup ?? (gender ? 'teen' : 'adult'),
    gender: resolveJoueurGenderVisual(gender),
  });
  // Text takes `accentInk(accent)`, while borders and tints take the accent itself.
  const { accent, wash } = identity;
  // Looked up by the identity's age group, so the labels agree with the scene and colours even
  // while the group is provisional.
  const universe = JOUEUR_UNIVERSE_LABELS[identity.ageGroup];
  // Any step other than `gender` shows the date fields, and `GATE_TEXTS` needs an entry for each
  // step. On the date step the banner already names the provisional universe, but the status chip
  // waits for a real `ageGroup`, so the player isn't told of a universe that no date has
  // confirmed. Signing out stands outside the condition, so a player can leave from either step.
  return (
    <JoueurIdentityProvider identity={identity}>
      <View style={styles.screen}>
        <KorvelGradient {...DOWNWARD} colors={wash} locations={[0, 0.45, 1]} style={StyleSheet.absoluteFill} />
        <PageScroll contentContainerStyle={styles.column}>
          <JoueurWorldScene
            identity={identity}
            height={isLow ? 110 : 180}
            showBanner
            bannerLabel={step === 'gender' ? 'CHOIX JOUEUR' : universe.short}
            style={styles.scene}
          />
          <View>
            <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
              QUI ES-TU ?
            </KorvelText>
            <KorvelText variant="hero" accessibilityRole="header" style={styles.title}>
              {GATE_TEXTS[step].title}
            </KorvelText>
            <KorvelText style={styles.muted}>{GATE_TEXTS[step].support}</KorvelText>
          </View>

          {step === 'gender' ? (
            <GenderStep chosen={gender} onChoose={gate.choose} />
          ) : (
            <>
              <BirthDateFields
                {...parts}
                onDay={change('day')}
                onMonth={change('month')}
                onYear={change('year')}
                accent={accentInk(accent)}
                error={gate.error}
                refusals={gate.refusals}
              />
              {ageGroup && (
                <View
                  role="status"
                  style={[styles.chip, { backgroundColor: withAlpha(accent, 0.1), borderColor: accent }]}
                >
                  <KorvelText variant="section" style={{ color: accentInk(accent) }}>
                    {universe.title}
                  </KorvelText>
                  <KorvelText variant="caption" style={styles.muted}>
                    {`${universe.range} — bascule automatique à l’anniversaire`}
                  </KorvelText>
                </View>
              )}
              <JoueurActionRow
                primary={gate.isSaving ? 'Chargement…' : 'Entrer dans mon univers'}
                onPrimary={gate.enter}
                secondary="Genre"
                onSecondary={() => gate.setStep('gender')}
              />
            </>
          )}
          <PressableSpring accessibilityRole="button" onPress={() => void signOut()} style={styles.leave}>
            <KorvelText variant="caption" style={styles.muted}>
              {t('profile.logout')}
            </KorvelText>
          </PressableSpring>
        </PageScroll>
      </View>
    </JoueurIdentityProvider>
  );
}

/**
 * In `choice` the border has the same width whether chosen or not, so a choice changes colours
 * without moving the layout. `borderLeftWidth` overrides `borderWidth` on that one side and makes
 * the coloured stripe. `maxWidth` keeps the column narrow in a wide window.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: JOUEUR_SITE.bg },
  column: { gap: spacing.lg, maxWidth: 560, paddingTop: spacing.lg, paddingBottom: spacing.xl },
  scene: { borderRadius: radius.xl },
  kicker: { fontWeight: '900', letterSpacing: 2.4 },
  title: { color: JOUEUR_SITE.foreground },
  muted: { color: JOUEUR_SITE.muted },
  choice: {
    gap: 2,
    minHeight: 76,
    justifyContent: 'center',
    padding: spacing.lg,
    borderWidth: 1.5,
    borderColor: JOUEUR_SITE.border,
    borderLeftWidth: 6,
    borderRadius: radius.lg,
  },
  ages: { flexDirection: 'row', gap: spacing.sm },
  age: { flex: 1 },
  ageLabel: { fontSize: 14, fontWeight: '900', color: JOUEUR_SITE.foreground },
  ageHint: { fontSize: 11, lineHeight: 15, color: JOUEUR_SITE.muted },
  chip: { padding: spacing.md, borderWidth: 1.5, borderRadius: radius.md },
  leave: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
  },
});
