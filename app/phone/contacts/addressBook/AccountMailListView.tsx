import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import type { PhoneContact } from '@/framework/host';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { nameOf, numbersOf } from './numbersOf';

interface MailListEvents {
  onPressItem: [contact: PhoneContact];
  onReloadPress: [];
}

const PICTURE = <ImageView source={G_IMAGE('contacts_default_avatar.png')} style={{ width: 44, height: 44 }} />;

const isKnown = (contact: PhoneContact): boolean => nameOf(contact) !== '' || contact.phoneNumbers.length > 0;

export class AccountMailListView extends BasePageView<object, MailListEvents, Loaded<PhoneContact[]>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('电话薄');
  override hasIPhoneXBottom = true;
  override state: Loaded<PhoneContact[]> = { status: 'loading' };

  renderData(loaded: Loaded<PhoneContact[]>): void {
    this.setState(loaded);
  }

  private readonly renderContact = ({ item }: { item: PhoneContact }): ReactNode => (
    <Card style={styles.contact}>
      <Row
        left={PICTURE}
        title={nameOf(item)}
        lines={numbersOf(item).join(',  ')}
        onPress={() => this.emit('onPressItem', item)}
      />
    </Card>
  );

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PListView hideBottomView data={value.filter(isKnown)} renderItem={this.renderContact} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  contact: { marginTop: 10 },
});
