/*
 * Displays what the player identity resolver and the rating card theme produce, as coloured
 * swatches with text drawn in the resolved colours. The identities are computed once at module
 * load by crossing the age moods with two sample players, then each is painted with its own wash,
 * glow, radius and inks. The second half walks the tier theme and nests two gradients per tier.
 * Both lists follow their source tables, so new moods or tiers show up by themselves.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JOUEUR_UNIVERSE_LABELS } from '@/kits/player/identity/joueurBirthAge';
import { JOUEUR_AGE_MOODS, resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { RATING_CARD_TIER_THEME } from '@/kits/player/look/ratingCardTheme';
import { Specimen } from '../Specimen';

/**
 * The const assertion keeps each gender as a literal type instead of a widened string.
 */
const PLAYERS = [
  { gender: 'female', displayName: 'Louise Mercadier' },
  { gender: 'male', displayName: 'Lucas Mercadier' },
] as const;

/**
 * Each mood contributes two neighbours, female then male, by passing its id as the age group. With
 * moods youth and teen, for example, the order would be youth female, youth male, teen female,
 * teen male.
 */
const IDENTITIES = Object.values(JOUEUR_AGE_MOODS).flatMap(({ id }) =>
  PLAYERS.map(player => resolveJoueurPageIdentity({ ageGroup: id, ...player })),
);

/**
 * Resolved values go in as inline styles after the static sheet, since they differ per identity.
 * worldTag doubles as the key and as visible text in the caption.
 */
export const PlayerIdentitySection = () => (
  <>
    <Specimen name="resolveJoueurPageIdentity" row>
      {IDENTITIES.map(identity => (
        <KorvelGradient
          key={identity.worldTag}
          colors={identity.wash}
          style={[styles.identity, { borderColor: identity.glow, borderRadius: identity.radius }]}
        >
          <KorvelText
            variant="eyebrow"
            style={{ color: identity.accent }}
          >{`${identity.eyebrow} · ${identity.hudLabel}`}</KorvelText>
          <KorvelText variant="title" style={{ color: identity.ink }}>
            {identity.title}
          </KorvelText>
          <KorvelText style={{ color: identity.inkMuted }}>{identity.support}</KorvelText>
          <KorvelText variant="caption" style={{ color: identity.accentBright }}>
            {`${JOUEUR_UNIVERSE_LABELS[identity.ageGroup].short} · ${identity.worldTag}`}
          </KorvelText>
        </KorvelGradient>
      ))}
    </Specimen>
    <Specimen name="RATING_CARD_TIER_THEME" row>
      {Object.entries(RATING_CARD_TIER_THEME).map(([tier, { frame, face, ink, inkMuted, plate, rim }]) => (
        <KorvelGradient key={tier} colors={frame} style={styles.frame}>
          <KorvelGradient colors={face} style={styles.face}>
            <View style={[styles.plate, { backgroundColor: plate, borderColor: rim }]}>
              <KorvelText variant="section" style={{ color: ink }}>
                {tier}
              </KorvelText>
              <KorvelText variant="caption" style={{ color: inkMuted }}>
                Milieu
              </KorvelText>
            </View>
          </KorvelGradient>
        </KorvelGradient>
      ))}
    </Specimen>
  </>
);

/**
 * The frame's padding of 3 leaves a visible rim around the face, and the face's radius is smaller
 * by the same 3 so both curves stay concentric. Change the two numbers together.
 */
const styles = StyleSheet.create({
  identity: { flexGrow: 1, flexBasis: 300, gap: spacing.xs, padding: spacing.lg, borderWidth: 1 },
  frame: { width: 112, height: 150, padding: 3, borderRadius: radius.lg },
  face: { flex: 1, justifyContent: 'flex-end', padding: spacing.sm, borderRadius: radius.lg - 3 },
  plate: { alignItems: 'center', padding: spacing.xs, borderWidth: 1, borderRadius: radius.sm },
});
