import { FileType } from '@/framework/enums';
import type { PickedFile } from '@/framework/host';
import { NativeKit } from '@/framework/media/NativeKit';

/** A button of the sheet that asks where the next files for `ResourceUploads` come from. */
export interface UploadSource {
  id: number;
  title: string;
  type: FileType;
  /** Calls back once, with the files or with nothing. */
  pick: (maxFiles: number, onPicked: (files: PickedFile[]) => void) => void;
}

const PHOTO_SIZE = { width: 480, height: 480 };

export const CAMERA: UploadSource = {
  id: 1,
  title: '拍照',
  type: FileType.image,
  pick: (_maxFiles, onPicked) => NativeKit.openCropCamera(PHOTO_SIZE, (photo) => onPicked(photo ? [photo] : [])),
};

export const PHOTOS: UploadSource = {
  id: 2,
  title: '从手机相册选择图片',
  type: FileType.image,
  pick: (maxFiles, onPicked) =>
    NativeKit.openCommentPicker({ multiple: true, mediaType: 'photo', maxFiles }, onPicked, () => onPicked([])),
};

export const VIDEO: UploadSource = {
  id: 3,
  title: '从手机相册选择视频',
  type: FileType.video,
  pick: (_maxFiles, onPicked) =>
    NativeKit.openCommentPicker(
      { mediaType: 'video' },
      (video) => onPicked([video]),
      () => onPicked([]),
    ),
};
