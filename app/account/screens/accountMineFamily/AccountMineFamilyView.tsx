/*
 * Draws each family as a card with its name row above its members, or an invitation to add a baby
 * when there is no family. The list arrives as the value of the base class, and every press leaves
 * as an event together with the family it concerns. Besides drawing, the view lets its owner
 * scroll it, and exports the heights from which a row's position can be calculated.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { FamilyMembers } from '../../widgets/FamilyMembers';
import { NoFamilyView } from '../../widgets/NoFamilyView';

/**
 * Events about a member carry the family last, since the same person may appear in several cards.
 */
interface MineFamilyEvents {
  onClickEditFamilyInfo: [family: FamilyListEntity];
  onItemMemberClick: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onItemClickAgree: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onItemClickRefuse: [member: FamilyMemberEntity, index: number, family: FamilyListEntity];
  onInviteClick: [family: FamilyListEntity];
  onClickAddBaby: [];
}

/** The novice guide finds the invitation by these heights. */
export const CARD_MARGIN = ViewProps.SPACE;
/**
 * Applied to the name row in the styles below, so the drawn and the calculated height cannot drift
 * apart.
 */
export const NAME_ROW_HEIGHT = 50;
/**
 * Not used in the styles here: the rows inside `FamilyMembers` must have this height for the
 * calculated position to be right.
 */
export const ROW_HEIGHT = 60;

export class AccountMineFamilyView extends ValuePageView<FamilyListEntity[], { userId: number }, MineFamilyEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的家庭');
  override hasIPhoneXBottom = true;

  private readonly scroll = createRef<ScrollViewInstance>();

  scrollTo(position: { x?: number; y?: number; animated?: boolean }): void {
    // Does nothing while no scroll view is mounted, as on the page without families.
    this.scroll.current?.scrollTo(position);
  }

  /**
   * A field rather than a method, so it can be passed to `map` directly and keep `this`. Only an
   * admin sees the edit hint, but the row emits its event for everyone.
   */
  private readonly renderFamily = (family: FamilyListEntity): ReactNode => (
    <Card key={family.uid}>
      <Button style={styles.nameRow} onPress={() => this.emit('onClickEditFamilyInfo', family)}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {family.title}
        </Text>
        {family.isAdministeredBy(this.props.args.userId) && (
          <>
            <Text style={ViewProps.TEXT_NOTE}>编辑</Text>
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
    </Card>
  );

  override renderChildren(): ReactNode {
    const { value: families } = this.state;
    return (
      <Page isFixed {...this.loading}>
        {families?.length === 0 ? (
          <NoFamilyView onCreatePress={() => this.emit('onClickAddBaby')} />
        ) : (
          <ScrollView ref={this.scroll} contentContainerStyle={styles.content}>
            {families?.map(this.renderFamily)}
          </ScrollView>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE_SMALL,
    height: NAME_ROW_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
  },
  name: { ...ViewProps.TEXT_HEADING, flex: 1 },
  arrow: { width: 7, height: 12 },
});
