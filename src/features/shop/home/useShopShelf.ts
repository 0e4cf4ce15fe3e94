/*
 * Builds the state of a shop page from a product line and a user. The line gives a catalog, and
 * the catalog with the user's position and health gives ranked recommendations. Category, search
 * and sort key then narrow and order that catalog, and the result is split into spotlight, best
 * pick and grid. The spotlight stands apart only while nothing is filtered.
 */
import { useMemo, useState } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { foldText } from '@/core/text';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import {
  getShopCatalog,
  getShopSpotlight,
  SHOP_SORT_KEYS,
  type ShopProduct,
  type ShopSortKey,
  sortShopProducts,
} from '../catalog/products';
import { getShopCategoryLabel } from '../catalog/shopCopy';
import { buildShopProductRecommendations, shopScoreMap, sortShopProductsByFit } from '../recommendations';
import type { ShopCategoryFilter } from './ShopCategoryRail';

/**
 * Steps to the next key and wraps after the last. An unknown key has index -1, which leads to the
 * first one.
 */
const nextSort = (key: ShopSortKey): ShopSortKey =>
  SHOP_SORT_KEYS[(SHOP_SORT_KEYS.indexOf(key) + 1) % SHOP_SORT_KEYS.length] ?? 'featured';

/** What the shop's page lists, for the user's filter, search and order. */
export function useShopShelf(productLine: ProductLine, profile: User | undefined) {
  const healthState = useKorvelBrain(profile, productLine).ai.health.state;
  const position = profile?.profile.position;
  const [category, setCategory] = useState<ShopCategoryFilter>('all');
  const [sortKey, setSortKey] = useState<ShopSortKey>('featured');
  const [search, setSearch] = useState('');

  const catalog = useMemo(() => getShopCatalog(productLine), [productLine]);
  const spotlight = useMemo(() => getShopSpotlight(catalog), [catalog]);
  const recommendations = useMemo(
    () => buildShopProductRecommendations({ position, products: catalog, healthState, productLine }),
    [position, catalog, healthState, productLine],
  );
  const scores = useMemo(() => shopScoreMap(recommendations), [recommendations]);

  const query = foldText(search);
  const isWhole = category === 'all' && query === '';
  // Name, description and category label are folded like the query, so both sides compare in the
  // same form. One hit is enough, but the category must match as well.
  const listed = useMemo(() => {
    const matches = (product: ShopProduct) =>
      (category === 'all' || product.category === category) &&
      [product.name, product.description, getShopCategoryLabel(product.category, productLine)].some(text =>
        foldText(text).includes(query),
      );
    const sorted = sortShopProducts(catalog.filter(matches), sortKey);
    // Fit order applies only to the whole catalog under 'featured'; a filter or another key keeps
    // the order of sortShopProducts.
    return sortShopProductsByFit(sorted, recommendations, sortKey === 'featured' && isWhole);
  }, [catalog, category, query, productLine, sortKey, recommendations, isWhole]);

  const [best] = recommendations;
  // The grid drops the spotlight by identity, so the spotlight must be the very object that the
  // catalog holds.
  return {
    catalog,
    scores,
    spotlight: isWhole ? spotlight : undefined,
    /** The best fit, unless the spotlight shows it. */
    pick: best?.productId === spotlight?.id ? undefined : catalog.find(({ id }) => id === best?.productId),
    best,
    /** How many articles match, the spotlight included. */
    count: listed.length,
    grid: isWhole ? listed.filter(product => product !== spotlight) : listed,
    category,
    setCategory,
    sortKey,
    // nextSort is passed as an updater, so two quick calls move two keys on instead of both
    // starting from the same rendered one.
    cycleSort: () => setSortKey(nextSort),
    search,
    setSearch,
    hasQuery: query !== '',
  };
}
