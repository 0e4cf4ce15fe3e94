/*
 * Composes the player's tactics page from the events, squad and wellness data that its caller has
 * loaded. The player's next match is picked first, the published board is read from it, and the
 * player's own slot is looked up on that board. These three decide what the briefing and the
 * line-up show, and without a match a weekly routine takes the briefing's place. Ticked objectives
 * and stored check-ins lead to points, which are announced by a short pop-up once granted. The
 * same page is returned bare when embedded, or inside the arcade shell otherwise.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessByUid } from '@/core/records/wellness';
import { useOnce } from '@/core/useOnce';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { attributesOfCard } from '@/kits/player/card/cardFace';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { JoueurArcadeShell } from '@/kits/player/scene/JoueurArcadeShell';
import { JoueurAttributeRadar } from '@/kits/player/scene/JoueurAttributeRadar';
import { JoueurScorePop } from '@/kits/player/scene/JoueurScorePop';
import { useScorePop } from '@/kits/player/scene/useScorePop';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { concernsPerson } from '@/services/events/eventRules';
import type { SquadMember } from '@/services/tactics/playerCards';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import { MatchBriefing } from './MatchBriefing';
import { PositionAdvice } from './PositionAdvice';
import { PublishedLineup } from './PublishedLineup';
import { boardOf, pickNextMatch, selectionLabel } from './playerHomeRules';
import { SelfCheckPanel } from './SelfCheckPanel';
import { TacticsCoachCard } from './TacticsCoachCard';
import { WeekObjectives } from './WeekObjectives';

/**
 * The caller owns the data and its refreshing. This page only derives from it, so the memos below
 * depend on the arrays keeping their identity between renders.
 */
interface Props {
  profile: User;
  events: readonly TeamEvent[];
  members: readonly SquadMember[];
  wellnessByUid: WellnessByUid;
  refreshing: boolean;
  onRefresh: () => void;
  /** Without its own header and frame. */
  embedded?: boolean;
}

/** A player's side of the tactics portal: the next match, the published eleven, and how to prepare for it. */
export function SmartTacticsPlayerHome(props: Props) {
  const { profile, events, members, wellnessByUid, refreshing, onRefresh, embedded = false } = props;
  const { accent, identity } = useJoueurTheme();
  const { openDashboard, openMatchs, setActiveTab } = useTabNavigationActions();
  // May be missing or not ready yet, which is why both award functions check `ready` before they
  // touch it.
  const game = useJoueurProgress();
  const { popText, showPop } = useScorePop();

  // With the ratings that everybody sees: the staff's own estimate for the next match is theirs.
  const cards = useMemo(() => {
    // Computed from each member's card in the same way as the player's own rating further down, so
    // the board and the check-in panel agree on the number.
    const ratings = new Map(members.map(member => [member.uid, userToKorvelCard(member).overall]));
    const estimates = smartTacticsService.buildCards(members, wellnessByUid);
    // Everything but `overall` stays as the estimate made it. A card whose uid has no rating keeps
    // its own value.
    return estimates.map(card => ({ ...card, overall: ratings.get(card.uid) ?? card.overall }));
  }, [members, wellnessByUid]);
  // Events that don't concern the player are dropped before the choice. Filtering afterwards could
  // pick another group's match and then leave the player with none.
  const match = useMemo(
    () => pickNextMatch(events.filter(event => concernsPerson(event, profile.uid))),
    [events, profile.uid],
  );
  const board = useMemo(() => boardOf(match, members), [match, members]);
  // Starters and bench are both searched, so a substitute also counts as selected in the briefing.
  // It is undefined without a board, and for a player who has no place on it.
  const slot = board && [...board.starters, ...board.bench].find(({ uid }) => uid === profile.uid);
  // Built from the profile rather than found among the squad's cards, so the rating and the radar
  // also work for a player missing from `members`.
  const card = userToKorvelCard(profile);

  // Points that the device can't store are not announced.
  const [award] = useOnce((xp: number, text: string) =>
    bestEffort('[tactics] grantXp', async () => {
      // Leaves quietly while progress isn't ready: no points and no pop-up.
      if (!game?.ready) return;
      // Awaited before the pop-up, so a grant that throws never reaches `showPop`.
      await game.grantXp(xp);
      showPop(text);
    }),
  );

  // Corrected answers are sent as often as needed, and count once a day.
  const awardCheck = () =>
    void bestEffort('[tactics] claimDaily', async () => {
      // The pop-up depends on the answer of `claimDaily`. A corrected check-in can therefore be
      // stored without announcing points a second time.
      if (game?.ready && (await game.claimDaily('self-check', 10))) showPop('+10 XP Forme validée');
    });

  // Built once for both ways of showing it. The score pop-up sits beside the scroll view rather
  // than in it, so it doesn't move with the content. Keying the line-up by match id resets its
  // highlighted player when the match changes.
  const page = (
    <View style={styles.fill}>
      <JoueurScorePop text={popText} color={PLAYER_DARK.accent} visible={popText !== undefined} />
      <RefreshableScroll
        refreshing={refreshing}
        onRefresh={onRefresh}
        tint={accent}
        contentContainerStyle={[styles.page, embedded && styles.embedded]}
      >
        {!embedded && (
          <View style={styles.head}>
            {identity && (
              <KorvelText variant="eyebrow" style={{ color: accentInk(accent) }}>
                {identity.hudLabel}
              </KorvelText>
            )}
            <KorvelText variant="hero" accessibilityRole="header">
              Tactique & Stats
            </KorvelText>
            <KorvelText variant="caption">
              Briefing coach · XI publié · Coach IA pour progresser tactiquement.
            </KorvelText>
          </View>
        )}
        <TacticsCoachCard onOpen={() => openDashboard('tactics_coach')} />
        {match ? (
          <MatchBriefing
            match={match}
            selection={selectionLabel(board, slot)}
            isSelected={slot !== undefined}
            position={slot?.position_label}
          />
        ) : (
          <WeekObjectives onDone={() => award(5, '+5 XP Checklist')} />
        )}
        <SelfCheckPanel profile={profile} rating={card.overall} onStored={awardCheck} />
        <JoueurSectionCard kicker="RADAR DES ATTRIBUTS" title={profile.profile.position || 'Joueur'}>
          <JoueurAttributeRadar attributes={attributesOfCard(card)} size={230} accent={accent} />
        </JoueurSectionCard>
        <PositionAdvice />
        <PublishedLineup key={match?.id} matchId={match?.id} board={board} cards={cards} uid={profile.uid} />
        <JoueurActionRow
          primary="Ouvrir Matchs"
          onPrimary={() => openMatchs()}
          secondary="Squad & Club"
          onSecondary={() => setActiveTab('recrutement')}
        />
      </RefreshableScroll>
    </View>
  );
  if (embedded) return page;
  // The shell needs an identity even when the theme has none, so a neutral adult one stands in.
  // The header above simply leaves out its small label in that case.
  const own = identity ?? resolveJoueurPageIdentity({ ageGroup: 'adult', gender: 'neutral' });
  return (
    <JoueurArcadeShell identity={own} liveLabel="TACTIQUE">
      {page}
    </JoueurArcadeShell>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: spacing.lg },
  embedded: { marginTop: spacing.sm },
  head: { gap: spacing.xs },
});
