import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { X3UpgradeStrategy } from '../../protocol/X3UpgradeStrategy';
import type { PairingPageView } from '../../widgets/PairingPageView';
import { ConfigPairingController } from '../configPairing/ConfigPairingController';
import { ConfigX3UpgradeView } from './ConfigX3UpgradeView';

/** An X3 gets its firmware before anything else is done with it, whatever the guide was opened for. */
export class ConfigX3UpgradeController extends ConfigPairingController {
  override readonly whenSwitched = 'stay';

  override createConfigStrategy(): X3UpgradeStrategy {
    return new X3UpgradeStrategy(this);
  }

  protected override drawPage(): Promise<PairingPageView> {
    return this.initPageView(ConfigX3UpgradeView, { action: ConfigAction.BLE_UPGRADE, bleAction: 0 });
  }
}
