import { FileType } from '@/framework/enums';
import type { PickedFile } from '@/framework/host';
import { NativeKit } from '@/framework/media/NativeKit';

/** A button of the sheet that asks where the next files for `ResourceUploads` come from. */
interface UploadSource {
  id: number;
  title: string;
  type: FileType;
  /** Calls back only when something was picked. */
  pick: (onPicked: (files: PickedFile[]) => void, maxFiles: number) => void;
}

const PHOTO_SIZE = { width: 480, height: 480 };

export const CAMERA: UploadSource = {
  id: 1,
  title: '拍照',
  type: FileType.image,
  pick: (onPicked) => NativeKit.openCropCamera(PHOTO_SIZE, (photo) => photo && onPicked([photo])),
};

export const PHOTOS: UploadSource = {
  id: 2,
  title: '从手机相册选择图片',
  type: FileType.image,
  pick: (onPicked, maxFiles) => NativeKit.openCommentPicker({ multiple: true, mediaType: 'photo', maxFiles }, onPicked),
};

export const VIDEO: UploadSource = {
  id: 3,
  title: '从手机相册选择视频',
  type: FileType.video,
  pick: (onPicked) => NativeKit.openCommentPicker({ mediaType: 'video' }, (video) => onPicked([video])),
};
