/*
 * Explains in four steps how two clubs arrange a match, and ends with the buttons that start it.
 * The step cards come from a constant list and sit in a wrapping row, with as many to a line as
 * useCardColumns gives. The panel holds no state, and the caller decides where each button leads.
 */
import { StyleSheet, View } from 'react-native';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceElevated } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { useCardColumns } from '../components/useCardColumns';

/**
 * The number n is both printed on the card and used as its React key, so it has to stay unique.
 * The cards appear in the order of this array.
 */
const CLUB_MATCH_INVITE_STEPS = [
  {
    n: '01',
    title: 'Proposer',
    body: 'Club ou coach : adversaire, catégorie, date, créneau, lieu et type de match (amical, préparation, tournoi…).',
  },
  {
    n: '02',
    title: 'Répondre',
    body: 'Le club invité accepte, refuse ou propose une autre date. Contre-proposition en un geste.',
  },
  {
    n: '03',
    title: 'Confirmer',
    body: 'Accord des deux côtés : match créé, calendriers synchronisés, coachs informés, convocations prêtes.',
  },
  {
    n: '04',
    title: 'Filmer',
    body: 'Si une caméra est disponible, programmer automatiquement la captation depuis le Centre Vidéo.',
  },
] as const;

interface Props {
  onOrganize: () => void;
  onPropose: () => void;
  /**
   * Without this callback the third button is not rendered.
   */
  onOpenConvocations?: () => void;
}

/** How a match between two clubs comes about, and where it begins. */
export function ClubMatchInvitePanel({ onOrganize, onPropose, onOpenConvocations }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // Each card gets an equal share of the line: 2 columns give 50%, 4 give 25%. The shares already
  // add up to the full width, so a gap on the row would push the last card onto the next line.
  // That is why the spacing is padding inside each place.
  const width = { width: `${100 / useCardColumns()}%` } as const;
  return (
    <>
      <ClubText variant="label" style={{ color: tokens.accentInk }}>
        Matchs entre clubs
      </ClubText>
      <ClubText variant="h2">Trouvez un adversaire. Organisez le match. Sans messagerie extérieure.</ClubText>
      <ClubText muted>
        Clubs et coachs autorisés proposent un match dans Korvel : nom, ville, distance, catégorie. Espace « Matchs à
        organiser » : reçues, envoyées, contre-propositions, confirmés. Une fois accepté, le match entre au calendrier
        des deux clubs — et une captation peut être programmée depuis le Centre Vidéo si une caméra est disponible.
      </ClubText>
      <View style={stepStyles.steps}>
        {CLUB_MATCH_INVITE_STEPS.map(({ n, title, body }) => (
          <View key={n} style={[stepStyles.place, width]}>
            <View style={styles.step}>
              <ClubText variant="h3" style={{ color: tokens.accentInk }}>
                {n}
              </ClubText>
              <View style={stepStyles.texts}>
                <ClubText style={stepStyles.title}>{title}</ClubText>
                <ClubText variant="caption" muted>
                  {body}
                </ClubText>
              </View>
            </View>
          </View>
        ))}
      </View>
      <View style={stepStyles.buttons}>
        <ClubButton label="Matchs à organiser" onPress={onOrganize} />
        <ClubButton variant="secondary" label="Proposer un match" onPress={onPropose} />
        {onOpenConvocations && (
          <ClubButton variant="ghost" label="Convocations & retards" onPress={onOpenConvocations} />
        )}
      </View>
    </>
  );
}

/**
 * Places on the same line stretch to one height, and flexGrow makes the card fill its place, so a
 * card with a short text is as tall as its neighbour.
 */
const stylesOf = clubStyles(tokens => ({
  step: { ...clubSurfaceElevated(tokens), flexDirection: 'row', flexGrow: 1, gap: clubSpace.md, padding: clubSpace.md },
}));

/**
 * Each place is padded by half the gap, so two neighbours together make clubSpace.sm. The negative
 * margin on the row takes back the outer half, which keeps the cards flush with the texts above
 * them.
 */
const HALF_GAP = clubSpace.sm / 2;

const stepStyles = StyleSheet.create({
  steps: { flexDirection: 'row', flexWrap: 'wrap', margin: -HALF_GAP },
  place: { padding: HALF_GAP },
  texts: { flex: 1, gap: clubSpace.xxs },
  title: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
});
