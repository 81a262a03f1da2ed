import { getHost } from './Host';
import type { VLKNativeModule } from './HostModules';
import { hostCalls } from './hostCalls';

const { command } = hostCalls<VLKNativeModule>('VLKNative', () => getHost().modules.VLKNative);

const ignoreAnswer = () => undefined;

const sending = (name: keyof VLKNativeModule) => {
  const send = command(name, 2);
  return (message: Record<string, unknown>): void => send(JSON.stringify(message), ignoreAnswer);
};

/** Messages that the host acts on by their `type`; hosts that don't know them are left alone. */
export const VLKNative = { webAct: sending('webAct'), executeNativeFunc: sending('executeNativeFunc') };
