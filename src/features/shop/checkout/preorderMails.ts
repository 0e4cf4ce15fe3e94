/** Pre-orders are mails that the buyer sends to the shop. */
import type { ProductLine } from '@/core/lines/productLines';
import { openMail } from '@/platform/links';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import type { ShopCopy } from '../catalog/shopCopy';

/**
 * Holds the whole product where a cart line has only its id, because the mail needs the name and
 * the price.
 */
export interface CartArticle {
  product: ShopProduct;
  size?: string;
  qty: number;
}

/**
 * True for tee-classic until a size is chosen, and false for a tripod, which has none. An empty
 * size counts as not chosen.
 */
export const needsSize = ({ product, size }: Pick<CartArticle, 'product' | 'size'>): boolean =>
  !size && (product.sizes ?? []).length > 0;

const GREETING = ['Bonjour,', '', 'Je souhaite précommander :'];

/**
 * The price given is for one piece, with the quantity on its own row. The size row is left out
 * when there is none.
 */
export const preorderArticle = (
  { contactEmail: to }: ShopCopy,
  { product, size, qty }: CartArticle,
  line: ProductLine,
): Promise<boolean> =>
  openMail({
    to,
    subject: `Précommande Korvel. ${product.name}`,
    body: [
      ...GREETING,
      `- ${product.name}`,
      `- Quantité : ${qty}`,
      `- Prix indicatif : ${formatShopPrice(product.priceEur)}`,
      ...(size ? [`- Taille : ${size}`] : []),
      `- Univers : ${line}`,
      '',
      'Merci !',
    ].join('\n'),
  });

/**
 * The total is written as the caller gives it, not added up here, so it must cover the same
 * articles.
 */
export const preorderCart = (
  { contactEmail: to }: ShopCopy,
  articles: readonly CartArticle[],
  total: number,
  line: ProductLine,
): Promise<boolean> =>
  openMail({
    to,
    subject: 'Précommande Korvel. Mon panier',
    body: [
      ...GREETING,
      ...articles.map(({ product, size, qty }) => {
        const name = size ? `${product.name}, taille ${size}` : product.name;
        // The amount is for the whole line: two at 29.9 show as "× 2 (59,80 €)".
        return `- ${name} × ${qty} (${formatShopPrice(qty * product.priceEur)})`;
      }),
      '',
      `Total : ${formatShopPrice(total)}`,
      `Univers : ${line}`,
      '',
      'Merci !',
    ].join('\n'),
  });
