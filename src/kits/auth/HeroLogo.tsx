/*
 * Returns the symbol and the wordmark in a fragment, so the parent's layout sets their direction
 * and gap.
 */
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelWordmark } from '@/design/brand/KorvelWordmark';

export const HeroLogo = ({ symbolSize, wordmarkWidth }: { symbolSize: number; wordmarkWidth: number }) => (
  <>
    <KorvelSymbol size={symbolSize} />
    <KorvelWordmark width={wordmarkWidth} />
  </>
);
