/*
 * Draws one member: a header with the picture and name, a card with nickname, phone number and
 * form of address, and at the bottom the buttons that end or hand over the membership. The state
 * starts from the arguments and is replaced through `reloadMember`, while the user's own id stays
 * as given. On every render `getMemberActions` decides from the two ids and the member what can be
 * pressed. The presses go to the controller, which does the work.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Row } from '@/widgets/basic/Row';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { maskPhoneNumber } from '../maskPhoneNumber';
import { getMemberActions } from './getMemberActions';

/**
 * The two travel together, because what the user may do depends on both. After a reload they come
 * from the same reading of the family.
 */
export interface ShownMember {
  member: FamilyMemberEntity;
  /** Of the family. */
  adminId: number;
}

interface MemberInfoArgs {
  userId: number;
  shown: ShownMember;
}

interface MemberInfoEvents {
  onClickBack: [];
  onClickEditRemark: [isWho: string];
  /** True: the user leaves; false: the user removes the member. */
  onClickExitFamily: [isLeaving: boolean, memberId: number];
  onClickTransferManager: [memberId: number];
}

/**
 * A number of exactly this length is masked; an empty or differently long one is shown as it is.
 */
const MOBILE_NUMBER_LENGTH = 11;

export class AccountFamilyMemberInfoView extends BasePageView<MemberInfoArgs, MemberInfoEvents, ShownMember> {
  override hasIPhoneXBottom = true;
  /**
   * Copied once when the view is made. Later values arrive through `reloadMember`, not through the
   * arguments.
   */
  override state = this.props.args.shown;

  reloadMember(shown: ShownMember): void {
    this.setState(shown);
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

  /**
   * The transfer button sits inside the block for `exit`. That hides nothing, since
   * `getMemberActions` grants a transfer only together with 'remove'.
   */
  override renderChildren(): ReactNode {
    const { userId } = this.props.args;
    const { member, adminId } = this.state;
    const { userId: memberId, nickname, phoneNumber, isWho } = member;
    // Say the user is 5. With administrator 5 and member 8, all three are granted and `exit` is
    // 'remove'. With administrator 9 and member 5, the user may edit the form of address and
    // leave. An administrator looking at their own record may only edit, so the bottom area is
    // missing; they have to hand over the family before they can leave it here. For an applicant
    // nothing is offered.
    const { canEditRemark, canTransfer, exit } = getMemberActions(userId, adminId, member);
    const phoneText = phoneNumber.length === MOBILE_NUMBER_LENGTH ? maskPhoneNumber(phoneNumber) : phoneNumber;
    return (
      <View style={styles.page}>
        {this.renderHeader(member)}
        <ScrollView contentContainerStyle={styles.cards}>
          <Card>
            <Row title="用户昵称" value={nickname} />
            <Row title="手机号码" value={phoneText} />
            <Row
              title="称呼"
              value={isWho}
              onPress={canEditRemark ? () => this.emit('onClickEditRemark', isWho) : undefined}
            />
          </Card>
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
                <Text style={ViewProps.TEXT_BODY}>转让管理员</Text>
              </Button>
            )}
          </View>
        )}
      </View>
    );
  }
}

/**
 * `backPlace` is taken out of the flow, so the back button neither shifts the centred picture nor
 * pushes it down; the header makes room with the status bar's height plus 36. `actions` adds the
 * bottom margin itself.
 */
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
  name: { ...ViewProps.TEXT_HEADING, marginTop: 12 },
  cards: { paddingBottom: ViewProps.SPACE },
  actions: {
    paddingTop: 12,
    paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: ViewProps.SPACE,
  },
  transfer: { height: 44, marginTop: 4, alignItems: 'center', justifyContent: 'center' },
});
