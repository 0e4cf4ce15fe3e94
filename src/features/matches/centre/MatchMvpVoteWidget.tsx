/*
 * Lets a signed-in user choose the best player of a match and shows who leads. The candidates, the
 * leader and the sending of a vote all come from useMvpVote; the only state kept here is whether
 * the list is unfolded. A press hands the candidate back to the hook, and the rows change when it
 * returns new figures. A failed read shows as a banner above the rows and doesn't replace them.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { MatchButton } from '@/kits/match/MatchActionRow';
import { MatchText } from '@/kits/match/MatchText';
import { MATCH_SITE, type MatchSkinTokens, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import type { MotmStanding } from '@/services/competitions/playerOfTheMatch';
import { tintOf } from './centreLook';
import { type Candidate, useMvpVote } from './useMvpVote';
import { WidgetCard } from './WidgetCard';

/**
 * For the count on a row that isn't the user's choice; the chosen row takes the ink of its tint.
 */
const OTHERS_VOTES = '#94A3B8';
const FIRST_ROWS = 8;

/**
 * Follows the skin's card radius but stops at `radius.md`, so a skin with very round cards doesn't
 * round these low boxes as much.
 */
const boxRadius = ({ cardRadius }: MatchSkinTokens) => Math.min(cardRadius, radius.md);

/**
 * The box is a single accessible element, so a screen reader reads the label and the name
 * together. The leader may be somebody whose row is folded away.
 */
function Leader({ name, votes, accent }: MotmStanding & { accent: string }) {
  const skin = useMatchSkinTokens();
  const { fill, ink } = tintOf(accent, 0x18, skin);
  return (
    <View
      accessible
      style={[styles.box, { borderColor: accent, borderRadius: boxRadius(skin), backgroundColor: fill }]}
    >
      <Icon name="trophy" color={ink} />
      <View style={styles.name}>
        <MatchText variant="caption" tone={ink} style={styles.leaderLabel}>
          {`MVP ACTUEL (${formatCount(votes, 'vote')})`}
        </MatchText>
        <MatchText variant="section" numberOfLines={2}>
          {name}
        </MatchText>
      </View>
    </View>
  );
}

interface RowProps extends Candidate {
  /**
   * False when the votes couldn't be read. The row's label is then the name alone, so that unknown
   * votes aren't announced as none.
   */
  areVotesKnown: boolean;
  accent: string;
  disabled: boolean;
  onPress: () => void;
}

function CandidateRow({ name, votes, isMyVote, areVotesKnown, accent, disabled, onPress }: RowProps) {
  const skin = useMatchSkinTokens();
  const { fill, ink } = tintOf(accent, 0x25, skin);
  // A white border wouldn't show in the coach's light look.
  const plainBorder = skin.coachSkin ? skin.border : 'rgba(255,255,255,0.1)';
  // Stands after `styles.row` in the style list, so the fill of the chosen row replaces the faint
  // background; the other rows change only their border.
  const look = isMyVote ? { borderColor: accent, backgroundColor: fill } : { borderColor: plainBorder };
  return (
    <PressableSpring
      {...choiceTraits('radio', isMyVote, onPress)}
      accessibilityLabel={areVotesKnown ? `${name}, ${formatCount(votes, 'vote')}` : name}
      haptic
      scaleTo={0.97}
      disabled={disabled}
      style={[styles.box, styles.row, look, { borderRadius: boxRadius(skin) }, disabled && styles.waiting]}
    >
      <MatchText variant="caption" numberOfLines={2} tone={isMyVote ? ink : undefined} style={styles.name}>
        {name}
      </MatchText>
      {votes > 0 ? (
        <MatchText variant="caption" tone={isMyVote ? ink : OTHERS_VOTES} style={styles.votes}>
          {`${votes} ★`}
        </MatchText>
      ) : (
        <MatchText variant="caption" muted>
          Voter
        </MatchText>
      )}
    </PressableSpring>
  );
}

interface Props {
  event: TeamEvent;
  currentUid: string;
  accentColor?: string;
}

export function MatchMvpVoteWidget({ event, currentUid, accentColor = MATCH_SITE.accent }: Props) {
  const { t } = useTranslation();
  // `isSending` disables all the rows at once, so a second quick press can't start another vote
  // before the first has ended.
  const { candidates, leader, isLoading, areVotesKnown, error, retry, isSending, vote } = useMvpVote(event, currentUid);
  // Goes back to folded with each mount; once unfolded, the list stays so.
  const [showsAll, setShowsAll] = useState(false);
  // Nobody to choose, for instance when the voter is the only invitee: the whole card goes, title
  // included. This return has to stay below the hooks.
  if (candidates.length === 0) return null;
  // The user's own choice stays in sight wherever it stands, and the order doesn't change. With 11
  // candidates and a vote for the last, 9 rows show and the button offers all 11; with 9
  // candidates the same vote shows everybody, and no button is needed.
  const shown = candidates.filter(({ isMyVote }, place) => showsAll || place < FIRST_ROWS || isMyVote);
  return (
    <WidgetCard colour={accentColor} icon="trophy" title="VOTE DU MEILLEUR JOUEUR (MVP / MOTM)">
      <MatchText variant="caption" muted>
        Élisez l'homme ou la femme du match après le coup de sifflet final.
      </MatchText>
      <ReadFailedBanner error={error} onRetry={retry} />
      {leader && <Leader {...leader} accent={accentColor} />}
      {isLoading ? (
        <ActivityIndicator size="small" color={accentColor} accessibilityLabel={t('common.loading')} />
      ) : (
        <View role="radiogroup" aria-label={`Vote MVP · ${event.title}`} style={styles.rows}>
          {shown.map(candidate => (
            <CandidateRow
              key={candidate.uid}
              {...candidate}
              areVotesKnown={areVotesKnown}
              accent={accentColor}
              disabled={isSending}
              onPress={() => void vote(candidate)}
            />
          ))}
        </View>
      )}
      {!isLoading && shown.length < candidates.length && (
        <MatchButton label={`Voir les ${candidates.length} joueurs`} onPress={() => setShowsAll(true)} />
      )}
    </WidgetCard>
  );
}

/**
 * `name` serves the leader's box and the rows: it takes the width that is left, so a long name
 * wraps and the votes keep their place at the edge.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
  },
  leaderLabel: { fontSize: 11, fontWeight: '800', letterSpacing: 0.6 },
  rows: { gap: spacing.xs },
  row: { minHeight: TOUCH_TARGET, backgroundColor: 'rgba(255,255,255,0.03)' },
  waiting: { opacity: 0.6 },
  name: { flex: 1 },
  votes: { fontWeight: '800' },
});
