import { type BaseController, DApplication } from '@/framework';
import { isLost } from '@/framework/http/Failure';
import { keepName } from '@/framework/http/inNameOf';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';

/** What the server shows of something that was paid. */
export interface Receipt {
  id: string;
  /** In coins, or in fen for what is paid with money. */
  price: number;
}

interface OpenOrdersOptions {
  /** What is ordered, by a name that stays the same. */
  what: string;
  /** Where the parent can look whether it was paid. */
  records: string;
  /** The latest receipts of it; without them only the parent can tell how an order has ended. */
  findReceipts?: () => Promise<Receipt[]>;
}

interface Remembered {
  count: number;
  /** The receipts from before: another one is of an open order. Unknown when it may be of one that isn't open. */
  before?: string[];
}

const STORAGE_KEY = 'openOrders';
/** By then the parent has seen elsewhere whether it was paid. */
const REMEMBERED_MS = 7 * 24 * 3_600_000;

/**
 * The orders of one thing that nobody knows the end of: no answer has come, or one that doesn't tell. They may still be
 * paid, even later. So they outlive their page and the app, until the server shows a receipt. Whoever wants to pay for the
 * same again is told of that one, or asked first.
 *
 *     private readonly orders = new OpenOrders({ what: `album ${uid}`, records: 'Vel币明细', findReceipts });
 *
 *     const last = await this.orders.askFirst(this);
 *     if (last?.paid) this.tellPaid(last.paid);
 *     else if (last) await this.orders.place(price, send);
 */
export class OpenOrders {
  constructor(private readonly options: OpenOrdersOptions) {}

  private async findPlace(): Promise<string> {
    return `${await DApplication.getUserId()} ${this.options.what}`;
  }

  private async read(): Promise<Remembered> {
    const stored = await KeyValueStore.getInstance().loadDataKeyId<Remembered>(STORAGE_KEY, await this.findPlace());
    return stored ?? { count: 0 };
  }

  private async change(change: (orders: Remembered) => Remembered): Promise<void> {
    const place = await this.findPlace();
    KeyValueStore.getInstance().saveKeyId(STORAGE_KEY, place, change(await this.read()), REMEMBERED_MS);
  }

  private async findReceipts(): Promise<Receipt[] | undefined> {
    try {
      return await this.options.findReceipts?.();
    } catch (failure) {
      Logger.info('Nobody can tell what was paid.', failure);
      return undefined;
    }
  }

  /** An open order that was paid, as it has turned out. It stays open until the parent is told of it: see `end`. */
  async findPaid(): Promise<Receipt | undefined> {
    const { count, before } = await this.read();
    if (count === 0 || !before) return undefined;
    return (await this.findReceipts())?.find(({ id }) => !before.includes(id));
  }

  /** Before it is sent: the app may not live to hear the answer. */
  async begin(): Promise<void> {
    const before = (await this.findReceipts())?.map(({ id }) => id);
    await this.change(({ count }) => ({ count: count + 1, before }));
  }

  /** It is known how one of them has ended; only one that was paid has a receipt. */
  async end(paid?: Partial<Receipt>): Promise<void> {
    await this.change(({ count, before }) => {
      if (count <= 1) return { count: 0 };
      const known = paid ? paid.id && before?.concat(paid.id) : before;
      return { count: count - 1, before: known || undefined };
    });
  }

  /** When the parent wants to pay: answers nothing where that shouldn't go on. */
  async askFirst(page: BaseController): Promise<{ paid?: Receipt } | undefined> {
    if ((await this.read()).count === 0) return {};
    const last = await callOnce(page, async () => ({ paid: await this.findPaid() }));
    if (!last || last.paid) return last;
    const message = `上次的购买可能已经支付成功，请先查看${this.options.records}，以免重复支付`;
    const wantsTo = await confirm(page, message, { enterTitle: '继续支付' });
    // Its end may have become known while the question stood there.
    return wantsTo && (await this.read()).count > 0 ? {} : undefined;
  }

  /**
   * Sends an order; `send` answers whether the server says that it was paid. Answers what was paid, or nothing while the
   * server can't tell. It fails with a refusal, which ends the matter, and without an answer, which doesn't.
   */
  async place(price: number, send: () => Promise<boolean>): Promise<Pick<Receipt, 'price'> | undefined> {
    const sendOrder = keepName(send);
    const earlier = await this.findPaid();
    if (earlier) return this.take(earlier);
    await this.begin();
    try {
      return (await sendOrder()) ? await this.take({ price }) : undefined;
    } catch (failure) {
      if (!isLost(failure)) await this.end();
      const paid = await this.findPaid();
      if (paid) return this.take(paid);
      throw failure;
    }
  }

  private async take<Paid extends Partial<Receipt>>(paid: Paid): Promise<Paid> {
    await this.end(paid);
    return paid;
  }
}
