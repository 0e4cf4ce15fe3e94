/*
 * Chooses the content of one profile section from its id and fills it from the player's profile.
 * Nearly all of those fields are treated as optional, so the sections fall back to a muted or
 * plain sentence when there is nothing to tell. The gallery keeps its own expanded state, and the
 * highlight buttons open their address through the shared command hook. The `annotate` node
 * reaches the videos section alone.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { openWebPage } from '@/features/activity/openStored';
import { formatCount } from '@/i18n/format';
import { availabilityLabel } from '../playerLabels';
import { GALLERY_START, PlayerGalleryGrid } from './PlayerGalleryGrid';
import { PlayerIdentityDetails } from './PlayerIdentityDetails';
import type { PlayerProfileBlockId } from './PlayerProfileBlocks';

interface Props {
  id: PlayerProfileBlockId;
  player: PublicUser;
  /** For staff: a way to take notes on the first video. */
  annotate?: ReactNode;
}

/**
 * Turns a missing list into an empty one and drops blank entries, so the length checks further
 * down count real addresses.
 */
const filled = (urls: readonly string[] = []) => urls.filter(Boolean);

/**
 * The switch has a case for each PlayerProfileBlockId and no default, so a new id in BLOCKS needs
 * a case here as well.
 */
export function ProfileBlockBody({ id, player, annotate }: Props) {
  const { level, category, years_experience, availability, bio, season_stats } = player.profile;
  switch (id) {
    case 'identity':
      return (
        <>
          <PlayerIdentityDetails player={player} />
          <Gallery urls={filled(player.profile.gallery_urls)} />
        </>
      );
    case 'stats':
      // Spreading an undefined season_stats passes no props, and the defaults in SeasonStats then
      // set all three numbers to 0.
      return <SeasonStats {...season_stats} />;
    case 'videos':
      return <Highlights urls={filled(player.profile.highlight_video_urls)} annotate={annotate} />;
    case 'season':
      // Missing parts and zero years are dropped before joining: level "R1", category "U17" and 3
      // years give "R1 · U17 · 3 ans d'exp.", while 0 years leaves "R1 · U17".
      return (
        <KorvelText>
          {[level, category, years_experience && `${years_experience} ans d'exp.`].filter(Boolean).join(' · ') ||
            'Palmarès / saison non renseigné'}
        </KorvelText>
      );
    // The label decides, not the raw value: an availability for which availabilityLabel gives no
    // text is shown as not indicated.
    case 'availability':
      return availabilityLabel(availability) ? (
        <KorvelText accent style={styles.bold}>
          {availabilityLabel(availability)}
        </KorvelText>
      ) : (
        <KorvelText muted>Disponibilité non indiquée</KorvelText>
      );
    case 'bio':
      // The same trim picks both the text and the muted look, so a bio of spaces counts as no bio
      // in both.
      return <KorvelText muted={!bio?.trim()}>{bio?.trim() || 'Bio non renseignée'}</KorvelText>;
  }
}

function Gallery({ urls }: { urls: readonly string[] }) {
  // Must stay above the early return: hooks have to run in the same order on every render, even
  // when the list goes from empty to filled.
  const [expanded, setExpanded] = useState(false);
  if (urls.length === 0) return null;
  // The button is offered only above GALLERY_START pictures. At or below that number the heading
  // stands alone.
  return (
    <>
      <View style={styles.line}>
        <KorvelText variant="section">Galerie</KorvelText>
        {urls.length > GALLERY_START && (
          <KorvelButton
            size="sm"
            variant="ghost"
            label={expanded ? 'Réduire' : 'Voir tout'}
            onPress={() => setExpanded(!expanded)}
          />
        )}
      </View>
      <PlayerGalleryGrid urls={urls} expanded={expanded} />
    </>
  );
}

function SeasonStats({
  matches = 0,
  goals = 0,
  assists = 0,
}: Partial<Record<'matches' | 'goals' | 'assists', number>>) {
  // One positive number is enough to show all three. With 0 matches, 2 goals and 0 assists the
  // maximum is 2, so the zeros are shown too; with all three at 0 the sentence takes their place.
  if (Math.max(matches, goals, assists) <= 0) return <KorvelText muted>Stats saison non renseignées</KorvelText>;
  return (
    <View style={styles.stats}>
      <Stat icon="shirt" label="Matchs" value={matches} />
      <Stat icon="football" label="Buts" value={goals} />
      <Stat icon="walk" label="Passes D." value={assists} />
    </View>
  );
}

/**
 * `accessible` groups the icon, number and label into one element, so a screen reader reads them
 * together.
 */
function Stat({ icon, label, value }: { icon: IconName; label: string; value: number }) {
  const ink = useAccentInk();
  return (
    <View accessible style={styles.stat}>
      <Icon name={icon} size={18} color={ink} />
      <KorvelText variant="title">{value}</KorvelText>
      <KorvelText variant="caption">{label}</KorvelText>
    </View>
  );
}

/**
 * Without videos the function returns early, so `annotate` isn't shown either: there would be no
 * first video to take notes on.
 */
function Highlights({ urls, annotate }: { urls: readonly string[]; annotate?: ReactNode }) {
  const { run } = useCommand();
  if (urls.length === 0) return <KorvelText muted>Aucune vidéo highlight</KorvelText>;
  // Buttons are numbered by place in the filtered list, so blank entries leave no gap: the first
  // real address is "Vidéo 1". `void` marks the promise from run as deliberately not awaited.
  return (
    <>
      <KorvelText>{`${formatCount(urls.length, 'vidéo')} highlight ${urls.length > 1 ? 'enregistrées' : 'enregistrée'}`}</KorvelText>
      <View style={styles.videos}>
        {urls.map((url, place) => (
          <KorvelButton
            key={url}
            size="sm"
            variant="secondary"
            icon="play"
            label={`Vidéo ${place + 1}`}
            onPress={() => void run({}, () => openWebPage(url))}
          />
        ))}
      </View>
      {annotate}
    </>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  stats: { flexDirection: 'row' },
  stat: { flex: 1, alignItems: 'center', gap: 2 },
  videos: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
