import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import type { BigBabyEntity } from '../../records/BigBabyEntity';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import { NoFamilyView } from '../../widgets/NoFamilyView';
import { FamilyCard } from './FamilyCard';

interface FamilyCircleEvents {
  onClickFamilyMember: [family: FamilyListEntity];
  onItemClick: [bigBabyIndex: number, baby: SmallBabyEntity, family: FamilyListEntity];
  onItemChildClick: [bigBabyIndex: number, baby: SmallBabyEntity, family: FamilyListEntity];
  onAddBabyInFamily: [family: FamilyListEntity];
  onPressAddDevice: [bigBaby: BigBabyEntity, family: FamilyListEntity];
  onClickAddBaby: [];
  onClickAddFamily: [];
  onLookHiddenBaby: [];
  onReloadPress: [];
}

interface FamilyCircleState {
  familyList: FamilyListEntity[];
  babyId: number;
  loadState: 'loading' | 'loaded' | 'failed';
}

export class AccountFamilyCircleView extends BasePageView<
  { isBindDeviceAction: boolean },
  FamilyCircleEvents,
  FamilyCircleState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('管理Velko', undefined, undefined, { isCustom: true });
  override hasIPhoneXBottom = true;
  override state: FamilyCircleState = { familyList: [], babyId: 0, loadState: 'loading' };

  private readonly scroll = createRef<ScrollViewInstance>();

  refreshData(familyList: FamilyListEntity[], createEnable: boolean, babyId: number): void {
    this.setState({ familyList, babyId, loadState: 'loaded' });
    const showsAdd = createEnable && (this.props.args.isBindDeviceAction || familyList.length > 0);
    this.setNavBarRight(showsAdd ? this.renderAddButton() : undefined);
  }

  showFailure(): void {
    this.setState({ loadState: 'failed' });
  }

  scrollToOffset(y: number): void {
    this.scroll.current?.scrollTo({ y, animated: true });
  }

  private renderAddButton() {
    return (
      <Button accessibilityLabel="新建宝宝账号" style={styles.add} onPress={() => this.emit('onClickAddFamily')}>
        <ImageView source={G_IMAGE('icon_group_add.png')} style={styles.addIcon} />
      </Button>
    );
  }

  private readonly renderFamily = (family: FamilyListEntity): ReactNode => (
    <FamilyCard
      key={family.uid}
      family={family}
      isBinding={this.props.args.isBindDeviceAction}
      currentBabyId={this.state.babyId}
      onMembersPress={() => this.emit('onClickFamilyMember', family)}
      onBabyPress={(index, baby) => this.emit('onItemClick', index, baby, family)}
      onBabyButtonPress={(index, baby) => this.emit('onItemChildClick', index, baby, family)}
      onAddDevicePress={(bigBaby) => this.emit('onPressAddDevice', bigBaby, family)}
      onAddBabyPress={() => this.emit('onAddBabyInFamily', family)}
    />
  );

  override renderChildren(): ReactNode {
    const { familyList, loadState } = this.state;
    return (
      <Page isFixed isFailed={loadState === 'failed'} onReloadPress={() => this.emit('onReloadPress')}>
        {loadState === 'loaded' && familyList.length === 0 && (
          <NoFamilyView onCreatePress={() => this.emit('onClickAddBaby')} />
        )}
        {familyList.length > 0 && (
          <ScrollView ref={this.scroll} contentContainerStyle={styles.content}>
            {familyList.map(this.renderFamily)}
            <Button style={styles.hidden} onPress={() => this.emit('onLookHiddenBaby')}>
              <Text style={ViewProps.TEXT_BODY}>查看被隐藏的宝宝</Text>
            </Button>
          </ScrollView>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  add: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  addIcon: { width: 20, height: 20 },
  content: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  hidden: { height: 52, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
});
