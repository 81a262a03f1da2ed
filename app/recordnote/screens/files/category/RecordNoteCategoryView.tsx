/*
 * Draws the loaded categories as a list of cells and passes on what the user does as events. It
 * decides nothing itself: `this.state` is what the controller hands over through `reloadData`, and
 * the controller settles what a press, a refresh or a reload leads to.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { NoteCategory } from '../../../api/RecordNoteApi';
import { NoteList } from '../../../widgets/NoteList';
import { RecordNoteCategoryCell } from '../../../widgets/RecordNoteCategoryCell';

interface CategoryEvents {
  onPressItem: [category: NoteCategory];
  onRefresh: [];
}

export class RecordNoteCategoryView extends ValuePageView<NoteCategory[], { title: string }, CategoryEvents> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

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
