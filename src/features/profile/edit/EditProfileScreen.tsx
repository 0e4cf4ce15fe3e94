/*
 * Builds the profile editor as a pager with one page per chapter, under a shared header and a save
 * button. useProfileEditor supplies the chapters, the open one and the form; useProfileMedia
 * handles pictures and videos apart from it. Both objects are created once above the pages, so the
 * pages work on the same draft and upload state. The footer button saves the form only.
 */
import type { ComponentProps, ComponentType } from 'react';
import { View } from 'react-native';
import type { User } from '@/core/records/user';
import { isSponsorRole } from '@/core/roles';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelTabPager } from '@/design/KorvelTabPager';
import { PageFrame } from '@/design/page/Page';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenHeader } from '@/design/ScreenHeader';
import { OwnLook } from '../kit/OwnLook';
import { useProfileMedia } from '../media/useProfileMedia';
import { BioPage, BrandPage, CareerPage, IdentityPage, MediaPage, SportPage } from './EditorPages';
import type { EditorChapter } from './editorChapters';
import { ProfileCompletionBar } from './ProfileCompletionBar';
import { useProfileEditor } from './useProfileEditor';

/**
 * The Record type demands a page for every chapter, so a new EditorChapter without one fails to
 * compile. All the pages accept the props of MediaPage, which lets the editor render any of them
 * in the same way.
 */
const PAGES: Record<EditorChapter, ComponentType<ComponentProps<typeof MediaPage>>> = {
  media: MediaPage,
  identity: IdentityPage,
  sport: SportPage,
  career: CareerPage,
  brand: BrandPage,
  presentation: BioPage,
};

interface Props {
  user: User;
  onBack: () => void;
  /** After each change that was stored. */
  onSaved: () => unknown;
}

/** People edit their own profile, in chapters that depend on their role. */
export const EditProfileScreen = (props: Props) => (
  <OwnLook role={props.user.role}>
    <Editor {...props} />
  </OwnLook>
);

function Editor({ user, onBack, onSaved }: Props) {
  // Mind the order: onSaved comes before onBack. Both are functions without arguments, so the
  // compiler would not notice a swap.
  const editor = useProfileEditor(user, onSaved, onBack);
  // Takes onSaved but not onBack: a media change is reported to the owner without being given a
  // way to leave the editor.
  const media = useProfileMedia(user.uid, onSaved);
  const isSponsor = isSponsorRole(user.role);
  // Sponsors get their own title and dark header, and no completion bar.
  const header = (
    <>
      <View style={[PAGE_COLUMN, { paddingHorizontal: 0 }]}>
        <ScreenHeader
          centered
          sponsorDark={isSponsor}
          title={isSponsor ? 'Modifier la marque' : 'Modifier le profil'}
          onBack={onBack}
        />
      </View>
      {!isSponsor && <ProfileCompletionBar user={user} />}
    </>
  );
  return (
    <PageFrame
      header={header}
      footer={<KorvelButton label="Enregistrer" loading={editor.isSaving} onPress={editor.save} />}
    >
      <KorvelTabPager
        compact
        variant="pills"
        chapters={editor.chapters}
        activeChapter={editor.chapter}
        onChapterChange={editor.setChapter}
        pages={editor.chapters.map(({ id }) => {
          // The capital letter matters: JSX reads a lowercase tag as a built-in element, not as a
          // variable that holds a component.
          const Page = PAGES[id];
          return {
            id,
            // A function and not an element, so the pager decides when a page is built. Each page
            // has its own scroll view inside the pager.
            render: () => (
              <PageScroll nestedScrollEnabled>
                <Page user={user} editor={editor} media={media} />
              </PageScroll>
            ),
          };
        })}
      />
    </PageFrame>
  );
}
