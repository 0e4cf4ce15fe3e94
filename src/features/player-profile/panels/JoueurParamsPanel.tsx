/*
 * Lists a player's settings in blocks, most of which appear by flags and optional callbacks from
 * the caller. Nothing is stored or sent here: each tile, card and button calls back, while the
 * language and colour controls look after themselves. The club tiles sit in a component of their
 * own because their conditions overlap. Sign-out comes last, outside the blocks.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius } from '@/design/tokens';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { PressableSpring } from '@/motion/PressableSpring';
import { PlayerThemeSettingsPanel } from './PlayerThemeSettingsPanel';
import { ActionTile, Block, type PanelLook, PanelShell } from './panelParts';

/**
 * The contract for the alert card that the caller supplies; the panel fills it in for the licence
 * reminder and for the documents.
 */
export interface ProfileAlertCardProps {
  title: string;
  body: string;
  cta: string;
  onPress: () => void;
  /**
   * Goes with `onSecondaryPress`. The documents card passes both and the licence reminder neither,
   * so a card must cope without them.
   */
  secondaryCta?: string;
  onSecondaryPress?: () => void;
  colors: AppColors;
}

export interface JoueurParamsPanelProps extends PanelLook {
  colors: AppColors;
  /**
   * A component, not an element, because the panel renders it up to twice with different texts.
   * Pass a stable reference: a component created anew on each render would be remounted each time.
   */
  AlertCard: ComponentType<ProfileAlertCardProps>;
  /**
   * Needs `playerVerifyLabel` too; without the label the reminder stays hidden.
   */
  showPlayerVerificationReminder: boolean;
  /** Steps done, of all: "1/2". */
  playerVerifyLabel?: string;
  pendingVerify: boolean;
  /**
   * Changes the wording of the button to "Envoi…" and nothing else; the handler is passed either
   * way.
   */
  docLoading: boolean;
  canManageClub: boolean;
  verifiedStaff: boolean;
  /**
   * Undefined and an empty string both count as having no club.
   */
  clubId?: string;
  isPlayer: boolean;
  onPlayerVerification: () => void;
  onPickDocument: () => void;
  onVerificationFlow: () => void;
  onTeamManagement?: () => void;
  onCreateClub: () => void;
  /**
   * Shared by two tiles, the manager's and the player's. The player's tile calls it with a club as
   * well, to change or leave it, so it must handle both cases.
   */
  onJoinClub: () => void;
  /**
   * Called from the tile of the verified diploma, when that tile is pressed and not at the moment
   * of verification.
   */
  onVerificationSuccess: () => void;
  onReferral?: () => void;
  /** For adults, who may have children here. */
  onGuardian?: () => void;
  onLegal: (document: LegalDocumentId) => void;
  /**
   * Called without arguments: the press event is not passed on.
   */
  onSignOut: () => void;
  /** The settings of the player's badge and contacts. */
  children?: ReactNode;
}

/**
 * The roles are not exclusive and their tiles add up. Someone who can manage a club, is a player
 * and has no club gets three: create a club, join a club, and join my club.
 */
function Structure(props: JoueurParamsPanelProps) {
  const { accent, canManageClub, clubId, isPlayer, verifiedStaff, onTeamManagement } = props;
  const isWithoutClub = !clubId;
  // Leaves before the block is drawn, so that someone with none of the three roles doesn't see a
  // heading over nothing.
  if (!canManageClub && !verifiedStaff && !isPlayer) return null;
  return (
    <Block accent={accent} label="STRUCTURE">
      {canManageClub && clubId && onTeamManagement ? (
        <ActionTile
          accent={accent}
          icon="people"
          title="Gérer l’équipe"
          sub="Organisation club"
          onPress={onTeamManagement}
        />
      ) : null}
      {canManageClub && isWithoutClub && (
        <>
          <ActionTile
            accent={accent}
            icon="business"
            title="Créer un club"
            sub="Lancer ta structure"
            onPress={props.onCreateClub}
          />
          <ActionTile
            accent={accent}
            icon="people"
            title="Rejoindre un club"
            sub="Code / invitation"
            onPress={props.onJoinClub}
          />
        </>
      )}
      {isPlayer && (
        <ActionTile
          accent={accent}
          icon="people"
          title={isWithoutClub ? 'Rejoindre mon club' : 'Mon club'}
          sub={isWithoutClub ? 'Agenda, convocations, équipe' : 'En changer, ou le quitter'}
          onPress={props.onJoinClub}
        />
      )}
      {verifiedStaff && (
        <ActionTile
          accent={accent}
          icon="shield"
          title="Diplôme vérifié"
          sub="Badge actif"
          onPress={props.onVerificationSuccess}
        />
      )}
    </Block>
  );
}

