/*
 * Fills the shared media grid with photos, adding the titles, the limit and a hint that follows
 * the theme's gender.
 */
import { StyleSheet } from 'react-native';
import { MAX_GALLERY_PHOTOS } from '@/core/accounts/profileMedia';
import { PictureOr } from '@/design/PictureOr';
import { useThemedScreen } from '@/design/useThemedScreen';
import { type MediaEditorProps, MediaGrid } from './MediaGrid';

/** The photos of a profile, with their controls. */
export function ProfileGalleryEditor(props: MediaEditorProps) {
  // French agrees in gender, so the phrase is swapped whole.
  const others = useThemedScreen().isWoman ? 'autres joueuses' : 'autres joueurs';
  // The fixed props follow the spread and win over it. An empty fallback leaves the grid's square
  // bare when there is no picture to show.
  return (
    <MediaGrid
      {...props}
      title="Galerie photos"
      noun="la photo"
      max={MAX_GALLERY_PHOTOS}
      hint={`Ajoutez des photos d’action pour vous démarquer des ${others}.`}
      renderCell={url => <PictureOr uri={url} style={styles.photo} fallback={null} />}
    />
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: '100%' } });
