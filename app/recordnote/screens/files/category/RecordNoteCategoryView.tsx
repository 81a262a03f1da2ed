import type { ReactNode } from 'react';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import type { NoteCategory } from '../../../api/RecordNoteApi';
import { NoteList } from '../../../widgets/NoteList';
import { RecordNoteCategoryCell } from '../../../widgets/RecordNoteCategoryCell';

interface CategoryEvents {
  onPressItem: [category: NoteCategory];
  onRefresh: [];
  onReloadPress: [];
}

export class RecordNoteCategoryView extends BasePageView<{ title: string }, CategoryEvents, Loaded<NoteCategory[]>> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: Loaded<NoteCategory[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<NoteCategory[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    return (
      <NoteList
        loaded={this.state}
        renderItem={({ item }) => <RecordNoteCategoryCell data={item} onPress={() => this.emit('onPressItem', item)} />}
        onRefresh={() => this.emit('onRefresh')}
        onReloadPress={() => this.emit('onReloadPress')}
      />
    );
  }
}
