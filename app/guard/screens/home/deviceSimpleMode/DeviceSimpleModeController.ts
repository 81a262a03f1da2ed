/*
 * Shows and changes the simple launcher: its switch, the automatic caching and its entrances. Two
 * requests are merged into one SimpleMode, which a LoadedValue holds and passes to the page on
 * every change. The switches write one setting each and patch the held value; sorting happens on
 * another page, which gets refresh to have the value read again.
 */
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { pushToDevice } from '@/domain/deviceSettings/pushToDevice';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { SimpleModeOptions } from '@/domain/deviceSettings/SimpleModeOptions';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { DeviceSimpleModeView, type SimpleMode } from './DeviceSimpleModeView';

const { Simple, Study } = SettingEnums.HomeScreenMode;
const MODE = OptionID.SysLauncherMainviewMode;
const CACHE = OptionID.SysLauncherViewSimpleCache;

async function readSimpleMode(): Promise<SimpleMode> {
  // The requests don't depend on each other and run side by side; if either fails, the whole load
  // fails.
  const [settings, options] = await Promise.all([
    deviceSettingCalls.postSettingFetch({ data: [MODE, CACHE] }),
    deviceSettingCalls.getSettingSimpleModeOptions(),
  ]);
  const values = SettingValueEntity.entitysWithArray(settings.data);
  const { entranceGroups } = SimpleModeOptions.entityWithObject<SimpleModeOptions>(options.data);
  // A setting that the device doesn't have reads as off, since undefined equals neither Simple nor
  // true.
  return {
    simpleMode: SettingValueEntity.find(values, MODE)?.value === Simple,
    autoCache: SettingValueEntity.find(values, CACHE)?.value === true,
    entranceGroups,
  };
}

/** The simple launcher for small children: whether the device shows it, and what is on it. */
export class DeviceSimpleModeController extends BaseController<object, DeviceSimpleModeView> {
  private readonly mode = new LoadedValue<SimpleMode>(this, {
    load: readSimpleMode,
    // The status is spread last, so it wins over a field of that name. Without a value only the
    // status is passed.
    show: ({ value, status }) => this.viewPage?.reloadData({ ...value, status }),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DeviceSimpleModeView);
    // The mode is stored as one of two launcher modes, so switching off writes Study, while the
    // cache setting takes the boolean as it is.
    page
      .on('onSwitch', (simpleMode) => void this.write(MODE, simpleMode ? Simple : Study, { simpleMode }))
      .on('onSwitchAutoDown', (autoCache) => void this.write(CACHE, autoCache, { autoCache }))
      .on('onSortManage', () => this.openSorting())
      .on('onPressItem', ({ jump }) => void DJumpManager.doJump(jump, this))
      .on('onPressPlay', (entrance) => void pushToDevice(this, entrance))
      .on('onReloadPress', this.mode.reload);
    // Loading waits for the page, because show reaches it through viewPage and would otherwise be
    // skipped.
    this.mode.load();
  }

  /**
   * The value goes to the device's settings and the change into the held mode, so both must say
   * the same: Study belongs with simpleMode false.
   */
  private write(id: SettingId, value: unknown, change: Partial<SimpleMode>): Promise<boolean> {
    return this.mode.write(
      () => deviceSettingCalls.patchSettingItems({ data: [{ id, value }] }),
      (mode) => ({ ...mode, ...change }),
    );
  }

  private openSorting(): void {
    this.openPage('SettingSimpleModeSort', { refreshCallback: this.mode.refresh });
  }
}
