/*
 * Runs the editor in which a Wi-Fi network is added, changed or deleted. The view checks the name
 * and builds the data, `save` asks about a doubtful password, and `change` passes the action on
 * and closes the page once the device has confirmed it. `isSaved` carries that outcome to
 * `canLeave`, so a saved page closes without a question.
 */
import { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { handleWifiChange, type WifiAction } from '../handleWifiChange';
import { isInUse, type NetworkChange, type SavedNetwork, SECURITY_NAMES } from '../SavedNetwork';
import { AddNewWifiView } from './AddNewWifiView';

interface WifiEditorParams {
  isNewAdd?: boolean;
  data?: SavedNetwork;
  currentWifi?: string;
}

const SHORTEST_PASSWORD = 8;

/** Adds a network to the device, or shows, changes or deletes one. */
export class AddNewWifiController extends BaseController<WifiEditorParams, AddNewWifiView> {
  private isSaved = false;

  override async controllerMount({ isNewAdd = false, data, currentWifi }: WifiEditorParams): Promise<void> {
    // With no network to edit the page adds one, whatever `isNewAdd` says.
    const isNew = isNewAdd || !data;
    const page = await this.initPageView(AddNewWifiView, {
      isNew,
      network: data,
      isEditable: isNew || !isInUse(data, currentWifi),
    });
    page
      .on('onSecurity', () => this.chooseSecurity())
      .on('onPressSave', (network, password) => void this.save(isNew ? 'add' : 'update', network, password));
  }

  override canLeave(): boolean | Promise<boolean> {
    return this.isSaved || !this.viewPage?.isChanged || askToLeave(this);
  }

  private chooseSecurity(): void {
    const buttons = SECURITY_NAMES.map((title, id) => ({ id, title }));
    UIKit.showActionSheet(this, buttons, ({ id }) => this.viewPage?.setState({ security: String(id) }));
  }

  private async save(action: WifiAction, network: NetworkChange, password: string): Promise<void> {
    // An empty password gets the first question, '1234567' with its 7 characters the second, and
    // one of 8 or more none. An open network arrives with an empty password too and is asked about
    // as well.
    const doubt = !password
      ? '还没有输入密码哦！如果当前WiFi无设置密码，请点击继续'
      : password.length < SHORTEST_PASSWORD && '一般WiFi密码不少于8位，请确认密码是否正确';
    // "继续" stands at the left, where other dialogs have their "取消".
    if (doubt && (await confirm(this, doubt, { cancelTitle: '继续', enterTitle: '取消' })) !== false) return;
    // Only a strict false, the left button, gets here; another answer ends the save.
    await this.change(action, network);
  }

  override navRightButtonPress(): void {
    void this.change('delete', this.getParams().data);
  }

  private async change(action: WifiAction, network?: NetworkChange): Promise<void> {
    this.isSaved = await handleWifiChange(this, action, network);
    // The flag is set before closing, since `canLeave` reads it.
    if (this.isSaved) this.dissmissViewController();
  }
}
