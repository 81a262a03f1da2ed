/*
 * Draws one recorded file as a row with its name, its owner and the time it was made. Style and
 * press handler go straight on to NoteRow.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { formatDateString } from '@/framework/utils/dates';
import { ImageView } from '@/widgets/basic/ImageView';
import type { RecordNoteFileEntity } from '../records/RecordNoteFileEntity';
import { NoteRow } from './NoteRow';

interface RecordNoteFileCellProps {
  data: Pick<RecordNoteFileEntity, 'name' | 'created' | 'babyName' | 'deviceName'>;
  /** At the right end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function RecordNoteFileCell({ data, children, ...row }: RecordNoteFileCellProps) {
  const { name, created, babyName, deviceName } = data;
  // Empty parts are dropped before joining, so a device name alone has no dash before it, and with
  // neither name the note is an empty string.
  const owner = [babyName, deviceName].filter(Boolean).join('-');
  const picture = <ImageView source={G_IMAGE('record_note_icon_radio.png')} style={{ width: 40, height: 40 }} />;
  return (
    <NoteRow
      picture={picture}
      title={name}
      notes={[owner, formatDateString(created || null, 'yyyy-mm-dd HH:MM:ss')]}
      {...row}
    >
      {children}
    </NoteRow>
  );
}
