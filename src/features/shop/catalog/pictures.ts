/*
 * Finds the bundled picture of an article on a product line, from sets keyed by product id. Each
 * path is written out in its own require, because React Native's bundler resolves pictures at
 * build time and can't follow a computed path.
 */
import type { ImageRequireSource } from 'react-native';
import { type ProductLine, withProFamilyRecord } from '@/core/lines/productLines';

type Pictures = Partial<Record<string, ImageRequireSource>>;

const SHARED: Pictures = {
  'tripod-pro': require('../../../../assets/shop/shared/tripod-pro.png'),
  'tripod-flex': require('../../../../assets/shop/shared/tripod-flex.png'),
};
const HOMME: Pictures = {
  'tee-classic': require('../../../../assets/shop/homme/tee-classic.png'),
  'tee-training': require('../../../../assets/shop/homme/tee-training.png'),
  'jersey-home': require('../../../../assets/shop/homme/jersey-home.png'),
  'jersey-away': require('../../../../assets/shop/homme/jersey-away.png'),
};
const WOMAN: Pictures = {
  'tee-classic': require('../../../../assets/shop/woman/tee-classic.png'),
  'tee-training': require('../../../../assets/shop/woman/tee-training.png'),
  'jersey-home': require('../../../../assets/shop/woman/jersey-home.png'),
  'jersey-away': require('../../../../assets/shop/woman/jersey-away.png'),
};
const PRO: Pictures = {
  'tee-classic': require('../../../../assets/shop/pro/tee-classic.png'),
  'tee-training': require('../../../../assets/shop/pro/tee-training.png'),
  'jersey-home': require('../../../../assets/shop/pro/jersey-home.png'),
  'jersey-away': require('../../../../assets/shop/pro/jersey-away.png'),
};

/**
 * Lines may share a set: amateur and supporter show the homme pictures, and sante those of pro.
 */
const SETS: Record<string, Pictures> = withProFamilyRecord({
  homme: HOMME,
  amateur: HOMME,
  supporter: HOMME,
  woman: WOMAN,
  pro: PRO,
  sante: PRO,
});

/**
 * The shared pictures come first, so an id listed there looks the same on each line; tee-classic
 * isn't, and comes from the line's set. Undefined when neither has the id.
 */
export const getShopProductImage = (productId: string, line: ProductLine): ImageRequireSource | undefined =>
  SHARED[productId] ?? SETS[line]?.[productId];
