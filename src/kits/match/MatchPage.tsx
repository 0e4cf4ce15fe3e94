import { PageFrame, type PageFrameProps } from '@/design/page/Page';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { usePageColors } from '@/kits/player/look/usePageColors';
import { JoueurMatchSkinProvider } from './matchSkin';

/** The frame of a page over the match home. For a player it adds their backdrop, and provides their colours as the theme. */
export function MatchPage(frame: PageFrameProps) {
  const { colors, isJoueur } = usePageColors();
  const page = <PageFrame {...frame} background={isJoueur ? 'transparent' : undefined} />;
  return (
    <ShellColorsContext value={colors}>
      {isJoueur ? (
        <JoueurScreenChrome variant="minimal" hideHero>
          <JoueurMatchSkinProvider enabled>{page}</JoueurMatchSkinProvider>
        </JoueurScreenChrome>
      ) : (
        page
      )}
    </ShellColorsContext>
  );
}
