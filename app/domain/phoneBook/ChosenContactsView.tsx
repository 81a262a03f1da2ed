/*
 * Draws the chosen contacts in two modes: normally a press on a row opens the contact, while
 * deleting it ticks or unticks it. The controller feeds the list through `reloadData` and switches
 * the mode through `startDeleting` and `endDeleting`. The ticks live in the state as uids and
 * reach the controller only when the delete button is pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication, type Loaded, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { SelectionBar } from '@/widgets/flows/SelectionBar';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { ContactList } from './ContactBook';
import { ContactRow } from './ContactRow';
import { ContactRows } from './ContactRows';
import type { PhoneBookContact } from './PhoneBookContact';

type Id = PhoneBookContact['uid'];

interface ChosenContactsEvents {
  onPressAdd: [];
  onPressDelete: [uids: Id[]];
  onPressItem: [contact: PhoneBookContact];
}

interface ChosenContactsState extends Loaded<PhoneBookContact[]> {
  /** Contacts are chosen that shall leave the list. */
  isDelete: boolean;
  select: RowSelection<Id>;
}

type ChosenContactsArgs = Pick<ContactList, 'title' | 'addText' | 'nobodyChosenText'>;

/**
 * The page starts from this empty selection and returns to it whenever deleting begins or ends, so
 * old ticks never carry over.
 */
const NOBODY = new RowSelection<Id>();

export class ChosenContactsView extends ValuePageView<
  PhoneBookContact[],
  ChosenContactsArgs,
  ChosenContactsEvents,
  ChosenContactsState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state: ChosenContactsState = { status: 'loading', isDelete: false, select: NOBODY };

  /**
   * A new value may lack contacts that were ticked, so the selection is narrowed to the uids it
   * still holds. A missing value counts as an empty list.
   */
  override reloadData({ value, status }: Loaded<PhoneBookContact[]>): void {
    const contacts = (value ?? []).map(({ uid }) => uid);
    this.setState(({ select }) => ({ value, status, select: select.among(contacts) }), this.showButton);
  }

  startDeleting(): void {
    this.setState({ isDelete: true, select: NOBODY }, this.showButton);
  }

  readonly endDeleting = (): void => this.setState({ isDelete: false, select: NOBODY }, this.showButton);

  /**
   * Reads the state, so it has to run as the callback of `setState`; called right after it, it
   * could still see the old mode. With three contacts the button shows; with none, or while
   * deleting, it goes.
   */
  private readonly showButton = (): void => {
    const { value, isDelete } = this.state;
    this.setNavBarRight(value?.length && !isDelete ? '删除' : undefined);
  };

  /**
   * Leaves the mode and the ticks alone: the controller ends the deleting once the server has
   * removed the contacts.
   */
  private readonly delete = (): void => {
    const { ids } = this.state.select;
    if (ids.length > 0) this.emit('onPressDelete', ids);
    else DApplication.showToast(this.props.args.nobodyChosenText);
  };

  /**
   * Outside the deleting mode `isSelected` must be undefined and not false, because the row draws
   * a tick box for either boolean.
   */
  private renderContact(contact: PhoneBookContact): ReactNode {
    const { isDelete, select } = this.state;
    const { uid } = contact;
    return (
      <ContactRow
        contact={contact}
        isSelected={isDelete ? select.has(uid) : undefined}
        onPress={() => (isDelete ? this.setState({ select: select.toggle(uid) }) : this.emit('onPressItem', contact))}
      />
    );
  }

  private renderBottom(): ReactNode {
    return (
      <BottomBar>
        {this.state.isDelete ? (
          <NButton text="删除" onPress={this.delete} />
        ) : (
          <NButton text="添加名单" onPress={() => this.emit('onPressAdd')} />
        )}
      </BottomBar>
    );
  }

  /**
   * An empty list has no bottom bar; adding is then offered in the middle of the page.
   */
  override renderChildren(): ReactNode {
    const { value: contacts = [] } = this.state;
    return (
      <Page isFixed {...this.loading} bottom={contacts.length > 0 && this.renderBottom()}>
        {contacts.length > 0 ? (
          <ContactRows contacts={contacts} renderContact={(contact) => this.renderContact(contact)} />
        ) : (
          <Empty text="" action={this.props.args.addText} onPress={() => this.emit('onPressAdd')} />
        )}
      </Page>
    );
  }

  /** While contacts are chosen, the bar tells how many. */
  override render(): ReactNode {
    // The bar comes after the page and is positioned absolutely at the top, so it lies over what
    // the page draws there.
    const { value: contacts = [], isDelete, select } = this.state;
    if (!isDelete) return super.render();
    return (
      <>
        {super.render()}
        <View style={styles.bar}>
          <SelectionBar
            title={`已选中${select.count}个`}
            rows={contacts.map(({ uid }) => uid)}
            selected={select}
            onSelect={(chosen) => this.setState({ select: chosen })}
            onClose={this.endDeleting}
          />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
});
