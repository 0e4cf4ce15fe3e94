/*
 * Builds the home of an adult player as one scrolling column, from the status panel and the rating
 * card through quests and objectives to tiles, health and coaching. The profile, the look and the
 * roads, which are callbacks that lead elsewhere, come in as props. The player's progress comes
 * from useUniverseGame, and claims go back through the same object, whose popText feeds the
 * frame's reward pop. Card actions and tiles don't navigate themselves: each names a road, which
 * is then called on the props.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { PlayerMaFormeCard } from '@/features/health/form/PlayerMaFormeCard';
import { useOwnHealth } from '@/features/player-profile/useOwnHealth';
import { attributesOfCard } from '@/kits/player/card/cardFace';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { KorvelRatingCard } from '@/kits/player/card/KorvelRatingCard';
import type { KorvelCardAction } from '@/kits/player/card/korvelCard';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { JoueurDailyQuestBoard } from '@/kits/player/progress/JoueurDailyQuestBoard';
import { getJoueurDailyQuests, isObjectiveOpen, JOUEUR_SEASON_OBJECTIVES } from '@/kits/player/progress/quests';
import { JoueurAttributeRadar } from '@/kits/player/scene/JoueurAttributeRadar';
import { JoueurWorldScene } from '@/kits/player/scene/JoueurWorldScene';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { ObjectiveRow } from '../ObjectiveRow';
import { UniverseFrame } from '../UniverseFrame';
import { UniverseHeading } from '../UniverseHeading';
import type { UniverseProps, UniverseRoads } from '../universeProps';
import { openQuestTab } from '../universeRoads';
import { useUniverseGame } from '../useUniverseGame';
import { AdultStatusPanel } from './AdultStatusPanel';
import { adultTilesOf } from './adultWorld';

/**
 * The values are keys of UniverseRoads, so a misspelt road fails type checking. Two actions may
 * share a road: view_club and recruit both lead to onOpenClub. Partial allows an action to have
 * none.
 */
const CARD_ROADS: Partial<Record<KorvelCardAction, keyof UniverseRoads>> = {
  view_club: 'onOpenClub',
  recruit: 'onOpenClub',
  invite: 'onOpenMatchs',
  message: 'onOpenProfile',
};

/**
 * adultTilesOf decides which tiles there are and where each one leads. The title also serves as
 * the React key, so titles have to differ within a set.
 */
function Tiles({ isWoman, roads }: { isWoman: boolean; roads: UniverseRoads }) {
  const { accent, surface, border } = useJoueurTheme();
  return (
    <View style={styles.tiles}>
      {adultTilesOf(isWoman).map(({ title, subtitle, icon, road }) => (
        <PressableSpring
          key={title}
          accessibilityRole="button"
          accessibilityLabel={`${title}, ${subtitle}`}
          onPress={() => {
            joueurGamePress();
            // road is the name of a callback, looked up at the press: a tile with 'onOpenClub'
            // calls roads.onOpenClub().
            roads[road]();
          }}
          style={[styles.tile, { backgroundColor: surface, borderColor: border }]}
        >
          <Icon name={icon} size={24} color={accentInk(accent)} />
          <View>
            <KorvelText variant="section" style={styles.tileTitle}>
              {title}
            </KorvelText>
            <KorvelText variant="caption" style={styles.muted}>
              {subtitle}
            </KorvelText>
          </View>
        </PressableSpring>
      ))}
    </View>
  );
}

