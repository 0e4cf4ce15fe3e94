/*
 * Holds the gallery's sections as data, each with an id, a title and a component. GalleryScreen
 * goes through the list to draw the page, to fill the section switch and to find the section named
 * in the URL. The order of the entries is therefore the order on the page as well as in the
 * switch. The components share no state here; what they have in common comes from the contexts
 * that GalleryLook puts around them.
 */
import type { ComponentType } from 'react';
import { ButtonsSection } from './sections/ButtonsSection';
import { ClubHomeSection } from './sections/ClubHomeSection';
import { ClubKitSection } from './sections/ClubKitSection';
import { CoachSection } from './sections/CoachSection';
import { ColoursSection } from './sections/ColoursSection';
import { GradientsSection } from './sections/GradientsSection';
import { HeadersSection } from './sections/HeadersSection';
import { HealthSection } from './sections/HealthSection';
import { HeroSection } from './sections/HeroSection';
import { HomesSection } from './sections/HomesSection';
import { IconsSection } from './sections/IconsSection';
import { ListControlsSection } from './sections/ListControlsSection';
import { ListSection } from './sections/ListSection';
import { LogosSection } from './sections/LogosSection';
import { MotionIndicatorsSection } from './sections/MotionIndicatorsSection';
import { MotionSheetsSection } from './sections/MotionSheetsSection';
import { MotionTransitionsSection } from './sections/MotionTransitionsSection';
import { PagerSection } from './sections/PagerSection';
import { PageSection } from './sections/PageSection';
import { PitchSection } from './sections/PitchSection';
import { PlayerCardsSection } from './sections/PlayerCardsSection';
import { PlayerIdentitySection } from './sections/PlayerIdentitySection';
import { PlayerKitSection } from './sections/PlayerKitSection';
import { PlayerPanelsSection } from './sections/PlayerPanelsSection';
import { PresidentKitSection } from './sections/PresidentKitSection';
import { ProfileSection } from './sections/ProfileSection';
import { ShellsSection } from './sections/ShellsSection';
import { SignInSection } from './sections/SignInSection';
import { SurfacesSection } from './sections/SurfacesSection';
import { TabBarsSection } from './sections/TabBarsSection';
import { TypeSection } from './sections/TypeSection';

/**
 * An id must be unique: the lookup stops at the first match, and the id is also the React key and
 * part of the testID, such as "gallery-buttons". Renaming one breaks saved links:
 * "?section=buttons" shows that section alone, but an id that is no longer found shows them all.
 */
interface GallerySection {
  /** Its name in the URL. */
  id: string;
  /**
   * Used three times: as the heading above the section, as the accessible name of its region, and
   * as its text in the section switch.
   */
  title: string;
  /**
   * The component itself and not an element, so GalleryScreen decides which ones to mount. It is
   * rendered without props, so a section has to bring its own sample data. Choosing a single
   * section unmounts the others, and whatever state they held is gone when they return.
   */
  Section: ComponentType;
}

/**
 * Add a new component to one of these; the gallery's journey then renders it on every product line.
 */
export const GALLERY_SECTIONS: readonly GallerySection[] = [
  { id: 'colours', title: 'Couleurs', Section: ColoursSection },
  { id: 'gradients', title: 'Dégradés', Section: GradientsSection },
  { id: 'type', title: 'Typographie', Section: TypeSection },
  { id: 'logos', title: 'Logos', Section: LogosSection },
  { id: 'icons', title: 'Icônes', Section: IconsSection },
  { id: 'surfaces', title: 'Surfaces', Section: SurfacesSection },
  { id: 'buttons', title: 'Boutons et bandeaux', Section: ButtonsSection },
  { id: 'lists', title: 'Recherche, choix et liste vide', Section: ListControlsSection },
  { id: 'list', title: 'Listes', Section: ListSection },
  { id: 'page', title: 'Page et champs', Section: PageSection },
  { id: 'headers', title: 'En-têtes', Section: HeadersSection },
  { id: 'shells', title: 'Cadres d’écran', Section: ShellsSection },
  { id: 'pager', title: 'Chapitres', Section: PagerSection },
  { id: 'hero', title: 'Accueil d’un pôle', Section: HeroSection },
  { id: 'homes', title: 'Accueils', Section: HomesSection },
  { id: 'health', title: 'Santé', Section: HealthSection },
  { id: 'pitch', title: 'Terrain', Section: PitchSection },
  { id: 'indicators', title: 'Indicateurs et entrées', Section: MotionIndicatorsSection },
  { id: 'transitions', title: 'Transitions', Section: MotionTransitionsSection },
  { id: 'sheets', title: 'Feuilles et dialogues', Section: MotionSheetsSection },
  { id: 'tabs', title: 'Barres d’onglets', Section: TabBarsSection },
  { id: 'sign-in', title: 'Connexion', Section: SignInSection },
  { id: 'coach', title: 'Pôle Coach', Section: CoachSection },
  { id: 'player', title: 'Identités du joueur', Section: PlayerIdentitySection },
  { id: 'player-kit', title: 'Kit du joueur', Section: PlayerKitSection },
  { id: 'player-cards', title: 'Cartes et jeu du joueur', Section: PlayerCardsSection },
  { id: 'player-panels', title: 'Profil du joueur', Section: PlayerPanelsSection },
  { id: 'profile', title: 'Profil et justificatifs', Section: ProfileSection },
  { id: 'club', title: 'Kit du club', Section: ClubKitSection },
  { id: 'club-home', title: 'Accueil du club', Section: ClubHomeSection },
  { id: 'president', title: 'Kit du président', Section: PresidentKitSection },
];
