/*
 * Presents the club's sponsoring offer: a way into the sponsors feature, a fixed list of
 * visibility packages with prices, and a row that explains the sponsoring file. The one piece of
 * state is whether the sponsors feature is open. When it is, that screen is handed to ScreenStack
 * as the pushed screen, and going back from it clears the flag. Nothing here reads the club's
 * data; the packages are constants.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { showMessage } from '@/platform/dialog';

/**
 * The import sits inside a function, which leaves it to lazyScreens when the sponsors feature is
 * loaded.
 */
const { SponsorsScreen } = lazyScreens(() => import('@/features/sponsors/SponsorsScreen'));

/**
 * Prices are display text, with currency and period included, so nothing can be calculated from
 * them. The title doubles as the React key of its row and must stay unique.
 */
const PACKAGES = [
  {
    title: 'Sponsor Titre / Maillot',
    price: '2 500 € / an',
    text: 'Logo principal face avant maillots + visibilité match day',
  },
  {
    title: 'Sponsor Équipement / Veste',
    price: '1 200 € / an',
    text: 'Logo manche ou dos + bannières stade',
  },
  {
    title: 'Partenaire Local & Événementiel',
    price: '500 € / an',
    text: 'Présence tournois club, page web vitrine et réseaux',
  },
] as const;

/**
 * The message speaks of three packages "ci-dessus", so it depends on PACKAGES having three entries
 * and on their card standing above the row that opens it. Change the wording when either changes.
 */
const explainFile = () =>
  showMessage(
    'Dossier Sponsoring',
    'Korvel ne produit pas encore ce dossier. Présentez les trois packages ci-dessus à vos partenaires.',
  );

/** What the club can offer its sponsors. */
export function ClubSponsoringScreen() {
  const { accentInk } = useClubTokens();
  // Lives in this component, so it starts closed whenever the screen is mounted anew.
  const [isOpen, setOpen] = useState(false);
  // Given both to the pushed screen and to the stack, so either way back ends in the same state.
  const close = () => setOpen(false);
  // An undefined pushed screen means that the stack has just the sponsoring page to show.
  return (
    <ScreenStack pushed={isOpen ? <SponsorsScreen onBack={close} /> : undefined} onBack={close}>
      <ClubChapterScroll>
        <ClubBrandHeader
          isPaneTitle
          title="Sponsoring & Partenariats"
          subtitle="Offres de visibilité, packages maillots et mécénat club"
        />
        <ClubSectionCard title="Sur Korvel">
          <ClubActionRow
            icon="handshake"
            label="Offres et campagnes"
            hint="Contactez des sponsors et financez vos projets"
            onPress={() => setOpen(true)}
          />
        </ClubSectionCard>
        <ClubSectionCard title="Packages de Visibilité Club">
          {PACKAGES.map(({ title, price, text }) => (
            <View key={title} style={styles.row}>
              <View style={styles.texts}>
                <ClubText style={styles.bold}>{title}</ClubText>
                <ClubText variant="caption" muted>
                  {text}
                </ClubText>
              </View>
              <ClubText style={[styles.bold, { color: accentInk }]}>{price}</ClubText>
            </View>
          ))}
        </ClubSectionCard>
        <ClubSectionCard title="Demander un devis au club">
          <ClubText muted>Les entreprises locales peuvent vous contacter sur Korvel pour devenir partenaires.</ClubText>
          <ClubActionRow
            icon="gift"
            label="Générer un dossier de sponsoring"
            hint="Récapitulatif pour les entreprises — bientôt disponible"
            onPress={explainFile}
          />
        </ClubSectionCard>
      </ClubChapterScroll>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md, paddingVertical: clubSpace.sm },
  texts: { flex: 1, gap: clubSpace.xxs },
  bold: { fontWeight: '700' },
});
