import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { maskPhoneNumber } from '../maskPhoneNumber';
import { getMemberActions } from './getMemberActions';

interface MemberInfoArgs {
  userId: number;
  adminId: number;
  member: FamilyMemberEntity;
}

interface MemberInfoEvents {
  onClickBack: [];
  onClickEditRemark: [isWho: string];
  /** True: the user leaves; false: the user removes the member. */
  onClickExitFamily: [isLeaving: boolean, memberId: number];
  onClickTransferManager: [memberId: number];
}

const MOBILE_NUMBER_LENGTH = 11;

export class AccountFamilyMemberInfoView extends BasePageView<
  MemberInfoArgs,
  MemberInfoEvents,
  { member: FamilyMemberEntity }
> {
  override hasIPhoneXBottom = true;
  override state = { member: this.props.args.member };

  reloadMember(member: FamilyMemberEntity): void {
    this.setState({ member });
  }

  private renderHeader({ avatarUrl, name }: FamilyMemberEntity): ReactNode {
    return (
      <View style={styles.header}>
        <View style={styles.backPlace}>
          <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onClickBack')}>
            <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.backPicture} />
          </Button>
        </View>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
    );
  }

  private renderRow(label: string, value: string, onPress?: () => void): ReactNode {
    const content = (
      <>
        <Text style={styles.label}>{label}</Text>
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
        {onPress && <ImageView source={G_IMAGE('icon_arrow_right.png')} style={styles.arrow} />}
      </>
    );
    if (!onPress) return <View style={styles.row}>{content}</View>;
    return (
      <Button accessibilityLabel={`${label}，${value}`} style={styles.row} onPress={onPress}>
        {content}
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    const { userId, adminId } = this.props.args;
    const { member } = this.state;
    const { userId: memberId, nickname, phoneNumber, isWho } = member;
    const { canEditRemark, canTransfer, exit } = getMemberActions(userId, adminId, member);
    const phoneText = phoneNumber.length === MOBILE_NUMBER_LENGTH ? maskPhoneNumber(phoneNumber) : phoneNumber;
    return (
      <View style={styles.page}>
        {this.renderHeader(member)}
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>
            {this.renderRow('用户昵称', nickname)}
            <View style={styles.line} />
            {this.renderRow('手机号码', phoneText)}
            <View style={styles.line} />
            {this.renderRow('称呼', isWho, canEditRemark ? () => this.emit('onClickEditRemark', isWho) : undefined)}
          </View>
        </ScrollView>
        {exit && (
          <View style={styles.actions}>
            <NButton
              isBordered
              text={exit === 'leave' ? '离开家庭' : '移出家庭'}
              onPress={() => this.emit('onClickExitFamily', exit === 'leave', memberId)}
            />
            {canTransfer && (
              <Button style={styles.transfer} onPress={() => this.emit('onClickTransferManager', memberId)}>
                <Text style={styles.transferText}>转让管理员</Text>
              </Button>
            )}
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  header: {
    alignItems: 'center',
    paddingTop: G_STATUS_HEIGHT + 36,
    paddingBottom: 24,
    paddingHorizontal: 30,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  backPlace: { position: 'absolute', top: G_STATUS_HEIGHT, left: 0 },
  back: { width: 33, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 14 },
  avatar: { width: 70, height: 70, borderRadius: 35, overflow: 'hidden' },
  name: { marginTop: 12, fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  content: { padding: 15 },
  card: { paddingHorizontal: 15, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 54 },
  line: { height: BORDER_SIZE_1, backgroundColor: ViewProps.COLOR_SPLIT },
  label: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  value: { flex: 1, marginLeft: 20, textAlign: 'right', fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  arrow: { width: 7, height: 12, marginLeft: 8 },
  actions: { paddingTop: 12, paddingBottom: 16 + G_IOS_IPHONEX_MARGIN_BOTTOM, paddingHorizontal: 15 },
  transfer: { height: 44, marginTop: 4, alignItems: 'center', justifyContent: 'center' },
  transferText: { fontSize: 14, color: ViewProps.COLOR_BODY },
});
