import { DApplication } from '../application/DApplication';
import { findEntry } from '../entry/knownRoutes';
import { type JumpRecord, VLKNativePlugin } from '../host';
import { withoutFunctions } from '../host/withoutFunctions';
import type { BaseController } from '../screen/BaseController';
import type { Jump } from './AppRoutes';
import { JUMP_CODES, type JumpCodes } from './jumpCodes';

/** Pages that need a signed-in user, and pages that need a baby. */
const NEEDS_USER = new Set([
  'BookWishList',
  'BookStudyDay',
  'BookrackHome',
  'BookSearch',
  'QrcodeScanHome',
  'EdifyAddPlan',
  'LetterCalendar',
]);
const NEEDS_BABY = new Set(['LetterDetail', 'PhonemeDetail', 'WordDetail', 'LetterCalendar']);

class JumpManager {
  userId = 0;

  /** Opens any page from anywhere: a route of the same entry, of another one, or a native page of the host. */
  doJump<Code extends string, Given>(jump: Jump<Code, Given> | undefined, source: BaseController): Promise<void> {
    return this.doJump1(jump, source, false);
  }

  /** With `passWhole` the host gets the parameters of another entry's route as they are, not as texts. */
  doJump1<Code extends string, Given>(
    jump: Jump<Code, Given> | undefined,
    source: BaseController,
    passWhole: boolean,
  ): Promise<void> {
    return source.openOnce(() => this.open(jump as JumpRecord | undefined, source, passWhole));
  }

  private async open(jump: JumpRecord | undefined, source: BaseController, passWhole = false): Promise<void> {
    const { code, isNewControl } = jump ?? {};
    const params = jump?.params ?? {};
    Logger.info('跳转', { routeName: code });
    if (!jump || !code) return;
    if (await this.judgeToLoginVc(code, source)) return;
    if (await this.judgeToCreateBabyVc(code)) return;

    const sourceEntry = findEntry(source.pageName.replace(/Controller$/, ''));
    const targetEntry = findEntry(code);
    Logger.info(
      `当前页面>>${source.pageName} 模块:${sourceEntry ?? '?'} 目标页面>>${code}Controller 模块:${targetEntry ?? '?'}`,
    );

    // A page of this app answers its opener whoever opens its container.
    if (targetEntry) this.handleCallback(source, code, params);
    if (!targetEntry || params.isMain) {
      VLKNativePlugin.doOpenNativeController(code, { ...jump, params: withoutFunctions(params) });
      source.goAway();
      return;
    }
    if (sourceEntry === targetEntry && !isNewControl) {
      await source.pushPage(code, { isMain: false, ...params });
      return;
    }
    VLKNativePlugin.doOpenEntryController(code, passWhole ? jump : this.handleParamsToString({ code, params }));
    source.goAway();
  }

  /** Answers true when the sign-in page was opened instead. */
  async judgeToLoginVc(code: string, source: BaseController): Promise<boolean> {
    if (!NEEDS_USER.has(code)) return false;
    this.userId = await DApplication.getUserId();
    if (this.userId !== 0) return false;
    await this.open({ code: JUMP_CODES.NATIVE_LOGIN_HOME }, source);
    return true;
  }

  /** Answers true when the host asked for a baby or a device instead. */
  async judgeToCreateBabyVc(code: string): Promise<boolean> {
    if (!NEEDS_BABY.has(code) || (await VLKNativePlugin.getBabyId()) !== 0) return false;
    VLKNativePlugin.showAddBabyOrDeviceDialog();
    return true;
  }

  /** Functions can't leave the page: they become its listeners, and the opened page calls them by name. */
  handleCallback(source: BaseController, code: string, params: Record<string, unknown>): void {
    const opener = source.props.route.key;
    for (const [name, value] of Object.entries(params)) {
      if (typeof value !== 'function') continue;
      source.addCallbackListener(`${code}Controller`, name, value as (data: unknown) => void);
      delete params[name];
      params.opener = opener;
    }
  }

  /** Numbers and records travel to another container as texts. */
  handleParamsToString({ code, params = {} }: JumpRecord): JumpRecord {
    const toText = (value: unknown) => {
      if (typeof value === 'number') return String(value);
      return typeof value === 'object' ? JSON.stringify(value) : value;
    };
    return { code, params: Object.fromEntries(Object.entries(params).map(([name, value]) => [name, toText(value)])) };
  }
}

export const DJumpManager: JumpManager & JumpCodes = Object.assign(new JumpManager(), JUMP_CODES);
