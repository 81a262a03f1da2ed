/*
 * Shows a family with its baby and its admin, and an apply button that depends on membership, an
 * earlier request and two limits. The args provide the first values; afterwards the controller
 * passes the family, the limit and the request through the setters. Until a family arrives the
 * empty entity is drawn, so rendering must cope with a missing baby, admin and uid. Taps are only
 * emitted as events, and the state changes when the controller answers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { JoinFamilyEntity } from '../../records/JoinFamilyEntity';
import { ApplyButton } from '../ApplyButton';

interface ApplyArgs {
  deviceId: number;
  userId: number;
  isOverLimit: boolean;
  isApplied: boolean;
}

interface ApplyEvents {
  onClickApplyToJoin: [];
  onClickConnectService: [];
}

interface ApplyState {
  family: JoinFamilyEntity;
  /** The user belongs to as many families as one can. */
  isOverLimit: boolean;
  isApplied: boolean;
}

export class AccountFamilyApplyView extends BasePageView<ApplyArgs, ApplyEvents, ApplyState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('加入家庭', '跳过');
  override hasIPhoneXBottom = true;
  override state: ApplyState = {
    family: new JoinFamilyEntity(),
    isOverLimit: this.props.args.isOverLimit,
    isApplied: this.props.args.isApplied,
  };

  refreshData(family: JoinFamilyEntity): void {
    this.setState({ family });
  }

  /**
   * True means that the request has been made. It replaces the button by a disabled one with the
   * waiting text rather than enabling it.
   */
  setApplyEnable(isApplied: boolean): void {
    this.setState({ isApplied });
  }

  setOverLimitEnable(isOverLimit: boolean): void {
    this.setState({ isOverLimit });
  }

  private get isFamilyFull(): boolean {
    const { members, memberLimit } = this.state.family;
    // Members whose status is still apply are in the same list and take up a place as well. With a
    // limit of 6, the sixth entry makes the family full.
    return members.length >= memberLimit;
  }

  /** Why the user can't join, if there is a reason. */
  private get limitText(): string {
    // The user's own limit comes first, so if both limits are reached only this text is shown.
    if (this.state.isOverLimit) return '你加入的家庭已满2个，无法加入更多家庭';
    return this.isFamilyFull ? '家庭成员已满，无法添加' : '';
  }

  private renderFamily(): ReactNode {
    const { deviceId } = this.props.args;
    const { uid, members, babies, name } = this.state.family;
    // Babies without a device may have one numbered 0, and so has an invitation.
    const baby = (deviceId && babies.find(({ device }) => device?.uid === deviceId)) || babies[0];
    // Without an admin the invitation line is still drawn and just leaves the name out.
    const admin = members.find(({ isAdmin }) => isAdmin);
    return (
      <Card style={styles.card}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(baby?.avatarUrl)} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.babyName}>
          {baby?.name}
        </Text>
        {/* An invitation leads to a family, not to a device. */}
        {deviceId !== 0 && <Text style={ViewProps.TEXT_NOTE}>设备ID：{deviceId}</Text>}
        {uid !== 0 && <Text style={styles.invitation}>{` ${admin?.name ?? ''}邀请你加入${name}的家庭`}</Text>}
      </Card>
    );
  }

  private renderApplyButton(): ReactNode {
    const { family, isOverLimit, isApplied } = this.state;
    // Membership is checked before the limits. A member of a full family thus reads that they
    // belong to it, not that they can't apply.
    const own = family.members.find(({ uid }) => uid === this.props.args.userId);
    if (own?.status === 'normal') return <ApplyButton disabled text="你已经在家庭中" />;
    // The family isn't loaded again after applying, so its members may lack the user; isApplied
    // covers that time.
    if (own?.status === 'apply' || isApplied) return <ApplyButton disabled text="等待管理员同意" />;
    return (
      <ApplyButton
        text="申请加入"
        disabled={isOverLimit || this.isFamilyFull}
        onPress={() => this.emit('onClickApplyToJoin')}
      />
    );
  }

  private renderBottom(): ReactNode {
    // This text depends on the limits alone and can therefore also stand above the button of
    // someone who is already a member.
    const { limitText } = this;
    return (
      <View style={styles.bottom}>
        {limitText !== '' && (
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.limit}>
            {limitText}
          </Text>
        )}
        {this.renderApplyButton()}
        <Text style={ViewProps.TEXT_NOTE}>申请后请联系家庭管理员同意加入</Text>
        <Button style={styles.service} onPress={() => this.emit('onClickConnectService')}>
          <Text style={styles.serviceText}>联系客服</Text>
        </Button>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    return <Page bottom={this.renderBottom()}>{this.renderFamily()}</Page>;
  }
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: ViewProps.SPACE_SMALL, paddingVertical: 32, paddingHorizontal: 20 },
  avatar: { width: 90, height: 90, borderRadius: 45, overflow: 'hidden' },
  babyName: { ...ViewProps.TEXT_HEADING, marginTop: 8 },
  invitation: { ...ViewProps.TEXT_BODY, marginTop: 12, textAlign: 'center' },
  bottom: {
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: ViewProps.SPACE,
    paddingBottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM,
  },
  limit: { fontSize: 13, color: '#ff515f' },
  service: { height: 40, paddingHorizontal: 20, justifyContent: 'center' },
  serviceText: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN },
});
