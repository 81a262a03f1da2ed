/*
 * Shows the phone book as cards that can be dragged and reports the whole list in its new order
 * after a drag. It keeps no order of its own: the controller sends the sorted contacts back as the
 * page's value.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';
import { ContactRow } from './ContactRow';
import type { PhoneBookContact } from './PhoneBookContact';

interface ContactsOrderEvents {
  onSorted: [contacts: PhoneBookContact[]];
}

/**
 * The 96 is the minimum height of a ContactRow, to which one space is added; it must follow if the
 * row's height changes.
 */
const ROW_HEIGHT = 96 + ViewProps.SPACE;
const HANDLE = <ImageView source={G_IMAGE('ui_edify_custom_voice_sort.png')} style={{ width: 22, height: 22 }} />;

/**
 * Without `onPress`, as these rows are only dragged.
 */
const renderContact = (contact: PhoneBookContact): ReactNode => <ContactRow contact={contact} right={HANDLE} />;

export class ContactsOrderView extends ValuePageView<PhoneBookContact[], object, ContactsOrderEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('排序', '完成');
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    const { value: contacts = [] } = this.state;
    return (
      <Page isFixed {...this.loading}>
        <LongSortableList
          rows={contacts}
          keyOf={({ uid }) => String(uid)}
          nameOf={({ name = '' }) => name}
          rowHeight={ROW_HEIGHT}
          areCards
          renderRow={renderContact}
          onSorted={(sorted) => this.emit('onSorted', sorted)}
        />
      </Page>
    );
  }
}
