import { DiskPlatform } from '@/domain/netDisk/DiskPlatform';
import { newestToken, readAccess } from '@/domain/netDisk/diskTokens';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import { type BaseController, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { Id } from '@/framework/records/Id';
import type { AccountParams } from '../params';

/** The parent's account of the net disk, and what opens it. */
export interface DiskAccount {
  /** The newest one: it runs out while pages are open. */
  readonly access_token: string;
  /** Nothing until the net disk has named the account. */
  uk: Id;
}

interface SignInOptions {
  /** The page that opens when the parent has let the app into the net disk, as a rule this one. No token goes along. */
  returnTo: () => PageJump;
  /** Which page of the server's list asks. */
  from?: 'bdHome' | 'slink';
  /** The server names the account together with the token; otherwise the net disk is asked. */
  takesServersAccount?: boolean;
  /** The page asks the server whatever its opener knew, and nothing is played there. */
  isPicker?: boolean;
}

const PAGE_OPENS_AFTER_MS = 500;

/** Is asked for once, and again after a failure. */
class Once<Answer> {
  private asking: Promise<Answer> | undefined;

  constructor(private readonly ask: () => Promise<Answer>) {}

  readonly get = (): Promise<Answer> => {
    this.asking ??= this.ask().catch((failure: unknown) => {
      this.forget();
      throw failure;
    });
    return this.asking;
  };

  forget(): void {
    this.asking = undefined;
  }
}

/**
 * Signs a page in to the net disk: with what its opener has handed over, or else anew. Whatever the page loads first asks
 * for the account, so that a failure is the list's own and its reload button tries again:
 *
 *     private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduGroupSetting' }) });
 *
 *     load: async (request) => findCircles(await this.signIn.get(), request)
 *
 * A parent who has not let the app into the net disk yet is led to the page that asks for it, and this one closes: then
 * there is never an answer.
 */
export class DiskSignIn {
  /** Once the app is let in, the pages that this one opens get it. */
  account: DiskAccount | undefined;
  private readonly access = new Once(() => this.findAccess());
  private readonly user = new Once(() => this.findUser());

  constructor(
    private readonly page: BaseController<AccountParams>,
    private readonly options: SignInOptions,
  ) {}

  /** For what only needs the token: the net disk names the account meanwhile. */
  readonly getAccess = async (): Promise<DiskAccount> => {
    const account = await this.access.get();
    if (account.access_token) return account;
    // The net disk has refused the token, and by then the server had no other.
    this.access.forget();
    this.user.forget();
    return this.getAccess();
  };

  readonly get = async (): Promise<DiskAccount> => {
    const { uk } = await this.getAccess();
    if (!uk) await this.user.get();
    return this.access.get();
  };

  /** With the name and the picture of the account. */
  readonly getUser = async (): Promise<BaiduUser> => {
    await this.getAccess();
    return this.user.get();
  };

  /** For a page that only asks the maker's server: the opener may have handed over no token. */
  async getUk(): Promise<Id> {
    return this.known.uk || (await this.get()).uk;
  }

  /** What the opener has handed over, unless the net disk takes it no longer. */
  private get known(): Partial<DiskAccount> {
    const { access_token = '', uk } = this.page.getParams();
    const newest = newestToken(access_token);
    return newest || !access_token ? { access_token: newest, uk } : {};
  }

  private async findAccess(): Promise<DiskAccount> {
    const { from = 'bdHome', takesServersAccount, isPicker } = this.options;
    const { access_token, uk = '' } = this.known;
    if (access_token && !isPicker) return this.createAccount(access_token, uk);
    const { token, qrUrl = '', uk: own = '' } = await readAccess(from);
    return token ? this.createAccount(token, uk || (takesServersAccount ? own : '')) : this.askForAccess(qrUrl);
  }

  private createAccount(token: string, uk: Id): DiskAccount {
    this.account = {
      get access_token() {
        return newestToken(token);
      },
      uk,
    };
    return this.account;
  }

  private async findUser(): Promise<BaiduUser> {
    const account = await this.access.get();
    const { access_token } = account;
    if (!this.options.isPicker) VLKNativePlugin.sendUpgradeBaiduCloudToken({ token: access_token });
    const user = readAnswer(await DiskPlatform.getBaiduUinfo({ access_token, method: 'uinfo' }));
    if (!user.uk) throw {};
    account.uk ||= user.uk;
    return user;
  }

  private async askForAccess(linkUrl: string): Promise<never> {
    await new Promise((resolve) => setTimeout(resolve, PAGE_OPENS_AFTER_MS));
    const { page } = this;
    if (page.controllerIsActive) {
      const params = { title: '', linkUrl, jump: this.options.returnTo() };
      await DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, page);
      page.dissmissViewController();
    }
    return new Promise<never>(() => {});
  }
}
