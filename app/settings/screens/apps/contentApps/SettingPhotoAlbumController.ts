/*
 * Shows a single switch bound to a device setting by its id, so the page needs no source beside
 * the app.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { Row } from '../../../rows/Row';
import { AppPageController } from './AppPageController';

export class SettingPhotoAlbumController extends AppPageController {
  override readonly title = '相册';

  protected makeRows(): Row[] {
    return [this.rows.switch({ id: OptionID.SysPhotoMainBackupEnable, name: '自动备份' })];
  }
}
