/*
 * Shows how full the device is and leads to its downloads, used space, albums and net disk, or
 * shows a notice while the device counts as offline. The values arrive piecemeal through
 * `reloadData`, each call naming only the fields it knows, and presses go out as events without
 * data.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DeviceOffline } from '../../../widgets/DeviceOffline';

interface CacheManageEvents {
  onCacheTask: [];
  onUsedSpace: [];
  onOfficialAlbum: [];
  onBaiduNet: [];
}

interface CacheManageState {
  /**
   * Text that is shown as it comes; undefined until a report has brought it.
   */
  usedSpace?: string;
  freeSpace?: string;
  taskNum: number;
  isOffline: boolean;
}

export class DeviceCacheManageView extends StatePageView<object, CacheManageEvents, CacheManageState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('缓存管理');
  override hasIPhoneXBottom = true;
  /**
   * Starts offline, so the notice stands until a reload says `isOffline: false`.
   */
  override state: CacheManageState = { taskNum: 0, isOffline: true };

  /** What a report leaves out stays as it was. */
  override reloadData(fields: Partial<CacheManageState>): void {
    // With `{ usedSpace: '5', freeSpace: undefined }` only `usedSpace` is passed on, and the free
    // space shown before stays.
    super.reloadData(Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)));
  }

  /**
   * A count of 0 leaves the value of the downloads row blank instead of showing 0.
   */
  private renderRows(): ReactNode {
    const { taskNum, usedSpace, freeSpace } = this.state;
    return (
      <>
        <Card>
          <Row title="下载任务" value={taskNum > 0 ? String(taskNum) : ''} onPress={() => this.emit('onCacheTask')} />
        </Card>
        <SectionTitle title="空间管理" />
        <Card>
          <Row title="已使用空间" value={usedSpace} onPress={() => this.emit('onUsedSpace')} />
          <Row title="剩余空间" value={freeSpace} />
        </Card>
        <SectionTitle title="资源管理" />
        <Card>
          <Row title="官方专辑" onPress={() => this.emit('onOfficialAlbum')} />
          <Row title="百度网盘" onPress={() => this.emit('onBaiduNet')} />
        </Card>
      </>
    );
  }

  /**
   * Values that are reported while the notice shows are kept in the state and appear with the
   * rows.
   */
  override renderChildren(): ReactNode {
    return <Page>{this.state.isOffline ? <DeviceOffline /> : this.renderRows()}</Page>;
  }
}