/** A player's settings: language, colours, proofs, club, legal texts and sign-out. */
export function JoueurParamsPanel(props: JoueurParamsPanelProps) {
  const { accent, wash, colors, AlertCard, playerVerifyLabel, docLoading, onReferral, onLegal } = props;
  // The label goes into the title as it is: "1/2" gives "Complète 1/2". The referral and guardian
  // callbacks act as switches, so leaving one out removes its tile; the legal block itself stays,
  // as its two texts are always offered. Both go through one callback that receives the document's
  // id.
  return (
    <PanelShell accent={accent} wash={wash} kicker="PARAMÈTRES" title="Contrôle compte">
      <Block accent={accent} label="LANGUE">
        <LanguageSettingControl variant="card" />
      </Block>
      {props.isPlayer && (
        <Block accent={accent} label="COULEURS DE MON ESPACE">
          <PlayerThemeSettingsPanel />
        </Block>
      )}
      {props.showPlayerVerificationReminder && playerVerifyLabel ? (
        <Block accent={accent} label="VÉRIFICATION">
          <AlertCard
            colors={colors}
            title={`Complète ${playerVerifyLabel}`}
            body="Ajoute ta licence pour compléter ton badge joueur."
            cta="Compléter"
            onPress={props.onPlayerVerification}
          />
        </Block>
      ) : null}
      {props.pendingVerify && (
        <Block accent={accent} label="DOCUMENTS">
          <AlertCard
            colors={colors}
            title="Documents requis"
            body="Envoie tes pièces pour finaliser la vérification."
            cta={docLoading ? 'Envoi…' : 'Envoyer un document'}
            onPress={props.onPickDocument}
            secondaryCta="Suivre le dossier"
            onSecondaryPress={props.onVerificationFlow}
          />
        </Block>
      )}
      <Structure {...props} />
      {props.children}
      {props.onGuardian && (
        <Block accent={accent} label="FAMILLE">
          <ActionTile
            accent={accent}
            icon="shield"
            title="Espace tuteur"
            sub="Les comptes de tes enfants"
            onPress={props.onGuardian}
          />
        </Block>
      )}
      <Block accent={accent} label="LÉGAL">
        {onReferral && (
          <ActionTile
            accent={accent}
            icon="people"
            title="Parrainage"
            sub="Fais venir tes coéquipiers"
            onPress={onReferral}
          />
        )}
        <ActionTile
          accent={accent}
          icon="document"
          title="Conditions"
          sub="CGU Korvel"
          onPress={() => onLegal('terms')}
        />
        <ActionTile
          accent={accent}
          icon="lock"
          title="Confidentialité"
          sub="Politique & données"
          onPress={() => onLegal('privacy')}
        />
      </Block>
      <PressableSpring
        accessibilityRole="button"
        scaleTo={0.97}
        onPress={() => props.onSignOut()}
        style={styles.signOut}
      >
        <KorvelText style={styles.signOutText}>Se déconnecter</KorvelText>
      </PressableSpring>
    </PanelShell>
  );
}

/**
 * The sign-out button has fixed reds instead of the accent, so it stands apart from the tiles
 * whatever colours the player picks.
 */
const styles = StyleSheet.create({
  signOut: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    backgroundColor: 'rgba(248,113,113,0.12)',
    borderWidth: 1.5,
    borderColor: '#F87171',
    borderRadius: radius.pill,
  },
  signOutText: { fontSize: 14, lineHeight: 19, fontWeight: '900', color: '#F87171' },
});
