import { Animated } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { FileStatusType, FileType } from '@/framework/enums';
import { isAndroidHost, type PickedFile, VLKNativePlugin } from '@/framework/host';
import { HttpUpload } from '@/framework/transfer/HttpUpload';
import type { UploadResourceItem } from './UploadResourceItem';
import type { UploadSource } from './uploadSources';

function toItem({ path, filename, sourceURL, size }: PickedFile, type: FileType): UploadResourceItem {
  const isIPhone = !isAndroidHost();
  return {
    name: (isIPhone && filename) || path.slice(path.lastIndexOf('/') + 1),
    path,
    sourceURL: (isIPhone && sourceURL) || path,
    size,
    type,
    progressAnimated: new Animated.Value(0),
    status: FileStatusType.uploading,
  };
}

let comingFiles = 0;

const comingItem = (type: FileType): UploadResourceItem => ({
  ...toItem({ path: `coming-${++comingFiles}`, size: 0 }, type),
  name: type === FileType.video ? '视频' : '图片',
  isComing: true,
});

const isSameFile = (one: UploadResourceItem, other: UploadResourceItem): boolean => one.sourceURL === other.sourceURL;

/**
 * The pictures and videos that a parent adds to what they write on a page. Each is uploaded as soon as it is picked; one
 * that fails stays and can be uploaded again. `onChange` runs whenever a file looks different.
 */
export class ResourceUploads {
  items: UploadResourceItem[] = [];

  constructor(
    private readonly page: BaseController,
    private readonly onChange: () => void,
  ) {}

  get hasVideo(): boolean {
    return this.items.some(({ type }) => type === FileType.video);
  }

  get areDone(): boolean {
    return this.items.every(({ key }) => Boolean(key));
  }

  /**
   * Lets the parent pick more, up to `limit` files in all; `tooMany` says that there would be more. A film can take minutes
   * until the phone hands it over: meanwhile something stands for it, which can be taken out again.
   */
  pick({ type, pick }: UploadSource, limit: number, tooMany: string): void {
    const free = limit - this.items.length;
    const coming = comingItem(type);
    this.items = [...this.items, coming];
    this.onChange();
    pick(free, (files) => {
      if (!this.page.controllerIsActive || !this.items.includes(coming)) return;
      this.remove(coming);
      if (!this.add(files, type, limit)) DApplication.showToast(tooMany);
    });
  }

  /** Answers false and adds nothing when there would be more than `limit` files. A file counts once. */
  private add(picked: PickedFile[], type: FileType, limit: number): boolean {
    const added: UploadResourceItem[] = [];
    for (const item of picked.map((file) => toItem(file, type))) {
      if (![...this.items, ...added].some((other) => isSameFile(item, other))) added.push(item);
    }
    // What stands for another pick may turn out to be nothing.
    const known = this.items.filter(({ isComing }) => !isComing);
    if (known.length + added.length > limit) return false;
    this.items = [...this.items, ...added];
    this.upload(added, type);
    if (type === FileType.video) for (const video of added) void this.findThumbnail(video);
    return true;
  }

  remove(item: UploadResourceItem): void {
    this.items = this.items.filter((other) => !isSameFile(item, other));
    this.onChange();
  }

  clear(): void {
    this.items = [];
    this.onChange();
  }

  uploadAgain(item: UploadResourceItem): void {
    item.status = FileStatusType.uploading;
    item.progressAnimated.setValue(0);
    this.upload([item], item.type);
  }

  private upload(items: UploadResourceItem[], type: FileType): void {
    this.onChange();
    void HttpUpload.uploadFiles(items, type, this.onChange, ({ progressAnimated }, fraction) =>
      progressAnimated.setValue(fraction),
    );
  }

  /** An iPhone's pictures can't show a video. */
  private async findThumbnail(video: UploadResourceItem): Promise<void> {
    if (isAndroidHost()) return;
    try {
      video.videoThumbnail = (await VLKNativePlugin.getImageFromVideo(video.sourceURL)).path;
      this.onChange();
    } catch (error) {
      Logger.info('A video has no first picture.', error);
    }
  }
}
