import type { Animated } from 'react-native';
import type { FileStatusType, FileType } from '@/framework/enums';

/** A picked file on its way to the object storage. */
export interface UploadResourceItem {
  name: string;
  path: string;
  /** Tells one file from another, and shows it. */
  sourceURL: string;
  size: number;
  type: FileType;
  /** 0 to 1. */
  progressAnimated: Animated.Value;
  status: FileStatusType;
  /** It stands for what was picked, as long as the phone converts or copies that. There is nothing to show yet. */
  isComing?: boolean;
  /** The storage's name for the file, once it is there. */
  key?: string;
  /** A picture of a video's beginning. */
  videoThumbnail?: string;
}
