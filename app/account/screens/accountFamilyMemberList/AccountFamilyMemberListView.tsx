/*
 * Draws the members of a family in a card, or a short text when the family has no id any more. The
 * family lives in the state, starts from the arguments and is replaced through `refreshData`,
 * which also renews the title and the menu icon in the navigation bar. Presses inside the card are
 * passed on to the controller as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { FamilyMembers } from '../../widgets/FamilyMembers';

interface MemberListArgs {
  userId: number;
  family: FamilyListEntity;
}

/**
 * The index goes along with each member, though the controller's handlers take just the member.
 */
interface MemberListEvents {
  onItemMemberClick: [member: FamilyMemberEntity, index: number];
  onItemClickAgree: [member: FamilyMemberEntity, index: number];
  onItemClickRefuse: [member: FamilyMemberEntity, index: number];
  onInviteClick: [];
}

export class AccountFamilyMemberListView extends BasePageView<
  MemberListArgs,
  MemberListEvents,
  { family: FamilyListEntity }
> {
  override hasIPhoneXBottom = true;
  override state = { family: this.props.args.family };
  /**
   * Read from the arguments, giving the bar the same title and icon that `refreshData` sets for
   * later values.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    this.props.args.family.title,
    this.renderMore(this.props.args.family),
  );

  /**
   * The navigation bar isn't part of `renderChildren`, so the new state alone wouldn't reach it:
   * after a rename the old title would stay, and a family that's gone would keep its menu icon.
   */
  refreshData(family: FamilyListEntity): void {
    this.setState({ family });
    this.setNavBarTitle(family.title);
    this.setNavBarRight(this.renderMore(family));
  }

  /**
   * No icon without an id, as the menu's entries would have no family to act on.
   */
  private renderMore({ uid }: FamilyListEntity) {
    return uid ? <ImageView source={G_IMAGE('icon_navi_more.png')} style={styles.more} /> : undefined;
  }

  override renderChildren(): ReactNode {
    const { family } = this.state;
    return (
      <Page>
        {family.uid ? (
          <Card>
            <FamilyMembers
              family={family}
              userId={this.props.args.userId}
              onMemberPress={(member, index) => this.emit('onItemMemberClick', member, index)}
              onAgreePress={(member, index) => this.emit('onItemClickAgree', member, index)}
              onRefusePress={(member, index) => this.emit('onItemClickRefuse', member, index)}
              onInvitePress={() => this.emit('onInviteClick')}
            />
          </Card>
        ) : (
          <Empty text="这个家庭已经不在了" />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  more: { width: 22, height: 22 },
});
