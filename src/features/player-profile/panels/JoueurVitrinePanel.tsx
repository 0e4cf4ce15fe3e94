/*
 * Gathers what a player shows to others in numbered blocks: position, shirt and CV, season
 * figures, media. Edits leave through callbacks, and the busy flags come back as props, so the
 * caller owns the data and the saving. Two actions run from here instead: exporting the CV and
 * opening a video, each with its own way of reporting failure.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import type { SeasonStats } from '@/core/records/userProfile';
import { showFailure, useCommand } from '@/core/useCommand';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { openWebPage } from '@/features/activity/openStored';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PlayerCvLivePreview } from '@/kits/profile/PlayerCvLivePreview';
import { PlayerPositionPitchPicker } from '@/kits/profile/PlayerPositionPitchPicker';
import { ProfileGalleryEditor } from '@/kits/profile/ProfileGalleryEditor';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { openPlayerCv } from '@/services/directory/playerCv';
import { ActionTile, Block, type PanelLook, PanelShell } from './panelParts';

export interface JoueurVitrinePanelProps extends PanelLook {
  profile: User;
  colors: AppColors;
  /**
   * Picture addresses, handed to the gallery editor as they are; adding and removing go back to
   * the caller.
   */
  gallery: readonly string[];
  /**
   * Drawn in this order with the address as the React key, so each address must occur once.
   */
  videos: readonly string[];
  uploadingGallery: boolean;
  /**
   * Passed to the pitch picker while a chosen position is being stored; the panel doesn't track
   * the saving itself.
   */
  savingPosition: boolean;
  /** The season has a match, a goal or an assist. */
  hasStats: boolean;
  /**
   * The season block needs both this and `hasStats`: the flag tells whether the figures are worth
   * showing, this holds them.
   */
  stats?: SeasonStats;
  /** The field for the shirt number. */
  JerseyField: ReactNode;
  /**
   * May be left out: the picker still shows, and a choice then has no effect. The marked position
   * follows the profile, so it moves once the caller passes an updated one.
   */
  onPositionChange?: (position: string) => void;
  onCvEditor: () => void;
  /** Opens the player's own page. */
  onPublicProfile: () => void;
  onGalleryAdd: () => void;
  /**
   * Receives the address of the picture, not its place in the list, so the caller can find it even
   * if the order has changed.
   */
  onGalleryRemove: (url: string) => void;
}

function Season({ accent, stats }: { accent: string; stats: SeasonStats }) {
  // `as const` keeps each entry a pair of label and figure; without it the two would blend into
  // one union type and lose their places. The labels double as keys, so they must differ.
  const figures = [
    ['Matchs', stats.matches],
    ['Buts', stats.goals],
    ['Passes', stats.assists],
  ] as const;
  // A 0 is printed like other figures. A player with 4 matches and no goals gets 4 and 0, not a
  // gap, and the three boxes keep equal widths.
  return (
    <View style={styles.row}>
      {figures.map(([label, value]) => (
        <View key={label} style={[styles.figure, { borderColor: withAlpha(accent, 0.27) }]}>
          <KorvelText variant="title" style={styles.text}>
            {value}
          </KorvelText>
          <KorvelText variant="caption" style={styles.muted}>
            {label}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

/**
 * Shows the address itself, cut to one line, while the accessibility label carries it in full.
 * Opening is asynchronous and not awaited, so the `catch` is what brings a failure to the player;
 * without it the rejection would go unhandled.
 */
const VideoRow = ({ url, accent }: { url: string; accent: string }) => (
  <PressableSpring
    accessibilityRole="link"
    accessibilityLabel={`Ouvrir la vidéo ${url}`}
    scaleTo={0.99}
    onPress={() => void openWebPage(url).catch(showFailure)}
    style={styles.video}
  >
    <Icon name="time" size={18} color={accentInk(accent)} />
    <KorvelText variant="caption" numberOfLines={1} style={[styles.muted, styles.address]}>
      {url}
    </KorvelText>
  </PressableSpring>
);

/** What a player shows to clubs and coaches. */
export function JoueurVitrinePanel(props: JoueurVitrinePanelProps) {
  const { accent, wash, profile, colors, gallery, videos, hasStats, stats } = props;
  // An undefined position becomes an empty string, so the picker gets a string before a first
  // choice is made.
  const { position = '' } = profile.profile;
  // Derived from the accent because the CV button is painted in it; icon and text share this ink
  // to stay legible on a light or a dark accent.
  const ink = readableInk(accent);
  // Runs the CV export as a command and takes the failure message along with it, so the tile needs
  // no error handling of its own.
  const { run } = useCommand();
  // The number of the media block follows the season block: 04 after a season, 03 without one, so
  // the numbering has no hole. A new block in between means adjusting both labels.
  return (
    <PanelShell accent={accent} wash={wash} kicker="VITRINE" title="Studio public">
      <Block accent={accent} label="01 · POSTE">
        <PlayerPositionPitchPicker
          value={position}
          saving={props.savingPosition}
          hint="Choisis ton poste pour ta carte"
          onChange={chosen => props.onPositionChange?.(chosen)}
        />
      </Block>
      <Block accent={accent} label="02 · MAILLOT + CV">
        {props.JerseyField}
        <PlayerCvLivePreview user={profile} colors={colors} />
        <PressableSpring
          accessibilityRole="button"
          scaleTo={0.97}
          haptic
          onPress={() => props.onCvEditor()}
          style={[styles.button, { backgroundColor: accent }]}
        >
          <Icon name="document" size={18} color={ink} />
          <KorvelText style={[styles.buttonText, { color: ink }]}>Éditer mon CV</KorvelText>
        </PressableSpring>
        <ActionTile
          accent={accent}
          icon="share"
          title="Exporter mon CV (PDF)"
          sub="À envoyer ou à imprimer"
          onPress={() => run('Export impossible.', () => openPlayerCv(profile))}
        />
        <ActionTile
          accent={accent}
          icon="person"
          title="Voir ma fiche"
          sub="Ta page, telle que les clubs la trouvent"
          onPress={props.onPublicProfile}
        />
      </Block>
      {hasStats && stats && (
        <Block accent={accent} label="03 · SAISON">
          <Season accent={accent} stats={stats} />
        </Block>
      )}
      <Block accent={accent} label={hasStats ? '04 · MÉDIAS' : '03 · MÉDIAS'}>
        <ProfileGalleryEditor
          urls={gallery}
          uploading={props.uploadingGallery}
          onAdd={props.onGalleryAdd}
          onRemove={props.onGalleryRemove}
        />
        {videos.map((url, index) => (
          <StaggerReveal key={url} index={index}>
            <VideoRow url={url} accent={accent} />
          </StaggerReveal>
        ))}
        {videos.length === 0 && (
          <KorvelText variant="caption" style={styles.muted}>
            Ajoute des clips pour booster ta vitrine.
          </KorvelText>
        )}
      </Block>
    </PanelShell>
  );
}

/**
 * Video rows keep the minimum touch height even though their text is one small line. `address`
 * takes the width beside the icon, which gives the one-line text an edge to be cut at.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  figure: { flex: 1, alignItems: 'center', padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  text: { color: JOUEUR_SITE.foreground },
  muted: { color: JOUEUR_SITE.muted },
  video: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  address: { flex: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 48,
    borderRadius: radius.pill,
  },
  buttonText: { fontSize: 14, lineHeight: 19, fontWeight: '800' },
});
