/*
 * Pins the French wording of the tabs by line and role. The first table reads eight tabs in a row
 * through the translator, which covers both the specific labels and the fallback to a tab's
 * general name. The second checks the longer mercato label, which also depends on the player's
 * segment and needs no translator.
 */
import { inFrench } from '@tests/languages';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { UserRole } from '../roles';
import type { PlayerSegment } from './playerSegment';
import type { ProductLine } from './productLines';
import { getMercatoTabLabel, getTabShortLabel } from './tabLabels';

/**
 * The expected texts below list their labels in this order, so a change here shifts every row.
 */
const TABS: MainTabKey[] = ['home', 'recrutement', 'matchs', 'covoiturage', 'feed', 'messages', 'profil', 'plus'];

// The two club rows differ in one word: the club's own labels have none for the feed, so the
// amateur line supplies "Perf." and the professional one falls back to "Fil". The supporter row
// shows that the role is ignored there.
test.each<[ProductLine, UserRole | undefined, string]>([
  ['amateur', 'club', 'Accueil, Recrut., Matchs, Covoit, Perf., Comm., Vitrine, Plus'],
  ['amateur', 'coach', 'Équipe, Club, Matchs, Covoit, Perf., Messages, Moi, Plus'],
  ['amateur', undefined, 'Accueil, Équipe, Matchs, Covoiturage, Perf., Messages, Moi, Plus'],
  ['supporter', 'parent', 'Accueil, Mercato, Matchs, Covoiturage, Compét., Messages, Profil, Clubs'],
  ['pro', 'club', 'Accueil, Recrut., Matchs, Covoit, Fil, Comm., Vitrine, Plus'],
  ['pro_staff', 'coach', 'Équipe, Mercato, Calendrier, Covoiturage, Fil, Messages, Profil, Plus'],
  ['pro_staff', 'organizer', 'Arena, Mercato, Matchs, Covoiturage, Fil, Messages, Profil, Plus'],
  ['pro_staff', 'agent', 'Mandats, Mercato, Matchs, Covoiturage, Fil, Messages, Profil, Plus'],
  ['pro_player', 'player', 'Carrière, Opportunités, Matchs, Covoiturage, Fil, Messages, Moi, Plus'],
  ['homme', 'player', 'Accueil, Mercato, Matchs, Covoiturage, Fil, Messages, Profil, Plus'],
])('on %s a %s reads: %s', (line, role, labels) =>
  expect(TABS.map(tab => getTabShortLabel(tab, line, role, inFrench)).join(', ')).toBe(labels),
);

// Several rows match more than one rule and so fix their order: a female amateur gets "Mercato F"
// before the amateur label, and a player on sante gets the directory before "Candidater".
test.each<[ProductLine, UserRole | undefined, PlayerSegment | undefined, string]>([
  ['amateur', 'player', 'female', 'Mercato F'],
  ['woman', 'coach', undefined, 'Mercato F'],
  ['sante', 'player', undefined, 'Annuaire santé'],
  ['amateur', 'player', 'minor', 'Mercato Amateur'],
  ['pro_club', 'player', undefined, 'Mercato Pro'],
  ['pro_player', 'player', 'male', 'Candidater'],
  ['homme', undefined, undefined, 'Mercato Pro'],
  ['supporter', 'player', undefined, 'Candidater'],
  ['supporter', 'supporter', undefined, 'Mercato'],
])('on %s the mercato of a %s (%s) is "%s"', (line, role, segment, label) =>
  expect(getMercatoTabLabel(line, role, segment)).toBe(label),
);
