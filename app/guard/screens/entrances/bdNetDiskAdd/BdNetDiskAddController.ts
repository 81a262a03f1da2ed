import { FolderPickerController } from '@/domain/netDisk/FolderPickerController';

/** One folder of the parent's net disk, to choose folders for the device. */
export class BdNetDiskAddController extends FolderPickerController {}
