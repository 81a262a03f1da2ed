/*
 * Plays the server's part in binding a new device: it serves the steps for switching Bluetooth on,
 * the data of a separate package, and the two requests that bind. Both of these go the same way:
 * the common checks first, then the baby is made or looked up, then the device is bound and that
 * baby becomes the chosen one. The world stays as it was until every check has passed.
 */
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import type { BabyBinding, NewBabyBinding } from '@/pairing/api/ConfigApi';
import { ok, refuse } from '../../server/answers';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { bindDevice, chooseBaby, familiesOf, findBaby, nextId } from '../../world/families';
import type { World } from '../../world/World';
import { getBindCode } from './bindCode';
import { isNewDeviceBound } from './isNewDeviceBound';

/**
 * With no deviceId in the request, this is the one code that is refused; any other typed code
 * passes.
 */
const REFUSED_CODE = '0000';

const BLUETOOTH_STEP = {
  typeUrl: 'ble_wifi.gif',
  isLocalImage: true,
  content: '短按HOME键和音量减打开蓝牙，当听到蓝牙已开启时，继续下一步',
};

const X3_STEPS = [
  { typeUrl: 'x3_guide_upgrade_1.png', isLocalImage: true, content: '1、长按开机键，听到开机提示音后松开。' },
  { typeUrl: 'x3_guide_upgrade_2.png', isLocalImage: true, content: '2、打开底部硅胶防水塞，短按蓝牙键，开启蓝牙。' },
];

/** The device's own code comes over Bluetooth, a typed one from the device's screen. */
const isRightCode = (world: World, { code, deviceId }: BabyBinding | NewBabyBinding) =>
  deviceId ? code === getBindCode(world.newDevice.uid) : code !== REFUSED_CODE;

/**
 * The code is tested before the binding, so a wrong code gets 10021 even if the device is bound as
 * well. Without an objection the result is undefined, and the handler goes on.
 */
function findRefusal(world: World, binding: BabyBinding | NewBabyBinding) {
  if (!isRightCode(world, binding)) return refuse(10021, '配对码错误或已过期，请重新获取');
  return isNewDeviceBound(world) ? refuse(10020, '该设备已被绑定') : undefined;
}

/** Binding a new device to a baby. */
export function answerPairing(server: SimulatedServer): void {
  server.on<NewBabyBinding>('POST', pairingPaths.POST_BABY_BIND_DEVICE_CREATE, ({ body, world }) => {
    const refusal = findRefusal(world, body);
    if (refusal) return refusal;
    const bigBaby = familiesOf(world)
      .flatMap(({ uniformBabies }) => uniformBabies)
      .find(({ uniformBabyId }) => uniformBabyId === body.uniformBabyId);
    if (!bigBaby) return refuse(10022, '请先创建宝宝，再绑定设备');
    // The same object goes into the world and into the answer, so the baby has to be in the list
    // before the device is bound to it.
    const baby = { babyId: nextId(world) };
    bigBaby.babies.push(baby);
    bindDevice(world, baby, world.newDevice.uid);
    chooseBaby(world, baby.babyId);
    return ok(baby);
  });
  server.on<BabyBinding>('POST', pairingPaths.POST_BABY_BIND_DEVICE_UPDATE, ({ body, world }) => {
    const refusal = findRefusal(world, body);
    if (refusal) return refusal;
    const baby = findBaby(world, Number(body.babyId))?.baby;
    if (!baby) return refuse(10023, '没有找到这个宝宝');
    bindDevice(world, baby, world.newDevice.uid);
    chooseBaby(world, baby.babyId);
    return ok(baby);
  });
  server.on('GET', pairingPaths.GET_BABY_BIND_STEPS, ({ query }) =>
    ok({ steps: query.type === 'vlkx3' ? X3_STEPS : [BLUETOOTH_STEP] }),
  );
  server.on('GET', pairingPaths.GET_SEPARATE_PACKAGE, () =>
    ok({
      versionName: '1.3.0.0',
      url: 'https://files.velko.example/x3/1.3.0.0.zip',
      md5: '0f343b0931126a20f133d67c2b018a3b',
    }),
  );
}
