/*
 * Draws one folder of the parent's own disk as a sheet in which a place for the copies is chosen.
 * Rows and loading state come from the controller's paged list, and each press goes back to it as
 * an event. Going into a folder opens another page of this kind on top, so 返回 leaves one folder
 * while 关闭 closes the whole pile.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { BottomButton } from '@/widgets/common/BottomButton';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { DiskList } from '../../widgets/DiskList';
import { DiskRow } from '../../widgets/DiskRow';
import { FolderTitle } from '../../widgets/FolderTitle';

interface TransferEvents {
  handlePressItem: [folder: BaiduFileEntity];
  /**
   * Carries no folder, because the copies go to the folder this page shows and not to one of its
   * rows.
   */
  onSave: [];
  onBack: [];
  onClose: [];
}

interface HeaderButtonProps {
  label: string;
  picture: ImageName;
  onPress: () => void;
}

/**
 * The button is just a picture, so the label is what a screen reader has to say.
 */
const HeaderButton = ({ label, picture, onPress }: HeaderButtonProps) => (
  <Button accessibilityLabel={label} style={styles.headerButton} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.headerPicture} />
  </Button>
);

/** A sheet over the page that the parent came from. */
export class BaiduTransferPathView extends ListPageView<BaiduFileEntity, { title?: string }, TransferEvents> {
  /**
   * A page opened from a folder row gets that folder's name as title. Without a title the sheet
   * shows its general heading and dims what lies behind it, so the title decides both.
   */
  override renderChildren(): ReactNode {
    const { title } = this.props.args;
    return (
      // The first folder has dimmed the page already when another one lies over it.
      <View style={[styles.page, !title && styles.dimmed]}>
        <View accessibilityViewIsModal style={styles.panel}>
          <View style={styles.header}>
            <HeaderButton label="返回" picture="icon_navi_back.png" onPress={() => this.emit('onBack')} />
            <View style={styles.title}>
              <FolderTitle name={title || '保存到我的网盘'} />
            </View>
            <HeaderButton label="关闭" picture="icon_alert_close.png" onPress={() => this.emit('onClose')} />
          </View>
          <DiskList
            {...this.list}
            renderEmptyView={() => <Empty picture="baidu_empty.png" text="还没有内容哦" />}
            renderItem={({ item }) => (
              <DiskRow
                name={item.server_filename}
                picture="guard_file.png"
                onPress={() => this.emit('handlePressItem', item)}
              />
            )}
          />
          <BottomButton text="保存到此" onPress={() => this.emit('onSave')} />
        </View>
      </View>
    );
  }
}

/**
 * The top padding leaves a strip of the page below in sight, and overflow keeps the rows inside
 * the rounded corners. Both header buttons are 56 wide, which keeps the title centred; their
 * pictures measure 16, the rest is room for the finger.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  header: { flexDirection: 'row', alignItems: 'center', height: 56 },
  headerButton: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  headerPicture: { width: 16, height: 16 },
  title: { flex: 1, alignItems: 'center' },
});
