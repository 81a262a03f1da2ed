/*
 * Draws the phone book and turns presses into events for its controller. With `isChoosing` a press
 * on a contact changes the selection in the state, and the bottom button sends the selected uids;
 * otherwise a press sends the contact itself and the navigation bar offers adding and sorting. New
 * contacts arrive through `reloadData`, which also brings the selection in line with them.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication, type Loaded, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { ContactRow } from './ContactRow';
import { ContactRows } from './ContactRows';
import type { PhoneBookContact } from './PhoneBookContact';

type Id = PhoneBookContact['uid'];

interface PhoneBookEvents {
  onPressAddPhone: [];
  onPressItem: [contact: PhoneBookContact];
  onPressOrder: [];
  onPressAddEmergencyContact: [uids: Id[]];
}

/**
 * The selection lives next to the loaded value, so that one `setState` can change both together.
 */
interface PhoneBookState extends Loaded<PhoneBookContact[]> {
  selected: RowSelection<Id>;
}

export class PhoneBookView extends ValuePageView<
  PhoneBookContact[],
  { isChoosing: boolean },
  PhoneBookEvents,
  PhoneBookState
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('通讯录'), isCustom: true };
  override hasIPhoneXBottom = true;
  override state: PhoneBookState = { status: 'loading', selected: new RowSelection<Id>() };

  override reloadData({ value, status }: Loaded<PhoneBookContact[]>): void {
    // Without a value, as while loading, the page counts as having no contacts.
    const contacts = (value ?? []).map(({ uid }) => uid);
    // The updater form takes the latest selection, so a press that is still waiting to be applied
    // isn't lost when contacts arrive.
    this.setState(({ selected }) => ({ value, status, selected: selected.among(contacts) }));
    // The bar is drawn anew with each reload, because sorting depends on the number of contacts:
    // with none only the add action shows, from one on both do.
    if (!this.props.args.isChoosing) this.setNavBarRight(this.renderActions((value ?? []).length > 0));
  }

  private renderActions(canSort: boolean): ReactElement {
    return (
      <View style={styles.actions}>
        {canSort && this.renderAction('排序', 'edify_voice_manager_sort.png', () => this.emit('onPressOrder'))}
        {this.renderAction('添加', 'edify_voice_manager_add.png', () => this.emit('onPressAddPhone'))}
      </View>
    );
  }

  private renderAction(name: string, icon: ImageName, onPress: () => void): ReactNode {
    return (
      <Button accessibilityLabel={name} style={styles.action} onPress={onPress}>
        <ImageView source={G_IMAGE(icon)} style={styles.icon} />
        <Text style={styles.actionName}>{name}</Text>
      </Button>
    );
  }

  /**
   * An arrow function kept in a field, so it can be handed to the button without losing `this`. An
   * empty selection never reaches the controller; a toast answers it.
   */
  private readonly save = (): void => {
    const { ids } = this.state.selected;
    if (ids.length > 0) this.emit('onPressAddEmergencyContact', ids);
    else DApplication.showToast('您还没选中联系人哦！');
  };

  private renderContact(contact: PhoneBookContact): ReactNode {
    const { selected } = this.state;
    // The mode decides both what a row shows and what a press does. When browsing, `isSelected` is
    // undefined rather than false, which keeps "not selectable" apart from "not selected".
    const { isChoosing } = this.props.args;
    const { uid } = contact;
    return (
      <ContactRow
        contact={contact}
        isSelected={isChoosing ? selected.has(uid) : undefined}
        onPress={() =>
          isChoosing ? this.setState({ selected: selected.toggle(uid) }) : this.emit('onPressItem', contact)
        }
      />
    );
  }

  override renderChildren(): ReactNode {
    const { value: contacts = [] } = this.state;
    const { isChoosing } = this.props.args;
    // Built on each drawing, but handed to the page only when choosing from at least one contact.
    const save = (
      <BottomBar>
        <NButton text="保存" onPress={this.save} />
      </BottomBar>
    );
    return (
      <Page isFixed {...this.loading} bottom={isChoosing && contacts.length > 0 && save}>
        {contacts.length > 0 ? (
          <ContactRows contacts={contacts} renderContact={(contact) => this.renderContact(contact)} />
        ) : (
          <Empty
            text={isChoosing ? '没有更多了哦！去添加新的联系人再来试试吧！' : ''}
            action="添加联系人"
            onPress={() => this.emit('onPressAddPhone')}
          />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 12, paddingRight: 12 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  icon: { width: 20, height: 20 },
  actionName: { fontSize: 14, color: ViewProps.COLOR_BODY },
});
