import type { BaseController } from '@/framework';
import { getCommonIds } from '@/framework/host/whoIsInUse';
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
  /** Each child needs its own. Other things are bought once for the family. */
  isForChild?: boolean;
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

  /** Whose orders they are. Another child or user may be in use before an answer comes. */
  private async findOwner(): Promise<string> {
    const { userId = 0, babyId = 0 } = await getCommonIds();
    const { what, isForChild = false } = this.options;
    return `${userId} ${isForChild ? `${babyId} ` : ''}${what}`;
  }

  private async read(owner: string): Promise<Remembered> {
    const stored = await KeyValueStore.getInstance().loadDataKeyId<Remembered>(STORAGE_KEY, owner);
    return stored ?? { count: 0 };
  }

  private async change(owner: string, change: (orders: Remembered) => Remembered): Promise<void> {
    KeyValueStore.getInstance().saveKeyId(STORAGE_KEY, owner, change(await this.read(owner)), REMEMBERED_MS);
  }

  /** The server shows those of whoever is in use, which may be another one by now. */
  private async findReceipts(owner: string): Promise<Receipt[] | undefined> {
    try {
      const receipts = await this.options.findReceipts?.();
      return (await this.findOwner()) === owner ? receipts : undefined;
    } catch (failure) {
      Logger.info('Nobody can tell what was paid.', failure);
      return undefined;
    }
  }

  /** Which open order was paid, as it has turned out. Answers nothing while nobody can tell. */
  async lookUp(owner?: string): Promise<{ paid?: Receipt } | undefined> {
    const whose = owner ?? (await this.findOwner());
    const { count, before } = await this.read(whose);
    if (count === 0) return {};
    const receipts = before && (await this.findReceipts(whose));
    return receipts && { paid: receipts.find(({ id }) => !before.includes(id)) };
  }

  /** An open order that was paid. It stays open until the parent is told of it: see `end`. */
  async findPaid(owner?: string): Promise<Receipt | undefined> {
    return (await this.lookUp(owner))?.paid;
  }

  /** Before it is sent: the app may not live to hear the answer. Answers whose order it is. */
  async begin(owner?: string): Promise<string> {
    const whose = owner ?? (await this.findOwner());
    const before = (await this.findReceipts(whose))?.map(({ id }) => id);
    await this.change(whose, ({ count }) => ({ count: count + 1, before }));
    return whose;
  }

  /** It is known how one of them has ended; only one that was paid has a receipt. */
  async end(paid?: Partial<Receipt>, owner?: string): Promise<void> {
    const whose = owner ?? (await this.findOwner());
    const id = paid && (paid.id ?? (await this.findOnlyNew(whose)));
    await this.change(whose, ({ count, before }) => {
      if (count <= 1) return { count: 0 };
      const known = paid ? id && before?.concat(id) : before;
      return { count: count - 1, before: known || undefined };
    });
  }

  /** An order that the server calls paid has the new receipt, while others are still open. */
  private async findOnlyNew(owner: string): Promise<string | undefined> {
    const { count, before } = await this.read(owner);
    if (count <= 1 || !before) return undefined;
    const added = (await this.findReceipts(owner))?.filter(({ id }) => !before.includes(id)) ?? [];
    return added.length === 1 ? added[0]!.id : undefined;
  }

  private async isInDoubt(): Promise<boolean> {
    return (await this.read(await this.findOwner())).count > 0;
  }

  /** When the parent wants to pay: answers nothing where that shouldn't go on. */
  async askFirst(page: BaseController): Promise<{ paid?: Receipt } | undefined> {
    if (!(await this.isInDoubt())) return {};
    const last = await callOnce(page, async () => ({ paid: await this.findPaid() }));
    if (!last || last.paid) return last;
    const message = `上次的购买可能已经支付成功，请先查看${this.options.records}，以免重复支付`;
    const wantsTo = await confirm(page, message, { enterTitle: '继续支付' });
    // Its end may have become known while the question stood there.
    return wantsTo && (await this.isInDoubt()) ? {} : undefined;
  }

  /**
   * Sends an order; `send` answers whether the server says that it was paid. Answers what was paid, or nothing while the
   * server can't tell. It fails with a refusal, which ends the matter, and without an answer, which doesn't.
   */
  async place(price: number, send: () => Promise<boolean>): Promise<Pick<Receipt, 'price'> | undefined> {
    const sendOrder = keepName(send);
    const owner = await this.findOwner();
    const take = async <Paid extends Partial<Receipt>>(paid: Paid): Promise<Paid> => {
      await this.end(paid, owner);
      return paid;
    };
    const earlier = await this.findPaid(owner);
    if (earlier) return take(earlier);
    await this.begin(owner);
    try {
      return (await sendOrder()) ? await take({ price }) : undefined;
    } catch (failure) {
      if (!isLost(failure)) await this.end(undefined, owner);
      const paid = await this.findPaid(owner);
      if (paid) return take(paid);
      throw failure;
    }
  }
}
