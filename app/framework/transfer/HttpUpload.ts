import { FileStatusType } from '../enums/FileStatusType';
import { FileType } from '../enums/FileType';
import { VLKNativePlugin } from '../host';
import { postForm, type StorageAnswer, UPLOAD_TIMED_OUT } from './postForm';
import { type QiniuToken, qiniuUpload } from './qiniuUpload';
import { QINIU_UPLOAD_URL2 } from './uploadAddresses';

/** A picked file; the upload writes `status` and `key` back. */
interface UploadFile {
  path?: string;
  /** Where the file is when it has no `path`. */
  sourceURL?: string;
  name?: string;
  status?: FileStatusType;
  /** The storage's key of the uploaded file. */
  key?: string;
}

interface UploadResult<File extends UploadFile> {
  result: boolean;
  file: File;
  key?: string;
}

type OnProgress<File extends UploadFile> = (file: File, fraction: number) => void;

const { IMAGE, AUDIO, VIDEO, getQiniuToken } = qiniuUpload;

async function getQiniuKey(fileType: FileType): Promise<QiniuToken> {
  if (fileType === FileType.image) return getQiniuToken(IMAGE, { params: { type: 'img' } });
  if (fileType !== FileType.video && fileType !== FileType.audio) {
    throw new Error(`getQiniuKey 未知媒体类型：${String(fileType)}`);
  }
  const [kind, type] = fileType === FileType.video ? ([VIDEO, 'video'] as const) : ([AUDIO, 'audio'] as const);
  const { videoTokens } = await getQiniuToken(kind, { params: { type } });
  return videoTokens[0] ?? Promise.reject('error');
}

async function uploadSingleFile<File extends UploadFile>(
  file: File,
  token: string,
  onProgress?: OnProgress<File>,
  key?: string,
): Promise<StorageAnswer> {
  const type = 'multipart/form-data';
  try {
    return await postForm({
      url: QINIU_UPLOAD_URL2,
      headers: { 'Content-Type': type },
      form: { ...(key && { key }), token, file: { uri: file.path || file.sourceURL || '', type, name: file.name } },
      onProgress: (sent, total) => onProgress?.(file, total > 0 ? sent / total : 0),
    });
  } catch (error) {
    if (error === UPLOAD_TIMED_OUT) VLKNativePlugin.showToast('上传超时...');
    return Promise.reject('error');
  }
}

/** Never rejects: the result tells whether the file got through. */
async function getKeyAndUpload<File extends UploadFile>(
  fileType: FileType,
  file: File,
  onProgress?: OnProgress<File>,
): Promise<UploadResult<File>> {
  try {
    const { uptoken, key } = await getQiniuKey(fileType);
    const answer = await uploadSingleFile(file, uptoken, onProgress, key);
    // Without the storage's name for it, nobody can ever use the file.
    if (!answer.key) throw new Error('The storage has not named the file.');
    return { result: true, file, key: answer.key };
  } catch (error) {
    Logger.info('A file could not be uploaded.', error);
    return { result: false, file };
  }
}

/** One file after the other; a file that fails is marked and doesn't hold up the next. */
async function uploadFiles<File extends UploadFile>(
  files: File[],
  fileType: FileType,
  onChange?: (files: File[]) => void,
  onProgress?: OnProgress<File>,
): Promise<File[] | undefined> {
  if (files.length === 0) return undefined;
  for (const file of [...files]) {
    const { result, key } = await getKeyAndUpload(fileType, file, onProgress);
    file.status = result ? FileStatusType.success : FileStatusType.error;
    file.key = key;
    onChange?.(files);
  }
  return files;
}

/** Uploads of picked files, with progress and a status for each. */
export const HttpUpload = { uploadFiles, getKeyAndUpload, getQiniuKey, uploadSingleFile };
