/*
 * Draws one note category as a pressable row with its picture, its name and the number of its
 * files. What isn't used here goes on to NoteRow untouched, the press handler included.
 */
import type { ReactNode } from 'react';
import type { ButtonProps } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { NoteCategory } from '../api/RecordNoteApi';
import { NoteRow } from './NoteRow';

interface RecordNoteCategoryCellProps extends Pick<ButtonProps, 'accessibilityRole' | 'accessibilityState'> {
  data: NoteCategory;
  /** At the right end, as a tick. */
  rightComponent?: ReactNode;
  onPress: () => void;
}

export function RecordNoteCategoryCell({ data, rightComponent, ...press }: RecordNoteCategoryCellProps) {
  const { name, iconUrl, fileCnt } = data;
  // A missing, zero or negative count gives the text for no files: 3 reads “3个文件”, 0 reads
  // “还没有文件”.
  const count = fileCnt && fileCnt > 0 ? `${fileCnt}个文件` : '还没有文件';
  const source = iconUrl ? { uri: iconUrl } : null;
  const picture = <ImageView needPlaceholder source={source} style={{ width: 40, height: 40, borderRadius: 10 }} />;
  return (
    <NoteRow picture={picture} title={name} notes={[count]} {...press}>
      {rightComponent}
    </NoteRow>
  );
}
