import type { Simulator } from '../../createSimulator';

/** What the host passes on to the current device, or does in its name. */
const HOST_COMMANDS = [
  'sendChildlock',
  'sendUpgradeToDevice',
  'sendAppUpgradeToDevice',
  'sendUnInstallToDevice',
  'sendUpgradeBaiduCloudToken',
  'sendAddDownloadTask',
  'sendDeleteDownloadTask',
  'pushTracksToDevice',
  'pushCompilationsToDevice',
  'sendLetterCardToDevice',
  'sendExecuteSchedule',
  'doDevicePlanSlice',
  'doEdifyContinue',
] as const;

/** Asks the device for something and changes nothing. */
const QUESTION =
  /^(get|query|vlkAlbum(ListQuery|DetailTrick)|cacheManageHeart|(enter|exit)CacheManage|globalRemainTime)/;

/** From now on notes what the device in use is told to do. */
export function listenToDevice({ native, device }: Simulator): string[] {
  const heard: string[] = [];
  const note = (name: string, content: unknown) => heard.push(`${name} ${JSON.stringify(content).slice(0, 120)}`);
  const host = native.VLKNativePlugin as Record<string, (...args: unknown[]) => unknown>;
  for (const name of HOST_COMMANDS) {
    const run = host[name]!;
    host[name] = (...args) => {
      note(name, args);
      return run(...args);
    };
  }
  const receive = device.receive.bind(device);
  device.receive = (command) => {
    if (!QUESTION.test(command.cmd)) note(command.cmd, command.data);
    return receive(command);
  };
  return heard;
}
