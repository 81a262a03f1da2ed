/*
 * Draws the files of a category as a list, with a mark on those that are still being made and,
 * where the controller asks for it, a button to add one. The files come in `this.state`, while the
 * title and the button are settled by the arguments that the page was made with. A file that is
 * being made can be pressed like the others; it is the controller that turns it down.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { RecordNoteFileEntity } from '../../../records/RecordNoteFileEntity';
import { NoteList } from '../../../widgets/NoteList';
import { RecordNoteFileCell } from '../../../widgets/RecordNoteFileCell';

interface DirectoryArgs {
  title: string;
  /** Parents can make files of their own. */
  showBottom: boolean;
}

interface DirectoryEvents {
  onPressItem: [file: RecordNoteFileEntity];
  onPressCustom: [];
  onRefresh: [];
}

export class RecordNoteDirectoryView extends ValuePageView<RecordNoteFileEntity[], DirectoryArgs, DirectoryEvents> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  /**
   * The button only reports the press; asking for the name and opening the editor is left to the
   * controller.
   */
  private renderBottom(): ReactNode {
    return (
      <BottomBar>
        <NButton
          isBordered
          text="添加自定义领读文件"
          leftImage={<ImageView source={G_IMAGE('record_note_icon_custom_radio.png')} style={styles.buttonIcon} />}
          onPress={() => this.emit('onPressCustom')}
        />
      </BottomBar>
    );
  }

  /**
   * The empty picture is for a list that was read and has nothing in it. After a failed read it
   * must stay away, which the tests check with the server down.
   */
  override renderChildren(): ReactNode {
    return (
      <NoteList
        loaded={this.state}
        bottom={this.props.args.showBottom && this.renderBottom()}
        renderItem={({ item }) => (
          <RecordNoteFileCell data={item} onPress={() => this.emit('onPressItem', item)}>
            {item.isMaking() && <Text style={styles.making}>制作中</Text>}
          </RecordNoteFileCell>
        )}
        renderEmptyView={() => <Empty picture="record_note_icon_empty.png" text="还没有文件哦" />}
        onRefresh={() => this.emit('onRefresh')}
        onReloadPress={() => this.emit('onReloadPress')}
      />
    );
  }
}

const styles = StyleSheet.create({
  buttonIcon: { width: 24, height: 24, marginRight: 8 },
  making: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_WARNING },
});
