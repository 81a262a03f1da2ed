/*
 * Shows the families of an account as a scrolling list of cards, or a single invitation to create
 * a child when the loaded list is empty. Data comes in through reloadData, which hands it to the
 * base class and then decides on the button in the navigation bar; renderChildren reads it back
 * from the state. Taps change nothing here: the callbacks of a card become events with the family
 * added, and the listener does the work. The public targets and scrollToOffset let outside code
 * find the control for a new child and move the list.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { type Loaded, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { BigBabyEntity } from '../../records/BigBabyEntity';
import { type FamilyListEntity, MOST_FAMILIES } from '../../records/FamilyListEntity';
import { NoFamilyView } from '../../widgets/NoFamilyView';
import { FamilyCard } from './FamilyCard';

interface FamilyCircleEvents {
  onClickFamilyMember: [family: FamilyListEntity];
  /**
   * The index is the child's place in family.uniformBabies with hidden children counted, so it can
   * be used on that array directly.
   */
  onItemClick: [bigBabyIndex: number, baby: SmallBabyEntity, family: FamilyListEntity];
  onItemChildClick: [bigBabyIndex: number, baby: SmallBabyEntity, family: FamilyListEntity];
  onAddBabyInFamily: [family: FamilyListEntity];
  onPressAddDevice: [bigBaby: BigBabyEntity, family: FamilyListEntity];
  onClickAddBaby: [];
  onClickAddFamily: [];
  onLookHiddenBaby: [];
}

/** With the child in use. */
export interface FamiliesInUse {
  families: FamilyListEntity[];
  babyId: number;
}

export class AccountFamilyCircleView extends ValuePageView<
  FamiliesInUse,
  { isBindDeviceAction: boolean },
  FamilyCircleEvents
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('管理Velko', undefined, undefined, { isCustom: true });
  override hasIPhoneXBottom = true;

  readonly targets = new GuideTargets();
  private readonly scroll = createRef<ScrollViewInstance>();

  override reloadData(loaded: Loaded<FamiliesInUse>): void {
    super.reloadData(loaded);
    // Without a value the count falls back to the maximum, so the test below fails and no add
    // button appears before the families are known.
    const count = loaded.value?.families.length ?? MOST_FAMILIES;
    // An empty list shows the button only while a device is being bound. With one family it shows
    // in both modes, provided the maximum is higher than one.
    const showsAdd = count < MOST_FAMILIES && (this.props.args.isBindDeviceAction || count > 0);
    this.setNavBarRight(showsAdd ? this.renderAddButton() : undefined);
  }

  /**
   * Does nothing while the empty view is shown, because the ScrollView isn't mounted then and the
   * ref holds null.
   */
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

  /**
   * An arrow property, so that it keeps its this when handed to map. The index in the two baby
   * callbacks hides the outer one: it counts children, while the outer one counts families and
   * gives the guide mark to the first card alone.
   */
  private readonly renderFamily = (family: FamilyListEntity, index: number): ReactNode => (
    <FamilyCard
      key={family.uid}
      family={family}
      isBinding={this.props.args.isBindDeviceAction}
      currentBabyId={this.state.value?.babyId ?? 0}
      onMembersPress={() => this.emit('onClickFamilyMember', family)}
      onBabyPress={(index, baby) => this.emit('onItemClick', index, baby, family)}
      onBabyButtonPress={(index, baby) => this.emit('onItemChildClick', index, baby, family)}
      onAddDevicePress={(bigBaby) => this.emit('onPressAddDevice', bigBaby, family)}
      onAddBabyPress={() => this.emit('onAddBabyInFamily', family)}
      addBabyRef={index === 0 ? this.targets.mark('newBaby') : undefined}
    />
  );

  override renderChildren(): ReactNode {
    // Before the first value families is undefined, which isn't a length of 0, so the empty view
    // waits for a list that was really loaded. The mark 'newBaby' sits in both branches, but they
    // exclude each other.
    const { families } = this.state.value ?? {};
    return (
      <Page isFixed {...this.loading}>
        {families?.length === 0 ? (
          <NoFamilyView buttonRef={this.targets.mark('newBaby')} onCreatePress={() => this.emit('onClickAddBaby')} />
        ) : (
          <ScrollView ref={this.scroll} contentContainerStyle={styles.content}>
            {families?.map(this.renderFamily)}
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