/** The universe of adult players: a cockpit around their rating card. */
export function AdultUniverseScreen(props: UniverseProps) {
  // Only the props used by name below are taken out. The whole object still goes to the frame, the
  // tiles, openQuestTab and the card actions, which pick what they need.
  const { profile, theme, identity, onOpenTrain, onOpenPass, onOpenCoach } = props;
  const { accent } = useJoueurTheme();
  const health = useOwnHealth(profile);
  // Chooses the set of tiles and the end of the top line: " · PERFORMANCE" for 'female', " · MODE
  // PRO" for any other value.
  const isWoman = theme.gender === 'female';
  // Called once for the whole screen, so the panel, the quests and the objectives show the same
  // progress that the claims act on.
  const game = useUniverseGame('+15 XP');
  const { progress, level, ovr } = game;
  // Feeds both the rating card and, through attributesOfCard, the radar, so the two can't
  // disagree. Memoised on the profile, so a render caused by a claim or a pop doesn't map the card
  // again.
  const card = useMemo(() => userToKorvelCard(profile), [profile]);

  const runCardAction = (action: KorvelCardAction) => {
    // An action without an entry gives undefined, and the press then does nothing.
    const road = CARD_ROADS[action];
    if (road) props[road]();
  };

  return (
    <UniverseFrame {...props} liveLabel="PRO" popText={game.popText} popColour={JOUEUR_SITE.xp}>
      <View>
        <KorvelText variant="caption" style={styles.muted}>
          {`PRO · ${identity.genderLabel}${isWoman ? ' · PERFORMANCE' : ' · MODE PRO'}`}
        </KorvelText>
        <KorvelText variant="caption" style={[styles.brand, { color: accentInk(accent) }]}>
          {`${identity.eyebrow} · ${theme.copy.brand.toUpperCase()}`}
        </KorvelText>
        <KorvelText variant="hero" accessibilityRole="header" style={{ color: identity.ink }}>
          {identity.title}
        </KorvelText>
        <KorvelText variant="caption" style={styles.muted}>
          {identity.support}
        </KorvelText>
      </View>

      <AdultStatusPanel level={level} ovr={ovr} stars={progress.stars} streakDays={progress.streakDays} />

      <View style={styles.cards}>
        <KorvelRatingCard card={card} width={200} onAction={runCardAction} />
        <View style={[styles.radar, { backgroundColor: identity.surface, borderColor: accent }]}>
          <UniverseHeading>RADAR DE PERFORMANCE (6 AXES)</UniverseHeading>
          <JoueurAttributeRadar attributes={attributesOfCard(card)} size={220} accent={accent} />
        </View>
      </View>

      <JoueurDailyQuestBoard
        title="QUÊTES PRO"
        accent={accent}
        quests={getJoueurDailyQuests('adult')}
        completedIds={progress.dailyCompletedIds}
        onHintTab={tab => openQuestTab(props, tab)}
        onClaim={quest => void game.claimDaily(quest)}
      />

      <UniverseHeading>OBJECTIFS SAISON</UniverseHeading>
      {JOUEUR_SEASON_OBJECTIVES.map(objective => {
        // Being done goes before being locked. Suppose an objective needs a streak and was
        // claimed, and the streak then falls to 0: !isDone is false, so it isn't marked as locked
        // and still reads "PRIS". One that isn't done shows its gain, so an xp of 50 reads "+50".
        const isDone = progress.completedChallengeIds.includes(objective.id);
        return (
          <ObjectiveRow
            key={objective.id}
            title={objective.title}
            body={objective.body}
            reward={isDone ? 'PRIS' : `+${objective.xp}`}
            isDone={isDone}
            isLocked={!isDone && !isObjectiveOpen(objective.id, { streakDays: progress.streakDays, ovr })}
            onPress={() => {
              // ObjectiveRow disables itself when done or locked, so this feedback and the claim
              // run only for an open objective.
              joueurGamePress();
              // void drops the promise: the handler returns at once and doesn't wait for the
              // claim.
              void game.claimObjective(objective);
            }}
          />
        );
      })}

      <Tiles isWoman={isWoman} roads={props} />
      <PlayerMaFormeCard
        uid={profile.uid}
        displayName={profile.display_name}
        health={health}
        ageGroup="adult"
        accent={accent}
        onOpenTraining={onOpenTrain}
      />
      <JoueurWorldScene identity={identity} kind="pitch_data" height={180} style={styles.scene} />
      <JoueurActionRow primary="Coach humain" onPrimary={onOpenCoach} secondary="Coach IA" onSecondary={onOpenPass} />
    </UniverseFrame>
  );
}

/**
 * Tiles start at 45% of the width and grow: two fit in a row, while a third would need 135% and
 * wraps. A last tile left alone stretches over its whole row. The radar likewise asks for 280 and
 * drops below the card when the row is too narrow for both.
 */
const styles = StyleSheet.create({
  muted: { color: JOUEUR_SITE.muted },
  brand: { fontWeight: '900', letterSpacing: 1.2 },
  // Side by side in a wide window.
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
  radar: { flexGrow: 1, flexBasis: 280, padding: spacing.lg, borderWidth: 1.5, borderRadius: radius.md },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  tileTitle: { fontSize: 15, lineHeight: 20, color: JOUEUR_SITE.foreground },
  scene: { borderRadius: radius.md },
});
