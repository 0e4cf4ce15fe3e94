/*
 * Draws one player as a row with a photo or initial, name, optional status, a line for position
 * and team, and small tags. It works only from its props and fetches nothing. Missing details are
 * removed before rendering, so an incomplete profile gives a shorter card rather than blank lines
 * or stray separators. The styles are built from the club theme's tokens.
 */
import { View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ClubPressable } from '@/kits/club/components/ClubPressable';
import { ClubStatusPill, type ClubStatusTone } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { ClubPersonPhoto } from './ClubPersonPhoto';
import { clubJerseyLabel, clubPositionShort } from './footballLabels';

export interface PlayerStats {
  matches?: number;
  goals?: number;
  assists?: number;
}

interface Props {
  displayName: string;
  position?: string;
  jerseyNumber?: number;
  photoUrl?: string;
  teamOrClub?: string;
  statusLabel?: string;
  statusTone?: ClubStatusTone;
  metaLabel?: string;
  stats?: PlayerStats;
  onPress?: () => void;
}

/**
 * The order here is the order on the card, with the letter shown before each figure.
 */
const STATS = [
  ['M', 'matches'],
  ['B', 'goals'],
  ['P', 'assists'],
] as const;

/** A player of the club in a list. */
export function ClubPlayerCard(props: Props) {
  const { displayName, position, jerseyNumber, photoUrl, teamOrClub, statusLabel, statusTone } = props;
  const { metaLabel, stats = {}, onPress } = props;
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // Empty parts are dropped before joining, so the separator appears only when both position and
  // team are there.
  const place = [clubPositionShort(position), teamOrClub].filter(Boolean).join(' · ');
  // Shirt number, free label and statistics each become at most one tag. The tests are against
  // undefined, so a 0 still shows: { matches: 12, goals: 0 } becomes the single tag "M 12 · B 0".
  // With no statistics the join gives an empty string, which the filter removes along with the
  // false of a missing number.
  const tags = [
    jerseyNumber !== undefined && `N° ${clubJerseyLabel(jerseyNumber)}`,
    metaLabel,
    STATS.flatMap(([letter, name]) => (stats[name] === undefined ? [] : `${letter} ${stats[name]}`)).join(' · '),
  ].filter(tag => typeof tag === 'string' && tag !== '');
  // The chevron appears only when the card has a press handler, so a card that leads nowhere does
  // not look as if it did.
  return (
    <ClubPressable onPress={onPress} scaleTo={0.98} style={styles.card}>
      <ClubPersonPhoto name={displayName} url={photoUrl} size={48} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <ClubText numberOfLines={2} style={styles.name}>
            {displayName}
          </ClubText>
          {statusLabel ? <ClubStatusPill label={statusLabel} tone={statusTone} /> : null}
        </View>
        {place ? (
          <ClubText variant="caption" muted numberOfLines={1}>
            {place}
          </ClubText>
        ) : null}
        {tags.length > 0 && (
          <View style={styles.tags}>
            {tags.map(tag => (
              <ClubText key={String(tag)} variant="caption" style={styles.tag}>
                {tag}
              </ClubText>
            ))}
          </View>
        )}
      </View>
      {onPress && <Icon name="chevron-forward" size={16} color={tokens.faint} />}
    </ClubPressable>
  );
}

const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceRow(tokens), padding: clubSpace.md },
  texts: { flex: 1, gap: clubSpace.xxs },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: clubSpace.sm,
  },
  name: { flexShrink: 1, fontWeight: '800' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: clubSpace.xs, marginTop: clubSpace.xs },
  tag: {
    paddingHorizontal: clubSpace.sm,
    paddingVertical: clubSpace.xxs,
    overflow: 'hidden',
    borderRadius: clubRadius.xs,
    backgroundColor: tokens.elevated,
    color: tokens.muted,
    fontWeight: '600',
  },
}));
