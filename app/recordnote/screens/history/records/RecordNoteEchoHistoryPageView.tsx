/*
 * Draws the records with the same list and cell as the files of a directory, and passes presses,
 * refreshes and reloads on to the controller. The records come in `this.state` through
 * `reloadData`. The title is fixed, whether they are of one file or of all, and nothing is marked
 * as being made.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { RecordNoteFileEntity } from '../../../records/RecordNoteFileEntity';
import { NoteList } from '../../../widgets/NoteList';
import { RecordNoteFileCell } from '../../../widgets/RecordNoteFileCell';

interface HistoryEvents {
  onPressItem: [record: RecordNoteFileEntity];
  onRefresh: [];
}

export class RecordNoteEchoHistoryPageView extends ValuePageView<RecordNoteFileEntity[], object, HistoryEvents> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('领读记录'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    return (
      <NoteList
        loaded={this.state}
        renderItem={({ item }) => <RecordNoteFileCell data={item} onPress={() => this.emit('onPressItem', item)} />}
        renderEmptyView={() => <Empty picture="record_note_icon_eval_empty.png" text="还没有领读记录哦" />}
        onRefresh={() => this.emit('onRefresh')}
        onReloadPress={() => this.emit('onReloadPress')}
      />
    );
  }
}
