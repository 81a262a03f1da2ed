import { getHost } from './Host';
import type { VLKNativeModule } from './HostModules';

const ignoreAnswer = () => undefined;

function send(name: keyof VLKNativeModule, message: Record<string, unknown>): void {
  getHost().modules.VLKNative?.[name]?.(JSON.stringify(message), ignoreAnswer);
}

/** Messages that the host acts on by their `type`; hosts that don't know them are left alone. */
export const VLKNative = {
  webAct: (message: Record<string, unknown>) => send('webAct', message),
  executeNativeFunc: (message: Record<string, unknown>) => send('executeNativeFunc', message),
};
