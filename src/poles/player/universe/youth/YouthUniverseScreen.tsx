/*
 * Puts together the home page of the youth universe from the map card, the play button, the trail
 * of places, the album, the daily missions and three shortcuts. The gender in the theme picks a
 * `YouthWorld`, which supplies most of the wording and icons, while `useUniverseGame` supplies the
 * progress, the level and the claims. Stars are claimed through that one `game` object, and its
 * progress flows back down as props, so the sections never write to each other. Navigation goes
 * through the handlers received in `props`.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { getJoueurDailyQuests, getJoueurYouthChallenges, type JoueurQuest } from '@/kits/player/progress/quests';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { UniverseFrame } from '../UniverseFrame';
import type { UniverseProps } from '../universeProps';
import { openQuestTab } from '../universeRoads';
import { useUniverseGame } from '../useUniverseGame';
import { YouthAlbum } from './YouthAlbum';
import { YouthMapCard } from './YouthMapCard';
import { YouthMissions } from './YouthMissions';
import { YouthPath } from './YouthPath';
import { challengeIcon, type YouthWorld, youthWorldOf } from './youthWorld';

function PlayButton({ play, onPress }: { play: YouthWorld['play']; onPress: () => void }) {
  const { accent } = useJoueurTheme();
  // The whole button lies on the accent, so one ink is chosen for that ground and shared by the
  // texts, both icons and, at 16% opacity, the disc behind the first icon.
  const ink = readableInk(accent);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${play.title} ${play.body}`}
      haptic
      onPress={onPress}
      style={[styles.play, { backgroundColor: accent }]}
    >
      <View style={[styles.disc, { backgroundColor: withAlpha(ink, 0.16) }]}>
        <Icon name={play.icon} size={28} color={ink} />
      </View>
      <View style={styles.playTexts}>
        <KorvelText variant="section" style={[styles.playTitle, { color: ink }]}>
          {play.title}
        </KorvelText>
        <KorvelText variant="caption" style={{ color: ink }}>
          {play.body}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={22} color={ink} />
    </PressableSpring>
  );
}

interface HelpProps {
  icon: IconName;
  label: string;
  filled?: boolean;
  /**
   * The background of an unfilled card; with `filled`, the accent takes its place and this value
   * has no effect.
   */
  ground: string;
  onPress: () => void;
}

function HelpCard({ icon, label, filled, ground, onPress }: HelpProps) {
  const { accent } = useJoueurTheme();
  // The ink depends on what lies beneath it. A filled card needs a colour readable on the accent,
  // while an unfilled one shows the accent's own ink on `ground`.
  const ink = filled ? readableInk(accent) : accentInk(accent);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => {
        joueurGamePress();
        onPress();
      }}
      style={[styles.help, { backgroundColor: filled ? accent : ground, borderColor: accent }]}
    >
      <Icon name={icon} size={26} color={ink} />
      <KorvelText variant="caption" style={[styles.helpText, { color: ink }]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/** The universe of players under 13: an adventure with places, stamps and missions. */
export function YouthUniverseScreen(props: UniverseProps) {
  // The roads are also called through `props` itself: each place on the trail names its handler by
  // key, and a press runs `props[road]()`. `startMission` hands the whole object to `openQuestTab`
  // too, so `props` must stay intact beside these names.
  const { profile, theme, identity, onOpenTrain, onOpenPass, onOpenCoach, onOpenClub } = props;
  // Every value other than 'female' gets the other world. The flag also reaches `challengeIcon`,
  // so the album's icons match the chosen world.
  const isGirl = theme.gender === 'female';
  const world = youthWorldOf(isGirl);
  const game = useUniverseGame('+1 étoile');
  // `level` is an object: the map card takes it whole, while the trail needs only the number in
  // `level.level`.
  const { progress, level } = game;
  // Keeps the first word of the name: "  Léa M " is trimmed, split into "Léa" and "M", and gives
  // "Léa". A missing name falls back to an empty list and gives undefined. A blank one splits into
  // a single empty string, which is why the map card is given `firstName || undefined`.
  const [firstName] = profile.display_name?.trim().split(/\s+/) ?? [];

  // Runs on the press of an open mission: feedback first, then the tab the quest points to, then
  // the claim with its text, such as "+3 ★". The claim isn't awaited, so the change of tab doesn't
  // wait for it. Finished missions don't come here, because their cards are disabled.
  const startMission = (quest: JoueurQuest) => {
    joueurGamePress();
    openQuestTab(props, quest.tabHint);
    void game.claimDaily(quest, `+${quest.stars} ★`);
  };

  return (
    <UniverseFrame {...props} liveLabel={world.live} popText={game.popText}>
      <YouthMapCard
        world={world}
        identity={identity}
        firstName={firstName || undefined}
        stars={progress.stars}
        streakDays={progress.streakDays}
        level={level}
      />
      <PlayButton
        play={world.play}
        onPress={() => {
          joueurGamePress();
          onOpenTrain();
        }}
      />
      <KorvelText variant="section" accessibilityRole="header" style={[styles.heading, { color: identity.ink }]}>
        {world.pathTitle}
      </KorvelText>
      <YouthPath places={world.places} level={level.level} identity={identity} onOpen={({ road }) => props[road]()} />
      <YouthAlbum
        title={world.albumTitle}
        hint={world.albumHint}
        identity={identity}
        challenges={getJoueurYouthChallenges(theme.gender)}
        iconOf={id => challengeIcon(id, isGirl)}
        completedIds={progress.completedChallengeIds}
        onComplete={({ id, xp: stars }) => void game.claimChallenge(id, stars)}
      />
      <KorvelText variant="section" accessibilityRole="header" style={[styles.heading, { color: identity.ink }]}>
        Missions du jour
      </KorvelText>
      <YouthMissions
        quests={getJoueurDailyQuests('youth')}
        completedIds={progress.dailyCompletedIds}
        identity={identity}
        onPress={startMission}
      />
      <View style={styles.row}>
        <HelpCard filled icon="chat" label="Coach" ground={identity.elevated} onPress={onOpenCoach} />
        <HelpCard icon="bag" label={world.treasure} ground={identity.elevated} onPress={onOpenPass} />
        <HelpCard icon={world.team.icon} label={world.team.label} ground={identity.elevated} onPress={onOpenClub} />
      </View>
    </UniverseFrame>
  );
}

/**
 * With `flex: 1` on `help`, the shortcuts share the row in equal widths, however long their labels
 * are. The disc's radius is half its side, 26 of 52, which makes it a circle.
 */
const styles = StyleSheet.create({
  heading: { marginTop: spacing.sm, fontSize: 20, fontWeight: '900' },
  play: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg, borderRadius: 28 },
  disc: { alignItems: 'center', justifyContent: 'center', width: 52, height: 52, borderRadius: 26 },
  playTexts: { flex: 1 },
  playTitle: { fontSize: 18, lineHeight: 24, fontWeight: '900' },
  row: { flexDirection: 'row', gap: spacing.sm },
  help: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 84,
    borderWidth: 2,
    borderRadius: radius.xl,
  },
  helpText: { fontSize: 13, fontWeight: '900' },
});
