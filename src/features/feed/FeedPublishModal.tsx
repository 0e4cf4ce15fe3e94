/*
 * Lets staff write a piece of news in a modal and sends it to platformFeedService. NewsComposer
 * holds the draft and runs both picking a picture and publishing through one useCommand, whose
 * isBusy blocks the picture button and shows the publish button as loading. Publishing checks the
 * texts, uploads the picture if there is one, creates the post, and only then tells the parent,
 * closes and confirms.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { loadStorageService } from '@/core/files/loadStorageService';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedModalShell } from '@/motion/AnimatedModalShell';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';
import type { PickedFile } from '@/platform/pickers';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { pickFeedImage } from './pickFeedImage';

interface Props {
  visible: boolean;
  profile: User;
  onClose: () => void;
  /** Something was published. */
  onPublished: () => void;
}

/** Where staff write a piece of news. */
export const FeedPublishModal = ({ visible, onClose, ...composer }: Props) => (
  <AnimatedModalShell visible={visible} onClose={onClose} closeLabel="Fermer" accessibilityLabel="Publier sur le fil">
    <NewsComposer {...composer} onClose={onClose} />
  </AnimatedModalShell>
);

/**
 * Holds the title, body and picture until they are published. A failed upload or post throws
 * before onClose is reached, so the modal isn't closed and the draft is still there for another
 * try.
 */
function NewsComposer({ profile, onClose, onPublished }: Omit<Props, 'visible'>) {
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  const [picture, setPicture] = useState<PickedFile>();

  // When pickFeedImage gives nothing back, the picture chosen before is kept. Picking again
  // therefore replaces a picture but never takes it away.
  const pick = () => run('Photo indisponible.', async () => setPicture((await pickFeedImage()) ?? picture));
  const publish = () =>
    run('Publication impossible.', async () => {
      korvelHaptics.confirm();
      // Spaces alone count as missing: '  ' trims to an empty string and ends here, before
      // anything is uploaded. The trimmed text serves this test only. With void the command
      // doesn't wait for the message to be dismissed.
      if (!title.trim() || !body.trim()) return void showMessage('Champs requis', 'Titre et contenu obligatoires.');
      // The upload has to come first, since the post carries its result; if it fails, no post is
      // created. Without a picture the storage service isn't even loaded and image_url is
      // undefined.
      const image_url = picture && (await (await loadStorageService()).uploadFeedImage(profile.uid, picture));
      await platformFeedService.createNews({
        author_uid: profile.uid,
        author_name: profile.display_name,
        author_role: profile.role,
        title,
        body,
        image_url,
      });
      // Reached only once createNews has resolved, so the parent reloads a feed that already has
      // the post. The last message isn't awaited, and the command ends without it.
      onPublished();
      onClose();
      void showMessage('Publié', 'Votre actualité est visible sur le fil Korvel.');
    });

  return (
    <FieldScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <KorvelText variant="title" accessibilityRole="header">
        {t('feed.post.type.news')}
      </KorvelText>
      <Field label={t('feed.compose.title')} value={title} onChangeText={setTitle} maxLength={200} />
      <PictureButton picture={picture} disabled={isBusy} onPress={pick} />
      <Field label={t('feed.compose.bodyPlaceholder')} value={body} onChangeText={setBody} maxLength={5000} multiline />
      <KorvelButton label={t('feed.compose.publish')} loading={isBusy} onPress={publish} />
    </FieldScroll>
  );
}

interface PictureButtonProps {
  picture: PickedFile | undefined;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The label turns from adding to changing once there is a picture, which also tells a screen
 * reader that one is chosen, as the preview is hidden from it. The preview is drawn from the
 * picked file's own uri and so shows before any upload.
 */
function PictureButton({ picture, disabled, onPress }: PictureButtonProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const label = t(picture ? 'feed.compose.changePhoto' : 'feed.compose.addPhoto');
  return (
    <View style={styles.picture}>
      <PressableSpring
        accessibilityRole="button"
        disabled={disabled}
        haptic
        onPress={() => onPress()}
        style={[styles.pick, { borderColor: colors.borderStrong }]}
      >
        <KorvelText variant="caption" accent>
          {label}
        </KorvelText>
      </PressableSpring>
      {picture && <Image aria-hidden source={{ uri: picture.uri }} resizeMode="cover" style={styles.preview} />}
    </View>
  );
}

/**
 * React Native doesn't size an image from a uri by itself, so the preview needs its width and
 * height here.
 */
const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xxl },
  picture: { gap: spacing.sm },
  pick: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.md,
  },
  preview: { width: '100%', height: 160, borderRadius: radius.md },
});
