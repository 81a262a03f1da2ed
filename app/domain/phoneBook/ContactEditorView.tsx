/*
 * Draws the contact form and keeps what is typed in its state until the save button hands the
 * three texts to the controller. The arguments fill in the form once, at the start. After that,
 * typing goes through `write`, which also reports the change, while the controller puts in a
 * picture or a number from the address book through the `reload` methods.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { InputRow } from '@/widgets/basic/InputRow';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { PhoneBookContact } from './PhoneBookContact';
import { ShortNumberNote, ShortNumberRow } from './ShortNumberRow';

/**
 * The names must match those of `PhoneBookContact`: the controller walks over the entries and
 * compares each with the contact's field of the same name.
 */
export interface ContactFields {
  name: string;
  phoneNumber: string;
  shortPhoneNumber: string;
}

interface ContactEditorArgs {
  /** Fills in the form. */
  contact?: PhoneBookContact;
  /**
   * Not the same as having no `contact`, because a new contact can come with a form that is
   * already filled in.
   */
  isNew: boolean;
  /** A press on the short number first tells what it is. */
  explainsShortNumber: boolean;
}

interface ContactEditorEvents {
  onPressSave: [fields: ContactFields];
  onPressReplaceIcon: [];
  onPressGetContacts: [];
  onPressShowTips: [];
  onPressIsModified: [];
}

interface ContactEditorState extends ContactFields {
  /** A picture that was just picked. */
  imageUri: string;
  /** Nobody has explained the short number yet. */
  isFirstSetFamilyNumber: boolean;
}

export class ContactEditorView extends BasePageView<ContactEditorArgs, ContactEditorEvents, ContactEditorState> {
  /**
   * The button for deleting appears only for a contact that is already in the phone book.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('联系人信息', this.props.args.isNew ? undefined : '删除');
  override hasIPhoneXBottom = true;
  /**
   * Missing texts become empty strings, which keeps the inputs controlled and fits the
   * controller's comparison, where a missing field equals an empty one.
   */
  override state: ContactEditorState = {
    name: this.props.args.contact?.name ?? '',
    phoneNumber: this.props.args.contact?.phoneNumber ?? '',
    shortPhoneNumber: this.props.args.contact?.shortPhoneNumber ?? '',
    imageUri: '',
    isFirstSetFamilyNumber: this.props.args.explainsShortNumber,
  };

  /**
   * Emits no change; the controller marks the form as modified before it calls this.
   */
  reloadPhone(phoneNumber: string): void {
    this.setState({ phoneNumber });
  }

  /**
   * Takes the local path of the picked picture, which is shown before anything is uploaded.
   */
  reloadImage(imageUri: string): void {
    this.setState({ imageUri });
  }

  /**
   * With false, `onExplain` is no longer given to the short number's row; the controller passes it
   * on once the explanation is through.
   */
  updataSetFamilyNumber(isFirstSetFamilyNumber: boolean): void {
    this.setState({ isFirstSetFamilyNumber });
  }

  /**
   * `setState` merges, so the cast is harmless: writing only a name leaves both numbers as they
   * were. The change is reported at each keystroke, not just at the first.
   */
  private write(fields: Partial<ContactFields>): void {
    this.setState(fields as ContactFields);
    this.emit('onPressIsModified');
  }

  private renderPicture(): ReactNode {
    const { contact, isNew } = this.props.args;
    // A picked picture comes first, then the stored one, then the default. A new contact skips the
    // stored one even if the form was filled in from a contact, because adding sends no picture
    // unless one was picked here.
    const uri = this.state.imageUri || (isNew ? '' : contact?.avatarUrl);
    return (
      <Button style={styles.picturePlace} onPress={() => this.emit('onPressReplaceIcon')}>
        <ImageView source={uri ? { uri } : G_IMAGE('contacts_default_avatar.png')} style={styles.picture} />
        <Text style={ViewProps.TEXT_NOTE}>点击更换头像</Text>
      </Button>
    );
  }

  private renderAddressBook(): ReactNode {
    return (
      <Button accessibilityLabel="从通讯录选择" onPress={() => this.emit('onPressGetContacts')}>
        <ImageView source={G_IMAGE('icon_address_book.png')} style={styles.addressBook} />
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    const { name, phoneNumber, shortPhoneNumber, isFirstSetFamilyNumber } = this.state;
    // Made anew at each drawing, so it sends the texts that are on the screen.
    const save = (): void => this.emit('onPressSave', { name, phoneNumber, shortPhoneNumber });
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="保存" onPress={save} />
          </BottomBar>
        }
      >
        {this.renderPicture()}
        <Card>
          <InputRow
            title="名称"
            placeholder="填写名称"
            value={name}
            onChangeText={(text) => this.write({ name: text })}
          />
          <InputRow
            title="手机号码"
            placeholder="请输入11位手机号码"
            keyboardType="phone-pad"
            value={phoneNumber}
            right={this.renderAddressBook()}
            onChangeText={(text) => this.write({ phoneNumber: text })}
          />
        </Card>
        <Card>
          <ShortNumberRow
            placeholder="请填写亲情号或短号（可选填）"
            value={shortPhoneNumber}
            onExplain={isFirstSetFamilyNumber ? () => this.emit('onPressShowTips') : undefined}
            onChangeText={(text) => this.write({ shortPhoneNumber: text })}
          />
        </Card>
        <ShortNumberNote />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  picturePlace: { alignSelf: 'center', alignItems: 'center', gap: 8, paddingTop: 24, paddingBottom: 8 },
  picture: { width: 80, height: 80, borderRadius: 40 },
  addressBook: { width: 24, height: 24 },
});
