/*
 * Draws the card at the top of a player's page: photo, name, a line of personal details, an
 * optional headline and a row of chips. Small helpers turn the optional profile fields into text
 * and drop what is missing, so a sparse profile gives a shorter card and not empty labels. The
 * accent comes from the theme hook, while texts and surfaces use the fixed PLAYER_DARK palette.
 * The badge and the score rings appear just when isOwnProfile is set, whatever scores are passed
 * in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { colors, radius, spacing } from '@/design/tokens';
import { PlayerPicture } from '@/kits/player/card/PlayerPicture';
import { ScoreRing } from '@/kits/player/components/ScoreRing';
import { type AvailabilityTone, availabilityLabel, availabilityTone, strongFootLabel } from '../playerLabels';

interface Props {
  player: PublicUser;
  isOwnProfile: boolean;
  /** Like the career score, only shown to the player. */
  completionPercent?: number;
  /**
   * Left undefined, its ring is not drawn. A score of 0 is still drawn, since the check is against
   * undefined.
   */
  careerScore?: number;
}

/**
 * The limit itself counts as good: 80 gets the praising hint, 79 the one that asks for more.
 */
const GOOD_COMPLETION = 80;
/**
 * Typed as a full Record, so a tone added to AvailabilityTone fails to compile until it has a
 * colour here.
 */
const TONES: Record<AvailabilityTone, string> = {
  positive: colors.statusOk,
  neutral: colors.statusBusy,
  muted: PLAYER_DARK.text,
};

/**
 * Each part is kept only if its value is truthy, so a missing or zero figure leaves no stray unit
 * or separator. With age 17, city Lyon, height 180 and no weight the result is "17 ans · Lyon ·
 * 180 cm". With nothing at all the joined text is empty and "France" takes its place.
 */
const placeOf = ({ city, profile: { age, height_cm, weight_kg } }: PublicUser): string =>
  [age && `${age} ans`, city, height_cm && `${height_cm} cm`, weight_kg && `${weight_kg} kg`]
    .filter(Boolean)
    .join(' · ') || 'France';

/** A child isn't told to be seen by recruiters. */
function completionHint(percent: number, isMinor?: boolean): string {
  // At 85 a minor reads "Fiche bien remplie" and an adult "Bonne visibilité Mercato". An undefined
  // isMinor gets the adult wording.
  if (percent >= GOOD_COMPLETION) return isMinor ? 'Fiche bien remplie' : 'Bonne visibilité Mercato';
  return isMinor ? 'Fiche à compléter' : 'Complétez pour être repéré';
}

/** Who the player is. Always dark, whatever the shell around it. */
export function PlayerProfileHero({ player, isOwnProfile, completionPercent, careerScore }: Props) {
  const { accent, accentBright } = useJoueurTheme();
  const { display_name, avatar_url, is_verified, profile } = player;
  const { position, category, level, strong_foot, availability } = profile;
  // Trimmed first, so a headline made of spaces becomes empty and takes no line on the card.
  const headline = profile.cv_headline?.trim();
  // What is left after the filter is both the text and the React key of each chip.
  const facts = [position, category, level, strongFootLabel(strong_foot)].filter(Boolean);
  // Decides whether the availability chip is shown at all; its colour is looked up from the same
  // raw value through availabilityTone and TONES.
  const availabilityText = availabilityLabel(availability);
  return (
    <KorvelGradient
      colors={[withAlpha(accent, 0.35), PLAYER_DARK.surfaceRaised, PLAYER_DARK.bg]}
      style={[styles.card, { borderColor: withAlpha(accent, 0.25) }]}
    >
      {isOwnProfile && (
        <KorvelText variant="caption" style={styles.own}>
          Mon profil
        </KorvelText>
      )}
      <View style={styles.person}>
        <View style={styles.photo}>
          <PlayerPicture uri={avatar_url} accent={accent} accentBright={accentBright} />
        </View>
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <KorvelText
              variant="title"
              accessibilityRole="header"
              numberOfLines={2}
              adjustsFontSizeToFit
              minimumFontScale={0.75}
              style={styles.name}
            >
              {display_name}
            </KorvelText>
            {is_verified && <Icon name="checkmark-circle" size={18} color={colors.statusOk} />}
          </View>
          <KorvelText variant="caption" style={styles.muted}>
            {placeOf(player)}
          </KorvelText>
          {headline ? (
            <KorvelText numberOfLines={2} style={styles.headline}>
              {headline}
            </KorvelText>
          ) : null}
        </View>
      </View>
      <View style={styles.chips}>
        {facts.map(fact => (
          <Fact key={fact}>{fact}</Fact>
        ))}
        {availabilityText && (
          <Fact icon="calendar" tone={TONES[availabilityTone(availability)]}>
            {availabilityText}
          </Fact>
        )}
        {is_verified && <Fact>Profil vérifié</Fact>}
      </View>
      {isOwnProfile && (
        <View style={styles.figures}>
          {completionPercent !== undefined && (
            <Figure title="Profil complété" score={completionPercent}>
              {completionHint(completionPercent, player.is_minor)}
            </Figure>
          )}
          {careerScore !== undefined && (
            <Figure title="Score carrière" score={careerScore}>
              Stats · activité · profil
            </Figure>
          )}
        </View>
      )}
    </KorvelGradient>
  );
}

/**
 * One tone colours the icon, the text and, at 12 % opacity, the background, so a chip's colours
 * can't drift apart. Chips without a tone use the plain text colour of the dark palette.
 */
function Fact({ icon, tone = PLAYER_DARK.text, children }: { icon?: IconName; tone?: string; children: ReactNode }) {
  return (
    <View style={[styles.chip, { backgroundColor: withAlpha(tone, 0.12) }]}>
      {icon && <Icon name={icon} size={14} color={tone} />}
      <KorvelText variant="caption" style={{ color: tone }}>
        {children}
      </KorvelText>
    </View>
  );
}

/**
 * The ring shows the score, and the two lines beside it give the title and the remark. The
 * children are typed as a string because they are placed inside a text element.
 */
const Figure = ({ title, score, children }: { title: string; score: number; children: string }) => (
  <View style={styles.figure}>
    <ScoreRing score={score} size={56} />
    <View style={styles.texts}>
      <KorvelText variant="caption" style={styles.strong}>
        {title}
      </KorvelText>
      <KorvelText variant="caption" style={styles.muted}>
        {children}
      </KorvelText>
    </View>
  </View>
);

/**
 * `overflow: 'hidden'` on the photo and the card clips their content to the rounded corners. Each
 * figure asks for 150 and grows from there, so two share a row where there is room for both and
 * the gap, and otherwise wrap and fill a row each. `texts` serves both the name column and the
 * figures.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg, overflow: 'hidden', borderWidth: 1, borderRadius: radius.xl },
  own: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: 2,
    overflow: 'hidden',
    color: PLAYER_DARK.text,
    backgroundColor: PLAYER_DARK.borderStrong,
    borderRadius: radius.pill,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  photo: { width: 84, height: 84, overflow: 'hidden', borderRadius: radius.lg },
  texts: { flex: 1, gap: 2 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1, color: PLAYER_DARK.text },
  muted: { color: PLAYER_DARK.textMuted },
  headline: { color: PLAYER_DARK.text, fontStyle: 'italic' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.lg },
  figure: { flexGrow: 1, flexBasis: 150, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  strong: { color: PLAYER_DARK.text, fontWeight: '800' },
});
