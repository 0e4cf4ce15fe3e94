/*
 * Stacks a player's activity in blocks inside one shell, with the accent passed down to each. The
 * club id shapes the panel most: it brings in the video block and switches the club block between
 * tiles and a note. The panel holds no state, so a tap goes out through a callback and the result
 * comes back as new props. Marks and clips are read by the child panels themselves.
 */
import { StyleSheet, View } from 'react-native';
import { APP_SPACE_LABELS, type AppSpace } from '@/core/lines/appSpaces';
import { isAmateurProductLine, type ProductLine } from '@/core/lines/productLines';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { AppSpacePill } from '@/features/spaces/AppSpacePill';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { CoachMarks } from './CoachMarks';
import { JoueurMesVideosPanel } from './JoueurMesVideosPanel';
import { ActionTile, Block, type PanelLook, PanelShell } from './panelParts';

export interface JoueurActivitePanelProps extends PanelLook {
  /**
   * Tested for being an amateur line; for other lines the whole choice of space is left out,
   * whatever spaces are selectable.
   */
  productLine: ProductLine;
  playerUid: string;
  /**
   * Undefined or empty means no club: no video block, and a note in place of the club tiles.
   */
  clubId?: string;
  /**
   * The space now in force. It marks the active pill and names the filter under the pills, so it
   * must be a key of the label table.
   */
  appSpace: AppSpace;
  /**
   * One pill is drawn for each, in this order. The space serves as the React key, so duplicates
   * must not occur.
   */
  selectableAppSpaces: readonly AppSpace[];
  /**
   * Not enough by itself: the tile for managing the team also needs a club and `onTeamManagement`.
   */
  canManageClub: boolean;
  onApplications: () => void;
  onAnnouncements: () => void;
  onTeamManagement?: () => void;
  /**
   * Called with the chosen space, also when it is the active one already. The pills move once the
   * caller passes a new `appSpace`.
   */
  onSetAppSpace: (space: AppSpace) => void;
}

/** A player's applications, shared clips, audience and club. */
export function JoueurActivitePanel(props: JoueurActivitePanelProps) {
  const { accent, wash, playerUid, clubId, appSpace, onTeamManagement } = props;
  // The coach's marks do not depend on a club, so a player without one can still read them. The
  // clips do, because their reading takes the club id as well as the player's.
  return (
    <PanelShell accent={accent} wash={wash} kicker="ACTIVITÉ" title="Activité joueur">
      <Block accent={accent} label="MERCATO">
        <ActionTile
          accent={accent}
          icon="briefcase"
          title="Mes candidatures"
          sub="Tes offres et les réponses des clubs"
          onPress={props.onApplications}
        />
      </Block>
      <Block accent={accent} label="ÉVALUATIONS DU COACH">
        <CoachMarks playerUid={playerUid} accent={accent} />
      </Block>
      {clubId ? (
        <Block accent={accent} label="VIDÉO">
          <JoueurMesVideosPanel clubId={clubId} playerUid={playerUid} accent={accent} />
        </Block>
      ) : null}
      {isAmateurProductLine(props.productLine) && (
        <Block accent={accent} label="UNIVERS">
          <View role="radiogroup" aria-label="Univers" style={styles.pills}>
            {props.selectableAppSpaces.map(space => (
              <AppSpacePill
                key={space}
                space={space}
                active={space === appSpace}
                onPress={() => props.onSetAppSpace(space)}
              />
            ))}
          </View>
          <KorvelText variant="caption" style={styles.muted}>
            {`Filtre actif : ${APP_SPACE_LABELS[appSpace]}`}
          </KorvelText>
        </Block>
      )}
      <Block accent={accent} label="CLUB">
        {clubId ? (
          <>
            {props.canManageClub && onTeamManagement && (
              <ActionTile
                accent={accent}
                icon="people"
                title="Gérer l’équipe"
                sub="Effectif, rôles, organisation"
                onPress={onTeamManagement}
              />
            )}
            <ActionTile
              accent={accent}
              icon="notifications"
              title="Annonces club"
              sub="Infos, news, communications"
              onPress={props.onAnnouncements}
            />
          </>
        ) : (
          <View style={[styles.note, { borderColor: withAlpha(accent, 0.2) }]}>
            <Icon name="people" size={20} color={accentInk(accent)} />
            <KorvelText variant="caption" style={[styles.muted, styles.fill]}>
              Aucun club lié — rejoins-en un pour voir son actualité.
            </KorvelText>
          </View>
        )}
      </Block>
    </PanelShell>
  );
}

/**
 * The pills may wrap onto several lines, as their number depends on the caller. In the note,
 * `fill` lets the text wrap beside the icon instead of running past the border.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  muted: { color: JOUEUR_SITE.muted },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
});
