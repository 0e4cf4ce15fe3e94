import { where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type ShopOrder, shopOrderFromFirestore } from '@/core/records/shopOrder';

const orders = new RecordSet('shop_orders', shopOrderFromFirestore);

const timeOf = ({ created_at }: ShopOrder) => created_at?.getTime() ?? 0;

export const shopOrdersService = {
  /** The newest first. */
  async listForBuyer(uid: string, limit = 8): Promise<ShopOrder[]> {
    const found = await orders.find(where('buyer_uid', '==', uid));
    return found.sort((a, b) => timeOf(b) - timeOf(a)).slice(0, limit);
  },

  /** Asks the server: the device's copy may be older than the payment. */
  statusOf: (orderId: string): Promise<string | undefined> =>
    transact(async tx => (await orders.getIn(tx, orderId))?.status),

  /** Calls back once, when the payment service has reported the payment. */
  whenPaid(orderId: string, onPaid: () => void): void {
    const stop = orders.followOne(
      orderId,
      order => {
        if (!order || order.status === 'pending') return;
        stop();
        if (order.status === 'paid') onPaid();
      },
      () => {}, // the listener goes on when the network is back
    );
  },
};
