/*
 * Holds the chapter pages of the profile editor. They keep no state: text fields are bound by
 * spreading editor.field(name), and picked values by editor.choose(name) together with the value
 * in editor.form. Pictures and videos go through the media handlers instead, and their lists are
 * read from the stored user, not from the form. Figures and the email are shown but cannot be
 * changed here.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { isSponsorRole } from '@/core/roles';
import { PLAYER_CATEGORIES, PLAYER_LEVELS } from '@/core/spaces/footballCategories';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors, useThemedScreen } from '@/design/useThemedScreen';
import { ProfileAvatarButton } from '@/features/home/components/ProfileAvatarButton';
import { PlayerPositionPitchPicker } from '@/kits/profile/PlayerPositionPitchPicker';
import { ProfileGalleryEditor } from '@/kits/profile/ProfileGalleryEditor';
import { ProfileVideoEditor } from '@/kits/profile/ProfileVideoEditor';
import type { ProfileMedia } from '../media/useProfileMedia';
import { ChoiceChips } from './ChoiceChips';
import { hasKnownBirthDate } from './profileForm';
import type { ProfileEditor } from './useProfileEditor';

/**
 * One shape for all the pages, even those that use only part of it, so that the screen can render
 * them alike.
 */
interface PageProps {
  user: User;
  editor: ProfileEditor;
  media: ProfileMedia;
}

/**
 * Stored value first, French label second. As const keeps the literal values, so ChoiceChips can
 * tie its value and onChange to exactly these three; plain arrays would widen them to string.
 */
const FEET = [
  ['right', 'Droit'],
  ['left', 'Gauche'],
  ['both', 'Ambidextre'],
] as const;
const AVAILABILITIES = [
  ['available', 'Disponible'],
  ['negotiating', 'En discussion'],
  ['unavailable', 'Indisponible'],
] as const;
/**
 * For lists whose words are both stored and shown: 'U17' becomes ['U17', 'U17']. Without as const
 * each pair would be typed as an array of any length, which ChoiceChips does not accept.
 */
const asOptions = (texts: readonly string[]) => texts.map(text => [text, text] as const);

const SectionTitle = ({ children }: { children: string }) => (
  <KorvelText variant="eyebrow" accent accessibilityRole="header" style={styles.sectionTitle}>
    {children}
  </KorvelText>
);

/**
 * The name comes from the draft and follows the typing, while the picture comes from the stored
 * user and changes once a new user is passed in. The avatar and the button below start the same
 * pick; the button is disabled during an upload, and the avatar is told of it through uploading.
 */
function PhotoCard({ user, editor, media }: PageProps) {
  return (
    <KorvelSurface variant="module" style={styles.photo}>
      <ProfileAvatarButton
        displayName={editor.form.displayName}
        avatarUrl={user.avatar_url}
        uploading={media.isUploadingAvatar}
        onPress={media.handleAvatarPick}
        label="Photo de profil"
      />
      <View style={styles.fill}>
        <KorvelText variant="section" accessibilityRole="header">
          Photo de profil
        </KorvelText>
        <KorvelText variant="caption">Visible sur votre vitrine et dans les recherches.</KorvelText>
        <KorvelButton
          variant="ghost"
          size="sm"
          label={user.avatar_url ? 'Changer la photo' : 'Ajouter une photo'}
          disabled={media.isUploadingAvatar}
          onPress={media.handleAvatarPick}
          style={styles.photoButton}
        />
      </View>
    </KorvelSurface>
  );
}

export const MediaPage = (props: PageProps) => {
  const { user, media } = props;
  // Profiles may lack either list, and the defaults let the filters below run on an empty one.
  // Those filters then drop empty entries, so the editors receive only non-empty addresses.
  const { gallery_urls = [], highlight_video_urls = [] } = user.profile;
  return (
    <>
      <PhotoCard {...props} />
      <KorvelSurface variant="module" style={styles.media}>
        <ProfileGalleryEditor
          urls={gallery_urls.filter(Boolean)}
          uploading={media.isUploadingPhoto}
          onAdd={media.handleGalleryAdd}
          onRemove={media.handleGalleryRemove}
        />
        <ProfileVideoEditor
          urls={highlight_video_urls.filter(Boolean)}
          uploading={media.isUploadingVideo}
          onAdd={media.handleVideoAdd}
          onRemove={media.handleVideoRemove}
        />
      </KorvelSurface>
    </>
  );
};

/**
 * The form fields here are edited through the draft, but the email is read straight from the user,
 * is read-only and has a muted box to show it.
 */
export function IdentityPage(props: PageProps) {
  const { user, editor } = props;
  const { surfaceMuted } = useThemeColors();
  // Players and sponsors do not get the photo card on this page; for other roles it stands above
  // the contact fields. MediaPage draws the same card whatever the role, so a change to PhotoCard
  // shows in both places.
  const hasPhotoHere = user.role !== 'player' && !isSponsorRole(user.role);
  return (
    <>
      {hasPhotoHere && <PhotoCard {...props} />}
      <SectionTitle>Coordonnées</SectionTitle>
      <Field label="Nom affiché *" autoComplete="name" {...editor.field('displayName')} />
      <Field label="Email" value={user.email} readOnly look={{ box: { backgroundColor: surfaceMuted } }} />
      <Field label="Téléphone" kind="phone" autoComplete="tel" {...editor.field('phone')} />
      <Field label="Ville" {...editor.field('city')} />
      <Field label="Département" {...editor.field('department')} />
    </>
  );
}

/**
 * Read-only figures from the stored user; the draft plays no part, so saving the form does not
 * touch them from here.
 */
