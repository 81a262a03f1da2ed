import { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { DJumpManager, type RefreshesOpener, SharedValue } from '@/framework';
import { SettingApi } from '../api/SettingApi';
import { PageRecord } from '../data/PageRecord';
import type { BaseSettingController } from '../page/BaseSettingController';
import { AppSettingResultEntity } from '../records/AppSettingResultEntity';
import type { Row } from '../rows/Row';

/** The apps, for every page that shows one. */
const appSettings = new SharedValue<AppSettingEntity>();

/**
 * An app or content channel of the device, with the rows that its setting pages share.
 *
 *     const app = new AppRecord(this, entranceId);
 *     await rows.show(rows.from(app, () => [app.showSwitch(), app.searchSwitch(), app.guide()]));
 */
export class AppRecord extends PageRecord<AppSettingEntity> {
  /** An app that the device has just got has no record yet. Where nothing can be shown without it, it `isRequired`. */
  constructor(page: BaseSettingController<RefreshesOpener>, entranceId = '', isRequired = false) {
    super(page, {
      shared: appSettings,
      key: entranceId,
      async read() {
        const { data } = await SettingApi.getAppSettingProfile({ ...(entranceId && { entranceId }) });
        return data || !isRequired ? AppSettingEntity.entityWithObject({ entranceId, ...data }) : undefined;
      },
      async write(changes, app) {
        const isApplied = await write(changes, app);
        page.emitCallbackListener('refreshCallback', {});
        return isApplied;
      },
    });
  }

  // ---- Rows ----

  showSwitch(): Row {
    return this.page.rows.switch({ name: '在Velko上显示APP', ...this.field('isShow') });
  }

  searchSwitch(): Row {
    return (
      this.data.supportSearch &&
      this.page.rows.switch({
        name: '搜索功能',
        remark: '“搜索功能”设置打开时，允许在负一屏搜索或搜索应用中搜索到内容',
        ...this.field('enableSearch'),
      })
    );
  }

  guide(): Row {
    return this.data.guideJump && this.page.rows.jump({ name: '查看攻略', jump: this.data.guideJump });
  }

  /** The server may offer something more about the app; it stands under the page. */
  showButton(): void {
    const { title, jump } = this.data.bottomJump ?? {};
    this.page.showButtons(title && { text: title, onPress: () => void DJumpManager.doJump(jump, this.page) });
  }
}

/** Answers whether the device has applied the change at once. */
async function write(
  { enableSearch, ...changes }: Partial<AppSettingEntity>,
  { entranceId, entrancePackName }: AppSettingEntity,
): Promise<boolean> {
  const entrance = { entranceId, entrancePackName };
  if (enableSearch !== undefined) {
    await SettingApi.postSettingApkSearchModify({ ...entrance, enableSearch });
    return false;
  }
  const { data } = await SettingApi.postSettingApksModify({ ...entrance, ...changes });
  return AppSettingResultEntity.entityWithObject(data).isConfirmed;
}
