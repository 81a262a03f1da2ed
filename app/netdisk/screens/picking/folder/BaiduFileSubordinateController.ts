import { FolderPickerController } from '@/domain/netDisk/FolderPickerController';

/** One folder of the disk, to choose folders for the device. The host opens it. */
export class BaiduFileSubordinateController extends FolderPickerController {
  protected override readonly emptyText = '该文件夹没有可播放资源';
}
