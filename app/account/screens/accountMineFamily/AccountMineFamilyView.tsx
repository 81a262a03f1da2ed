import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { FamilyMembers } from '../../widgets/FamilyMembers';
import { NoFamilyView } from '../../widgets/NoFamilyView';

interface MineFamilyEvents {
  onClickEditFamilyInfo: [family: FamilyListEntity];
  onItemMemberClick: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onItemClickAgree: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onItemClickRefuse: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onInviteClick: [family: FamilyListEntity];
  onClickAddBaby: [];
  onReloadPress: [];
}

interface MineFamilyState {
  families: FamilyListEntity[];
  loadState: 'loading' | 'loaded' | 'failed';
}

/** The novice guide finds the invitation by these heights. */
export const CARD_MARGIN = 15;
export const NAME_ROW_HEIGHT = 50;
export const ROW_HEIGHT = 60;

export class AccountMineFamilyView extends BasePageView<{ userId: number }, MineFamilyEvents, MineFamilyState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的家庭');
  override hasIPhoneXBottom = true;
  override state: MineFamilyState = { families: [], loadState: 'loading' };

  private readonly scroll = createRef<ScrollViewInstance>();

  refreshData(families: FamilyListEntity[]): void {
    this.setState({ families, loadState: 'loaded' });
  }

  /** Families that are shown already stay. */
  showFailure(): void {
    this.setState(({ loadState }) => ({ loadState: loadState === 'loaded' ? 'loaded' : 'failed' }));
  }

  scrollTo(position: { x?: number; y?: number; animated?: boolean }): void {
    this.scroll.current?.scrollTo(position);
  }

  private readonly renderFamily = (family: FamilyListEntity): ReactNode => (
    <View key={family.uid} style={styles.card}>
      <Button style={styles.nameRow} onPress={() => this.emit('onClickEditFamilyInfo', family)}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {family.title}
        </Text>
        {family.isAdministeredBy(this.props.args.userId) && (
          <>
            <Text style={styles.edit}>编辑</Text>
            <ImageView source={G_IMAGE('icon_arrow_right.png')} style={styles.arrow} />
          </>
        )}
      </Button>
      <FamilyMembers
        family={family}
        userId={this.props.args.userId}
        onMemberPress={(member, index) => this.emit('onItemMemberClick', member, index, family)}
        onAgreePress={(member, index) => this.emit('onItemClickAgree', member, index, family)}
        onRefusePress={(member, index) => this.emit('onItemClickRefuse', member, index, family)}
        onInvitePress={() => this.emit('onInviteClick', family)}
      />
    </View>
  );

  private renderContent(): ReactNode {
    const { families, loadState } = this.state;
    if (loadState === 'failed') return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
    if (loadState === 'loaded' && families.length === 0)
      return <NoFamilyView onCreatePress={() => this.emit('onClickAddBaby')} />;
    return (
      <ScrollView ref={this.scroll} contentContainerStyle={styles.content}>
        {families.map(this.renderFamily)}
      </ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    return <View style={[ViewProps.CONTAINER_NORMAL_STYLE, styles.page]}>{this.renderContent()}</View>;
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.COLOR_BG },
  content: { paddingHorizontal: 15, paddingBottom: 15 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: { marginTop: CARD_MARGIN, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  nameRow: { flexDirection: 'row', alignItems: 'center', height: NAME_ROW_HEIGHT, paddingHorizontal: 15 },
  name: { flex: 1, fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  edit: { marginLeft: 12, fontSize: 14, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 7, height: 12, marginLeft: 6 },
});
