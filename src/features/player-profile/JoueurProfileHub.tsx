/*
 * Builds the player's profile page from the user record, a health snapshot and the game progress.
 * The page is drawn in stages: the performance figures come with the first render, while the card,
 * the social strip and the lower sections are held back by `AfterFirstFrame` and `AfterAnswer`.
 * The card and the strip have their height reserved, so the figures don't jump when they arrive.
 * Opening the page also claims a daily quest, and the answers given at the gate take precedence
 * over the record when the page's look is chosen.
 */
import { type ReactNode, useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { bestEffort } from '@/core/bestEffort';
import { round } from '@/core/numbers';
import type { User } from '@/core/records/user';
import type { HealthSnapshot } from '@/core/userState/health';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { usePlayerTheme, usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { radius, spacing } from '@/design/tokens';
import { FORM_BAND_LABELS, formatFormScore, playerFormFromHealthSnapshot } from '@/features/health/form/playerForm';
import { useTodaysCheckin } from '@/features/health/form/useTodaysCheckin';
import { formatCount } from '@/i18n/format';
import { ratingOf, UNKNOWN, userToKorvelCard } from '@/kits/player/card/cardMappers';
import { PlayerCardReveal } from '@/kits/player/card/PlayerCardReveal';
import { resolvePlayerShieldWidth, shieldHeight } from '@/kits/player/card/PlayerShieldCard';
import { JoueurIdentityProvider } from '@/kits/player/components/JoueurIdentityProvider';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { resolveJoueurAgeGroup, resolveJoueurGenderVisual } from '@/kits/player/identity/themeHints';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { AfterAnswer, AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { afterTap } from '@/platform/afterTap';
import { share } from '@/platform/share';
import { ColourShortcut, GoalRow, HubButton, SectionCard, SocialStat } from './hub/hubParts';
import { playerCardShare } from './hub/shareCard';

export interface JoueurProfileHubProps {
  profile: User;
  health: HealthSnapshot;
  /** These three come from the player's answer to "who are you?". */
  gateAge?: number;
  gateGender?: string;
  /**
   * When given, it settles the age group, and neither `gateAge` nor the record's age is looked at.
   */
  gateAgeGroup?: JoueurAgeGroup;
  /**
   * Opens the editing of the profile, from a press on the card and from its own button. Without it
   * that button isn't drawn.
   */
  onEdit?: () => void;
  /**
   * Without it the colour shortcut is left out.
   */
  onOpenThemeSettings?: () => void;
  /** Above the card. */
  notice?: ReactNode;
}

/**
 * Wraps an action so that the haptic comes first and doesn't wait for what the action does. It
 * returns a handler, so call it while rendering and not inside another handler.
 */
const withGamePress = (action: () => void) => () => {
  joueurGamePress();
  action();
};

/**
 * Claims the quest for seeing the card, once the progress is ready. Before that there is nothing
 * to claim against, so the effect does nothing.
 */
function useCardQuest(): void {
  const game = useJoueurProgress();
  const ready = game?.ready === true;
  // An effect event reads the newest `game` without being a dependency. With `game` in the list
  // below, each change of progress, including one made by the claim itself, could start another
  // claim.
  const claim = useEffectEvent(() =>
    bestEffort('[profileHub] quest', async () => game?.claimDaily('daily-card', 20, 1)),
  );
  useEffect(() => {
    // Handed to `afterTap` rather than run in the effect itself, to keep the claim out of the way
    // of the tap that opened the page.
    if (ready) afterTap(() => void claim());
  }, [ready]);
}

/**
 * Works out the look of the page from age group, gender and name. It is memoized on the inputs
 * themselves, because the props object is a new one on each render.
 */
function usePageIdentity({ profile: user, gateAge, gateGender, gateAgeGroup }: JoueurProfileHubProps) {
  const { display_name: displayName, profile } = user;
  return useMemo(() => {
    const gender = resolveJoueurGenderVisual(gateGender ?? profile.gender);
    // The order is gate group, gate age, recorded age. With a `gateAge` of 12 and a recorded age
    // of 14, the resolver gets 12; the recorded birth date is passed along in either case.
    const ageGroup =
      gateAgeGroup ?? resolveJoueurAgeGroup({ age: gateAge ?? profile.age, birthDate: profile.birth_date });
    return resolveJoueurPageIdentity({ ageGroup, gender, displayName });
  }, [gateAge, gateGender, gateAgeGroup, profile, displayName]);
}

/** The first chapter of a player's profile: their card, their figures, and where to go from here. */
export function JoueurProfileHub(props: JoueurProfileHubProps) {
  const { profile, health, onEdit, onOpenThemeSettings } = props;
  // The chips add `44` to `accent` for a translucent border, about 27% opaque. That needs `accent`
  // to be a six-digit hex colour.
  const { accent, accentSoft, accentAlt } = usePlayerThemeColors();
  const { clubName } = usePlayerTheme();
  const { setActiveTab, openDashboard } = useTabNavigationActions();
  const game = useJoueurProgress();
  useCardQuest();

  const card = useMemo(() => userToKorvelCard(profile, { clubName }), [profile, clubName]);
  const checkin = useTodaysCheckin(profile.uid);
  // The form score takes in today's check-in as well as the snapshot, unlike the two percentages
  // further down, which come from the snapshot alone.
  const form = playerFormFromHealthSnapshot(profile.uid, profile.display_name, health, checkin);
  // Before there is any progress the page shows a beginner's values: level 1 and `0/100 XP`.
  const { level = 1, xpIntoLevel = 0, xpForNext = 100 } = game?.level ?? {};
  const { stars = 0, streakDays = 0 } = game?.progress ?? {};

  // May be missing. The strip then shows `UNKNOWN`, while the shared card gets the value as it is.
  const rating = ratingOf(card);
  // Returns nothing, so it fits `withGamePress`; a failure is left to `bestEffort` and isn't shown
  // by this page.
  const shareCard = () =>
    void bestEffort('[profileHub] share', () => share(playerCardShare({ profile, rating, level })));
  // Worked out once for two uses, the card's width and the height reserved for it. Using different
  // widths would make the page shift when the card appears.
  const shieldWidth = resolvePlayerShieldWidth();
  // These texts also serve as React keys, so no two of them may be the same.
  const chips = [
    formatCount(stars, 'étoile'),
    `Profil ${getProfileCompletion(profile).percent}%`,
    profile.profile.club_id ? 'Club lié' : 'Sans club',
  ];
  // Without health data a dash is shown, so that a missing score isn't read as zero. A negative
  // score reads `0%`, but there is no upper bound: 130 reads `130%`.
  const percent = (score: number) => (health.hasData ? `${Math.max(0, round(score))}%` : '—');
  // The labels are the keys of the boxes and must stay distinct. Only the first hint follows the
  // player's state; the other two are fixed words.
  const figures = [
    { label: 'Forme', value: formatFormScore(form.formScore), hint: FORM_BAND_LABELS[form.band] },
    { label: 'Récup.', value: percent(health.recoveryScore), hint: 'Estimée' },
    { label: 'Charge', value: percent(health.trainingLoad), hint: 'Entraînement' },
  ];

  // `usePageIdentity` is a hook called inside the JSX, so no early return may be put above this
  // point: the hooks would then differ between renders.
  return (
    <JoueurIdentityProvider identity={usePageIdentity(props)}>
      <PageScroll style={styles.page} contentContainerStyle={styles.column}>
        {props.notice}
        {/* The figures below answer the tap that opens the profile, and what is above them has its place already. */}
        <View style={{ minHeight: shieldHeight(shieldWidth) }}>
          <AfterFirstFrame>
            <PlayerCardReveal card={card} width={shieldWidth} onPress={onEdit} />
          </AfterFirstFrame>
        </View>

        <View style={styles.strip}>
          <AfterAnswer>
            <SocialStat label="Matchs" value={card.matches} />
            <View style={styles.rule} />
            <SocialStat label="Niveau" value={level} />
            <View style={styles.rule} />
            <SocialStat label="OVR" value={rating ?? UNKNOWN} />
            <View style={styles.rule} />
            <SocialStat label="Série" value={`${streakDays}j`} />
          </AfterAnswer>
        </View>

        <SectionCard
          kicker="Stats"
          title="Performance"
          actionLabel="Saison"
          onAction={withGamePress(() => setActiveTab('feed'))}
        >
          <View style={styles.boxes}>
            {figures.map(({ label, value, hint }) => (
              <View key={label} style={styles.box}>
                <KorvelText variant="caption" style={styles.boxLabel}>
                  {label}
                </KorvelText>
                <KorvelText variant="title" style={styles.boxValue}>
                  {value}
                </KorvelText>
                <KorvelText variant="caption" style={styles.boxHint}>
                  {hint}
                </KorvelText>
              </View>
            ))}
          </View>
        </SectionCard>

        <AfterFirstFrame>
          <SectionCard kicker="Objectifs" title="Prochaines actions">
            <GoalRow
              icon="football"
              label="Entraînement IA"
              value="Programme du jour"
              hint="Coach personnalisé"
              onPress={withGamePress(() => openDashboard('train_ai'))}
            />
            <GoalRow
              icon="trophy"
              label="Matchs"
              value="Calendrier & convocations"
              onPress={withGamePress(() => setActiveTab('matchs'))}
            />
            <GoalRow
              icon="stats-chart"
              label="Progression XP"
              value={`Niv. ${level} · ${xpIntoLevel}/${xpForNext} XP`}
              onPress={withGamePress(() => setActiveTab('feed'))}
            />
          </SectionCard>

          <View style={styles.buttons}>
            {onEdit && <HubButton filled icon="person" label="Modifier profil" onPress={withGamePress(onEdit)} />}
            <HubButton icon="share" label="Partager ma Carte" onPress={withGamePress(shareCard)} />
          </View>

          {onOpenThemeSettings && <ColourShortcut onPress={withGamePress(onOpenThemeSettings)} />}

          <View style={styles.chips}>
            {chips.map(chip => (
              <View key={chip} style={[styles.chip, { backgroundColor: accentSoft, borderColor: `${accent}44` }]}>
                <KorvelText variant="caption" style={{ color: accentAlt }}>
                  {chip}
                </KorvelText>
              </View>
            ))}
          </View>
        </AfterFirstFrame>
      </PageScroll>
    </JoueurIdentityProvider>
  );
}

/**
 * Colours here come from the fixed `PLAYER_DARK` palette; the player's own accent is added inline,
 * since it is known only while rendering. `flex: 1` on `box` gives the three figures equal widths
 * whatever their text.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: PLAYER_DARK.bg },
  column: { gap: spacing.lg, paddingTop: spacing.lg },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 63, // of the figures, which follow in another frame
    paddingVertical: spacing.md,
    backgroundColor: PLAYER_DARK.surface,
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: radius.lg,
  },
  rule: { width: 1, height: 28, backgroundColor: PLAYER_DARK.borderStrong },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  boxes: { flexDirection: 'row', gap: spacing.sm },
  box: {
    flex: 1,
    padding: spacing.sm,
    backgroundColor: PLAYER_DARK.surface,
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: radius.md,
  },
  boxLabel: { fontSize: 10, lineHeight: 14, textTransform: 'uppercase', color: PLAYER_DARK.textMuted },
  boxValue: { fontSize: 20, lineHeight: 26, color: PLAYER_DARK.text },
  boxHint: { fontSize: 11, lineHeight: 14, color: PLAYER_DARK.textDim },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  chip: { paddingVertical: 6, paddingHorizontal: spacing.md, borderWidth: 1, borderRadius: radius.pill },
});