function Stats({ user }: { user: User }) {
  const { surfaceMuted, border } = useThemeColors();
  // The empty object stands in when there are no stats yet. All three figures are then undefined
  // and show a dash, whereas a real 0 is still shown as 0, because ?? replaces only null and
  // undefined.
  const { matches, goals, assists } = user.profile.season_stats ?? {};
  const figures = [
    ['Matchs', matches],
    ['Buts', goals],
    ['Passes d.', assists],
  ] as const;
  // Each figure is one accessible element, so a screen reader speaks the number and its label
  // together.
  return (
    <View style={styles.block}>
      <KorvelText variant="caption">Stats saison</KorvelText>
      <KorvelText variant="caption">
        Mises à jour par votre coach après chaque match validé. Non modifiables ici.
      </KorvelText>
      <View style={styles.row}>
        {figures.map(([label, value]) => (
          <View key={label} accessible style={[styles.figure, { backgroundColor: surfaceMuted, borderColor: border }]}>
            <KorvelText variant="section">{value ?? '—'}</KorvelText>
            <KorvelText variant="caption">{label}</KorvelText>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Mixes two kinds of binding: chips and the pitch picker take their value from form and report
 * through choose, while typed inputs spread what field returns. A new input must use the same key
 * for both halves, or it would show one value and change another.
 */
export function SportPage({ user, editor }: PageProps) {
  const { isWoman } = useThemedScreen();
  const { form, field, choose } = editor;
  // With a known birth date the age is locked and a caption under the row says why; otherwise it
  // can be typed. Only the age depends on this, and the experience beside it stays editable.
  const hasBirthDate = hasKnownBirthDate(user);
  return (
    <>
      <SectionTitle>{isWoman ? 'Profil joueuse' : 'Profil joueur'}</SectionTitle>
      <PlayerPositionPitchPicker
        label="Poste principal"
        hint="Sélectionnez la zone où vous jouez le plus souvent."
        value={form.position}
        onChange={choose('position')}
      />
      <ChoiceChips
        label="Catégorie"
        options={asOptions(PLAYER_CATEGORIES)}
        value={form.category}
        onChange={choose('category')}
      />
      <ChoiceChips label="Niveau" options={asOptions(PLAYER_LEVELS)} value={form.level} onChange={choose('level')} />
      <ChoiceChips label="Pied fort" options={FEET} value={form.strongFoot} onChange={choose('strongFoot')} />
      <View style={styles.row}>
        <View style={styles.fill}>
          <Field label="Âge" kind="count" readOnly={hasBirthDate} {...field('age')} />
        </View>
        <View style={styles.fill}>
          <Field label="Exp. (ans)" kind="count" {...field('experience')} />
        </View>
      </View>
      {hasBirthDate && <KorvelText variant="caption">L’âge suit votre date de naissance.</KorvelText>}
      <View style={styles.row}>
        <View style={styles.fill}>
          <Field label="Taille (cm)" kind="amount" {...field('height')} />
        </View>
        <View style={styles.fill}>
          <Field label="Poids (kg)" kind="amount" {...field('weight')} />
        </View>
      </View>
      <ChoiceChips
        label="Disponibilité"
        options={AVAILABILITIES}
        value={form.availability}
        onChange={choose('availability')}
      />
      <Stats user={user} />
      <Field multiline label="Palmarès (une ligne par distinction)" {...field('achievements')} />
    </>
  );
}

/**
 * Specialties are typed as one text with commas between them; this page passes the text on as it
 * is and does no splitting itself.
 */
export const CareerPage = ({ editor: { field } }: PageProps) => (
  <>
    <SectionTitle>Parcours professionnel</SectionTitle>
    <Field label="Titre / fonction" {...field('jobTitle')} />
    <Field label="Diplôme" placeholder="BEF, UEFA B…" {...field('diploma')} />
    <Field label="N° licence" autoCapitalize="characters" {...field('license')} />
    <Field
      label="Spécialités (séparées par des virgules)"
      placeholder="Gardien, U17, Préparation physique"
      {...field('specialties')}
    />
  </>
);

/**
 * The brand name is bound to jobTitle, the same form key as the job title on CareerPage. A change
 * to how that key is checked or stored therefore affects sponsors as well.
 */
export const BrandPage = ({ editor }: PageProps) => (
  <>
    <SectionTitle>Marque</SectionTitle>
    <Field label="Nom de la marque / entreprise *" {...editor.field('jobTitle')} />
  </>
);

/**
 * All roles write to the same bio key; the role changes only the placeholder.
 */
export const BioPage = ({ user, editor }: PageProps) => (
  <>
    <SectionTitle>Présentation</SectionTitle>
    <Field
      multiline
      label="Bio"
      placeholder={
        isSponsorRole(user.role) ? 'Présentez votre marque en quelques lignes…' : 'Présentez-vous en quelques lignes…'
      }
      {...editor.field('bio')}
    />
  </>
);

/**
 * The fill style gives the two fields of a row equal widths, and figure does the same for the
 * three season figures. Rows align at the top, so a field that grows taller does not move its
 * neighbour.
 */
const styles = StyleSheet.create({
  sectionTitle: { marginTop: spacing.sm, fontSize: 12 },
  photo: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, padding: spacing.lg },
  photoButton: { alignSelf: 'flex-start', marginTop: spacing.sm },
  media: { gap: spacing.xl, padding: spacing.lg },
  block: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  fill: { flex: 1 },
  figure: { flex: 1, alignItems: 'center', paddingVertical: spacing.sm, borderWidth: 1, borderRadius: radius.md },
});
