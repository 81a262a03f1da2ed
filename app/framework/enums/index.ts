export { AppEventNames } from './AppEventNames';
export { CommentType } from './CommentType';
export { FileStatusType } from './FileStatusType';
export { FileType } from './FileType';
export { StarType } from './StarType';
export { UploadType } from './UploadType';
